import { clock } from '#engine/clock';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { Lang } from '#frame/texts/Lang';
import { UIUtil } from '#frame/ui/UIUtil';
import { LoginProxy } from '../account/LoginProxy';
import { SdkUtil } from '../kit/SdkUtil';
import { loginByKit } from './loginByKit';
import { Turn } from './Turn';

/** Between two tries, in ms, while the back end cannot be reached. */
const pause = 3000;
export const loginChecks = new Turn();

/** Asks the back end whether the account may play. A silence is told, and after a while it is asked again. */
export async function checkLogin() {
  const isPresent = loginChecks.begin();
  const isPassed = await LoginProxy.re.reqLoginCheck().catch(() => null);
  if (!isPresent()) return;
  if (isPassed) {
    AppFacade.it.sendNotification(NotifyName.SdkLoginCheckEnd);
    return;
  }
  if (isPassed === false) return refuse();
  UIUtil.showTips(Lang.w3);
  clock.after(pause, () => {
    if (isPresent()) void checkLogin();
  });
}

/** The way back to a login: our own dialog opens again; a platform's is opened by a tap, where its channel allows it. */
function refuse() {
  UIUtil.showTips(Lang.a5);
  if (SdkUtil.it.account) SdkUtil.it.account = null;
  else loginByKit();
}
