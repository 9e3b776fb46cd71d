import { EFnId } from '#frame/enums/EFnId';
import type { FeatureViews } from '#frame/Feature';
import { RPMountCtrl } from '#hero/mount/RPMountCtrl';
import { MountBook } from './MountBook';
import { MountInfo } from './MountInfo';
import { MountList } from './MountList';
import { MountMain } from './MountMain';
import { MountRein } from './MountRein';
import { MountSelectGeneral } from './MountSelectGeneral';
import { MountSkillTips } from './MountSkillTips';

export default {
  pages: { [EFnId.MountList]: MountList, [EFnId.MountRein]: MountRein, [EFnId.MountBook]: MountBook },
  windows: [MountMain, MountInfo, MountSelectGeneral],
  classes: { 'view/mount/MountSkillTips': MountSkillTips },
  redPoints: [RPMountCtrl],
} satisfies FeatureViews;
