import { AppFacade } from '#frame/AppFacade';
import { SysLog } from '#frame/log/loggers';
import { NotifyName } from '#frame/names/NotifyName';
import { LoginProxy } from '../account/LoginProxy';
import { UrlConfig } from '../account/UrlConfig';
import { ELogEventStatusType } from '../events/ELogEventType';
import { LogEventMgr } from '../events/LogEventMgr';
import { readAnswer } from '../kit/readAnswer';
import type { InitResult } from '../kit/SdkCaller';
import { SdkUtil } from '../kit/SdkUtil';
import { logout } from './leave';

/** What a kit can tell by itself. */
enum KitCall {
  LoggedOut = 1,
  Test = 2,
  BackToLogin = 10,
}

const loggedOutByKit = 3;

/** Gets the platform's kit ready, and says so under the given name. A kit that is ready stays so for the whole run. */
export function startKit(completion: typeof NotifyName.SdkInitBasePathEnd | typeof NotifyName.SdkInitEnd) {
  const kit = SdkUtil.it;
  kit.globalCallBack(onKitCall);
  const tell = () => {
    const isReady = (kit.initResult?.status ?? 0) > 0;
    const status = isReady ? ELogEventStatusType.Success : ELogEventStatusType.Failed;
    AppFacade.it.sendNotification(completion, status);
  };
  if ((kit.initResult?.status ?? 0) > 0) return tell();
  kit.init(answer => {
    if (!answer) return;
    kit.initResult = readAnswer<InitResult>(answer) ?? { status: 0 };
    const gameId = kit.initResult.gameSetting?.game_id;
    if (gameId) UrlConfig.url.game_id = String(gameId);
    tell();
  });
}

function onKitCall(payload: string) {
  SysLog.log(`SDK globalCallBack callBack:${payload}`);
  const type = readAnswer<{ apiType?: KitCall }>(payload)?.apiType;
  if (type === KitCall.Test) SysLog.log('测试成功');
  if (type !== KitCall.LoggedOut && type !== KitCall.BackToLogin) return;
  if (!LoginProxy.re.allConfig) return; // an older login has ended: this start has yet to come to its own
  LogEventMgr.setOpenFlag(loggedOutByKit);
  if (type === KitCall.LoggedOut) AppFacade.it.sendNotification(NotifyName.GameLogout);
  else logout();
}
