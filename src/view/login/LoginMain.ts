import { clock } from '#engine/clock';
import { host } from '#engine/host';
import type { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { bounceOut, quadOut } from '#engine/tween/ease';
import { tween } from '#engine/tween/Tween';
import { AppFacade } from '#frame/AppFacade';
import { ELayerType } from '#frame/enums/client';
import { EMusic } from '#frame/enums/media';
import { NotifyName } from '#frame/names/NotifyName';
import { DeviceMgr } from '#frame/screen/DeviceMgr';
import { ScreenAdapter } from '#frame/screen/ScreenAdapter';
import { ClientVerCode, ClientVerName, isMiniGame, isNative } from '#frame/settings/ClientConst';
import { GameSetting } from '#frame/settings/GameSetting';
import { SoundMgr } from '#frame/sound/SoundMgr';
import { GlobalRefMgr } from '#frame/tables/GlobalRefMgr';
import { Lang } from '#frame/texts/Lang';
import { tran } from '#frame/texts/translate';
import { EGameTipType } from '#frame/ui/GameTipArgs';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { fadeOut } from '#frame/window/fadeOut';
import { ViewMgr } from '#frame/window/ViewMgr';
import { LoginProxy } from '#login/account/LoginProxy';
import { ServersVO } from '#login/account/ServersVO';
import { UrlConfig } from '#login/account/UrlConfig';
import { fetchAhead } from '#login/chain/loadContent';
import { ELogEventType } from '#login/events/ELogEventType';
import { LogEventMgr } from '#login/events/LogEventMgr';
import { SdkUtil } from '#login/kit/SdkUtil';
import { mui } from '#mui/early';
import type { Reactions } from '#mvc/Reactions';
import { ENOTICE_TYPE } from '#player/notice/ENOTICE_TYPE';
import { NoticeProxy } from '#player/notice/NoticeProxy';
import { refusalOf } from './refusalOf';
import { ServerMain } from './ServerMain';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    LoginMain: undefined;
  }
}

const selectKey = 'LoginSelect';
const agreeKey = 'UserAgree';
/** Between two logins by a tap, in ms. */
const loginPause = 2000;
const ageAdvice = 1001;

/** Here is what the tip speaks of. */
function jump({ pivot }: Node) {
  const { y } = pivot;
  if (y) return; // it is in the air
  tween(pivot, { y: 16 }, 90, { ease: quadOut, done: () => tween(pivot, { y: 0 }, 260, { ease: bounceOut }) });
}

/**
 * The first screen: which server, what one agrees to, and the start. From there on it shows how far the game is loaded,
 * and stays until the map stands.
 */
export class LoginMain extends BaseMediator<mui.ui.login.LoginMainUI> {
  static readonly NAME = 'LoginMain';

  /** From the start until a connection fails. */
  private _isLinking = false;
  /** The game server has let the player in. */
  private _isProgress = false;
  private _progress = 40;
  private _sdkLoginCallTime = 0;

  init() {
    GameSetting.mainViewLoadEnd = false;
    this.foldPadFull = true;
    this._isEnableEffect = true;
    this._atlasNames = ['res/atlas/ui/login.atlas'];
    this.viewComponent = new mui.ui.login.LoginMainUI();
  }

  override addPushTween(done: () => void) {
    done();
  }

  override addPopTween(done: () => void) {
    fadeOut(this.view, done);
  }

  onInitUI() {
    this.fitBackground();
    AppFacade.dsp.on(NotifyName.StageResize, this, this.fitBackground);
    LogEventMgr.sendClientEvent(ELogEventType.LoadLoginUICompleted);
    SdkUtil.it.hideLoadingView();
    SdkUtil.it.hideCustomLoadingView();
    this.bindClicks();
    if (isNative) SoundMgr.it.playMusic(EMusic.Login);
    AppFacade.dsp.on(NotifyName.GlobalClick, this, this.onGlobalClick);
    this.showVersions();
    this.initAgreement();
    this.applyChannel();
    this.showServer();
  }

  override onClose() {
    AppFacade.dsp.offCaller(this);
  }

