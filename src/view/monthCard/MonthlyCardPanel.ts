import type { View } from '#engine/scene/View';
import { backOut } from '#engine/tween/ease';
import { tween } from '#engine/tween/Tween';
import { BtnText } from '#frame/texts/captions';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { ItemFactory } from '#items/item/ItemFactory';
import type { mui } from '#mui';
import { spend } from '#net/spend';
import { MonthCardProxy } from '#shop/monthCard/MonthCardProxy';
import { PayProxy } from '#shop/pay/PayProxy';
import { fitRow } from '../common/fitRow';
import { showRewards } from '../common/showRewards';

type Card = View & Omit<mui.ui.activity.monthlyCard.item.MonthlyCardSub1UI, keyof View>;

/** One of the monthly cards, by its place among them: to be bought, with today's gift, or resting until tomorrow. */
export class MonthlyCardPanel {
  constructor(
    private readonly card: Card,
    private readonly index: number,
  ) {
    card.btnPur.on('click', this.onTap, this);
  }

  setData() {
    const { re } = MonthCardProxy;
    const { card, index } = this;
    const ref = re.getMonthRef(index);
    if (!ref) return;
    const { noBuy, noGet } = re.nState;
    const state = re.getMonthCardState(index);
    const isForSale = state === noBuy;
    const isReady = state === noGet && !re.isFirstDay(index);
    showRewards(card.listItem, ref.dailyReward, 'plain', true);
    fitRow(card.listItem, 2);
    card.lbNum.text = ItemFactory.it.key2Item(ref.mainReward)?.count ?? '';
    card.lbFunDesc1.text = ref.desc[0] ?? '';
    card.lbFunDesc2.text = ref.desc[1] ?? '';
    card.labPeriod.visible = isForSale;
    card.labDayPeriod.visible = !isForSale;
    card.labDayPeriod.text = StrUtil.format('月卡剩余天数:{0}天', Math.max(0, re.getRemainDays(index)));
    card.btnPur.visible = isForSale || isReady;
    card.imgPur.visible = !card.btnPur.visible;
    const price = PayProxy.re.getRechargeVOByProductId(ref.productId)?.payConfig.price;
    card.btnPur.label = isReady ? BtnText.Receive : price === undefined ? '' : StrUtil.format('{0}元', price);
  }

  /** Its name lands on it. */
  showTween() {
    const { imgTile } = this.card;
    imgTile.scale.set(0);
    tween(imgTile, { scaleX: 1, scaleY: 1 }, 150, { delay: 200, ease: backOut, replace: true });
  }

  private onTap() {
    const { re } = MonthCardProxy;
    const { card, index } = this;
    if (re.getMonthCardState(index) !== re.nState.noGet) void spend(card.btnPur, () => re.buyShop(index));
    else if (re.isFirstDay(index)) UIUtil.showTips('明日可领');
    else void spend(card.btnPur, () => re.getAward(index));
  }
}
