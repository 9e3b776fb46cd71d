import { BtnText } from '#frame/texts/captions';
import { StrUtil } from '#frame/util/StrUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { mui } from '#mui';
import { spend } from '#net/spend';
import { net } from '#protocol';
import { PayProxy } from '#shop/pay/PayProxy';
import { PrivilegeState } from '#shop/privilege/PrivilegeInfoVO';
import { PrivilegeProxy } from '#shop/privilege/PrivilegeProxy';
import type { PrivilegeRef } from '#shop/privilege/PrivilegeRefMgr';

const titles = ['', 'ui/privilege/tqk_04_01.png', 'ui/privilege/tqk_04_02.png', 'ui/privilege/tqk_04_03.png'];

/** In days, in its last day in hours, in its last hour in minutes. */
function timeLeft(left: number): string {
  if (left >= TimeUtil.oneDayMs) return TimeUtil.leftTime(left, 'D天');
  return TimeUtil.leftTime(left, left >= TimeUtil.oneHourMs ? 'HH时' : 'mm分');
}

/** A privilege card: what it allows, how long, for how much. */
export class PrivilegeMainItem extends mui.ui.privilege.item.PrivilegeMainItemUI {
  private row!: PrivilegeRef;

  constructor() {
    super();
    this.btnPur.on('click', this.buy, this);
  }

  private get product() {
    return PayProxy.re.getRechargeVOByProductId(this.row.productId);
  }

  setData(row: PrivilegeRef) {
    this.row = row;
    const card = PrivilegeProxy.re.getPrivilegeInfoVO(row.refId);
    const state = card?.isOpenState() ?? PrivilegeState.None;
    this.imgTitle.skin = titles[row.refId] ?? '';
    this.btnPur.visible = state !== PrivilegeState.Active;
    this.imgPur.visible = state === PrivilegeState.Active;
    this.lbTitle.text = StrUtil.format(state ? '剩余天数:' : '特权天数:');
    this.lbDay.text = state ? timeLeft(card!.totalDay()) : StrUtil.format('{0}天', row.day);
    const { product } = this;
    if (product) {
      const price = product.payConfig.currency + product.payConfig.price;
      this.btnPur.label = state ? `${StrUtil.format(BtnText.Renew)}:${price}` : price;
    }
    this.content.innerHTML = row.desc;
    this.content.height = this.content.contextHeight;
    this.panel.refresh();
  }

  private buy() {
    const { product } = this;
    if (product) void spend(this.btnPur, () => PayProxy.re.sendGetGameOrderId(product, net.CmdPayType.PrivilegeType));
  }
}
