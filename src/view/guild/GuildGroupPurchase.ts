import { clock } from '#engine/clock';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/text/Label';
import { EFnId } from '#frame/enums/EFnId';
import { UIUtil } from '#frame/ui/UIUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { CommonName } from '#frame/values/CommonName';
import { CommonProxy } from '#frame/values/CommonProxy';
import { BaseMediator } from '#frame/window/BaseMediator';
import { GuildGroupBuyProxy } from '#guild/groupBuy/GuildGroupBuyProxy';
import type { GuildGroupBuyRef } from '#guild/guild/guildRefs';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { ItemFactory } from '#items/item/ItemFactory';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { spend } from '#net/spend';
import { RPMgr } from '#player/redpoint/RPMgr';
import { net } from '#protocol';
import { PayProxy } from '#shop/pay/PayProxy';
import type { PayVO } from '#shop/pay/PayVO';
import { countDown } from '../common/countDown';
import type { GoodsGrid } from '../goods/GoodsGrid';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    GuildGroupPurchase: undefined;
  }
}

/** First one buys; when enough have, each buyer takes something more. */
export class GuildGroupPurchase extends BaseMediator<mui.ui.guild.GuildGroupPurchaseUI> {
  static readonly NAME = 'GuildGroupPurchase';
  static readonly fnId = EFnId.GuildGroupBuy;

  private product: PayVO | undefined;

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.guild.GuildGroupPurchaseUI();
  }

  protected override reactions(): Reactions {
    return {
      [CmdCode.GuildGroupBuyInfo]: () => this.show(),
      [CmdCode.GuildExit]: () => this.destroy(),
    };
  }

  onInitUI() {
    const { btn1, btn2, list, lblNone, lblTime } = this.view;
    const { ref, isOpen } = GuildGroupBuyProxy.re;
    CommonProxy.re.saveSameDayFirst(CommonName.GuildGroupBuyOpen);
    if (!ref) {
      clock.frameOnce(1, this, this.destroy);
      return;
    }
    btn1.on('click', () => this.take());
    btn2.on('click', () => this.buy());
    list.renderHandler = (cell: Node, index) => {
      (cell.findNode('lblTips') as Label).text = list.getItem(index).playerName ?? '';
    };
    this.showGoods(ref);
    if (!isOpen) {
      lblTime.text = '活动未开启';
      lblNone.text = '开团那天，大家一起来';
    } else
      countDown(lblTime, TimeUtil.parseIntClock(TimeUtil.serverTime, 24), {
        onEnd: () => {
          UIUtil.showTips('活动已结束');
          this.destroy();
        },
      });
    this.show();
    void GuildGroupBuyProxy.re.sendGroupBuyInfo(); // others have bought meanwhile
  }

  private showGoods({ groupBuyReward, reward, productId }: GuildGroupBuyRef) {
    const { good1, good2, lblName1, lblName2, btn2, imgVip, lblVipExp } = this.view;
    const fill = (cell: GoodsGrid, label: Label, key: string) => {
      const [item] = ItemFactory.it.key2Items(key);
      GoodsUtils.regVOCtrlScript(cell, item ?? null, true);
      label.text = item?.getName() ?? '';
    };
    fill(good1, lblName1, groupBuyReward);
    fill(good2, lblName2, reward);
    this.product = productId ? PayProxy.re.getRechargeVOByProductId(productId) : undefined;
    const { currency, price, vipExp } = this.product?.payConfig ?? {};
    btn2.label = this.product ? `${currency}${price}` : '';
    imgVip.visible = !!this.product;
    lblVipExp.text = `VIP+${vipExp ?? 0}`;
  }

  private show() {
    const { re } = GuildGroupBuyProxy;
    const { list, lblNone, lbl1, lbl2, btn1, btn2 } = this.view;
    if (!re.ref) return;
    const canTake = re.isOpen && re.takeUnlock && !re.isGainReward;
    list.array = re.buyRecords;
    lblNone.visible = !list.array.length;
    lbl1.text = `${re.buyNumber}/${re.ref.needCount}`;
    lbl2.text = `${Number(re.isBuy)}/1`;
    btn1.gray = !canTake;
    btn2.gray = !re.isOpen || re.isBuy;
    RPMgr.setIcon(canTake, btn1);
  }

  private take() {
    const { re } = GuildGroupBuyProxy;
    if (!re.isBuy) return UIUtil.showTips('船团特惠礼包未购买');
    if (!re.isOpen || !re.takeUnlock) return UIUtil.showTips('团购奖励未解锁');
    if (re.isGainReward) return UIUtil.showTips('团购奖励已领取');
    void spend(this.view.btn1, () => re.sendGroupBuyGainReward());
  }

  private buy() {
    const { re } = GuildGroupBuyProxy;
    if (re.isBuy) return UIUtil.showTips('已购买');
    if (!re.isOpen) return UIUtil.showTips('不满足购买条件');
    const { product } = this;
    if (!product) return;
    void spend(this.view.btn2, () => PayProxy.re.sendGetGameOrderId(product, net.CmdPayType.GuildGroupBuy));
  }
}