  /** Whatever opens above it, it can be seen until the map is there. */
  override setVisible(flag: boolean) {
    if (flag || GameSetting.mainViewLoadEnd) super.setVisible(flag);
  }

  // ---- what stands there

  /** Covers the screen, with the sun in the middle. */
  private fitBackground() {
    const { imgBg } = this.view;
    const wide = ScreenAdapter.foldPad;
    const scale = Math.max(1, stage.height / ScreenAdapter.designH);
    imgBg.skin = `single/bg/dl_bg_02${wide ? '_pad' : ''}.jpg`;
    imgBg.size((wide ? 960 : ScreenAdapter.designW) * scale, ScreenAdapter.designH * scale);
  }

  private showVersions() {
    const { lblChannelId, lblResVer, lblAppVer } = this.view;
    const { versionName, versionCode } = DeviceMgr.dev;
    lblChannelId.text = UrlConfig.url.channelId.split('.').at(-1) ?? '';
    lblResVer.text = `Res: ${ClientVerName}(${ClientVerCode})`;
    lblAppVer.text = `App: ${versionName}(${versionCode})`;
  }

  private bindClicks() {
    const { imgServer, btnStart, btnNotice, imgAge, lblUser, lblPrivacy } = this.view;
    const ruleOf = (key: 'userAgreementRefId' | 'privacyPolicyRefId', usual: number) => () =>
      UIUtil.showPreRule(Number(this.channel?.[key] || usual));
    imgServer.on('click', () => this.openServers());
    btnStart.on('click', () => this.start(true));
    btnNotice.on('click', () => {
      if (LoginProxy.re.loginCheck) NoticeProxy.re.openNotice(ENOTICE_TYPE.LOGIN);
      else UIUtil.showTips(Lang.w1); // the notices come with it
    });
    imgAge.on('click', () => UIUtil.showPreRule(ageAdvice));
    lblUser.on('click', ruleOf('userAgreementRefId', 1003));
    lblPrivacy.on('click', ruleOf('privacyPolicyRefId', 1004));
  }

  private get channel() {
    return LoginProxy.re.extConfig;
  }

  private applyChannel() {
    const { lblIcp1, lblIcp2, imgAge, boxLogin } = this.view;
    const { icpText1, icpText2 } = this.channel ?? {};
    if (icpText1) lblIcp1.text = icpText1;
    if (icpText2) lblIcp2.text = icpText2;
    if (UrlConfig.url.overseas) imgAge.visible = boxLogin.visible = false;
  }

  // ---- the agreement

  private initAgreement() {
    const { boxAgree, cbSelect, cbSelect2 } = this.view;
    cbSelect.selected = this.isTickedAtFirst();
    cbSelect2.on('click', () => {
      cbSelect.selected = !cbSelect.selected;
      host.storage.set(selectKey, cbSelect.selected ? '1' : '0');
    });
    boxAgree.visible = cbSelect2.visible = SdkUtil.it.isShowUserAgree();
  }

  private isTickedAtFirst(): boolean {
    const stored = host.storage.get(selectKey);
    if (stored !== null) return !!Number(stored);
    const config = LoginProxy.re.gameConfig;
    return !!config && !config.audit && this.channel?.loginSelect === '1';
  }

  /** Some channels ask in so many words. Agreeing there does not tick the box. */
  private askForAgreement() {
    if (this.channel?.userAgreeDialog !== '1' || host.storage.get(agreeKey) === '1' || this.view.cbSelect.selected)
      return;
    const row = GlobalRefMgr.it.getPreDescRef(Number(this.channel.privacyPolicyRefId || 1002));
    if (!row) return;
    UIUtil.showGameTips({
      type: EGameTipType.Agreement,
      title: '',
      content: tran(row.desc),
      longContent: true,
      layer: ELayerType.UI,
      hideCloseBtn: true,
      closeOnSide: false,
      confirmCb: () => host.storage.set(agreeKey, '1'),
      cancelCb: () => host.storage.set(agreeKey, '0'),
    });
  }

  // ---- taps anywhere

