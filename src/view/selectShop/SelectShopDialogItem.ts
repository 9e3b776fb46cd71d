/*
 * Lists the goods of one grade and marks the chosen ones. It changes nothing itself: taps go out
 * as notifications, the dialog alters the shared array of chosen rows and then calls refresh. Each
 * redraw therefore reads the marks from that array.
 */
import type { Box } from '#engine/controls/Box';
import type { Node } from '#engine/Node';
import type { PointerEvent } from '#engine/Pointer';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { SelectShopOrder } from '#frame/texts/captions';
import { StrUtil } from '#frame/util/StrUtil';
import { showGoodsTip } from '#items/item/goodsTips';
import { ItemFactory } from '#items/item/ItemFactory';
import { mui } from '#mui';
import { type SelectShopItemRef, SelectShopProxy, type SelectShopRef } from '#shop/selectShop/SelectShopProxy';
import type { GoodsGrid } from '../goods/GoodsGrid';
import { showPlace } from './showPlace';

/**
 * Indexed by grade; 3 to 5 share a colour.
 */
const rims = ['', '#b30a0a', '#c74600', '#18609f', '#18609f', '#18609f'];
const perLine = 4;
const [cellWidth, cellHeight] = [112, 128];

/** The goods of one grade, of which so many may be taken. */
export class SelectShopDialogItem extends mui.ui.selectShop.SelectShopDialogItemUI {
  private capacity = 0;
  private chosen: readonly SelectShopItemRef[] = [];

  /** `chosen` belongs to the dialog, which changes it. */
  setData(grade: number, bundle: SelectShopRef, chosen: readonly SelectShopItemRef[]) {
    this.capacity = SelectShopProxy.re.getOrderSelectCount(bundle, grade);
    this.chosen = chosen;
    const { lbName, lbDesc, imgBg, list } = this;
    lbName.text = SelectShopOrder[grade];
    lbDesc.text = StrUtil.format('(只可选{0}种)', this.capacity);
    lbName.strokeColor = lbDesc.strokeColor = rims[grade];
    // Grades above 3 use the third background.
    imgBg.skin = `single/selectShop/zxlb_diban${Math.min(grade, 3)}.png`;
    const rows = SelectShopProxy.re
      .getRef(SelectShopProxy.SelectShopItemRef)
      .filter(({ shopId, order }) => shopId === bundle.refId && order === grade);
    // 6 goods give 4 columns and 2 lines, so the list is 2 * 128 plus one spacing high.
    const columns = Math.min(rows.length, perLine);
    const lines = Math.ceil(rows.length / perLine);
    list.repeatX = columns;
    list.repeatY = lines;
    list.width = cellWidth * columns + list.spaceX * (columns - 1);
    list.height = cellHeight * lines + list.spaceY * (lines - 1);
    // Adds to the present height, so setData may run only once for each group. The layout already
    // has room for one line.
    this.height += (list.spaceY + cellHeight) * (lines - 1);
    list.renderHandler = (cell: Box) => this.showChoice(cell);
    list.mouseHandler = (event, index) =>
      event.type === 'click' && this.onTap(list.getItem(index) as SelectShopItemRef);
    // A grade with no places is gray, and onTap ignores its goods.
    list.gray = !this.capacity;
    list.array = rows;
  }

  refresh() {
    this.list.refresh();
  }

  private showChoice(cell: Box) {
    const row = cell.dataSource as SelectShopItemRef;
    // Compared by refId too, so another object for the same goods still counts as chosen.
    const isChosen = this.chosen.includes(row) || this.chosen.some(({ refId }) => refId === row.refId);
    const grid = cell.getNodeByName('item') as GoodsGrid;
    showPlace(grid, row, false);
    // The grid must not catch the tap, which is meant for the list.
    grid.mouseEnabled = false;
    grid.showMask(isChosen);
    cell.getNodeByName('imgChoose')!.visible = isChosen;
    const minus = cell.getNodeByName('imgSub') as Node;
    minus.visible = isChosen;
    // Runs at each redraw, so the old listener goes first; else one tap would also remove rows
    // this cell showed before.
    minus.offAll('click').on('click', (event: PointerEvent) => {
      // Otherwise the tap could reach the list as well, and goods just removed could be chosen
      // again.
      event.stopPropagation();
      AppFacade.it.eventAll(NotifyName.SELECT_SHOP_REMOVE, row.refId);
    });
  }

  private onTap(row: SelectShopItemRef) {
    // Goods already chosen show their tip; they are given back only through the minus.
    if (this.chosen.some(({ refId }) => refId === row.refId)) showGoodsTip(ItemFactory.it.key2Item(row.item));
    else if (this.capacity) AppFacade.it.eventAll(NotifyName.SELECT_SHOP_CHANGE, row.refId);
  }
}
