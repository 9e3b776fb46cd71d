import { EInsType } from '#combat/enums';
import { NotifyName } from '#frame/names/NotifyName';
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
    const isCampBattle = [EInsType.Varazizazu, EInsType.VuzOzozuz].includes(this._args);
    boxVarazizazu.visible = isCampBattle;
    content.visible = !isCampBattle;
    btnCancel.on('click', this.destroy, this);
    btnLeave.on('click', () => {
      this.sendNotification(NotifyName.MapFbClickBtnWaive);
      this.destroy();
    });
  }
}
