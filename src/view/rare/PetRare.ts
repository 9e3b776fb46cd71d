import { PetRefMgr } from '#hero/pet/PetRefMgr';
import { net } from '#protocol';
import { RareMain } from './RareMain';

/** Draws of pets. */
export class PetRare extends RareMain {
  static readonly NAME = 'PetRare';
  protected readonly rareType = net.CmdRareType.Rare_Type_Pet;
  protected override _ruleId = 4090;

  protected setViewStyle() {
    this.setPictures('single/rare/cj_bg_01.jpg', 'single/rare/cj_01.png');
  }

  protected styleOf(refId: number) {
    return PetRefMgr.it.getPetRef(refId)?.spineId;
  }
}
