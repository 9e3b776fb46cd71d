import type { LotteryAutoConfigVO } from '#activity/lottery/LotteryAutoConfigVO';
import { AppFacade } from '#frame/AppFacade';
import type { ELotteryAutoType } from '#frame/enums/client';
import { NotifyName } from '#frame/names/NotifyName';
import { LotteryAutoData } from '#frame/texts/captions';
import { mui } from '#mui';
import type { LotteryAutoBtnItem } from './LotteryAutoBtnItem';

/** One thing to decide about automatic draws. */
export class LotteryAutoItem1 extends mui.ui.lottery.item.LotteryAutoItem1UI {
  constructor(
    config: LotteryAutoConfigVO,
    private readonly kind: ELotteryAutoType,
  ) {
    super();
    this.lbName.text = LotteryAutoData.names[kind];
    const captions = LotteryAutoData.alias[kind].split(',');
    this.list.renderHandler = (cell: LotteryAutoBtnItem, index: number) =>
      cell.setChoice(config, kind, Number(cell.dataSource), captions[index]);
    AppFacade.dsp.on(NotifyName.LotteryAutoRefresh, this, this.onChange);
    this.fill();
  }

  private fill() {
    this.list.array = LotteryAutoData.datas[this.kind].split(',');
  }

  private onChange(kind: number) {
    if (kind === this.kind) this.fill();
  }

  protected override onDestroy() {
    AppFacade.dsp.offCaller(this);
    super.onDestroy();
  }
}
