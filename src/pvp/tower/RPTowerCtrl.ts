import { EFnId } from '#frame/enums/EFnId';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { CmdCode } from '#net/CmdCode';
import type { Checks } from '#player/redpoint/Checks';
import { RPBaseCtrl } from '#player/redpoint/RPBaseCtrl';
import { RPBaseFn } from '#player/redpoint/RPBaseFn';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { net } from '#protocol';
import { RankProxy } from '#social/rank/RankProxy';
import { RankRefMgr } from '#social/rank/RankRefMgr';
import { TowerProxy } from './TowerProxy';
import { TowerRefMgr } from './TowerRefMgr';
import { towerTicket } from './towerTicket';

const { rank_tower, rank_tower_reward } = net.CmdRankType;

/** The day's reward, what others have reached first, and tickets for another floor. */
class Tower extends RPBaseFn {
  protected onCheck(): boolean {
    const { prePath } = this;
    const ranks = RPPathMgr.p2(prePath, 'Rank');
    const place = RankProxy.re.getRankVo(rank_tower_reward, false, false)?.myRank?.myRank ?? 0;
    const isCovered = !!TowerRefMgr.it.getTowerRankReward(place);
    if (place <= 0 || isCovered)
      this.toggle(place > 0 && !TowerProxy.re.getTowerVO().rankReward, RPPathMgr.p2(ranks, rank_tower_reward));
    const isDue = RankRefMgr.it
      .getRankFirstPassRefs(rank_tower)
      .some(({ refId }) => RankProxy.re.isFirstPassDue(rank_tower, refId));
    this.toggle(isDue, RPPathMgr.p3(ranks, rank_tower, RPPathMgr.ComBtn));
    const hasNext = !!TowerRefMgr.it.getTowerLevelRef(TowerProxy.re.getTowerVO().refId + 1);
    this.toggle(hasNext && towerTicket().isEnough(), RPPathMgr.p2(prePath, RPPathMgr.ComBtn));
    return true;
  }
}

/** The red points of the tower. */
export class RPTowerCtrl extends RPBaseCtrl {
  static readonly NAME = 'RPTowerCtrl';
  static readonly checks: Checks<RPTowerCtrl> = {
    throttle: {
      news: [
        CmdCode.RankFirstPassInfo,
        CmdCode.RankFirstPassReward,
        CmdCode.RankFirstPassBc,
        CmdCode.TowerRankReward,
        CmdCode.TowerEnd, // there may be no floor above the one that was won
      ],
      items: [EItemRefId.TowerNum],
    },
    throttleAnew: { news: [CmdCode.TowerInfo] },
  };
  readonly rptowerFn = new Tower(this, EFnId.Tower);

  override init() {
    const questions = [RankProxy.re.sendRankFirstPassInfo(rank_tower), RankProxy.re.sendRankInfo(rank_tower_reward, 1)];
    Promise.all(questions).then(
      () => this.throttle(),
      () => {}, // the next news brings the check
    );
  }

  /** The day's reward depends on the place that he has by now. */
  throttleAnew() {
    this.init();
  }
}
