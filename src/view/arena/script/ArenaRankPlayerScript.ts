import type { Node } from '#engine/Node';
import { TweenUtil } from '#frame/animation/TweenUtil';
import { SMediator } from '#frame/window/SMediator';
import type { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import { ArenaProxy } from '#pvp/arena/ArenaProxy';
import { RankProxy } from '#social/rank/RankProxy';
import { PagedList } from '../../common/PagedList';
import { onSteps, prepareRanks, showLeaders } from '../../tower/sub/showRanks';

const { rank_arena } = net.CmdRankType;
const listHeight = 403;

/** Who stands where in the arena, before the finals or in them. */
export class ArenaRankPlayerScript extends SMediator<mui.ui.tower.sub.TowerLineupRankSubUI & Node> {
  static override readonly NAME = '#ArenaRankPlayerScript';
  private isPre = true;
  private hasSlidIn = false;

  protected override reactions(): Reactions {
    return {
      [CmdCode.RankInfo]: () => this.isPre && this.showTop(),
      [CmdCode.ArenaFinalRank]: () => this.isPre || this.fill(),
    };
  }

  override onRegister() {
    const { btnReward, imgMy, listRank } = this.view;
    btnReward.visible = false;
    imgMy.y = this.view.height - imgMy.height;
    listRank.height = listHeight;
    prepareRanks(this.view, rank_arena);
  }

  flush(isPre: boolean) {
    this.isPre = isPre;
    if (!isPre) return this.fill();
    new PagedList(
      this.view.listRank,
      page => this.ask(page),
      () => this.slideIn(),
    ).restart();
  }

  private async ask(page: number) {
    await RankProxy.re.sendRankInfo(rank_arena, page);
    const { rankInfos, totalSize } = RankProxy.re.getRankVo(rank_arena);
    return { rows: rankInfos.slice(onSteps), total: totalSize - onSteps };
  }

  /** The finals come in one piece. */
  private fill() {
    this.showTop();
    this.view.listRank.array = ArenaProxy.re.finalsRank?.rankInfos.slice(onSteps) ?? [];
    this.slideIn();
  }

  private showTop() {
    const ranks = this.isPre ? RankProxy.re.getRankVo(rank_arena) : ArenaProxy.re.finalsRank;
    showLeaders(this.view, { type: rank_arena, myRank: ranks?.myRank, rankInfos: ranks?.rankInfos ?? [] });
  }

  private slideIn() {
    if (this.hasSlidIn) return;
    this.hasSlidIn = true;
    TweenUtil.listFadeIn(this, this.view.listRank);
  }
}
