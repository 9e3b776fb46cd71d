import { EFnId } from '#frame/enums/EFnId';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { ItemFactory } from '#items/item/ItemFactory';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { spend } from '#net/spend';
import { LimitTimeGiftProxy } from '#shop/limitTimeGift/LimitTimeGiftProxy';
import type { LimitTimeGiftVO } from '#shop/limitTimeGift/LimitTimeGiftVO';
import { PayProxy } from '#shop/pay/PayProxy';
import { countDown } from '../common/countDown';
import { fitRow } from '../common/fitRow';
import { showAmount } from '../common/showAmount';
import { showRewards } from '../common/showRewards';
import { LimitTimeGiftButtonItem } from './LimitTimeGiftButtonItem';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    /** The `refId` of the gift that is shown first. */
    LimitTimeGiftDialog: number | undefined;
  }
}

/** `buyType` of what is paid with goods. */
const forGoods = 1;
const [tabsInSight, tabsWidth] = [4, 650];

/** Gifts that wait for a short while, the one that ends first in front. */
export class LimitTimeGiftDialog extends BaseMediator<mui.ui.limitTimeGift.LimitTimeGiftDialogUI, number | undefined> {
  static readonly NAME = 'LimitTimeGiftDialog';
  static readonly fnId = EFnId.limitTimeGift;
  private gift: LimitTimeGiftVO | null = null;

  init() {
    this.toDialog();
    this._isEventSwitch = true;
    this.viewComponent = new mui.ui.limitTimeGift.LimitTimeGiftDialogUI();
  }

  protected override reactions(): Reactions {
    const update = () => this.updateUI();
    return {
      [CmdCode.LimitTimeGiftInfo]: update,
      [CmdCode.LimitTimeGiftBuy]: update,
      [CmdCode.LimitTimeGiftUpdateBc]: update,
      [CmdCode.LimitTimeGiftRechargeBc]: update,
    };
  }

  onInitUI() {
    const { listBtn, btnPur } = this.view;
    listBtn.itemRender = LimitTimeGiftButtonItem;
    listBtn.renderHandler = (cell: LimitTimeGiftButtonItem) => {
      const gift = cell.dataSource as LimitTimeGiftVO;
      cell.setData(gift, gift === this.gift);
    };
    listBtn.mouseHandler = (event, index) => {
      if (event.type === 'click') this.show(listBtn.getItem(index) as LimitTimeGiftVO);
    };
    listBtn.scrollBar?.on('change', this.showArrows, this);
    btnPur.on('click', this.buy, this);
    this.updateUI(this._args);
  }

  private updateUI(refId?: number) {
    const gifts = LimitTimeGiftProxy.re.getLimitTimeGifts().sort((one, other) => one.endTime - other.endTime);
    if (!gifts.length) {
      this.destroy();
      return;
    }
    const { listBtn } = this.view;
    const place = Math.max(
      0,
      gifts.findIndex(gift => gift.refId === refId),
    );
    this.gift = gifts[place];
    listBtn.visible = gifts.length > 1;
    listBtn.array = gifts;
    UIUtil.listItemToCenter(listBtn, tabsInSight, tabsWidth);
    listBtn.scrollTo(place);
    this.showArrows();
    this.show(gifts[place]);
  }

  private showArrows() {
    const { listBtn, imgLeft, imgRight } = this.view;
    const { value = 0, min = 0, max = 0 } = listBtn.scrollBar ?? {};
    const isLong = listBtn.length > tabsInSight - 1;
    imgLeft.visible = isLong && value > min;
    imgRight.visible = isLong && (value < max || !max);
  }

  private show(gift: LimitTimeGiftVO) {
    this.gift = gift;
    const { listBtn, listReward, lbTime, lbCount, boxCost, lbCost, imgCost, lbPur, lbFl } = this.view;
    const { rewardRef, ref, endTime } = gift;
    listBtn.refresh();
    showRewards(listReward, rewardRef?.reward, 'plain', true);
    fitRow(listReward, 4);
    countDown(lbTime, endTime, { text: '限时礼包倒计时:{0}' });
    lbCount.text = ref?.desc ?? '';
    lbFl.text = `${rewardRef?.discount ?? 0}%`;
    const isForGoods = rewardRef?.buyType === forGoods;
    boxCost.visible = isForGoods;
    lbPur.visible = !isForGoods;
    if (isForGoods) showAmount(imgCost, lbCost, ItemFactory.it.key2Item(rewardRef.buyConsume));
    else {
      const config = this.product?.payConfig;
      if (config) lbPur.text = StrUtil.format('{0}{1}购买', config.currency, config.price);
    }
  }

  private get product() {
    return PayProxy.re.getRechargeVOByProductId(this.gift?.rewardRef?.productId ?? 0);
  }

  private buy() {
    const { gift, product } = this;
    const { btnPur } = this.view;
    const row = gift?.rewardRef;
    if (!gift || !row) return;
    const cost = row.buyType === forGoods && ItemFactory.it.key2Item(row.buyConsume);
    if (cost)
      GoodsUtils.payCheckEasy(
        cost,
        () => void spend(btnPur, () => LimitTimeGiftProxy.re.sendLimitTimeGiftBuy(gift.refId)),
      );
    else if (product) void spend(btnPur, () => PayProxy.re.sendGetGameOrderId(product));
  }
}
