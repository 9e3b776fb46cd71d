import { TeamProxy } from '#guild/team/TeamProxy';
import type { GoodsOffer } from '#items/item/goodsTips';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { GoodsBuyTip } from '../goods/GoodsBuyTip';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    TeamBuildBatchDialog: GoodsOffer;
  }
}

/** Gives many at once: the buying dialog, with the pot in place of the price. */
export class TeamBuildBatchDialog extends GoodsBuyTip {
  static override readonly NAME = 'TeamBuildBatchDialog';

  protected override reactions(): Reactions {
    return { ...super.reactions(), [CmdCode.TeamInfo]: () => !TeamProxy.re.team && this.destroy() };
  }

  override onInitUI() {
    super.onInitUI();
    const { goods, limit } = this.offer;
    const about = new mui.ui.team.TeamBatchBoxUI();
    about.lblDesc.text = goods.getDesc();
    about.lblLimit.text = limit;
    this.showInstead(about, '捐献');
  }

  protected override getFnByFnId(count: number): Promise<unknown> {
    return TeamProxy.re.sendTeamBuild(this.offer.itemId!, count);
  }
}
