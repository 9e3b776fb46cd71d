import { TweenUtil } from '#frame/animation/TweenUtil';
import { EFnId } from '#frame/enums/EFnId';
import { UIUtil } from '#frame/ui/UIUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { SubMediator } from '#frame/window/SubMediator';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { DirectPurchaseProxy, type DirectPurchaseRef } from '#shop/directPurchase/DirectPurchaseProxy';
import { countDown } from '../common/countDown';
import { DirectPurchaseItem } from './DirectPurchaseItem';

/** The fox's packs. */
export class DirectPurchaseView extends SubMediator<mui.ui.directPurchase.DirectPurchaseViewUI> {
  static readonly NAME = 'DirectPurchaseView';
  static fnId = EFnId.DirectPurchase;

  init() {
    this.viewComponent = new mui.ui.directPurchase.DirectPurchaseViewUI();
  }

  protected override reactions(): Reactions {
    const show = () => this.show();
    return {
      [CmdCode.DirectPurchaseInfo]: show,
      [CmdCode.DirectPurchaseUpdate]: show,
      [CmdCode.DirectPurchaseFree]: show,
    };
  }

  private get activity() {
    return DirectPurchaseProxy.re.getActivityVo(this.fnId ?? EFnId.DirectPurchase);
  }

  onInitUI() {
    const { activity } = this;
    if (!activity) return;
    const { list, imgBanner, lblTime } = this.view;
    const { activityId, endTime } = activity;
    list.itemRender = DirectPurchaseItem;
    list.renderHandler = (cell: DirectPurchaseItem) => cell.setData(activityId);
    imgBanner.skin = DirectPurchaseProxy.re.getDisRef(activity)?.banner ?? '';
    countDown(lblTime, endTime);
    void DirectPurchaseProxy.re.sendDirectPurchaseInfo(activityId);
  }

  override byTabChanged() {
    TweenUtil.listFadeIn(this, this.view.list);
  }

  /** What is sold out comes last. */
  private show() {
    const { activity } = this;
    if (!activity) return;
    const { re } = DirectPurchaseProxy;
    const isGone = (row: DirectPurchaseRef) => Number(re.getRemain(activity.activityId, row) <= 0);
    const { list } = this.view;
    list.array = re
      .getRefs(activity.activityId)
      .filter(({ serverdays }) => serverdays <= TimeUtil.openServerDay)
      .sort((one, other) => isGone(one) - isGone(other) || one.refId - other.refId);
    UIUtil.addListArrow(list);
  }
}
