import { ActivityRefMgr } from '#activity/delivery/ActivityRefMgr';
import { AppFacade } from '#frame/AppFacade';
import { getAsset } from '#frame/tables/AssetsRefMgr';
import { TimeUtil } from '#frame/util/TimeUtil';
import { CommonName } from '#frame/values/CommonName';
import { CommonProxy } from '#frame/values/CommonProxy';
import { BaseMediator } from '#frame/window/BaseMediator';
import { mui } from '#mui';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    LoginDialog: number;
  }
}

/** Reminds of an event of the week: its argument is a row of `ActivityQuickOpen`. It stays open below the event's screen. */
export class LoginDialog extends BaseMediator<mui.ui.loginDialog.LoginDialogUI, number> {
  static readonly NAME = 'LoginDialog';

  init() {
    this.toDialog();
    this._isEventSwitch = true;
    this.viewComponent = new mui.ui.loginDialog.LoginDialogUI();
  }

  private get ref() {
    return ActivityRefMgr.it.getActivityQuickOpenRef(this._args);
  }

  onInitUI() {
    this.view.btnGo.on('click', this.go, this);
    this.show();
  }

  override onReopen() {
    this.show();
  }

  private show() {
    const { ref } = this;
    if (!ref) return;
    this.view.lblTime.text = ref.desc;
    this.view.img.skin = getAsset(ref.icon);
  }

  private go() {
    if (this.ref) AppFacade.it.sendJumpByFnId(this.ref.fnId);
    else this.destroy();
  }

  /** The player does not want to hear of it again today. */
  override onClose() {
    if (!this.view.check.selected) return;
    const key = `${CommonName.LoginDialog}#${this._args}`;
    void CommonProxy.re.sendPlayerAppendInfoSave(key, String(TimeUtil.serverTime));
  }
}
