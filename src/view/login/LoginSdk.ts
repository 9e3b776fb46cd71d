import { SysLog } from '#frame/log/loggers';
import { NotifyName } from '#frame/names/NotifyName';
import { GameSetting } from '#frame/settings/GameSetting';
import { UIUtil } from '#frame/ui/UIUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { LoginProxy } from '#login/account/LoginProxy';
import { mui } from '#mui/early';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    LoginSdk: undefined;
  }
}

/** Looks of buttons: what a newcomer needs, and the other choice. */
const [gold, blue] = [2, 1];

/** Asks for an account of our own, where no platform kit has one. It closes when the player is in. */
export class LoginSdk extends BaseMediator<mui.ui.login.LoginSdkUI> {
  static readonly NAME = 'LoginSdk';
  private isWaiting = false;

  init() {
    this.toDialog(true, false);
    this.viewComponent = new mui.ui.login.LoginSdkUI();
  }

  onInitUI() {
    const { btnReg, btnLogin, btnClose, boxRecords, records, lblHint, username, password } = this.view;
    btnClose.visible = false;
    username.autofill = 'username';
    password.autofill = 'current-password';
    btnReg.on('click', () => void this.submit(true));
    btnLogin.on('click', () => void this.submit(false));
    for (const key of ['enter', 'tab']) username.on(key, () => password.focus());
    password.on('enter', () => void this.submit(false));
    const names = LoginProxy.re.records;
    boxRecords.visible = names.length > 0;
    lblHint.visible = !boxRecords.visible;
    if (!names.length)
      for (const [button, style] of [
        [btnReg, gold],
        [btnLogin, blue],
      ] as const)
        UIUtil.setCommonBtnStyle(button, style);
    records.items = names;
    records.selectHandler = index => {
      username.text = names[index] ?? '';
      password.text = '';
    };
    records.selectedIndex = names.length - 1;
  }

  private async submit(isNew: boolean) {
    const { username, password } = this.view;
    if (!username.text || !password.text) return UIUtil.showTips('can not empty');
    if (this.isWaiting) return;
    this.isWaiting = true;
    const login = LoginProxy.re;
    try {
      const refusal = await (isNew
        ? login.reqRegAccount(username.text, password.text)
        : login.reqLoginAccount(username.text, password.text));
      if (refusal) UIUtil.showTips(refusal);
      else this.destroy();
    } catch (error) {
      SysLog.warn('The account service cannot be reached:', error);
    }
    this.isWaiting = false;
  }

  override onClose() {
    if (!GameSetting.inLogout) this.sendNotification(NotifyName.SdkLoginEnd);
  }
}
