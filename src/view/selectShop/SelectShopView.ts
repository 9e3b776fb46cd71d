import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { BaseMediator } from '#frame/window/BaseMediator';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { SelectShopProxy, type SelectShopRef } from '#shop/selectShop/SelectShopProxy';
import { countDown } from '../common/countDown';
import { heightOf, SelectShopViewItem } from './SelectShopViewItem';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    SelectShopView: undefined;
  }
}

/** Chests that their buyers fill. */
export class SelectShopView extends BaseMediator<mui.ui.selectShop.SelectShopViewUI> {
  static readonly NAME = 'SelectShopView';
  static readonly fnId = EFnId.SelectShop;

  init() {
    this.viewComponent = new mui.ui.selectShop.SelectShopViewUI();
  }

  protected override reactions(): Reactions {
    const fill = () => this.fill();
    return {
      [CmdCode.SelectShopInfo]: fill,
      [CmdCode.SelectShopConfirm]: fill,
      [CmdCode.SelectShopBuyBc]: fill,
      [NotifyName.DActivityUpdate]: () => SelectShopProxy.re.getActivityVO() || this.destroy(),
    };
  }

  onInitUI() {
    const activity = SelectShopProxy.re.getActivityVO();
    if (!activity) return;
    const { list, lblTime } = this.view;
    list.itemRender = SelectShopViewItem;
    list.renderHandler = (cell: SelectShopViewItem) => cell.setData(cell.dataSource as SelectShopRef);
    list.enableAutoCellSize(bundle => heightOf(bundle as SelectShopRef));
    countDown(lblTime, activity.closeTime, { text: '剩余时间:{0}', ended: '活动已结束' });
    void SelectShopProxy.re.sendSelectShopInfo(activity.activityId);
  }

  /** What can be bought comes first. */
  private fill() {
    const { re } = SelectShopProxy;
    const isGone = (bundle: SelectShopRef) => Number(re.getRemain(bundle) <= 0);
    this.view.list.array = re
      .getRef(SelectShopProxy.SelectShopRef)
      .filter(({ open }) => open > 0)
      .sort((one, other) => isGone(one) - isGone(other) || one.sort - other.sort);
  }
}
