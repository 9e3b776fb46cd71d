import type { LotteryAutoConfigVO } from '#activity/lottery/LotteryAutoConfigVO';
import { AppFacade } from '#frame/AppFacade';
import { ELotteryAutoType } from '#frame/enums/client';
import { NotifyName } from '#frame/names/NotifyName';
import { QualityColor } from '#frame/settings/colors';
import { mui } from '#mui';

const { Order, Multiple, UseMasonry, UseMasonryOrder, UseMasonryType } = ELotteryAutoType;

interface Choice {
  isChosen: (config: LotteryAutoConfigVO, value: number) => boolean;
  choose: (config: LotteryAutoConfigVO, value: number) => void;
  /** The value is a quality. */
  isQuality?: true;
}

const choices: Readonly<Record<ELotteryAutoType, Choice>> = {
  [Order]: {
    isChosen: ({ multiOrder }, quality) => multiOrder.includes(quality),
    choose: (config, quality) => config.setOrderData(quality),
    isQuality: true,
  },
  [Multiple]: {
    isChosen: ({ multiTimes }, times) => multiTimes === times,
    choose: (config, times) => config.setMultiTimes(times),
  },
  [UseMasonry]: {
    isChosen: ({ useDiamond }) => useDiamond,
    choose: config => config.setUseDiamond(!config.useDiamond),
  },
  [UseMasonryOrder]: {
    isChosen: ({ diamondOrder }, quality) => diamondOrder.includes(quality),
    choose: (config, quality) => config.setDiamondOrder(quality),
    isQuality: true,
  },
  // Bound diamonds are always used.
  [UseMasonryType]: {
    isChosen: ({ useTrueDiamond }, isTrue) => !isTrue || useTrueDiamond,
    choose: (config, isTrue) => isTrue && config.setUseTrueDiamond(!config.useTrueDiamond),
  },
};

/** A value that can be chosen. */
export class LotteryAutoBtnItem extends mui.ui.lottery.item.LotteryAutoBtnItemUI {
  setChoice(config: LotteryAutoConfigVO, kind: ELotteryAutoType, value: number, caption: string) {
    const { isChosen, choose, isQuality } = choices[kind];
    this.lbCount.text = caption;
    if (isQuality) this.lbCount.color = QualityColor[value];
    this.btn.selected = isChosen(config, value);
    this.btn.offAll('click');
    this.btn.on('click', () => {
      choose(config, value);
      this.btn.selected = isChosen(config, value);
      if (!isQuality) AppFacade.it.sendCustomEvent(NotifyName.LotteryAutoRefresh, kind);
    });
  }
}
