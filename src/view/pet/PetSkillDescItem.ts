import { PetProxy } from '#hero/pet/PetProxy';
import type { PetSkillStageRef } from '#hero/pet/petRefs';
import { mui } from '#mui';

/** A level of a pet's skill, as high as its text. */
export class PetSkillDescItem extends mui.ui.pet.skill.item.PetSkillDescItemUI {
  setData(petId: number, row: PetSkillStageRef) {
    const level = PetProxy.re.getPetInfoVO().getPetVO(petId)?.getCurSkillLevel(row.refId) ?? 0;
    const isReached = level === row.level;
    this.lbName.text = `${row.name} LV.${row.level}  `;
    this.lbStar.text = isReached ? '' : row.unlockDesc;
    this.disabled = !isReached;
    Object.assign(this.html, { width: 274, color: '#504a47', fontSize: 22, leading: 10, innerHTML: row.skillDesc });
    this.height = 70 + this.html.contextHeight;
  }
}
