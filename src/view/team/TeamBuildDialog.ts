import { TweenUtil } from '#frame/animation/TweenUtil';
import { NotifyName } from '#frame/names/NotifyName';
import { BaseMediator } from '#frame/window/BaseMediator';
import { TeamProxy } from '#guild/team/TeamProxy';
import { TeamRefMgr } from '#guild/team/TeamRefMgr';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { TeamBuildItem } from './item/TeamBuildItem';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    TeamBuildDialog: undefined;
  }
}

/** Everybody brings something for the pot, and the team grows. */
export class TeamBuildDialog extends BaseMediator<mui.ui.team.TeamBuildDialogUI> {
  static readonly NAME = 'TeamBuildDialog';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.team.TeamBuildDialogUI();
  }

  protected override reactions(): Reactions {
    return {
      // Without a team there is no pot.
      [CmdCode.TeamInfo]: () => (TeamProxy.re.team ? this.show() : this.destroy()),
      [NotifyName.ItemsUpdate]: () => this.view.list.refresh(),
    };
  }

  onInitUI() {
    const { list } = this.view;
    list.itemRender = TeamBuildItem;
    list.renderHandler = (cell: TeamBuildItem, index) => cell.setData(list.getItem(index));
    this.show();
    TweenUtil.listFadeIn(this, list);
  }

  private show() {
    const { team } = TeamProxy.re;
    const { lblName, lblPrg, prg, list } = this.view;
    lblName.text = team ? `${team.name} Lv.${team.lv}` : '';
    lblPrg.text = team?.lvPrgInfo.prgText ?? '';
    prg.value = team?.lvPrgInfo.prg ?? 0;
    if (list.length) list.refresh();
    else list.array = TeamRefMgr.it.teamDonateRefs;
  }
}
