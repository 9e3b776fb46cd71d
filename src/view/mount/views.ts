import type { FeatureViews } from '#frame/Feature';
import { RPMountCtrl } from '#hero/mount/RPMountCtrl';
import { MountInfo } from './MountInfo';
import { MountMain } from './MountMain';
import { MountSelectGeneral } from './MountSelectGeneral';
import { MountSkillTips } from './MountSkillTips';

export default {
  windows: [MountMain, MountInfo, MountSelectGeneral],
  classes: { 'view/mount/MountSkillTips': MountSkillTips },
  redPoints: [RPMountCtrl],
} satisfies FeatureViews;
