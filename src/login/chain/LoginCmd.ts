import { clock } from '#engine/clock';
import { host } from '#engine/host';
import { AppFacade } from '#frame/AppFacade';
import { ResMgr } from '#frame/assets/ResMgr';
import { EFnId } from '#frame/enums/EFnId';
import { FontMgr } from '#frame/fonts/FontMgr';
import { LangMgr } from '#frame/lang/LangMgr';
import { SysLog } from '#frame/log/loggers';
import { NotifyName } from '#frame/names/NotifyName';
import { getOpenName } from '#frame/names/openNames';
import { DeviceMgr } from '#frame/screen/DeviceMgr';
import { type EventStatus, services } from '#frame/services';
import { isMiniGame, isNative, Second } from '#frame/settings/ClientConst';
import { type AllConfig, GameSetting } from '#frame/settings/GameSetting';
import { LayerMgr } from '#frame/window/LayerMgr';
import { openWindow } from '#frame/window/openWindow';
import { ViewMgr } from '#frame/window/ViewMgr';
import { SimpleCommand } from '#mvc/Command';
import type { Reactions } from '#mvc/Reactions';
import { Http } from '#net/Http';
import { ENOTICE_TYPE } from '#player/notice/ENOTICE_TYPE';
import { LoginProxy } from '../account/LoginProxy';
import { UrlConfig } from '../account/UrlConfig';
import { BeMgr } from '../behaviour/BeMgr';
import { ErrorMgr } from '../errors/ErrorMgr';
import { ELogEventStatusType, ELogEventType } from '../events/ELogEventType';
import { FlumeClient } from '../events/FlumeClient';
import { LogEventMgr } from '../events/LogEventMgr';
import { MiniGameMgr } from '../kit/MiniGameMgr';
import { readAnswer } from '../kit/readAnswer';
import { SdkUtil } from '../kit/SdkUtil';
import { checkLogin } from './checkLogin';
import { configuredPath, setBasePath } from './clientAddress';
import { enterGame, loginGameServer } from './enterServer';
import { logoutByKit, logoutWithMessage, switchServer } from './leave';
import {
  beginGameLoads,
  fetchAhead,
  loadAllViews,
  loadAtlasTable,
  loadFirstTables,
  loadMainTables,
  loadScenes,
  loadVersions,
} from './loadContent';
import { loginByKit } from './loginByKit';
import { startKit } from './startKit';

const longestSplash = 10 * Second;
const loadedShare = 20;

/**
 * The way from the page's first script to the main screen, and back at logout. Each step ends with the notification that
 * begins the next one, so that others can join at any of them.
 */
export class LoginCmd extends SimpleCommand {
  static readonly hears: Reactions = {
    [NotifyName.GameInitPre]: () => LoginCmd.start(),
    [NotifyName.SdkInitBasePath]: () => startKit(NotifyName.SdkInitBasePathEnd),
    [NotifyName.SdkInitBasePathEnd]: () => LoginCmd.chooseBasePath(),
    [NotifyName.GameInit]: () => LoginCmd.activateVersions(),
    [NotifyName.ResVerActiveEnd]: () => LoginCmd.activateAtlases(),
    [NotifyName.AtlasActiveEnd]: () => LoginCmd.loadFirstScenes(),
    [NotifyName.LoadPreUIEnd]: () => LoginCmd.openLoginScreen(),
    [NotifyName.OpenLoginViewEnd]: () => LoginCmd.loadFirstTables(),
    [NotifyName.LoadPreRefEnd]: () => LoginCmd.prepareKit(),
    [NotifyName.SdkInitEnd]: status => LoginCmd.onKitReady(status),
    [NotifyName.SdkLoginAgain]: loginByKit,
    [NotifyName.SdkLoginEnd]: checkLogin,
    [NotifyName.SdkLoginCheckEnd]: () => LoginCmd.takeServers(),
    [NotifyName.LoginGameServer]: loginGameServer,
    [NotifyName.GameEnter]: enterGame,
    [NotifyName.GameLogout]: reason => (reason ? logoutWithMessage(String(reason)) : logoutByKit()),
    [NotifyName.GameSwitchServer]: switchServer,
    [getOpenName(EFnId.Login)]: () => openWindow('LoginMain'),
    [getOpenName(EFnId.Account)]: () => openWindow('LoginSdk'),
  };

  /** The launch query comes first: the kit is chosen by it. */
  private static start() {
    UrlConfig.init();
    const kit = SdkUtil.it;
    if (isMiniGame && host.miniGame !== 'hw') {
      kit.showCustomLoadingView();
      clock.after(longestSplash, () => kit.hideCustomLoadingView());
    }
    FlumeClient.init();
    ErrorMgr.it.init();
    GameSetting.setAppType();
    GameSetting.setPlatformName();
    DeviceMgr.initUUID();
    void [BeMgr.it, ResMgr.it]; // they listen from now on
    FontMgr.init();
    void LoginCmd.initBasePath();
    LogEventMgr.sendClientEventAppStart();
    LogEventMgr.sendClientEvent(ELogEventType.EngineInit);
    LogEventMgr.sendClientEvent(ELogEventType.InitFile1Pre);
  }

