import { LotteryProxy } from '#activity/lottery/LotteryProxy';
import { LotteryRefMgr } from '#activity/lottery/LotteryRefMgr';
import { AppFacade } from '#frame/AppFacade';
import { ELotteryAutoType } from '#frame/enums/client';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { NotifyName } from '#frame/names/NotifyName';
import { Lang } from '#frame/texts/Lang';
import { UIUtil } from '#frame/ui/UIUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { ItemProxy } from '#items/item/ItemProxy';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { spend } from '#net/spend';
import { LotteryAutoItem } from './LotteryAutoItem';
import { LotteryAutoItem1 } from './LotteryAutoItem1';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    LotteryAutoDialog: undefined;
  }
}

const { Order, Multiple, UseMasonry, UseMasonryOrder, UseMasonryType } = ELotteryAutoType;

/** How the server shall draw by itself, and for how much. */
export class LotteryAutoDialog extends BaseMediator<mui.ui.lottery.LotteryAutoDialogUI> {
  static readonly NAME = 'LotteryAutoDialog';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.lottery.LotteryAutoDialogUI();
  }

  protected override reactions(): Reactions {
    const fill = () => this.fill();
    return { [CmdCode.LotteryAutoInfo]: fill, [CmdCode.LotteryAutoConfig]: fill, [CmdCode.LotteryAutoStart]: fill };
  }

  onInitUI() {
    const { btnGO } = this.view;
    btnGO.on('click', () => spend(btnGO, () => this.start()));
    void LotteryProxy.re.sendLotteryAutoInfo();
  }

  private fill() {
    const { panel } = this.view;
    const config = LotteryProxy.re.getLotteryAutoConfigVO();
    if (!config) return;
    for (const child of [...panel.nodes]) child.destroy();
    const kinds = [Order, Multiple, UseMasonry, UseMasonryOrder, UseMasonryType];
    const rows = [new LotteryAutoItem(config), ...kinds.map(kind => new LotteryAutoItem1(config, kind))];
    let y = 0;
    for (const row of rows) {
      panel.addChild(Object.assign(row, { y }));
      y += row.height;
    }
  }

  private async start() {
    const config = LotteryProxy.re.getLotteryAutoConfigVO();
    if (!config) return;
    await LotteryProxy.re.sendLotteryAutoConfig(config);
    const price = LotteryRefMgr.it.getLotteryConfigRef()?.autoCostCoin ?? 0;
    if (price > ItemProxy.re.getCount(EItemRefId.E102)) return UIUtil.showTips(Lang.x133);
    await LotteryProxy.re.sendLotteryAutoStart();
    UIUtil.showTips(Lang.x132);
    AppFacade.it.eventAll(NotifyName.LotteryRefresh);
  }
}
