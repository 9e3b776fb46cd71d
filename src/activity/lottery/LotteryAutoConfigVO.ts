import type { net } from '#protocol';

const toggled = (list: readonly number[], value: number) =>
  list.includes(value) ? list.filter(each => each !== value) : [...list, value];

/** How the server shall draw by itself. Qualities are those of heroes. */
export class LotteryAutoConfigVO implements net.CmdLotteryAutoConfig {
  /** Whoever has one of these is drawn with the multiple. */
  multiOrder: number[] = [];
  multiTimes = 2;
  useDiamond = false;
  /** Diamonds are paid until one of these has been drawn. */
  diamondOrder: number[] = [];
  /** Bound diamonds are always used. */
  useTrueDiamond = false;
  costCoin = 0;

  static create({ multiOrder = [], diamondOrder = [], ...source }: net.CmdLotteryAutoConfig): LotteryAutoConfigVO {
    return Object.assign(new LotteryAutoConfigVO(), source, { multiOrder, diamondOrder });
  }

  setOrderData(quality: number) {
    this.multiOrder = toggled(this.multiOrder, quality);
  }

  setDiamondOrder(quality: number) {
    this.diamondOrder = toggled(this.diamondOrder, quality);
  }

  setMultiTimes(times: number) {
    this.multiTimes = times;
  }

  setUseDiamond(flag: boolean) {
    this.useDiamond = flag;
  }

  setUseTrueDiamond(flag: boolean) {
    this.useTrueDiamond = flag;
  }
}
