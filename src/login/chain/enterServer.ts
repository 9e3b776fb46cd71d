import { AppFacade } from '#frame/AppFacade';
import { SysLog } from '#frame/log/loggers';
import { NotifyName } from '#frame/names/NotifyName';
import { DeviceMgr } from '#frame/screen/DeviceMgr';
import { services } from '#frame/services';
import { isNative } from '#frame/settings/ClientConst';
import { GameSetting } from '#frame/settings/GameSetting';
import { SoundMgr } from '#frame/sound/SoundMgr';
import { lateProxy } from '#frame/start/lateProxy';
import { Lang } from '#frame/texts/Lang';
import { tran } from '#frame/texts/translate';
import { UIUtil } from '#frame/ui/UIUtil';
import { LoginGameProxy } from '#net/LoginGameProxy';
import { NetMgr } from '#net/NetMgr';
import type { PayProxy } from '#shop/pay/PayProxy';
import { LoginProxy } from '../account/LoginProxy';
import { ELogEventStatusType, ELogEventType } from '../events/ELogEventType';
import { LogEventMgr } from '../events/LogEventMgr';
import { nativeShell } from '../kit/native/NativeShell';
import { gameLoadsEnded, loadAllFeatures, unpackAhead } from './loadContent';
import { Turn } from './Turn';

export const entries = new Turn();

/** From the start button to a player on the chosen server. When it fails, the button works again. */
export async function loginGameServer() {
  const session = LoginGameProxy.re;
  const isPresent = entries.begin();
  const connecting = session.connectSocket();
  void unpackAhead();
  LogEventMgr.sendClientEvent(ELogEventType.LoginServerComplete);
  try {
    await connecting;
  } catch {
    if (!isPresent()) return;
    UIUtil.showTips(Lang.w3);
    AppFacade.it.sendNotification(NotifyName.LoginGameServerFail);
    LogEventMgr.sendClientEvent(ELogEventType.ConnectSocketComplete, null, ELogEventStatusType.Failed);
    return;
  }
  LogEventMgr.sendClientEvent(ELogEventType.ConnectSocketComplete);
  await loadAllFeatures(); // the server tells them of the player from now on
  if (!isPresent()) return;
  LoginProxy.re.setLatestServerId();
  try {
    const hasRole = await session.sendPlayerLogin();
    session.startSyncServerTime();
    if (!hasRole) await createRole();
  } catch (error) {
    if (!isPresent()) return;
    // The server has said why.
    SysLog.warn('The game server refuses the login:', error);
    session.stopSyncServerTime();
    session.clearSessionId();
    NetMgr.it.hangUp();
    AppFacade.it.sendNotification(NotifyName.LoginGameServerFail);
    return;
  }
  LogEventMgr.sendClientEvent(ELogEventType.LoadingStart);
  AppFacade.it.sendNotification(NotifyName.GameEnterProg);
}

/** The server finds a name, and the player changes it later. */
async function createRole() {
  LogEventMgr.sendClientEvent(ELogEventType.CreateroleStart);
  await LoginGameProxy.re.sendPlayerReg('', 1, 0);
  LogEventMgr.sendClientEvent(ELogEventType.CreateRoleCompleted);
}

/** Everything is loaded and the server knows the player: his records come, and the main screen opens. */
export async function enterGame() {
  const isPresent = entries.begin();
  await gameLoadsEnded();
  if (!isPresent()) return;
  LogEventMgr.sendClientEvent(ELogEventType.LoadingCompleted);
  applyChannelSettings();
  try {
    await LoginGameProxy.re.sendPlayerAllData();
    if (!isPresent()) return;
  } catch (error) {
    if (!isPresent()) return;
    SysLog.error('The first data cannot be had:', error);
    AppFacade.it.sendNotification(NotifyName.GameLogout, tran(Lang.a97));
    return;
  }
  SoundMgr.it.stopCurMusic();
  if (!AppFacade.it.hasCommand(NotifyName.OpenMainView)) SysLog.warn('There is no main screen to open');
  AppFacade.it.sendNotification(NotifyName.OpenMainView);
  GameSetting.isEnterGame = true;
  if (DeviceMgr.dev.isSimulator) GameSetting.hasAd = false;
  lateProxy<PayProxy>('PayProxy')?.requestPayProducts();
  AppFacade.it.sendNotification(NotifyName.RPInit);
  AppFacade.it.sendNotification(NotifyName.SDK_Submit_Player_Data, 3);
  LogEventMgr.sendClientEvent(ELogEventType.ReqProto1);
  AppFacade.it.sendNotification(NotifyName.LoadShieldWord);
}

function applyChannelSettings() {
  const { openLog, noPathFind, showNpcMonsterLayer } = LoginProxy.re.extConfig ?? {};
  if (isNative) nativeShell()?.setDebugLevel?.(openLog === '1' ? 3 : 1);
  if (noPathFind) GameSetting.noPathFindInsType = noPathFind.split('#').map(type => Number.parseInt(type, 10));
  if (showNpcMonsterLayer) services.map.showNpcMonsterLayer(showNpcMonsterLayer === '1');
}