  /** Asks where the content lies. Without an answer it lies beside the page. */
  static async initBasePath(attempt = 1, most = 2): Promise<void> {
    SysLog.info(`初始化客户端地址，后台url=${UrlConfig.gameConfigUrl}`);
    try {
      const reply = await Http.post<{ resourcesUpdateConfigV3?: AllConfig }>(UrlConfig.gameConfigUrl, null, false);
      if (!reply?.resourcesUpdateConfigV3?.gameConfig) throw new Error('init client url: result is none.');
      GameSetting.allConfig = reply.resourcesUpdateConfigV3;
    } catch (error) {
      SysLog.warn(`初始化客户端地址异常：${error}，尝试次数：${attempt}`);
      if (attempt < most) {
        clock.after(Second, () => void LoginCmd.initBasePath(attempt + 1, most));
        return;
      }
      setBasePath();
      AppFacade.it.sendNotification(NotifyName.GameInit);
      return;
    }
    LoginProxy.re.askForConfig();
    MiniGameMgr.it.fixMiniGameCfg();
    AppFacade.it.sendNotification(NotifyName.SdkInitBasePath);
  }

  private static chooseBasePath() {
    setBasePath(configuredPath());
    AppFacade.it.sendNotification(NotifyName.GameInit);
  }

  // ---- what the login screen is made of

  private static async activateVersions() {
    if (host.miniGame === 'hw') services.login.showHostSplash();
    AppFacade.it.sendNotification(NotifyName.ResVerActiveEnd, await loadVersions());
  }

  private static async activateAtlases() {
    LogEventMgr.sendClientEvent(ELogEventType.InitFile1Completed);
    AppFacade.it.sendNotification(NotifyName.AtlasActiveEnd, await loadAtlasTable());
  }

  private static async loadFirstScenes() {
    LogEventMgr.sendClientEvent(ELogEventType.InitFile2Completed);
    LogEventMgr.sendClientEvent(ELogEventType.EngineInitCompleted);
    await LangMgr.it.setLang();
    const report = await loadScenes('preui.json');
    AppFacade.it.sendNotification(NotifyName.LoadPreUIEnd);
    report();
  }

  private static async openLoginScreen() {
    void FontMgr.preloadFirst();
    LayerMgr.it.init();
    ViewMgr.it.init();
    const picture = host.globals.loadingView as { hide?(): Promise<void> | undefined } | undefined;
    // Not before the browser has shown the login screen: asking for so much takes a moment.
    void Promise.resolve(picture?.hide?.()).then(() => clock.after(0, LoginCmd.loadMore));
    await LoginProxy.re.reqGameConfig();
    LoginCmd.prepareAds();
    openWindow('LoginMain');
    AppFacade.it.sendNotification(NotifyName.OpenLoginViewEnd);
  }

  /** The login screen can be seen. While the player reads and types, the rest comes, the most needed first. */
  private static async loadMore() {
    await Promise.all([loadAllViews(), fetchAhead()]);
    const loaded = await FontMgr.preloadTTF();
    const status = loaded ? ELogEventStatusType.Success : ELogEventStatusType.Failed;
    LogEventMgr.sendClientEvent(ELogEventType.LoadingFont, null, status);
  }

  private static prepareAds() {
    const { adUnitId, adMinAppVer } = LoginProxy.re.extConfig ?? {};
    const isOld = isNative && !!adMinAppVer && DeviceMgr.dev.versionCode < Number(adMinAppVer);
    if (adUnitId && isOld) SysLog.warn('app版本太低，不支持广告功能');
    GameSetting.hasAd = !!adUnitId && !isOld;
    if (!GameSetting.hasAd) return;
    SdkUtil.it.adInit(answer => {
      if (readAnswer(answer)?.code === 0) return;
      SysLog.warn('广告初始化失败，不启动广告功能');
      GameSetting.hasAd = false;
    });
  }

  private static async loadFirstTables() {
    await loadFirstTables();
    AppFacade.it.sendNotification(NotifyName.LoadPreRefEnd);
  }

  // ---- who plays, and where

  private static prepareKit() {
    LogEventMgr.sendClientEvent(ELogEventType.SdkInitPre);
    startKit(NotifyName.SdkInitEnd);
  }

  private static onKitReady(status: EventStatus) {
    LogEventMgr.sendClientEvent(ELogEventType.SDKInitCompleted, null, status);
    loginByKit();
  }

  private static takeServers() {
    const { loginCheck } = LoginProxy.re;
    if (!loginCheck) return;
    LoginProxy.re.reqServerList(loginCheck.serverData);
    LoginProxy.re.reqPlayerList(loginCheck.playerData);
    LogEventMgr.sendClientEvent(ELogEventType.GetLoginServerListCompleted);
    AppFacade.it.eventAll(NotifyName.LoginNotice, [loginCheck.noticeData, ENOTICE_TYPE.LOGIN]);
    beginGameLoads(LoginCmd.loadAllScreens(), loadMainTables(), FontMgr.loadBMFonts());
  }

  private static async loadAllScreens() {
    const [report] = await Promise.all([loadScenes('ui.json'), loadAllViews()]);
    AppFacade.it.sendNotification(NotifyName.LoadUIEnd);
    AppFacade.it.sendNotification(NotifyName.LoadingProgress, loadedShare);
    report();
  }
}
