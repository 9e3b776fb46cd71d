import { clock } from '#engine/clock';
import { AppFacade } from '#frame/AppFacade';
import { EMonthlyCardEffect } from '#frame/enums/client';
import type { EAdCodeType } from '#frame/enums/shared';
import { SysLog } from '#frame/log/loggers';
import { NotifyName } from '#frame/names/NotifyName';
import { services } from '#frame/services';
import { isMiniGame } from '#frame/settings/ClientConst';
import { toBoolean } from '#frame/settings/toBoolean';
import { lateProxy } from '#frame/start/lateProxy';
import { UIUtil } from '#frame/ui/UIUtil';
import { single } from '#mvc/instances';
import type { MonthCardProxy } from '#shop/monthCard/MonthCardProxy';
import { LoginProxy } from '../account/LoginProxy';
import { ServersVO } from '../account/ServersVO';
import { UrlConfig } from '../account/UrlConfig';
import { ELogEventType } from '../events/ELogEventType';
import { LogEventMgr } from '../events/LogEventMgr';
import { SdkForMiniGame } from './miniGame/SdkForMiniGame';
import { SdkForNative } from './native/SdkForNative';
import { readAnswer } from './readAnswer';
import type { InitResult, KitAccount, KitCallback, KitRecord, SdkCaller } from './SdkCaller';
import { SdkForTest } from './SdkForTest';
import { SdkForQv } from './web/SdkForQv';

/** Between two ads, in ms. */
const adPause = 5000;
const adTooEarly = -2;

function chooseKit(): SdkCaller {
  if (isMiniGame) return new SdkForMiniGame();
  if (toBoolean(UrlConfig.url.native)) return new SdkForNative();
  return UrlConfig.url.web === 'qv' ? new SdkForQv() : new SdkForTest();
}

declare module '#mvc/bodies' {
  interface NotificationBodies {
    /** Goes on with the ad. */
    MonthCardAdDialog: () => void;
  }
}

/** The platform that the client runs on, whichever it is: accounts, payment, ads, text checks. One kit serves a whole run. */
export class SdkUtil {
  /** What the kit has answered; both outlive a logout. */
  initResult: InitResult | null = null;
  account: KitAccount | null = null;
  private readonly sdkCaller = chooseKit();
  private isAdInit = false;
  private isAddGlobalCallBack = false;
  private adCallTime = 0;

  static get it(): SdkUtil {
    return single(SdkUtil);
  }

  init(done: (answer: string) => void) {
    this.sdkCaller.init(done);
  }

  login(done: KitCallback<KitAccount>) {
    this.sdkCaller.login(done);
  }

  logout(done: (answer?: unknown) => void) {
    this.sdkCaller.logout(done);
  }

  exitGame(done: (answer?: unknown) => void) {
    this.sdkCaller.exitGame(done);
  }

  recharge(order: KitRecord, done: KitCallback) {
    this.sdkCaller.recharge(order, done);
  }

  submitData(report: KitRecord) {
    this.sdkCaller.submitData?.(report);
  }

  hideLoadingView() {
    this.sdkCaller.hideLoadingView?.();
  }

  showCustomLoadingView() {
    this.sdkCaller.showCustomLoadingView?.();
  }

  hideCustomLoadingView() {
    this.sdkCaller.hideCustomLoadingView?.();
  }

  copy(text: string) {
    this.sdkCaller.copy?.(text);
  }

  openBrowser(url: string) {
    this.sdkCaller.openBrowser?.({ url });
  }

  /** Where no kit checks texts, all pass. */
  sdkCheckMsg(done: (passes: boolean) => void, text: string, isChat = false) {
    if (this.sdkCaller.sdkCheckMsg) this.sdkCaller.sdkCheckMsg(done, text, isChat);
    else done(true);
  }

  /** What the kit tells by itself. Only the first to ask is told. */
  globalCallBack(tell: (payload: string) => void) {
    if (this.isAddGlobalCallBack) return;
    this.isAddGlobalCallBack = true;
    this.sdkCaller.globalCallBack?.(tell);
  }

  // ---- rewarded ads

  /** Once a run. */
  adInit(done: KitCallback) {
    if (this.isAdInit) return;
    this.isAdInit = true;
    this.sdkCaller.adInit?.(done, this.adUnitId);
  }

  private get adUnitId(): string {
    return LoginProxy.re.extConfig?.adUnitId ?? '';
  }

  /** Only an answer with `code` 0 earns the reward. */
  adWatch(done: KitCallback, codeType: EAdCodeType) {
    const card = lateProxy<MonthCardProxy>('MonthCardProxy')!;
    if (card.isEffectActive(EMonthlyCardEffect.Effect1)) {
      LogEventMgr.sendClientEvent(ELogEventType.AdWatchSkip, { codeIdType: codeType, code: 0 });
      done({ code: 0 });
      UIUtil.showTips('已为您自动跳过广告');
      return;
    }
    const now = clock.date();
    if (now - this.adCallTime < adPause) {
      SysLog.warn('频繁点击广告，忽略操作');
      done({ code: adTooEarly });
      return;
    }
    const watch = () => {
      this.adCallTime = now;
      this.sdkCaller.adWatch?.(done, this.adUnitId, this.getAdCodeId(codeType), codeType);
    };
    // A card would spare the player all ads: it is offered first, and goes on with this one if he declines.
    if (card.showBuyDialog) AppFacade.it.eventAll(NotifyName.MonthCardAdDialog, watch);
    else watch();
  }

  getAdCodeId(codeType: string): string {
    const config = LoginProxy.re.extConfig;
    if (!config) return '';
    if (typeof config.adCodeMap === 'string')
      config.adCodeMap = readAnswer<Record<string, string>>(config.adCodeMap) ?? {};
    return config.adCodeMap?.[codeType] || config.adUnitId || '';
  }

  // ---- what others ask of it

  isShowUserAgree(): boolean {
    const needed = LoginProxy.re.extConfig?.needUserAgree;
    return !needed || needed === '1';
  }

  /** Goes along with chat messages. */
  get chatExtParam(): string {
    return JSON.stringify({ game_id: this.account?.game_id, uid: this.account?.uid });
  }

  /** A PNG picture as Base64, or an empty text. Kits that have none never answer. */
  getWx2AppQrCode(done: (picture: string) => void) {
    const { roleId, roleName, roleLevel } = services.player.report(0);
    const server = ServersVO.curServer;
    const role = {
      serverId: server?.getId() ?? 0,
      serverName: server?.getName() ?? '',
      roleId,
      roleName,
      roleLevel: roleLevel || 1,
      sdkOpenId: this.account?.openId,
    };
    this.sdkCaller.getWx2AppQrCode?.(role, done);
  }
}
