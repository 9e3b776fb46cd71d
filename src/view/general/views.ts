import type { FeatureViews } from '#frame/Feature';
import { RPGeneralCtrl } from '#hero/general/RPGeneralCtrl';
import { DevilFruit } from './DevilFruit';
import { GeneralBattle } from './GeneralBattle';
import { GeneralItem } from './GeneralItem';
import { GeneralMain } from './GeneralMain';
import { GeneralProp } from './GeneralProp';
import { GeneralRole } from './GeneralRole';
import { SkillDetails } from './SkillDetails';

export default {
  redPoints: [RPGeneralCtrl],
  windows: [GeneralMain, GeneralRole, GeneralBattle, GeneralProp, SkillDetails, DevilFruit],
  classes: { 'view/general/GeneralItem': GeneralItem },
} satisfies FeatureViews;
