import { EFnId } from '#frame/enums/EFnId';
import { BaseMediator } from '#frame/window/BaseMediator';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { RPMgr } from '#player/redpoint/RPMgr';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { net } from '#protocol';
import { TowerLineupRankRewardSub } from './sub/TowerLineupRankRewardSub';
import { TowerLineupRankSub } from './sub/TowerLineupRankSub';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    TowerLineupRankDialog: undefined;
  }
}

const { rank_tower, rank_tower_reward } = net.CmdRankType;

/** What one's height in the tower is worth, and who has climbed highest. */
export class TowerLineupRankDialog extends BaseMediator<mui.ui.tower.TowerLineupRankDialogUI> {
  static readonly NAME = 'TowerLineupRankDialog';
  private rewards: TowerLineupRankRewardSub | null = null;
  private ranks: TowerLineupRankSub | null = null;

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.tower.TowerLineupRankDialogUI();
  }

  protected override reactions(): Reactions {
    return {
      [CmdCode.TowerRankReward]: () => this.show(),
      [CmdCode.RankInfo]: () => this.show(),
      [CmdCode.RankChangeBc]: type => type === rank_tower && this.ranks?.restart(),
    };
  }

  private get paths(): string[] {
    const ranks = RPPathMgr.p2(RPPathMgr.prePath(EFnId.Tower), 'Rank');
    return [rank_tower_reward, rank_tower].map(type => RPPathMgr.p2(ranks, type));
  }

  onInitUI() {
    const { tab } = this.view;
    for (const [index, path] of this.paths.entries()) RPMgr.setNode(tab.items[index], path);
    tab.selectHandler = () => this.show();
    tab.selectedIndex = 0;
  }

  /** The chosen page with what is known now. */
  private show() {
    const { tab, box } = this.view;
    const isRewards = tab.selectedIndex === 0;
    if (isRewards) this.rewards ??= box.addChild(new TowerLineupRankRewardSub());
    else this.ranks ??= box.addChild(new TowerLineupRankSub());
    if (this.rewards) this.rewards.visible = isRewards;
    if (this.ranks) this.ranks.visible = !isRewards;
    if (isRewards) this.rewards?.setData();
    else this.ranks?.setData();
  }

  override onClose() {
    for (const [index, path] of this.paths.entries()) RPMgr.removeNode(path, false, this.view.tab.items[index]);
  }
}
