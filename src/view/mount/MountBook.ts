import { TweenUtil } from '#frame/animation/TweenUtil';
import { SubMediator } from '#frame/window/SubMediator';
import { MountRefMgr } from '#hero/mount/MountRefMgr';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { heightOf, MountBookBox } from './MountBookBox';

/** Mounts that belong together, and what each is worth to whoever has it. */
export class MountBook extends SubMediator<mui.ui.mount.MountBookUI> {
  static readonly NAME = 'MountBook';
  protected override _isEventSwitch = true;

  init() {
    this.viewComponent = new mui.ui.mount.MountBookUI();
  }

  protected override reactions(): Reactions {
    return { [CmdCode.MountActive]: () => this.show(), [CmdCode.MountActiveReward]: () => this.show() };
  }

  onInitUI() {
    const list = this.view.list;
    list.itemRender = MountBookBox;
    list.renderHandler = (box: MountBookBox) => box.update();
    list.enableAutoCellSize(heightOf);
    this.show();
  }

  override byTabChanged() {
    TweenUtil.listFadeIn(this, this.view.list);
  }

  private show() {
    this.view.list.array = MountRefMgr.it.getBookGroupRefs();
  }
}
