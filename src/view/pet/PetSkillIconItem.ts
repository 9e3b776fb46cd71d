import type { PointData } from 'pixi.js';
import { getAsset } from '#frame/tables/AssetsRefMgr';
import { PetProxy } from '#hero/pet/PetProxy';
import { PetRefMgr } from '#hero/pet/PetRefMgr';
import type { PetSkillStageRef } from '#hero/pet/petRefs';
import { mui } from '#mui';

/** What a pet can do, as a picture; or a place for it. */
export class PetSkillIconItem extends mui.ui.pet.skill.item.PetSkillIconItemUI {
  constructor() {
    super();
    this.setSelect(false);
  }

  /** A skill. */
  setData(row: PetSkillStageRef | undefined) {
    this.show(row);
  }

  /** An open place without a skill. */
  setData1() {
    this.show(undefined, true);
  }

  /** A place that is still closed. */
  setData2() {
    this.show(undefined, false, true);
  }

  /** A skill among all others: locked while its pet is missing, unless there is no place for any of them yet. */
  setData3(row: PetSkillStageRef) {
    const info = PetProxy.re.getPetInfoVO();
    const hasPlace = (PetRefMgr.it.getPetSkillIndexRef(1)?.order ?? 0) <= info.getBookStage();
    const pet = PetRefMgr.it.getStagePetRef(row.refId);
    this.show(row, false, hasPlace && !info.getPetVO(pet?.refId ?? 0));
    this.setSelect(!!info.getPetSkillIdVo(row.refId));
  }

  private show(row: PetSkillStageRef | undefined, isFree = false, isLocked = false) {
    this.imgIcon.visible = !!row;
    this.imgIcon.skin = row ? getAsset(row.icon) : '';
    this.imgIcon.gray = isLocked;
    this.imgBgSkill.visible = !row;
    this.imgPetAdd.visible = isFree;
    this.boxUnlock.visible = isLocked;
    this.boxUnlock.position.set(row ? 44 : 15, row ? 46 : 15); // so that one can see which skill it is
    this.boxUnlock.scale.set(row ? 0.8 : 1);
  }

  setSelect(flag: boolean) {
    this.imgSelect.visible = this.imgWear.visible = flag;
  }

  /** On the stage. */
  getImgStagePos(): PointData {
    return this.imgBg.toGlobal({ x: 0, y: 0 });
  }
}
