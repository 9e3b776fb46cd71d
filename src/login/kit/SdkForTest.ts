import { host } from '#engine/host';
import { AppFacade } from '#frame/AppFacade';
import { EFnId } from '#frame/enums/EFnId';
import type { KitCallback, SdkCaller } from './SdkCaller';

/** A plain browser has no kit: players log in with accounts of our own, in a dialog that goes on by itself. */
export class SdkForTest implements SdkCaller {
  init(done: (answer: string) => void) {
    done(JSON.stringify({ status: 1, channelId: '', deviceInfo: '' }));
  }

  login() {
    AppFacade.it.sendJumpByFnId(EFnId.Account);
  }

  logout(done: (answer?: unknown) => void) {
    done(null);
  }

  exitGame() {}

  recharge() {}

  openBrowser({ url }: { url: string }) {
    host.openPage(url);
  }

  adWatch(done: KitCallback) {
    done({ code: 0 });
  }
}
