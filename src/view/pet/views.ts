import { EFnId } from '#frame/enums/EFnId';
import type { FeatureViews } from '#frame/Feature';
import { RPPetCtrl } from '#hero/pet/RPPetCtrl';
import { PetIllustratedDetailsDialog } from './PetIllustratedDetailsDialog';
import { PetIllustratedDetailsItem } from './PetIllustratedDetailsItem';
import { PetIllustratedMainView } from './PetIllustratedMainView';
import { PetIllustratedSeeDialog } from './PetIllustratedSeeDialog';
import { PetMainView } from './PetMainView';
import { PetShowView } from './PetShowView';
import { PetSkillDescDialog } from './PetSkillDescDialog';
import { PetSkillIconItem } from './PetSkillIconItem';
import { PetSkillMainView } from './PetSkillMainView';
import { PetSkillShowSub } from './PetSkillShowSub';

export default {
  pages: {
    [EFnId.PetSub]: PetShowView,
    [EFnId.PetSkill]: PetSkillMainView,
    [EFnId.PetIllustrated]: PetIllustratedMainView,
  },
  redPoints: [RPPetCtrl],
  windows: [PetMainView, PetSkillDescDialog, PetIllustratedDetailsDialog, PetIllustratedSeeDialog],
  classes: {
    'view/pet/PetIllustratedDetailsItem': PetIllustratedDetailsItem,
    'view/pet/PetSkillIconItem': PetSkillIconItem,
    'view/pet/PetSkillShowSub': PetSkillShowSub,
  },
} satisfies FeatureViews;
