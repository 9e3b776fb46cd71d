import { TweenUtil } from '#frame/animation/TweenUtil';
import { SubMediator } from '#frame/window/SubMediator';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { type PrivilegeRef, PrivilegeRefMgr } from '#shop/privilege/PrivilegeRefMgr';
import { PrivilegeMainItem } from './PrivilegeMainItem';

/** The privilege cards. */
export class PrivilegeMainView extends SubMediator<mui.ui.privilege.PrivilegeMainViewUI> {
  static readonly NAME = 'PrivilegeMainView';

  init() {
    this.viewComponent = new mui.ui.privilege.PrivilegeMainViewUI();
  }

  protected override reactions(): Reactions {
    const show = () => this.show();
    return { [CmdCode.PrivilegeInfoBc]: show, [CmdCode.PrivilegeFuncBc]: show };
  }

  onInitUI() {
    const { list } = this.view;
    list.itemRender = PrivilegeMainItem;
    list.renderHandler = (cell: PrivilegeMainItem) => cell.setData(cell.dataSource as PrivilegeRef);
    this.show();
  }

  override byTabChanged() {
    TweenUtil.listFadeIn(this, this.view.list);
  }

  private show() {
    this.view.list.array = [...PrivilegeRefMgr.it.getPrivilegeRefs()];
  }
}
