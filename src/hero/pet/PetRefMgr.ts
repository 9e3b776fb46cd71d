import { RefLoader } from '#frame/tables/RefLoader';
import { single } from '#mvc/instances';
import type { PetRef } from './PetRef';

/** The pets. */
export class PetRefMgr {
  private readonly pets = RefLoader.it.gainDict('PetRef');

  static get it(): PetRefMgr {
    return single(PetRefMgr);
  }

  getPetRef(id: number): PetRef | null {
    return this.pets.get(id);
  }
}
