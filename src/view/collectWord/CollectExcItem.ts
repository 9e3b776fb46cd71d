import type { CollectWordVO } from '#activity/collectWord/CollectWordVO';
import { openWindow } from '#frame/window/openWindow';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { ItemFactory } from '#items/item/ItemFactory';
import { mui } from '#mui';

/** What is done about a letter. */
export const LetterAct = { Both: 0, Ask: 1, Give: 2 } as const;
export type LetterAct = (typeof LetterAct)[keyof typeof LetterAct];

/** A letter, how many one has of it, and whom to ask for one or to give one: that is chosen next. */
export class CollectExcItem extends mui.ui.collect.item.CollectExcItemUI {
  collectWordVO: CollectWordVO | null = null;
  /** In place of choosing a friend. */
  onAct: (() => void) | null = null;

  private readonly labels = { [LetterAct.Ask]: this.btnReq.label, [LetterAct.Give]: this.btnGive.label };
  private readonly askY = this.btnReq.y;
  private type: LetterAct = LetterAct.Both;

  constructor() {
    super();
    this.btnReq.on('click', () => this.act(this.type === LetterAct.Give ? LetterAct.Give : LetterAct.Ask));
    this.btnGive.on('click', () => this.act(LetterAct.Give));
  }

  private get letter(): number {
    return (this.dataSource as number | null) ?? 0;
  }

  /** With both buttons, or with the one that is asked for. */
  setUiType(type: LetterAct = LetterAct.Both) {
    const { letter, btnReq, btnGive, uiItem } = this;
    this.type = type;
    const item = letter ? ItemFactory.it.refId2Item(letter) : null;
    const held = item?.getBagCount() ?? 0;
    GoodsUtils.regVOCtrlScript(uiItem, item, true);
    uiItem.setCount(String(held));
    btnGive.visible = type === LetterAct.Both;
    btnReq.y = btnGive.visible ? this.askY : (this.askY + btnGive.y) / 2;
    btnReq.label = this.labels[type || LetterAct.Ask];
    btnReq.gray = type === LetterAct.Give && !held;
    btnGive.gray = !held;
  }

  private act(type: typeof LetterAct.Ask | typeof LetterAct.Give) {
    const { collectWordVO, letter, onAct } = this;
    if (onAct) onAct();
    else if (collectWordVO && letter)
      openWindow('CollectPlayerExcDialog', [collectWordVO, letter, type, this.labels[type]]);
  }
}
