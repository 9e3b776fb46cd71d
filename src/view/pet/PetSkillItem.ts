import { openWindow } from '#frame/window/openWindow';
import { PetProxy } from '#hero/pet/PetProxy';
import { PetRefMgr } from '#hero/pet/PetRefMgr';
import type { PetSkillIndexRef, PetSkillStageRef } from '#hero/pet/petRefs';
import { mui } from '#mui';
import { RPMgr } from '#player/redpoint/RPMgr';

/** A place for a skill: what stands in it, that it is free, or what opens it. */
export class PetSkillItem extends mui.ui.pet.skill.item.PetSkillItemUI {
  /** The skill in it. */
  private skill: PetSkillStageRef | undefined;

  constructor() {
    super();
    this.uiSkill.on('click', () => this.skill && openWindow('PetSkillDescDialog', this.skill));
  }

  setData({ refId, order, unlockDesc }: PetSkillIndexRef) {
    const info = PetProxy.re.getPetInfoVO();
    const place = info.getPetSkillVO(refId);
    const isOpen = info.getBookStage() >= order;
    this.skill = place ? skillAt(place.skillId) : undefined;
    this.boxXq.visible = !!place;
    this.lbXqSkill.visible = !place && isOpen;
    this.lbNotunLock.visible = !place && !isOpen;
    this.lbNotunLock.text = unlockDesc;
    if (place) this.showSkill();
    else if (isOpen) this.uiSkill.setData1();
    else this.uiSkill.setData2();
    RPMgr.setIcon(!place && isOpen && PetProxy.re.getPetSkillNumRed() > 0, this.uiSkill);
  }

  private showSkill() {
    const { skill, html } = this;
    this.uiSkill.setData(skill);
    this.lbName.text = skill ? `${skill.name} LV.${skill.level}` : '';
    Object.assign(html, { width: 461, color: '#504a47', fontSize: 22, leading: 10, innerHTML: skill?.skillDesc ?? '' });
  }
}

/** As its pet has brought it. */
function skillAt(skillId: number): PetSkillStageRef | undefined {
  const pet = PetProxy.re.getPetInfoVO().getPetVO(PetRefMgr.it.getStagePetRef(skillId)?.refId ?? 0);
  return PetRefMgr.it.getPetSkillStageRef(skillId, pet?.stage ?? 0);
}
