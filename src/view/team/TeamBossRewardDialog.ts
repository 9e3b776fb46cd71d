import { TweenUtil } from '#frame/animation/TweenUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { TeamProxy } from '#guild/team/TeamProxy';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { TeamBossRewardItem } from './item/TeamBossRewardItem';
import { orderOf } from './item/TeamPrizeItem';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    TeamBossRewardDialog: undefined;
  }
}

/** What the floors of the tower bring to everybody whose team has come so far this week. */
export class TeamBossRewardDialog extends BaseMediator<mui.ui.arena.ArenaScoreDialogUI> {
  static readonly NAME = 'TeamBossRewardDialog';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.arena.ArenaScoreDialogUI();
  }

  protected override reactions(): Reactions {
    const show = () => this.show();
    return { [CmdCode.TeamBossReward]: show, [CmdCode.TeamInfo]: () => (TeamProxy.re.team ? show() : this.destroy()) };
  }

  onInitUI() {
    const { list } = this.view;
    list.itemRender = TeamBossRewardItem;
    list.renderHandler = (cell: TeamBossRewardItem, index) => cell.setData(list.getItem(index));
    this.show();
    TweenUtil.listFadeIn(this, list);
  }

  private show() {
    const place = (floor: number) => orderOf(TeamProxy.re.bossRewardState(floor));
    this.view.list.array = (TeamProxy.re.team?.bossRewards ?? []).sort(
      (one, other) => place(one.refId) - place(other.refId) || one.refId - other.refId,
    );
  }
}
