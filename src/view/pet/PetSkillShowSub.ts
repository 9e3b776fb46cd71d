import { tween } from '#engine/tween/Tween';
import type { PetTip } from '#hero/pet/PetCmd';
import { PetProxy } from '#hero/pet/PetProxy';
import { PetRefMgr } from '#hero/pet/PetRefMgr';
import { mui } from '#mui';
import { PetSkillDescItem } from './PetSkillDescItem';

/** Tells what a pet can do, and what it will learn next. It belongs to no window: a tap takes it away. */
export class PetSkillShowSub extends mui.ui.pet.skill.sub.PetSkillShowSubUI {
  constructor() {
    super();
    Object.assign(this, { left: 0, right: 0, top: 0, bottom: 0, mouseEnabled: true });
    this.once('click', () => this.destroy());
  }

  update([{ refId, skillRefId }, x, y]: PetTip) {
    const level = PetProxy.re.getPetInfoVO().getPetVO(refId)?.getCurSkillLevel(skillRefId) ?? 0;
    const rows = PetRefMgr.it
      .getPetSkillStageRefs(skillRefId)
      .filter(row => (level ? row.level === level || row.level === level + 1 : row.level === 1));
    const { imgBg, panSkill } = this;
    let height = 0;
    for (const row of rows) {
      const item = new PetSkillDescItem();
      item.setData(refId, row);
      item.y = height;
      height += item.height;
      panSkill.addChild(item);
    }
    panSkill.height = height;
    imgBg.height = height + 10;
    const most = this.width - imgBg.width;
    imgBg.position.set(Math.max(0, Math.min(x - imgBg.width / 2, most)) + 120, y - 30);
    imgBg.scale.set(0);
    tween(imgBg, { scale: 1 }, 100);
  }
}
