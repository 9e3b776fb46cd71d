import { AppFacade } from '#frame/AppFacade';
import { SMediator } from '#frame/window/SMediator';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { FnMgr } from '#player/fn/FnMgr';
import { RPMgr } from '#player/redpoint/RPMgr';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';

/** On a button that leads to a pass: it is there while the pass is. */
export class ZhanLingBtnScript extends SMediator {
  static override readonly NAME = 'ZhanLingBtnScript';
  /** Set by the scene. */
  fnId = 0;

  protected override reactions(): Reactions {
    const show = () => this.showButton();
    return { [CmdCode.ZhanLingGetReward]: show, [CmdCode.ZhanLingGetAllReward]: show, [CmdCode.ZhanLingInfo]: show };
  }

  override onRegister() {
    RPMgr.setNode(this.view, RPPathMgr.prePath(this.fnId));
    this.view.on('click', () => AppFacade.it.sendJumpByFnId(this.fnId));
    this.showButton();
  }

  override onRemove() {
    RPMgr.removeNode(RPPathMgr.prePath(this.fnId), false, this.view);
  }

  private showButton() {
    this.view.visible = FnMgr.it.isOpen(this.fnId);
  }
}
