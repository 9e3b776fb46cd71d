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
      [CmdCode.TeamInfo]: () => this.show(),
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

  /** Without a team there is no pot. */
  private show() {
    const { team } = TeamProxy.re;
    if (!team) return this.destroy();
    const { lblName, lblPrg, prg, list } = this.view;
    const progress = team.lvPrgInfo;
    lblName.text = `${team.name} Lv.${team.lv}`;
    lblPrg.text = progress.prgText;
    prg.value = progress.prg;
    if (list.length) list.refresh();
    else list.array = TeamRefMgr.it.teamDonateRefs;
  }
}
