import { host } from '#engine/host';
import { SysLog } from '#frame/log/loggers';
import type { KitAccount, KitCallback, KitRecord, SdkCaller } from '../SdkCaller';

/** What the web channel's page offers under the global name `QVTRSDK`. */
export interface QvKit {
  bind(event: string, handle: (answer: KitAccount) => void): void;
  login(): void;
  showPay(order: KitRecord): void;
  createRole(role: KitRecord): void;
  enter(role: KitRecord): void;
  levelUp(role: KitRecord): void;
  QRCode(role: KitRecord, handle: (reply: { state?: unknown; data?: string } | null) => void): void;
}

const kit = () => host.globals.QVTRSDK as QvKit;

const roleOf = ({ serverId, serverName, roleId, roleName, roleLevel }: KitRecord) => ({
  serverId: String(serverId),
  serverName,
  roleId: String(roleId),
  roleName,
  roleLevel,
});

/** The kit of a web page that has players of its own. It tells of the login by events. */
export class SdkForQv implements SdkCaller {
  private isBound = false;
  private onLogin: KitCallback<KitAccount> | null = null;

  init(done: (answer: string) => void) {
    if (!this.isBound) {
      this.isBound = true;
      kit().bind('QVTRSDK_LOGIN_SUCCESS', user => this.onLogin?.(user));
      kit().bind('QVTRSDK_LOGIN_ERROR', () => this.onLogin?.({ uid: 0 }));
      kit().bind('QVTRSDK_PAY_SUCCESS', () => SysLog.log('QVTRSDK_PAY_SUCCESS'));
    }
    done(JSON.stringify({ status: 1 }));
  }

  login(done: KitCallback<KitAccount>) {
    this.onLogin = done;
    kit().login();
  }

  logout(done: (answer?: unknown) => void) {
    done(null);
  }

  exitGame(done: (answer?: unknown) => void) {
    done(null);
  }

  recharge({ billNo, serverId, extend, price }: KitRecord) {
    const money = String(price);
    kit().showPay({ doid: billNo, dsid: String(serverId), dext: extend || '', dmoney: money, money });
  }

  submitData(report: KitRecord) {
    const role = roleOf(report);
    if (report.dataType === 2) kit().createRole(role);
    else if (report.dataType === 3) kit().enter(role);
    else if (report.dataType === 4) kit().levelUp(role);
  }

  openBrowser({ url }: { url: string }) {
    host.openPage(url);
  }

  getWx2AppQrCode(role: KitRecord, done: (picture: string) => void) {
    kit().QRCode({ ...roleOf(role), uid: role.sdkOpenId }, reply => done(reply?.state ? (reply.data ?? '') : ''));
  }
}
