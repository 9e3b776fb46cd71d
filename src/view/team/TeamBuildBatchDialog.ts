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

/** Room for what stands in place of the description; pixels. */
const [height, room] = [126, 30];

/** Gives many at once: the buying dialog, with the pot in place of the price. */
export class TeamBuildBatchDialog extends GoodsBuyTip {
  static override readonly NAME = 'TeamBuildBatchDialog';

  protected override reactions(): Reactions {
    return { ...super.reactions(), [CmdCode.TeamInfo]: () => !TeamProxy.re.team && this.destroy() };
  }

  override onInitUI() {
    super.onInitUI();
    const { boxStock, boxCount, hbox, lblTitle, btnOK, lbDesc } = this.view;
    const { goods, limit } = this.offer;
    for (const part of [boxStock, hbox, lbDesc]) part.visible = false;
    lblTitle.text = btnOK.label = '捐献';
    const facts = boxStock.parent!;
    const about = facts.addChild(new mui.ui.team.TeamBatchBoxUI());
    about.lblDesc.text = goods.getDesc();
    about.lblLimit.text = limit;
    Object.assign(about, { centerX: 0, y: boxStock.y - height });
    for (const part of [facts, boxCount]) part.y += room;
  }

  protected override getFnByFnId(count: number): Promise<unknown> {
    return TeamProxy.re.sendTeamBuild(this.offer.itemId!, count);
  }
}
