/*
 * Lets one fill the places of a bundle with goods, grade by grade, and sends the choice when it is
 * complete. The groups in the panel announce taps as notifications, and add and remove change the
 * rows in `chosen`. refresh then redraws the row of places and the group concerned. Each group
 * holds the very array kept here, so those arrays must be changed in place and not replaced.
 */
import { NotifyName } from '#frame/names/NotifyName';
import { UIUtil } from '#frame/ui/UIUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { spend } from '#net/spend';
import { grades, type SelectShopItemRef, SelectShopProxy, type SelectShopRef } from '#shop/selectShop/SelectShopProxy';
import { GoodsGrid } from '../goods/GoodsGrid';
import { SelectShopDialogItem } from './SelectShopDialogItem';
import { showPlace } from './showPlace';

interface Filling {
  bundle: SelectShopRef;
  /** As the server knows it, by place. */
  choice: readonly (SelectShopItemRef | null)[];
}

/**
 * Adds this dialog's argument type to the shared interface, so that the name and its arguments are
 * checked together.
 */
declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    SelectShopDialog: Filling;
  }
}

/** More places than these are drawn smaller, and so small that all are in sight. */
const fullSize = 3;
const smallScale = 0.75;
const cellWidth = 140;
const gap = 4;

/** Fills the places of a chest. Nothing counts before it is confirmed. */
export class SelectShopDialog extends BaseMediator<mui.ui.selectShop.SelectShopDialogUI, Filling> {
  static readonly NAME = 'SelectShopDialog';
  /** By grade, in the order in which they were chosen. */
  private readonly chosen = new Map<number, SelectShopItemRef[]>();
  private readonly groups = new Map<number, SelectShopDialogItem>();

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.selectShop.SelectShopDialogUI();
  }

  protected override reactions(): Reactions {
    return {
      [NotifyName.SELECT_SHOP_CHANGE]: refId => this.add(refId),
      [NotifyName.SELECT_SHOP_REMOVE]: refId => this.remove(refId),
      // Closes the dialog when an update leaves no activity.
      [NotifyName.DActivityUpdate]: () => SelectShopProxy.re.getActivityVO() || this.destroy(),
    };
  }

  onInitUI() {
    const { bundle, choice } = this._args;
    const { lblTitle, listSelect, panel, btnConfirm } = this.view;
    lblTitle.text = bundle.name;
    listSelect.itemRender = GoodsGrid;
    listSelect.renderHandler = (cell: GoodsGrid, index) => showPlace(cell, listSelect.getItem(index), true);
    btnConfirm.on('click', this.confirm, this);
    let y = 0;
    for (const grade of grades) {
      // filter makes new arrays, so changes made here leave the passed choice as it was.
      this.chosen.set(
        grade,
        choice.filter(row => row !== null).filter(({ order }) => order === grade),
      );
      const group = panel.addChild(new SelectShopDialogItem());
      this.groups.set(grade, group);
      group.setData(grade, bundle, this.chosen.get(grade)!);
      group.y = y;
      // Read after setData, which has stretched the group to its number of lines.
      y += group.height + gap;
    }
    panel.refresh();
    this.showPlaces();
  }

  /** The places in their order; null where nothing is chosen. */
  private get places(): (SelectShopItemRef | null)[] {
    // Each grade fills its full number of places: with room for 2 and only a chosen, it gives [a,
    // null].
    return grades.flatMap(grade => {
      const rows = this.chosen.get(grade) ?? [];
      const count = SelectShopProxy.re.getOrderSelectCount(this._args.bundle, grade);
      return Array.from({ length: count }, (_, place) => rows[place] ?? null);
    });
  }

  private showPlaces() {
    const { listSelect } = this.view;
    const { places } = this;
    const isLong = places.length > fullSize;
    const space = isLong ? -10 : 0;
    // The gap after the last place is taken off again: 5 places give 5 * 130 + 10 = 660.
    const width = places.length * (cellWidth + space) - space;
    const room = this.view.panel.width;
    // In a panel 400 wide, those 660 need 400 / 660, about 0.61, which is below 0.75 and so is
    // used.
    const scale = isLong ? Math.min(smallScale, room / width) : 1;
    Object.assign(listSelect, { repeatX: places.length, spaceX: space, width, x: (room - width * scale) / 2 });
    listSelect.scale.set(scale);
    listSelect.array = places.map(row => row ?? {});
  }

  /** A full grade lets go what was chosen first. */
  private add(refId: number) {
    const row = SelectShopProxy.re.getItemRefs().get(refId);
    const rows = row && this.chosen.get(row.order);
    // Unknown goods and those already chosen are passed over, so no item fills two places.
    if (!rows || rows.some(each => each.refId === refId)) return;
    // With room for 2, adding c to [a, b] leaves [b, c].
    if (rows.length >= SelectShopProxy.re.getOrderSelectCount(this._args.bundle, row.order)) rows.shift();
    rows.push(row);
    this.refresh(row.order);
  }

  private remove(refId: number) {
    for (const [grade, rows] of this.chosen) {
      const place = rows.findIndex(row => row.refId === refId);
      if (place < 0) continue;
      rows.splice(place, 1);
      this.refresh(grade);
    }
  }

  private refresh(grade: number) {
    this.showPlaces();
    this.groups.get(grade)?.refresh();
  }

  private confirm() {
    const { places } = this;
    const { refId } = this._args.bundle;
    // index is the place counted across all grades, not within one.
    const items = places.flatMap((row, index) => (row ? { shopItemRefId: row.refId, index } : []));
    if (items.length < places.length) {
      UIUtil.showTips('请选择全部奖励');
      return;
    }
    void spend(this.view.btnConfirm, () => SelectShopProxy.re.sendSelectShopConfirm(refId, items));
    // The dialog closes without waiting for the answer.
    this.destroy();
  }
}
