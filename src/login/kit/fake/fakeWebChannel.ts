/*
 * Imitates a web channel's kit, which answers a login through handlers bound by event name instead
 * of a callback. Handlers must therefore be bound before the login ends, or its outcome is lost.
 */
import type { KitAccount } from '../SdkCaller';
import type { QvKit } from '../web/SdkForQv';
import type { FakePlatform } from './FakePlatform';

/** A web channel's page with its kit. */
export function fakeWebChannel(platform: FakePlatform): QvKit {
  const handlers = new Map<string, (answer: KitAccount) => void>();
  return {
    bind: (event, handle) => void handlers.set(event, handle),
    login() {
      void platform.login().then(account => {
        // A refused login has uid 0 and so takes the error event.
        const event = account.uid ? 'QVTRSDK_LOGIN_SUCCESS' : 'QVTRSDK_LOGIN_ERROR';
        handlers.get(event)?.(account);
      });
    },
    showPay: order => platform.note('showPay', order),
    createRole: role => platform.note('createRole', role),
    enter: role => platform.note('enter', role),
    levelUp: role => platform.note('levelUp', role),
    QRCode(role, handle) {
      platform.note('QRCode', role);
      // Succeeds at once, with an empty picture.
      handle({ state: 1, data: '' });
    },
  };
}
