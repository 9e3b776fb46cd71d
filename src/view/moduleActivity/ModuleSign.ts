import { ModuleSignProxy } from '#activity/moduleSign/ModuleSignProxy';
import { clock } from '#engine/clock';
import { BaseMediator } from '#frame/window/BaseMediator';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { fitList } from '../common/fitWindow';
import { ModuleSignItem } from './ModuleSignItem';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    /** The function of the sign-in. */
    ModuleSign: number;
  }
}

/** Gifts for whoever comes to a festival on several days. */
export class ModuleSign extends BaseMediator<mui.ui.moduleActivity.ModuleSignUI, number> {
  static readonly NAME = 'ModuleSign';

  init() {
    this.fnId = this._args;
    this.toDialog();
    this.viewComponent = new mui.ui.moduleActivity.ModuleSignUI();
  }

  protected override reactions(): Reactions {
    const fill = () => this.fill();
    return {
      [CmdCode.ModuleSignInfo]: fill,
      [CmdCode.ModuleSignReward]: fill,
      [CmdCode.ModuleSignInfoBc]: fill,
    };
  }

  private get refMgr() {
    const refMgr = ModuleSignProxy.re.getRefMgrByfnId(this._args);
    return refMgr?.getActVO() ? refMgr : null;
  }

  onInitUI() {
    const { refMgr } = this;
    if (!refMgr) return;
    const { list } = this.view;
    list.itemRender = ModuleSignItem;
    list.renderHandler = (cell: ModuleSignItem) => cell.update(refMgr.activityId!);
    this.fill();
    clock.frameOnce(3, this, () => this.setTitle(refMgr.getConfig()?.name ?? ''));
  }

  private fill() {
    const { refMgr } = this;
    const info = refMgr && ModuleSignProxy.re.getInfo(refMgr.activityId!);
    if (!info) return;
    const rows = refMgr.getSignRefs();
    this.view.list.array = [...rows];
    fitList(this.view, this.view.list);
    this.view.list.scrollTo(
      Math.max(
        0,
        rows.findIndex(row => info.canReceive(row)),
      ),
    );
  }
}
