import type { Node } from '#engine/Node';
import type { Label } from '#engine/text/Label';
import { TweenUtil } from '#frame/animation/TweenUtil';
import { NotifyName } from '#frame/names/NotifyName';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { openWindow } from '#frame/window/openWindow';
import { SMediator } from '#frame/window/SMediator';
import { InsArg } from '#instance/ins/InsArg';
import type { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { spend } from '#net/spend';
import { C_Player } from '#player/player/PlayerVO';
import { net } from '#protocol';
import { ArenaProxy } from '#pvp/arena/ArenaProxy';
import { ArenaRefMgr } from '#pvp/arena/ArenaRefMgr';
import { ArenaVO } from '#pvp/arena/ArenaVO';
import { RankProxy } from '#social/rank/RankProxy';

const [ownColour, othersColour] = ['#0a8300', '#8c4a2f'];

/** Who is in the finals, and the way in while it is open. */
export class ArenaFinalsScript extends SMediator<mui.ui.arena.ArenaFinalsSubUI & Node> {
  static override readonly NAME = '#ArenaFinalsScript';

  protected override reactions(): Reactions {
    const update = () => this.update();
    return {
      [CmdCode.ArenaInfo]: update,
      [CmdCode.ArenaLeave]: update,
      [CmdCode.ArenaFinalRank]: update,
      [CmdCode.ArenaStatueBc]: update,
      [CmdCode.ArenaFinalEndBc]: () => void ArenaProxy.re.sendArenaFinalRank(),
      [CmdCode.RankInfo]: () => this.showNames(),
      [CmdCode.ArenaEnter]: () => this.fight(),
    };
  }

  override onRegister() {
    const { list, btnRank, btnEnter } = this.view;
    list.renderHandler = (cell: Node & { lblName: Label }, index) => {
      const { playerId, playerName } = list.getItem(index) as net.CmdRankDataVO;
      cell.lblName.text = playerName;
      cell.lblName.color = playerId === C_Player.playerId ? ownColour : othersColour;
    };
    btnRank.on('click', () => openWindow('ArenaRankDialog', false));
    btnEnter.on('click', () => this.enter());
    this.update();
    this.showNames();
  }

  private update() {
    const place = ArenaProxy.re.finalsRank?.myRank?.myRank ?? -1;
    this.view.lblRank.text = place < 0 ? '未上榜' : StrUtil.format('第{0}名', place);
    this.view.btnEnter.gray = !ArenaProxy.re.arenaVO?.canEnterFinalsIns.can;
  }

  private showNames() {
    const names = RankProxy.re.getRankVo(net.CmdRankType.rank_arena, false, false)?.rankInfos ?? [];
    this.view.list.array = names.slice(0, ArenaVO.FINALS_RANK);
    TweenUtil.listFadeIn(this, this.view.list);
  }

  private enter() {
    const { arenaVO } = ArenaProxy.re;
    if (!arenaVO || arenaVO.generalEmpty) return UIUtil.showTips('请先调整阵容');
    const { can, tips } = arenaVO.canEnterFinalsIns;
    if (can) void spend(this.view.btnEnter, () => ArenaProxy.re.sendArenaEnter());
    else UIUtil.showTips(tips);
  }

  private fight() {
    const launch = InsArg.argInsIdLv(ArenaRefMgr.it.finalsIns, 1);
    if (!launch) return;
    this.sendNotification(NotifyName.MapInsOpen, Object.assign(launch, { arenaFinals: true, clientEnd: false }));
  }
}
