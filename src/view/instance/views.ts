import type { FeatureViews } from '#frame/Feature';
import { BattleFailScript } from './BattleFailScript';
import { BoxRebirthScript } from './BoxRebirthScript';

export default {
  classes: {
    'view/instance/BattleFailScript': BattleFailScript,
    'view/instance/BoxRebirthScript': BoxRebirthScript,
  },
} satisfies FeatureViews;
