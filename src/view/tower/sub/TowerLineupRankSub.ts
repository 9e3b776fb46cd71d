import { TweenUtil } from '#frame/animation/TweenUtil';
import { EFnId } from '#frame/enums/EFnId';
import { openWindow } from '#frame/window/openWindow';
import { mui } from '#mui';
import { RPMgr } from '#player/redpoint/RPMgr';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { net } from '#protocol';
import { RankProxy } from '#social/rank/RankProxy';
import { PagedList } from '../../common/PagedList';
import { onSteps, prepareRanks, showLeaders } from './showRanks';

const { rank_tower } = net.CmdRankType;

/** Who has climbed highest. */
export class TowerLineupRankSub extends mui.ui.tower.sub.TowerLineupRankSubUI {
  private hasSlidIn = false;
  private readonly rpPath = RPPathMgr.p4(RPPathMgr.prePath(EFnId.Tower), 'Rank', rank_tower, RPPathMgr.ComBtn);
  private readonly places = new PagedList(
    this.listRank,
    page => this.ask(page),
    () => this.slideIn(),
  );

  constructor() {
    super();
    prepareRanks(this, rank_tower);
    this.btnReward.on('click', () => openWindow('RankFirstPassReward', rank_tower));
    RPMgr.setNode(this.btnReward, this.rpPath);
    this.places.restart();
  }

  private async ask(page: number) {
    await RankProxy.re.sendRankInfo(rank_tower, page);
    const { rankInfos, totalSize } = RankProxy.re.getRankVo(rank_tower);
    return { rows: rankInfos.slice(onSteps), total: totalSize - onSteps };
  }

  private slideIn() {
    if (this.hasSlidIn) return;
    this.hasSlidIn = true;
    TweenUtil.listFadeIn(this, this.listRank);
  }

  setData() {
    showLeaders(this, RankProxy.re.getRankVo(rank_tower));
  }

  /** Somebody has risen or fallen. */
  restart() {
    this.places.restart();
  }

  protected override onDestroy() {
    RPMgr.removeNode(this.rpPath, false, this.btnReward);
    super.onDestroy();
  }
}
