import { TweenUtil } from '#frame/animation/TweenUtil';
import { OneGiftType } from '#frame/enums/shared';
import { StrUtil } from '#frame/util/StrUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { WallDate } from '#frame/util/WallDate';
import { SubMediator } from '#frame/window/SubMediator';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { spend } from '#net/spend';
import { net } from '#protocol';
import { OneYuanProxy } from '#shop/oneYuan/OneYuanProxy';
import { type OneYuanGiftRewardRef, OneYuanrRefMgr } from '#shop/oneYuan/OneYuanrRefMgr';
import { PayProxy } from '#shop/pay/PayProxy';
import { countDown, longTimeLeft } from '../common/countDown';
import { ShakeAniScript } from '../common/ShakeAniScript';
import { OneYuanItem } from './oneYuan/item/OneYuanItem';

const productOf = ({ productId }: OneYuanGiftRewardRef) =>
  productId ? PayProxy.re.getRechargeVOByProductId(productId) : undefined;

/** The day's small packs, and all of them together for less. */
export class OneYuanSub extends SubMediator<mui.ui.shop.oneYuan.OneYuanSubUI> {
  static readonly NAME = 'OneYuanSub';
  protected override _isEventSwitch = true;

  init() {
    this.viewComponent = new mui.ui.shop.oneYuan.OneYuanSubUI();
  }

  onInitUI() {
    const { list, btnOke, imgPay } = this.view;
    list.itemRender = OneYuanItem;
    list.renderHandler = (cell: OneYuanItem, index) => cell.setData(list.getItem(index));
    btnOke.on('click', () => this.buyAll());
    imgPay.addScript(ShakeAniScript);
    this.countDown();
    this.updateData();
    this.fadeIn();
  }

  /** To the end of the day, and then of the next. */
  private countDown() {
    const midnight = new WallDate(TimeUtil.serverTime, TimeUtil.serverTimeZone).at(0, 1);
    countDown(this.view.lbTime, midnight, {
      text: '剩余时间:{0}',
      format: longTimeLeft,
      onEnd: () => this.countDown(),
    });
  }

  private fadeIn() {
    TweenUtil.listFadeIn(this, this.view.list);
  }

  override byTabChanged() {
    this.fadeIn();
  }

  protected override reactions(): Reactions {
    const update = () => this.updateData();
    return {
      [CmdCode.OneYuanGifts]: update,
      [CmdCode.OneYuanGiftReward]: update,
      [CmdCode.OneYuanGiftRewardBc]: update,
      [CmdCode.PaySuccessBc]: ({ payChannelInfo }) => {
        if (payChannelInfo.payType === net.CmdPayType.OneYuanGift) void OneYuanProxy.re.sendOneYuanGifts();
      },
    };
  }

  /** Not every day has one. */
  private get bundle(): OneYuanGiftRewardRef | undefined {
    return OneYuanrRefMgr.it.getOneYuanGiftRewardRefs(OneGiftType.Special)[0];
  }

  private updateData() {
    const { list, boxAll, btnOke, lbOri, lbCur } = this.view;
    const packs = OneYuanrRefMgr.it.getOneYuanGiftRewardRefs(OneGiftType.Normal);
    const { bundle } = this;
    list.array = packs;
    boxAll.visible = !!bundle;
    if (!bundle) return;
    btnOke.disabled = OneYuanProxy.re.isFreeTime || OneYuanProxy.re.getRemain(bundle.refId) <= 0;
    const product = productOf(bundle);
    if (!product) return;
    // In whole cents, which add up without a remainder.
    const cents = packs.reduce((sum, pack) => sum + Math.round((productOf(pack)?.payConfig.price ?? 0) * 100), 0);
    lbOri.text = StrUtil.format('原价{0}元', cents / 100);
    lbCur.text = StrUtil.format('{0}元', product.payConfig.price);
  }

  private buyAll() {
    const { bundle } = this;
    if (!bundle) return;
    const order = () =>
      PayProxy.re.sendGetGameOrderId(productOf(bundle), net.CmdPayType.OneYuanGift, String(bundle.refId));
    void spend(this.view.btnOke, order);
  }
}
