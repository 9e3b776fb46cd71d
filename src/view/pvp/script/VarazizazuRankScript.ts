import type { Image } from '#engine/controls/Image';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/text/Label';
import { UIUtil } from '#frame/ui/UIUtil';
import { SMediator } from '#frame/window/SMediator';
import { InsProxy } from '#instance/ins/InsProxy';
import type { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { C_Player } from '#player/player/PlayerVO';
import type { net } from '#protocol';
import { campBattleOf } from '#pvp/camps/campBattles';
import { writeMember } from '../looks';

const [self, others] = ['#45fa2d', '#ffffff'];

/** All captains of both camps, the best first. */
export class VarazizazuRankScript extends SMediator<mui.ui.pvp.item.VarazizazuRankItemUI> {
  static override readonly NAME = '#VarazizazuRankScript';
  private fnId = 0;

  protected override reactions(): Reactions {
    return { [CmdCode.InsSettlementBc]: () => this.draw() };
  }

  override onRegister() {
    const { list, imgArrow } = this.view;
    list.renderHandler = (row: Node, index) => {
      const info: net.CmdPlayerSettleInfo = list.getItem(index);
      const isFriend = info.campId === campBattleOf(this.fnId).campInfo.camp;
      const colour = info.playerId === C_Player.playerId ? self : others;
      (row.getNodeByName('img') as Image).skin = `ui/jgg/jgg_7${isFriend ? 1 : 2}.png`;
      Object.assign(row.getNodeByName('lblIdx') as Label, { text: String(index + 1), color: colour });
      writeMember(row, colour, info);
    };
    UIUtil.addListArrow(list, undefined, imgArrow);
  }

  flush(fnId: number) {
    this.fnId = fnId;
    this.draw();
  }

  private draw() {
    const infos = InsProxy.re.getBattleDataByFn(this.fnId)?.playerInfos ?? [];
    this.view.list.array = [...infos].sort((one, other) => other.score - one.score);
  }
}
