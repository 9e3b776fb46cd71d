import { grouped } from '#frame/containers/arrays';
import { BaseMediator } from '#frame/window/BaseMediator';
import { RareRefMgr } from '#hero/rare/RareRefMgr';
import { mui } from '#mui';
import type { net } from '#protocol';
import { heightOf, RareRewardItem } from './RareRewardItem';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    RareReward: net.CmdRareType;
  }
}

/** All prizes of one kind of draws, the highest tier first. */
export class RareReward extends BaseMediator<mui.ui.rare.RareRewardUI, net.CmdRareType> {
  static readonly NAME = 'RareReward';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.rare.RareRewardUI();
  }

  onInitUI() {
    const list = this.view.list;
    list.itemRender = RareRewardItem;
    list.renderHandler = (cell: RareRewardItem) => cell.update();
    list.enableAutoCellSize(heightOf);
    list.array = [...grouped(RareRefMgr.it.getItemGroupRefs(this._args), ({ grade }) => grade).values()];
  }
}
