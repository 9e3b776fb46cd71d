import type { Node } from '#engine/Node';
import { NotifyName } from '#frame/names/NotifyName';
import { UIUtil } from '#frame/ui/UIUtil';
import { openWindow } from '#frame/window/openWindow';
import { SubMediator } from '#frame/window/SubMediator';
import { TeamProxy } from '#guild/team/TeamProxy';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { TeamPkEndSubScript } from './script/TeamPkEndSubScript';
import { TeamPkEnterSubScript } from './script/TeamPkEnterSubScript';

const [regatta, celebration] = ['single/team/zd_bg_03.jpg', 'single/team/zd_bg_04.jpg'];
const whole = { left: 0, right: 0, top: 0, bottom: 0 };

/** The teams' tournament: the way into it, and at the end of the week who was best. */
export class TeamPkSub extends SubMediator<mui.ui.team.sub.TeamPkSubUI> {
  static readonly NAME = 'TeamPkSub';

  init() {
    this.viewComponent = new mui.ui.team.sub.TeamPkSubUI();
  }

  protected override reactions(): Reactions {
    return { [CmdCode.TeamArenaInfo]: () => this.show(), [NotifyName.MapInsClose]: () => this.ask() };
  }

  onInitUI() {
    this.view.btnReward.on('click', () => openWindow('TeamArenaRewardDialog'));
    this.show();
  }

  override byTabChanged(_index: number) {
    this.ask();
  }

  private ask() {
    if (TeamProxy.re.team) void TeamProxy.re.sendTeamArenaInfo();
  }

  private show() {
    const { teamArena } = TeamProxy.re;
    const isEnd = !!teamArena?.displayTime;
    this.view.img.skin = isEnd ? celebration : regatta;
    if (!teamArena || isEnd) this.drop('uiEnter');
    if (!isEnd) this.drop('uiEnd');
    if (isEnd) UIUtil.regScriptFlush(this.take('uiEnd', mui.ui.team.sub.TeamPkEndSubUI), TeamPkEndSubScript);
    else if (teamArena)
      UIUtil.regScriptFlush(this.take('uiEnter', mui.ui.team.sub.TeamPkEnterSubUI), TeamPkEnterSubScript);
  }

  private drop(name: string) {
    this.view.boxView.getNodeByName(name)?.destroy();
  }

  private take(name: string, type: new () => Node): Node {
    const { boxView } = this.view;
    return boxView.getNodeByName(name) ?? boxView.addChild(Object.assign(new type(), whole, { name }));
  }
}
