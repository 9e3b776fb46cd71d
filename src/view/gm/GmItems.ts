import { clock } from '#engine/clock';
import { type ItemRef, ItemRefMgr } from '#frame/tables/ItemRefMgr';
import { ItemType } from '#frame/texts/captions';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { ItemFactory } from '#items/item/ItemFactory';
import type { ItemVO } from '#items/item/ItemVO';
import type { mui } from '#mui';
import { GoodsGrid } from '../goods/GoodsGrid';

type Send = (command: string, argument?: string) => void;

/** The place of "subItem" among the templates: the chosen items are taken instead of given. */
const taking = 7;

const inOrder = (one: ItemRef, other: ItemRef) =>
  one.type - other.type || one.quality - other.quality || one.refId - other.refId;

/** All items of the tables in the testers' dialog: found, chosen, and given or taken. */
export class GmItems {
  private items: ItemVO[] = [];
  private readonly chosen = new Set<number>();

  constructor(
    private readonly view: mui.ui.test.GMTestUI,
    private readonly send: Send,
  ) {
    const { list, itemType, numInput } = view;
    list.itemRender = GoodsGrid;
    list.renderHandler = (cell: GoodsGrid) => this.renderCell(cell);
    itemType.items = ItemType;
    itemType.visibleNum = ItemType.length;
    itemType.selectHandler = () => this.showType();
    itemType.selectedIndex = 0;
    numInput.on('input', this.writeKey, this);
    view.btnSend.on('click', () => this.sendItems(view.lblRefId.text));
    view.btnGetAll.on('click', this.sendAll, this);
    view.btnOneKey.on('click', this.riseAtOnce, this);
    view.btnSearch.on('click', this.search, this);
    view.btnRest.on('click', this.reset, this);
  }

  private show(refs: readonly ItemRef[]) {
    this.chosen.clear();
    this.items = [...refs].sort(inOrder).map(({ refId }) => ItemFactory.it.refId2Item(refId));
    this.view.list.array = this.items;
    this.view.list.scrollTo(0);
  }

  private showType() {
    const type = this.view.itemType.selectedIndex - 1;
    this.show(type < 0 ? ItemRefMgr.it.getItemRefsAll() : ItemRefMgr.it.getItemRefs(type));
  }

  private renderCell(cell: GoodsGrid) {
    const { refId } = cell.dataSource!;
    cell.enableName = true;
    const script = GoodsUtils.regCtrlScript(cell, false);
    cell.setNameStyle(20, '#000');
    cell.setSelected(this.chosen.has(refId));
    script?.setEvent(this, () => {
      if (!this.chosen.delete(refId)) this.chosen.add(refId);
      cell.setSelected(this.chosen.has(refId));
      this.writeKey();
    });
  }

  private keyOf(ids: Iterable<number>): string {
    return [...ids].map(refId => `1_${refId}_${this.view.numInput.text}`).join('#');
  }

  private writeKey() {
    this.view.lblRefId.text = this.keyOf(this.chosen);
  }

  private sendItems(key: string) {
    if (key) this.send(this.view.commands.selectedIndex === taking ? 'subItem' : 'addItem', key);
  }

  private sendAll() {
    this.sendItems(this.keyOf(this.items.map(({ refId }) => refId)));
  }

  /** Everything, level 30, and all functions. */
  private riseAtOnce() {
    this.sendAll();
    clock.once(500, this.view, () => {
      this.send('level', '30');
      this.send('openAllFunc');
    });
  }

  /** A number finds the item of that id, any other text those whose names contain it. */
  private search() {
    const text = this.view.lblInput.text.trim();
    if (!text) return;
    const fits = (ref: ItemRef) => (/^\d+$/.test(text) ? ref.refId === Number(text) : ref.name.includes(text));
    this.show(ItemRefMgr.it.getItemRefsAll().filter(fits));
  }

  private reset() {
    const { lblInput, lblRefId, numInput } = this.view;
    lblInput.text = lblRefId.text = '';
    numInput.text = '1';
    this.showType();
  }
}
