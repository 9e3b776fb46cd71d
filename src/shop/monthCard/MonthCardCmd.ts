import { NotifyName } from '#frame/names/NotifyName';
import { openWindow } from '#frame/window/openWindow';
import { SimpleCommand } from '#mvc/Command';
import type { Reactions } from '#mvc/Reactions';

/** Offers a card to somebody who is about to watch an ad. */
export class MonthCardCmd extends SimpleCommand {
  static readonly hears: Reactions = {
    [NotifyName.MonthCardAdDialog]: watch => openWindow('MonthlyCardAdDialog', watch),
  };
}
