import { clock } from '#engine/clock';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { Lang } from '#frame/texts/Lang';
import { tran } from '#frame/texts/translate';
import { UIUtil } from '#frame/ui/UIUtil';
import { LoginProxy } from '../account/LoginProxy';
import { Turn } from './Turn';

/** Between two tries, in ms, while the back end cannot be reached. */
const pause = 3000;
export const loginChecks = new Turn();

/** Asks the back end who the account is. A refusal is told, and a silence too, after which it is asked again. */
export async function checkLogin() {
  const isPresent = loginChecks.begin();
  const isPassed = await LoginProxy.re.reqLoginCheck().catch(() => null);
  if (!isPresent()) return;
  if (isPassed) {
    AppFacade.it.sendNotification(NotifyName.SdkLoginCheckEnd);
    return;
  }
  UIUtil.showTips(tran(isPassed === null ? Lang.w3 : Lang.a5));
  if (isPassed !== null) return;
  clock.after(pause, () => {
    if (isPresent()) void checkLogin();
  });
}
