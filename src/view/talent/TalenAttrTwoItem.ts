import { TalentProxy } from '#hero/talent/TalentProxy';
import type { TalentAdvanceRef } from '#hero/talent/TalentRefMgr';
import { mui } from '#mui';
import { Bob, drawTalent, tellTalent } from './TalentNode';

/** A blossom beside the leaves: a node of the short chain. */
export class TalenAttrTwoItem extends mui.ui.talent.item.TalenAttrTwoItemUI {
  private readonly bob = new Bob(this.imgAtr, 19);

  constructor(readonly ref: TalentAdvanceRef) {
    super();
    this.name = `TalenAttrTwoItem${ref.refId}`;
    this.on('click', () =>
      tellTalent(this.imgItem, ref, true, () => TalentProxy.re.sendTalentAdvanceActive(ref.refId)),
    );
    this.update();
  }

  isCanUp(): boolean {
    return this.bob.isShown;
  }

  update() {
    const talents = TalentProxy.re.getTalentVO();
    this.bob.show(!!talents?.canAdvance(this.ref));
    drawTalent(this, this.ref, !!talents?.advanceIds.includes(this.ref.refId), this.isCanUp());
  }

  override destroy() {
    this.bob.stop();
    super.destroy();
  }
}
