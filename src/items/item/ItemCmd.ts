import { clock } from '#engine/clock';
import { SimpleCommand } from '#mvc/Command';
import type { Reactions } from '#mvc/Reactions';
import { ItemProxy } from './ItemProxy';

/** An amount has grown by now: asks the server for it, at the end of the frame. */
export class ItemCmd extends SimpleCommand {
  static readonly hears: Reactions = {
    ItemCountUpdate: refId => clock.callLater({}, () => ItemProxy.re.sendItemCount(refId)),
  };
}