  private onGlobalClick() {
    const hasKit = isNative || isMiniGame;
    if (hasKit && this.channel?.sdkLoginAgain === '1' && !LoginProxy.re.hasOpenId) {
      const now = clock.date();
      if (now - this._sdkLoginCallTime < loginPause) return;
      this._sdkLoginCallTime = now;
      this.sendNotification(NotifyName.SdkLoginAgain);
    }
    void fetchAhead().then(() => this.playMusic()); // browsers allow no sound before the first tap
  }

  /** The last thing to be fetched. */
  private playMusic() {
    if (!this._isLinking && !this.view.destroyed) SoundMgr.it.playMusic(EMusic.Login);
  }

  // ---- the start

  /** While a connection is made, the server that it leads to stays the current one. */
  private openServers() {
    if (this._isLinking) UIUtil.showTips(Lang.w1);
    else ViewMgr.it.push(ServerMain);
  }

  private start(byClick: boolean, force = false) {
    const { boxAgree, cbSelect } = this.view;
    if (boxAgree.visible && !cbSelect.selected && !force) {
      jump(boxAgree);
      return UIUtil.showTips(Lang.b316);
    }
    if (this._isLinking) return UIUtil.showTips(Lang.w1);
    const refusal = refusalOf(ServersVO.curServer);
    if (refusal !== null) return UIUtil.showTips(refusal);
    this._isLinking = true;
    ViewMgr.it.popByName(ServerMain.NAME); // a game that starts by itself may find it open
    this.sendNotification(NotifyName.LoginGameServer);
    this.sendNotification(NotifyName.MapMainResLoadPrgAuto, 0.7);
    if (byClick) LogEventMgr.sendClientEvent(ELogEventType.ClickStartGame);
  }

  /** New players of some channels need not even press the button, once in a run. */
  private startByItself() {
    const login = LoginProxy.re;
    const isNew = ServersVO.curServer && login.isEmptyPlayer() && !login.isAutoEnterServer;
    if (!isNew || this._isLinking || this.channel?.autoEnterSever !== '1') return;
    login.isAutoEnterServer = true;
    this.start(false, true);
  }

  protected override reactions(): Reactions {
    return {
      [NotifyName.ReqPlayerListEnd]: () => {
        this.showServer();
        this.startByItself();
      },
      [NotifyName.ServerSelect]: () => this.showServer(),
      [NotifyName.LoginGameServerFail]: () => {
        this._isLinking = false;
        this.sendNotification(NotifyName.MapMainResLoadPrgAuto, 0); // a bar that creeps on would show itself again
        this.view.boxPrg.visible = false;
      },
      [NotifyName.GameEnterProg]: () => {
        this._isProgress = true;
        this.showProgress();
      },
      [NotifyName.LoadingProgress]: percent => {
        this._progress += percent;
        this.showProgress();
      },
      [NotifyName.LoadPreRefEnd]: () => this.askForAgreement(),
    };
  }

  private showServer() {
    const server = ServersVO.curServer;
    if (!server) return;
    this.view.serverName.text = server.getName();
    this.view.imgStatus.skin = server.getStateObj().skin;
  }

  private showProgress() {
    if (!this._isProgress) return;
    if (this._progress < 100) return this.drawProgress();
    this._isProgress = false; // a load of an earlier login may still end, and must not enter again
    this.sendNotification(NotifyName.GameEnter);
  }

  private drawProgress() {
    const { view, _progress } = this;
    const { imgServer, boxLogin, boxAgree, cbSelect2, btnNotice, btnStart, imgAge } = view;
    for (const part of [imgServer, boxLogin, boxAgree, cbSelect2, btnNotice, btnStart, imgAge]) part.visible = false;
    view.boxLoading.visible = true;
    const reached = (view.imgProg.width * _progress) / 100;
    tween(view.panelProg, { width: reached }, 100, { replace: true });
    tween(view.imgProgPoint, { x: reached }, 100, { replace: true });
    view.lblProgress.text = StrUtil.format('资源加载中:{0}%', _progress);
  }
}
