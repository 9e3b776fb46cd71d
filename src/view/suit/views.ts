import type { FeatureViews } from '#frame/Feature';
import { RPSuitCtrl } from '#hero/suit/RPSuitCtrl';
import { SuitMain } from './SuitMain';
import { SuitOverview } from './SuitOverview';
import { SuitPoint } from './SuitPoint';
import { SuitStage } from './SuitStage';

export default {
  windows: [SuitMain, SuitStage, SuitOverview],
  classes: { 'view/suit/SuitPoint': SuitPoint },
  redPoints: [RPSuitCtrl],
} satisfies FeatureViews;
