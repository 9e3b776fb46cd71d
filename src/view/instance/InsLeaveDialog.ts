import { NotifyName } from '#frame/names/NotifyName';
import { fightMode } from '#frame/start/registry';
import { BaseMediator } from '#frame/window/BaseMediator';
import { mui } from '#mui';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    /** The kind of the instance. */
    InsLeaveDialog: number;
  }
}

/** Asks whether the player means to give up. */
export class InsLeaveDialog extends BaseMediator<mui.ui.ins.InsLeaveDialogUI, number> {
  static readonly NAME = 'InsLeaveDialog';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.ins.InsLeaveDialogUI();
  }

  onInitUI() {
    const { content, boxVarazizazu, btnCancel, btnLeave } = this.view;
    const isCostly = !!fightMode(this._args).isCostlyToLeave;
    boxVarazizazu.visible = isCostly;
    content.visible = !isCostly;
    btnCancel.on('click', this.destroy, this);
    btnLeave.on('click', () => {
      this.sendNotification(NotifyName.MapFbClickBtnWaive);
      this.destroy();
    });
  }
}
