import type { Node } from '#engine/Node';
import { View } from '#engine/scene/View';
import { UIUtil } from '#frame/ui/UIUtil';
import { SubMediator } from '#frame/window/SubMediator';
import { TeamProxy } from '#guild/team/TeamProxy';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { TeamInfoSubScript } from './script/TeamInfoSubScript';
import { TeamListSubScript } from './script/TeamListSubScript';

const whole = { left: 0, right: 0, top: 0, bottom: 0, mouseThrough: true };

/** The player's team; or all teams, as long as he has none. */
export class TeamInfoListSub extends SubMediator {
  static readonly NAME = 'TeamInfoListSub';

  init() {
    this.viewComponent = new View();
  }

  onInitUI() {}

  protected override reactions(): Reactions {
    return { [CmdCode.TeamInfo]: () => this.choose() };
  }

  override byTabChanged(_index: number) {
    this.choose();
  }

  private choose() {
    const [shown, other] = TeamProxy.re.team ? ['join', 'noJoin'] : ['noJoin', 'join'];
    this.view.getNodeByName(other)?.destroy();
    let page = this.view.getNodeByName(shown);
    if (!page) {
      page = TeamProxy.re.team ? new mui.ui.team.sub.TeamInfoSubUI() : new mui.ui.team.sub.TeamListSubUI();
      this.view.addChild(Object.assign(page, whole, { name: shown }));
    }
    this.fill(page);
  }

  private fill(page: Node) {
    if (page.name === 'join') UIUtil.regScriptFlush(page, TeamInfoSubScript);
    else {
      UIUtil.regScript(page, TeamListSubScript);
      void TeamProxy.re.sendTeamList();
    }
  }
}
