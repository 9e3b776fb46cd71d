import { TweenUtil } from '#frame/animation/TweenUtil';
import { mui } from '#mui';
import { spend } from '#net/spend';
import { RPMgr } from '#player/redpoint/RPMgr';
import { net } from '#protocol';
import { TowerProxy } from '#pvp/tower/TowerProxy';
import { TowerRefMgr } from '#pvp/tower/TowerRefMgr';
import { RankProxy } from '#social/rank/RankProxy';
import { chestOf } from '../../common/chestOf';
import { showRewards } from '../../common/showRewards';
import type { TowerLineupRankRewardItem } from '../item/TowerLineupRankRewardItem';

const { rank_tower_reward } = net.CmdRankType;

/** What the day brings by one's height in the tower. */
export class TowerLineupRankRewardSub extends mui.ui.tower.sub.TowerLineupRankRewardSubUI {
  constructor() {
    super();
    this.btnReward.on('click', () => spend(this.btnReward, () => TowerProxy.re.sendTowerRankReward()));
    void RankProxy.re.sendRankInfo(rank_tower_reward, 1);
    const rows = TowerRefMgr.it.getTowerRankRewards();
    this.list.renderHandler = (cell: TowerLineupRankRewardItem, index) => cell.showChest(chestOf(index, rows.length));
    this.list.array = rows;
    TweenUtil.listFadeIn(this, this.list);
  }

  setData() {
    const { imgThis, imgNotSb, lbDesc, listItem, btnReward } = this;
    const { refId, rankReward } = TowerProxy.re.getTowerVO();
    const own = TowerRefMgr.it.getTowerRankReward(refId);
    const place = RankProxy.re.getRankVo(rank_tower_reward).myRank?.myRank ?? 0;
    const canTake = !!own && place > 0 && !rankReward;
    imgThis.visible = !!own;
    imgNotSb.visible = !own;
    if (own) {
      lbDesc.text = own.desc;
      showRewards(listItem, own.reward);
    }
    btnReward.gray = !canTake;
    RPMgr.setIcon(canTake, btnReward);
  }
}
