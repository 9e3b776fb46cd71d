import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { mui } from '#mui';
import { C_Player } from '#player/player/PlayerVO';
import { VipProxy } from '#shop/vip/VipProxy';
import type { VipMultiRewardRef } from '#shop/vip/VipRefMgr';

const about = '开启后进入挑战消耗{0}次挑战次数，击败怪物后获得{1}份本次挑战的奖励。(2倍和3倍挑战只能同开启1个)';

/** A multiple that can be chosen from some VIP level on. */
export class VipSettingItem extends mui.ui.worldBoss.VipSettingItemUI {
  private row: VipMultiRewardRef | null = null;

  constructor() {
    super();
    this.check.on('click', () => this.choose());
  }

  setData(row: VipMultiRewardRef) {
    const { type, count, vipLevel } = row;
    this.row = row;
    this.check.selected = VipProxy.re.getVipMultiTimes(type) === count;
    this.check.gray = C_Player.vipLevel < vipLevel;
    this.lblMulti.text = StrUtil.format('{0}倍挑战', count);
    this.lblVipLimit.text = `(${StrUtil.format('VIP{0}开启', vipLevel)})`;
    this.lblDesc.text = StrUtil.format(about, count, count);
  }

  private choose() {
    const { row, check } = this;
    if (!row) return;
    if (C_Player.vipLevel < row.vipLevel) {
      check.selected = false;
      UIUtil.showTips(StrUtil.format('VIP{0}开启', row.vipLevel));
      return;
    }
    VipProxy.re.sendVipMultiRewardSet(row.type, check.selected ? row.count : 1).catch(() => this.setData(row));
  }
}
