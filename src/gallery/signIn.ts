import { clock } from '#engine/clock';
import { ViewMgr } from '#frame/window/ViewMgr';
import { LoginProxy } from '#login/account/LoginProxy';
import { ServersVO } from '#login/account/ServersVO';
import type { LoginMain } from '#view/login/LoginMain';
import type { LoginSdk } from '#view/login/LoginSdk';
import type { NoticeMediator } from '#view/notice/NoticeMediator';

const patience = 60_000;

export const until = <T>(find: () => T | null | undefined | false): Promise<T> =>
  new Promise((resolve, reject) => {
    const end = clock.date() + patience;
    const stop = clock.every(20, () => {
      const found = find();
      if (!found && clock.date() < end) return;
      stop();
      if (found) resolve(found);
      else reject(new Error(`Nobody comes any further here. Windows: ${ViewMgr.it.names.join(' ')}`));
    });
  });

const windowOf = <T>(name: string) => ViewMgr.it.getMediator(name) as T | null;

/**
 * From the account dialog into the game, by the windows' own fields and buttons, without typing or taps. Where nobody says
 * whether the player is new, the account service does.
 */
export async function signIn(name: string, password: string, isNew?: boolean) {
  const { view } = await until(() => windowOf<LoginSdk>('LoginSdk'));
  isNew ??= !!(await LoginProxy.re.reqLoginAccount(name, password));
  view.username.text = name;
  view.password.text = password;
  (isNew ? view.btnReg : view.btnLogin).emit('click');
  await until(() => !windowOf('LoginSdk') && ServersVO.curServer);
  windowOf<NoticeMediator>('NoticeMediator')?.destroy();
  const login = windowOf<LoginMain>('LoginMain')!;
  if (!login.view.cbSelect.selected) login.view.cbSelect2.emit('click');
  login.view.btnStart.emit('click');
}
