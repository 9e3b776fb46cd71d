import type { FeatureViews } from '#frame/Feature';
import { RPPetCtrl } from '#hero/pet/RPPetCtrl';
import { PetMainView } from './PetMainView';
import { PetSkillIconItem } from './PetSkillIconItem';
import { PetSkillShowSub } from './PetSkillShowSub';

export default {
  redPoints: [RPPetCtrl],
  windows: [PetMainView],
  classes: { 'view/pet/PetSkillIconItem': PetSkillIconItem, 'view/pet/PetSkillShowSub': PetSkillShowSub },
} satisfies FeatureViews;
