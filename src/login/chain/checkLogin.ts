import { clock } from '#engine/clock';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { Lang } from '#frame/texts/Lang';
import { tran } from '#frame/texts/translate';
import { UIUtil } from '#frame/ui/UIUtil';
import { LoginProxy } from '../account/LoginProxy';

/** Between two tries, in ms, while the back end cannot be reached. */
const pause = 3000;
/** The present check. What an older one still brings is not heard. */
let present = 0;

export const dropLoginCheck = () => void present++;

/** Asks the back end who the account is. A refusal is told, and a silence too, after which it is asked again. */
export async function checkLogin() {
  const check = ++present;
  const isPassed = await LoginProxy.re.reqLoginCheck().catch(() => null);
  if (check !== present) return;
  if (isPassed) {
    AppFacade.it.sendNotification(NotifyName.SdkLoginCheckEnd);
    return;
  }
  UIUtil.showTips(tran(isPassed === null ? Lang.w3 : Lang.a5));
  if (isPassed !== null) return;
  clock.after(pause, () => {
    if (check === present) void checkLogin();
  });
}
