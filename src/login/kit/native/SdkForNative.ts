import { host } from '#engine/host';
import { GameSetting } from '#frame/settings/GameSetting';
import { LoginProxy } from '../../account/LoginProxy';
import type { KitAccount, KitCallback, KitRecord, SdkCaller } from '../SdkCaller';
import { nativeShell } from './NativeShell';

/** The kit inside the native app shell. */
export class SdkForNative implements SdkCaller {
  private readonly bridge = nativeShell()?.createBridge(host.ios ? 'JSBridge' : 'kqp.hw.GameJSBridge');

  /** The shell's answer goes to `done`. */
  private ask(method: string, payload: string, done: (answer: string) => void) {
    this.bridge?.callWithBack(done, this.nameOf(method), payload);
  }

  private tell(method: string, payload: KitRecord) {
    this.bridge?.call(this.nameOf(method), JSON.stringify(payload));
  }

  private nameOf(method: string): string {
    return host.ios ? `${method}:` : method;
  }

  init(done: (answer: string) => void) {
    const gameId = (LoginProxy.re.extConfig ?? GameSetting.channelJsonCfg)?.gameId ?? '';
    this.ask('init', JSON.stringify({ gameId }), done);
  }

  login(done: KitCallback<KitAccount>) {
    this.ask('login', '', done);
  }

  logout(done: (answer?: unknown) => void) {
    this.ask('logout', '', done);
  }

  exitGame(done: (answer?: unknown) => void) {
    this.ask('exitGame', '', done);
  }

  recharge(order: KitRecord, done: KitCallback) {
    this.ask('recharge', JSON.stringify(order), done);
  }

  submitData(report: KitRecord) {
    this.tell('submitData', report);
  }

  hideLoadingView(done = () => {}) {
    this.ask('hideLoadingView', '', done);
  }

  globalCallBack(tell: (payload: string) => void) {
    this.ask('globalCallBack', '', tell);
  }

  adInit(done: KitCallback, adUnitId: string) {
    this.ask('adInit', JSON.stringify({ adUnitId }), done);
  }

  adWatch(done: KitCallback, adUnitId: string, codeId: string) {
    this.ask('adWatch', JSON.stringify({ adUnitId, codeId }), done);
  }

  copy(text: string) {
    this.tell('copy', { text });
  }

  openBrowser({ url }: { url: string }) {
    this.tell('openBrowser', { url });
  }

  switchServer(done: (answer?: unknown) => void) {
    done(null);
  }
}
