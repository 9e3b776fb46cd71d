import type { Node } from '#engine/Node';
import { TweenUtil } from '#frame/animation/TweenUtil';
import { UIUtil } from '#frame/ui/UIUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { SMediator } from '#frame/window/SMediator';
import type { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { spend } from '#net/spend';
import { net } from '#protocol';
import { ArenaProxy } from '#pvp/arena/ArenaProxy';
import { ArenaRefMgr } from '#pvp/arena/ArenaRefMgr';
import { RankProxy } from '#social/rank/RankProxy';
import { chestOf } from '../../common/chestOf';
import { showRewards } from '../../common/showRewards';
import type { TowerLineupRankRewardItem } from '../../tower/item/TowerLineupRankRewardItem';

const gap = 8;

/** What places are worth, before the finals or in them. Only those of the first can be claimed here. */
export class ArenaRankRewardScript extends SMediator<mui.ui.tower.sub.TowerLineupRankRewardSubUI & Node> {
  static override readonly NAME = '#ArenaRankRewardScript';
  private isPre = true;

  protected override reactions(): Reactions {
    return {
      [CmdCode.RankInfo]: () => this.showRanks(),
      [CmdCode.ArenaFinalRank]: () => this.showRanks(),
      [CmdCode.ArenaRankReward]: () => this.showButton(),
      [CmdCode.ArenaStatueBc]: () => this.showButton(),
    };
  }

  override onRegister() {
    const { btnReward, lblTips } = this.view;
    lblTips.text = '预赛结束后根据排名区间可领取奖励';
    btnReward.on('click', () => this.claim());
  }

  flush(isPre: boolean) {
    this.isPre = isPre;
    this.showRanks();
    this.showButton();
    TweenUtil.listFadeIn(this, this.view.list);
  }

  private get place(): number {
    const ranks = this.isPre
      ? RankProxy.re.getRankVo(net.CmdRankType.rank_arena, false, false)
      : ArenaProxy.re.finalsRank;
    return ranks?.myRank?.myRank ?? 0;
  }

  private showRanks() {
    const { isPre, place, view } = this;
    const day = TimeUtil.openServerDay;
    const rows = isPre ? ArenaRefMgr.it.getPreRankRewards(day) : ArenaRefMgr.it.getFinalsRankRewards(day);
    const last = rows.at(-1);
    view.list.renderHandler = (cell: TowerLineupRankRewardItem, index) =>
      cell.showChest(chestOf(rows.length - 1 - index, rows.length));
    view.list.array = rows;
    if (isPre && place > 0 && last && last.max !== -1 && last.max < place) view.btnReward.gray = true;
    const own = place > 0 ? ArenaRefMgr.it.getRankRewardRef(isPre, day, place) : null;
    view.imgThis.visible = !!own;
    view.imgNotSb.visible = !own;
    if (!own) return;
    view.lbDesc.text = own.desc;
    showRewards(view.listItem, own.reward);
  }

  private showButton() {
    const { isPre, view } = this;
    const { lblTips, btnReward, imgThis, imgNotSb, list } = view;
    const { arenaVO } = ArenaProxy.re;
    lblTips.visible = btnReward.visible = isPre;
    btnReward.gray = !arenaVO?.preEnd || arenaVO.rankReward;
    if (isPre) return;
    for (const own of [imgThis, imgNotSb]) own.y = view.height - own.height;
    list.height = imgThis.y - gap - list.y;
  }

  private claim() {
    const { btnReward } = this.view;
    if (ArenaProxy.re.arenaVO?.rankReward) return UIUtil.showTips('奖励已经领取');
    if (btnReward.gray) return UIUtil.showTips('奖励不可领取');
    void spend(btnReward, () => ArenaProxy.re.sendArenaRankReward());
  }
}
