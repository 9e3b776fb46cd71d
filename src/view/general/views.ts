import { EFnId } from '#frame/enums/EFnId';
import type { FeatureViews } from '#frame/Feature';
import { RPGeneralCtrl } from '#hero/general/RPGeneralCtrl';
import { DevilFruit } from './DevilFruit';
import { GeneralBattle } from './GeneralBattle';
import { GeneralItem } from './GeneralItem';
import { GeneralMain } from './GeneralMain';
import { GeneralProp } from './GeneralProp';
import { GeneralRole } from './GeneralRole';
import { GeneralSub } from './GeneralSub';
import { LevelSub } from './LevelSub';
import { SkillDetails } from './SkillDetails';
import { SkillSub } from './SkillSub';
import { StarSub } from './StarSub';

export default {
  pages: { [EFnId.General]: GeneralSub, [EFnId.Level]: LevelSub, [EFnId.Star]: StarSub, [EFnId.Skill]: SkillSub },
  redPoints: [RPGeneralCtrl],
  windows: [GeneralMain, GeneralRole, GeneralBattle, GeneralProp, SkillDetails, DevilFruit],
  classes: { 'view/general/GeneralItem': GeneralItem },
} satisfies FeatureViews;
