import { EFnId } from '#frame/enums/EFnId';
import { getOpenName } from '#frame/names/openNames';
import { openWindow } from '#frame/window/openWindow';
import { SimpleCommand } from '#mvc/Command';
import type { Reactions } from '#mvc/Reactions';

/** Opens the auction. */
export class AuctionCmd extends SimpleCommand {
  static readonly hears: Reactions = { [getOpenName(EFnId.Auction)]: () => openWindow('AuctionMain') };
}
