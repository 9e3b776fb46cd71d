import { clock } from '#engine/clock';
import { SimpleCommand } from '#mvc/Command';
import type { AnyNotification } from '#mvc/Notification';
import { ItemProxy } from './ItemProxy';

/** An amount has grown by now: asks the server for it, at the end of the frame. */
export class ItemCmd extends SimpleCommand {
  static readonly NAME = 'ItemCmd';

  execute({ body }: AnyNotification) {
    clock.callLater({}, () => ItemProxy.re.sendItemCount(body as number));
  }
}
