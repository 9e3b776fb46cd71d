import { MarketProxy, type MarketRef } from '#activity/market/MarketProxy';
import type { Node } from '#engine/Node';
import { Timeline } from '#engine/tween/Timeline';
import { AppFacade } from '#frame/AppFacade';
import { EAdCodeType, EMarketType } from '#frame/enums/shared';
import { GameSetting } from '#frame/settings/GameSetting';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { ItemFactory } from '#items/item/ItemFactory';
import { readAnswer } from '#login/kit/readAnswer';
import { SdkUtil } from '#login/kit/SdkUtil';
import { mui } from '#mui';
import { spend } from '#net/spend';
import { FnUtils } from '#player/fn/FnUtils';
import { RPMgr } from '#player/redpoint/RPMgr';
import { net } from '#protocol';
import { PayProxy } from '#shop/pay/PayProxy';
import { goodsOf } from '../common/goodsOf';
import { showRewards } from '../common/showRewards';

const { Free, Task, Buy, Pay, AD } = EMarketType;
const white = ['#ffffff', '#743400'] as const;
const yellow = ['#f6f904', '#743400'] as const;
const green = ['#3fee1d', '#156000'] as const;
const goodsShown = 2;

/** A stall of the market: what lies there, and what it takes to go on to the next. */
export class MarketItem extends mui.ui.market.MarketItemUI {
  private activityId = '';
  private blink: Timeline | null = null;
  declare row: MarketRef;

  constructor() {
    super();
    this.img.on('click', this.take, this);
  }

  private get isCurrent(): boolean {
    return MarketProxy.re.getCurId(this.row.page) === this.row.refId;
  }

  private get isDone(): boolean {
    return MarketProxy.re.getFinishIdsByPage(this.row.page).includes(this.row.refId);
  }

  /** Without films, one takes it as it is. */
  private get type(): EMarketType {
    return this.row.type === AD && !GameSetting.hasAd ? Free : this.row.type;
  }

  private get product() {
    return PayProxy.re.getRechargeVOByProductId(this.row.productId);
  }

  updateItem(activityId: string) {
    this.activityId = activityId;
    const { row, isCurrent, isDone, img, listItem, type } = this;
    const current = MarketProxy.re.getCurId(row.page);
    const goods = goodsOf(row.reward).slice(0, goodsShown);
    showRewards(listItem, goods, current && row.refId > current ? 'locked' : isCurrent ? 'plain' : 'taken');
    listItem.x = (this.width - (goods.length * listItem.width) / goodsShown) / 2; // in the middle of the stall
    img.skin = `single/market/yxzl_0${isCurrent ? 3 : 2}.png`;
    RPMgr.setIcon(isCurrent && (type === Free || type === AD || this.isAchieved), img);
    const [text, [color, strokeColor]] = isDone
      ? (['已领取', green] as const)
      : isCurrent
        ? this.action()
        : ['', white];
    Object.assign(this.lbl, { text, color, strokeColor });
    this.imgLock.visible = !isCurrent && !isDone;
  }

  private get isAchieved(): boolean {
    return this.row.type === Task && MarketProxy.re.getTask(this.row.refId)?.state === net.TaskState.Achieved;
  }

  /** What a tap does, in a word. */
  private action(): readonly [string, readonly [string, string]] {
    const { type, row, product } = this;
    if (type === Free) return ['免费', white];
    if (type === AD) return ['观影领取', white];
    if (type === Task) return [this.isAchieved ? '领取' : '前往', white];
    if (type === Pay) return [product ? StrUtil.format('{0}元', product.payConfig.price) : '', yellow];
    const cost = ItemFactory.it.key2Item(row.buyCost);
    return [cost ? `${cost.getBriefCount()}${cost.ref?.name ?? ''}` : '', yellow];
  }

  // ---- taking it

  private take() {
    if (!this.isCurrent || this.isDone) return;
    const { type, row, product, img } = this;
    const gain = () => spend(img, () => MarketProxy.re.sendMarketGain(this.activityId, row.refId));
    if (type === Free || this.isAchieved) void gain();
    else if (type === Task) {
      const asked = row.condition && FnUtils.getCondDesc(row.condition)?.desc;
      if (asked) UIUtil.showTips(asked);
      AppFacade.it.sendJumpByFnId(row.eventId);
    } else if (type === Buy) {
      const cost = ItemFactory.it.key2Item(row.buyCost);
      if (cost && GoodsUtils.goodsCheck(cost)) void gain();
    } else if (type === AD)
      SdkUtil.it.adWatch(answer => {
        if (readAnswer(answer)?.code === 0) void gain();
      }, EAdCodeType.DirectPurchase);
    else if (product) void spend(img, () => PayProxy.re.sendGetGameOrderId(product, net.CmdPayType.MarketType));
  }

  // ---- the way to the next

  /** By the stall's place on the page. Its arrow shows when it has been visited. */
  setLine(place: number, hasNext: boolean) {
    const { imgRight, imgDown, imgLeft, imgUp, boxDir, row } = this;
    const current = MarketProxy.re.getCurId(row.page);
    const way = [imgRight, imgDown, imgLeft, imgDown][place % 4];
    const isShown = hasNext && (!current || row.refId < current);
    for (const arrow of [imgRight, imgDown, imgLeft, imgUp]) arrow.visible = isShown && arrow === way;
    this.playAni(boxDir, isShown && !!current && row.nextId === current);
  }

  private playAni(arrow: Node, isOn: boolean) {
    if (isOn === !!this.blink) return;
    this.blink?.stop();
    this.blink = null;
    arrow.alpha = 1;
    if (!isOn) return;
    this.blink = new Timeline();
    this.blink.to(arrow, { alpha: 0 }, 500).to(arrow, { alpha: 1 }, 500).play(true);
  }

  protected override onDestroy() {
    this.blink?.stop();
    super.onDestroy();
  }
}
