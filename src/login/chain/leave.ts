import { clock } from '#engine/clock';
import { scenePaths } from '#engine/scene/scenes';
import { AppFacade } from '#frame/AppFacade';
import { AssetsMgr } from '#frame/assets/AssetsMgr';
import { ResMgr } from '#frame/assets/ResMgr';
import { FontMgr } from '#frame/fonts/FontMgr';
import { NotifyName } from '#frame/names/NotifyName';
import { GameSetting } from '#frame/settings/GameSetting';
import { SoundMgr } from '#frame/sound/SoundMgr';
import { UIUtil } from '#frame/ui/UIUtil';
import { openWindow } from '#frame/window/openWindow';
import { ViewMgr } from '#frame/window/ViewMgr';
import { Http } from '#net/Http';
import { LoginGameProxy } from '#net/LoginGameProxy';
import { NetMgr } from '#net/NetMgr';
import { PopUps } from '#player/popup/PopUps';
import { Surprises } from '#player/popup/Surprises';
import { ServersVO } from '../account/ServersVO';
import { LogEventMgr } from '../events/LogEventMgr';
import { SdkUtil } from '../kit/SdkUtil';
import { loginChecks } from './checkLogin';
import { entries } from './enterServer';
import { reloadOnceRenewed } from './loadContent';
import { loginByKit } from './loginByKit';

/** Nothing of the player stays but what belongs to the device: tables, configuration, settings, the kit's account. */
function leaveGame() {
  GameSetting.isEnterGame = false;
  GameSetting.inLogout = true;
  loginChecks.end();
  entries.end();
  listWait.end();
  NetMgr.it.disconnect();
  NetMgr.it.hangUp(); // also a line that has no session yet
  SoundMgr.it.stopCurMusic();
  ViewMgr.it.popAll();
  PopUps.it.clear();
  Surprises.it.end('farewell');
  AppFacade.it.sendNotification(NotifyName.RPClear);
  AppFacade.it.sendNotification(NotifyName.GuideClear);
  FontMgr.clearBMFonts();
  ResMgr.it.gc();
  AssetsMgr.it.clear();
  AppFacade.it.clearProxyCache();
  Http.dispose();
  GameSetting.inLogout = false;
  LogEventMgr.sendClientEventAppStart();
}

function openLogin() {
  if (scenePaths().length) openWindow('LoginMain');
}

export function logout() {
  leaveGame();
  openLogin();
  loginByKit();
  ViewMgr.it.enableLock(false);
  void reloadOnceRenewed();
}

export function logoutByKit() {
  SdkUtil.it.logout(logout);
}

/** The player can't go on: he is told why, and logs out by saying that he has read it. */
export function logoutWithMessage(text: string) {
  Surprises.it.begin('farewell');
  const content = LoginGameProxy.re.beKickedDesc || text;
  PopUps.it.sayFarewell(() =>
    UIUtil.showGameTips({ content, isSingleBtn: true, hideCloseBtn: true, closeOnSide: false, confirmCb: logout }),
  );
}

/** The same account chooses another server. */
export function switchServer() {
  leaveGame();
  openLogin();
  AppFacade.it.sendNotification(NotifyName.SdkLoginEnd);
  ViewMgr.it.enableLock(false);
  listWait.start();
}

const mostTicks = 300;

/** Opens the server list as soon as there is one. A player who never gets one logs in anew. */
class ServerListWait {
  private _showSwitchTimerNum = 0;

  start() {
    this._showSwitchTimerNum = 0;
    clock.loop(10, this, this.tick);
  }

  end() {
    clock.clear(this, this.tick);
  }

  private tick() {
    const isLate = this._showSwitchTimerNum > mostTicks;
    this._showSwitchTimerNum++;
    if (!isLate && !ServersVO.serversGroup) return;
    this.end();
    if (isLate) logoutByKit();
    else openWindow('ServerMain');
  }
}

const listWait = new ServerListWait();
