import { mui } from '#mui';
import type { Gain } from './titleGains';

/** What a title gives, and what the next one gives. Alone it stands in the middle. */
export class VoyageItem extends mui.ui.voyage.VoyageItemUI {
  update(alone: number, beside = 19) {
    const { now, next } = this.dataSource as Gain;
    this.lblDesc.text = now;
    this.lblDesc.x = next ? beside : alone;
    this.lblNext.text = next;
    this.lblNext.visible = !!next;
  }
}
