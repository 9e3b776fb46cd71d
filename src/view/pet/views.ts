import type { FeatureViews } from '#frame/Feature';
import { RPPetCtrl } from '#hero/pet/RPPetCtrl';
import { PetIllustratedDetailsDialog } from './PetIllustratedDetailsDialog';
import { PetIllustratedDetailsItem } from './PetIllustratedDetailsItem';
import { PetIllustratedSeeDialog } from './PetIllustratedSeeDialog';
import { PetMainView } from './PetMainView';
import { PetSkillDescDialog } from './PetSkillDescDialog';
import { PetSkillIconItem } from './PetSkillIconItem';
import { PetSkillShowSub } from './PetSkillShowSub';

export default {
  redPoints: [RPPetCtrl],
  windows: [PetMainView, PetSkillDescDialog, PetIllustratedDetailsDialog, PetIllustratedSeeDialog],
  classes: {
    'view/pet/PetIllustratedDetailsItem': PetIllustratedDetailsItem,
    'view/pet/PetSkillIconItem': PetSkillIconItem,
    'view/pet/PetSkillShowSub': PetSkillShowSub,
  },
} satisfies FeatureViews;
