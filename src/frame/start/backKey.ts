import { host } from '#engine/host';
import { AppFacade } from '../AppFacade';
import { SysLog } from '../log/loggers';
import { NotifyName } from '../names/NotifyName';
import { DeviceMgr } from '../screen/DeviceMgr';
import { services } from '../services';
import { Lang } from '../texts/Lang';
import { UIUtil } from '../ui/UIUtil';
import { ViewMgr } from '../window/ViewMgr';

/** From this version on, the shell's own exit dialog comes first. */
const exitFirst = 14;

/** What the native shell's back key does: closes the top window if the player could, else asks whether to leave. */
export function onBackPressed() {
  SysLog.log('BackPressed start');
  if (closeTopWindow()) return;
  if (DeviceMgr.dev.versionCode >= exitFirst) {
    SysLog.log('BackPressed versionCode>=14');
    services.kit.exitGame(() => ask(leave));
    return;
  }
  SysLog.log('BackPressed versionCode<14');
  const exit = () => services.kit.exitGame(leave);
  if (services.config.extConfig()?.closeExitTips) exit();
  else ask(exit);
}

/** The same for the gesture of a phone's browser, which has no exit of its own. */
function onBackGesture() {
  if (!closeTopWindow()) ask(leave);
}

const ask = (confirmCb: () => void) => UIUtil.showGameTips({ content: Lang.l94, confirmCb });

function closeTopWindow(): boolean {
  const top = ViewMgr.it.getTop();
  const button = top?.getBtnClose();
  if (!top || ViewMgr.it.getMediatorCount() < 2 || !button?.visible) return false;
  if (top.isDialog() && !top.isCloseOnSide()) return false;
  ViewMgr.it.pop();
  return true;
}

function leave() {
  AppFacade.it.sendNotification(NotifyName.SDK_Submit_Player_Data, 5);
  host.exit();
}

/** Only shells with such a key offer the hook. */
export function listenToBackKey() {
  host.onBackKey = host.native ? onBackPressed : onBackGesture;
}
