import type { WindowSamples } from '#gallery/windows';
import { PetRefMgr } from '#hero/pet/PetRefMgr';

const parrot = 2000001;

export const samples: WindowSamples = {
  PetMainView: () => undefined,
  PetSkillDescDialog: () => PetRefMgr.it.getPetSkillLevelRef(PetRefMgr.it.getPetRef(parrot)!.skillRefId, 1)!,
  PetIllustratedDetailsDialog: () => undefined,
  PetIllustratedSeeDialog: () => parrot,
};
