import { PetRefMgr } from '#hero/pet/PetRefMgr';
import type { PetRef } from '#hero/pet/petRefs';
import { ESpriteType } from '../enums';
import { SpineSpriteVO } from './SpineSpriteVO';

export class PetSpriteVO extends SpineSpriteVO<PetRef> {
  readonly type = ESpriteType.Pet;

  getRef() {
    return PetRefMgr.it.getPetRef(this.refId);
  }

  protected override styleId() {
    return this.getRef()?.spineId ?? 0;
  }
}
