import { TalentProxy } from '#hero/talent/TalentProxy';
import type { TalentRef } from '#hero/talent/TalentRefMgr';
import { mui } from '#mui';
import { Bob, drawTalent, tellTalent } from './TalentNode';

/** A leaf of the tree: a node of the long chain. */
export class TalenAttrItem extends mui.ui.talent.item.TalenAttrItemUI {
  private readonly bob = new Bob(this.imgAtr, 9);

  constructor(readonly ref: TalentRef) {
    super();
    this.name = `talenAttrItem${ref.refId}`;
    this.on('click', () => tellTalent(this.imgItem, ref, false, () => TalentProxy.re.sendTalentActive(ref.refId)));
    this.update();
  }

  get canLight(): boolean {
    return this.bob.isShown;
  }

  update() {
    const talents = TalentProxy.re.getTalentVO();
    this.bob.show(!!talents?.canLight(this.ref));
    drawTalent(this, this.ref, !!talents?.refIds.includes(this.ref.refId), this.canLight);
  }

  override destroy() {
    this.bob.stop();
    super.destroy();
  }
}
