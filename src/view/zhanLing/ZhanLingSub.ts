import type { DActivityVO } from '#activity/delivery/DActivityVO';
import { ZhanLingProxy } from '#activity/zhanLing/ZhanLingProxy';
import type { ZhanLingVO } from '#activity/zhanLing/ZhanLingVO';
import { TweenUtil } from '#frame/animation/TweenUtil';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { SubMediator } from '#frame/window/SubMediator';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { spend } from '#net/spend';
import { RPMgr } from '#player/redpoint/RPMgr';
import { net } from '#protocol';
import { PayProxy } from '#shop/pay/PayProxy';
import { countDown, longTimeLeft } from '../common/countDown';
import { showRewards } from '../common/showRewards';
import { ZhanLingItem } from './ZhanLingItem';

type PassView = mui.ui.zhanLing.base.ZhanLingSubUI | mui.ui.moduleActivity.ModuleZhanLingUI;

const over = '活动已结束';
/** From so many days on it is there for good. */
const forGood = 2000;

/** A pass: its levels with both lines, and what the second one brings. Its function says which pass it is. */
export abstract class ZhanLingSub<A = unknown> extends SubMediator<PassView, A> {
  /** The last one that was found: it stays when it is over. */
  protected activity: DActivityVO | null = null;

  init() {
    this.viewComponent = new mui.ui.zhanLing.base.ZhanLingSubUI();
  }

  /** The picture at the head. */
  protected abstract setImgTopBg(): void;

  protected override reactions(): Reactions {
    const show = () => this.updateData();
    return {
      [CmdCode.ZhanLingGetReward]: show,
      [CmdCode.ZhanLingGetAllReward]: show,
      [CmdCode.ZhanLingInfo]: show,
      [CmdCode.ZhanLingActiveSuperBc]: show,
      [CmdCode.ZhanLingProcessBc]: show,
    };
  }

  onInitUI() {
    const { listReward, btnOkeReward, btnUnlockSenior } = this.view;
    listReward.itemRender = ZhanLingItem;
    btnOkeReward.on('click', this.takeAll, this);
    btnUnlockSenior.on('click', this.unlock, this);
    this.updateData();
    this.updateTime();
    void ZhanLingProxy.re.sendZhanLingInfo(); // what is shown stays
    TweenUtil.listFadeIn(this, listReward);
    this.setImgTopBg();
  }

  override byTabChanged() {
    TweenUtil.listFadeIn(this, this.view.listReward);
  }

  private get info(): ZhanLingVO | null {
    return this.activity && ZhanLingProxy.re.getZhanLingVO(this.activity.activityId);
  }

  protected get config() {
    return this.activity && ZhanLingProxy.re.getConfig(this.activity);
  }

  private updateData() {
    const { re } = ZhanLingProxy;
    const before = this.activity;
    this.activity = re.getFnIdActivityVO(this.fnId ?? 0) ?? before;
    const { activity, info, config, view } = this;
    if (activity !== before) this.updateTime();
    if (!activity || !info || !config) return;
    if (config.topSkin) view.imgTop.skin = config.topSkin;
    const { listReward, listTotalReward, img, lblDesc, btnOkeReward } = view;
    const levels = re.getLevels(activity);
    listReward.renderHandler = (cell: ZhanLingItem, index) => {
      cell.setZhanLingVO(info);
      cell.setData(listReward.getItem(index), config);
    };
    listReward.array = [...levels, null];
    const next = levels.findIndex(({ process }) => process > info.curValue || !info.isTaken(process));
    listReward.scrollTo(next - 1);
    showRewards(listTotalReward, config.showReward);
    const count = listTotalReward.array.length;
    listTotalReward.width = Math.min(654, 140 * count + listTotalReward.spaceX * (count - 1));
    img.width = listTotalReward.width * listTotalReward.scaleX + 178;
    lblDesc.text = config.desc;
    const canTake = re.showRedAll(activity.activityId);
    btnOkeReward.gray = !canTake;
    RPMgr.setIcon(canTake, btnOkeReward);
    this.showPrice(info);
  }

  private showPrice({ superActive }: ZhanLingVO) {
    const { btnUnlockSenior } = this.view;
    const { product } = this;
    btnUnlockSenior.gray = superActive;
    if (superActive) btnUnlockSenior.label = '已解锁';
    else if (product)
      btnUnlockSenior.label = StrUtil.format('{0}{1}解锁', product.payConfig.currency, product.payConfig.price);
    else btnUnlockSenior.label = '解锁高级宝藏';
  }

  private updateTime() {
    const { startTime = 0, endTime = 0 } = this.activity ?? {};
    const isForGood = !!endTime && endTime >= startTime + forGood * TimeUtil.oneDayMs;
    this.view.lbTime.parent!.visible = !isForGood;
    countDown(this.view.lbTime, isForGood ? null : endTime || 1, { ended: over, format: longTimeLeft });
  }

  private get product() {
    return PayProxy.re.getRechargeVOByProductId(this.config?.productId ?? 0);
  }

  private takeAll() {
    const { activity } = this;
    if (activity)
      void spend(this.view.btnOkeReward, () => ZhanLingProxy.re.sendZhanLingGetAllReward(activity.activityId));
  }

  private unlock() {
    const { activity, config, info, product } = this;
    if (!activity?.isAction || !config) UIUtil.showTips(over);
    else if (info?.superActive) UIUtil.showTips('已经解锁高级宝藏');
    else if (!product) UIUtil.showTips('productId配置错误');
    else
      void spend(this.view.btnUnlockSenior, () =>
        PayProxy.re.sendGetGameOrderId(product, net.CmdPayType.ZhanLing, String(config.refId)),
      );
  }
}
