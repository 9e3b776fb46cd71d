import type { LotteryAutoConfigVO } from '#activity/lottery/LotteryAutoConfigVO';
import { LotteryRefMgr } from '#activity/lottery/LotteryRefMgr';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { Lang } from '#frame/texts/Lang';
import { StrUtil } from '#frame/util/StrUtil';
import { ItemProxy } from '#items/item/ItemProxy';
import { mui } from '#mui';

/** How much may be spent: whole draws, and no more than the purse holds. */
export class LotteryAutoItem extends mui.ui.lottery.item.LotteryAutoItemUI {
  constructor(private readonly config: LotteryAutoConfigVO) {
    super();
    const step = LotteryRefMgr.it.getLotteryConfigRef()?.autoCostCoin || 1;
    const held = ItemProxy.re.getCount(EItemRefId.E102);
    const least = step > held ? 0 : step;
    const most = Math.floor(held / step) * step;
    const { proMusic } = this;
    Object.assign(proMusic, { min: least, max: most });
    const choose = (coins: number) => {
      proMusic.value = Math.min(most, Math.max(least, coins));
      this.show(proMusic.value);
    };
    proMusic.changeHandler = value => this.show(Math.max(least, Math.floor(value / step) * step));
    this.btnMinus.on('click', () => choose(config.costCoin - step));
    this.btnAdd.on('click', () => choose(config.costCoin + step));
    choose(least);
  }

  private show(coins: number) {
    this.config.costCoin = coins;
    this.lbCurName.text = StrUtil.format(Lang.x130, coins);
  }
}
