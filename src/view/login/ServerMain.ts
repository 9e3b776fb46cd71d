import { NotifyName } from '#frame/names/NotifyName';
import { BaseMediator } from '#frame/window/BaseMediator';
import { ServersVO } from '#login/account/ServersVO';
import type { ServerVO } from '#login/account/ServerVO';
import { mui } from '#mui/early';
import type { Reactions } from '#mvc/Reactions';
import { ServerCell } from './ServerCell';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    ServerMain: undefined;
  }
}

/** All servers, by group. A tap on one makes it the current server. */
export class ServerMain extends BaseMediator<mui.ui.login.ServerMainUI> {
  static readonly NAME = 'ServerMain';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.login.ServerMainUI();
  }

  onInitUI() {
    const { tab, list, imgUp, imgDown } = this.view;
    list.itemRender = ServerCell;
    list.singleSelectEnable = true;
    list.enableVScroll(imgDown, imgUp);
    list.addMouseFn((_event, index) => this.choose(list.getItem(index)), true);
    tab.selectHandler = index => {
      list.unSelectAll();
      list.array = ServersVO.serversGroup?.[index].list;
      list.scrollTo(0);
    };
    this.showGroups();
  }

  protected override reactions(): Reactions {
    return {
      // A hasty player is here before the servers are.
      [NotifyName.ReqPlayerListEnd]: () => this.showGroups(),
    };
  }

  private showGroups() {
    const groups = ServersVO.serversGroup;
    if (!groups) return;
    const { tab } = this.view;
    tab.labels = groups.map(group => group.getName()).join(',');
    for (const item of tab.items) item.width = tab.width;
    tab.selectedIndex = 0;
  }

  private choose(server: ServerVO) {
    ServersVO.curServer = server;
    this.sendNotification(NotifyName.ServerSelect);
    this.destroy();
  }
}
