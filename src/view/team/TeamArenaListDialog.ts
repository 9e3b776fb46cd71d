import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { TeamProxy } from '#guild/team/TeamProxy';
import { TeamRefMgr } from '#guild/team/TeamRefMgr';
import type { TeamStageRef } from '#guild/team/teamRefs';
import { mui } from '#mui';
import { TeamArenaItem2 } from './item/TeamArenaItem2';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    TeamArenaListDialog: undefined;
  }
}

/** Who met whom in each round. The registration is no round: the first tab belongs to the row after it. */
export class TeamArenaListDialog extends BaseMediator<mui.ui.team.TeamArenaListDialogUI> {
  static readonly NAME = 'TeamArenaListDialog';
  private shown = 0;

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.team.TeamArenaListDialogUI();
  }

  onInitUI() {
    const { tab, list } = this.view;
    const rows = TeamRefMgr.it.teamStageRefs;
    list.itemRender = TeamArenaItem2;
    list.renderHandler = (cell: TeamArenaItem2, index) => cell.setData(index, list.getItem(index));
    tab.items.forEach((item, index) => {
      item.gray = this.isToCome(rows[index + 1]);
    });
    const { current } = this;
    const first = current ? rows.findIndex(({ stage }) => stage === current.stage) - 1 : 0;
    tab.selectHandler = index => this.choose(index);
    if (tab.selectedIndex === first) this.choose(first);
    else tab.selectedIndex = first;
    if (first < 0) this.show(first);
  }

  private get current(): TeamStageRef | null {
    return TeamProxy.re.teamArena?.stageRef ?? null;
  }

  private isToCome(row: TeamStageRef | undefined): boolean {
    return !!row && !!this.current && row.stage > this.current.stage;
  }

  private choose(index: number) {
    if (index < 0) return;
    if (this.isToCome(TeamRefMgr.it.teamStageRefs[index + 1])) {
      UIUtil.showTips('敬请期待');
      this.view.tab.selectedIndex = this.shown;
    } else this.show(index);
  }

  private show(index: number) {
    this.shown = index;
    const row = TeamRefMgr.it.teamStageRefs[index + 1];
    const records = (row && TeamProxy.re.teamArena?.getRecordsByStage(row.subId)) ?? [];
    const own = records.findIndex(({ teams }) => teams?.some(({ id }) => id === TeamProxy.re.team?.id));
    this.view.lblMy.text = own < 0 ? '未上榜' : StrUtil.format('小组{0}', own + 1);
    this.view.list.array = records;
    this.view.list.scrollTo(0);
  }
}
