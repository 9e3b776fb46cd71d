import { host } from '#engine/host';
import { MgLog } from '#frame/log/loggers';
import type { KitAccount, KitCallback, KitRecord, SdkCaller } from '../SdkCaller';
import { uncoverPage } from '../uncoverPage';
import type { LauncherKit } from './MiniGameHost';
import { WxLoading } from './WxLoading';

const kit = () => host.globals.DRLSDK as LauncherKit;

/** The kit that a mini-game host's launcher brings. The loading view is our own. */
export class SdkForMiniGame implements SdkCaller {
  private loading: WxLoading | null = null;

  init(done: (answer: string) => void) {
    kit().init(done);
  }

  login(done: KitCallback<KitAccount>) {
    kit().login(done);
  }

  logout(done?: (answer?: unknown) => void) {
    done?.({});
  }

  exitGame() {}

  recharge(order: KitRecord, done: KitCallback) {
    kit().recharge(order, done);
  }

  submitData(report: KitRecord) {
    kit().submitData(report);
  }

  hideLoadingView() {
    kit().hideLoadingView();
  }

  adInit(done: KitCallback, unitId: string) {
    kit().adInit?.(done, unitId);
  }

  adWatch(done: KitCallback, unitId: string, codeId: string, codeType: string) {
    kit().adWatch?.(done, unitId, codeId, codeType);
  }

  sdkCheckMsg(done: (passes: boolean) => void, text: string, isChat: boolean) {
    const { sdkCheckMsg } = kit();
    if (sdkCheckMsg) sdkCheckMsg.call(kit(), done, text, isChat);
    else done(true);
  }

  copy(text: string) {
    kit().copy(text);
  }

  getWx2AppQrCode(role: KitRecord, done: (picture: string) => void) {
    kit().getWx2AppQrCode(role, done);
  }

  showCustomLoadingView() {
    if (this.loading) return;
    MgLog.info('open loading view');
    uncoverPage();
    this.loading = new WxLoading();
  }

  hideCustomLoadingView() {
    if (!this.loading) return;
    MgLog.info('close loading view');
    this.loading.clear();
    this.loading = null;
  }
}
