import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { openWindow } from '#frame/window/openWindow';
import { SimpleCommand } from '#mvc/Command';
import type { Reactions } from '#mvc/Reactions';
import { FnMgr } from '#player/fn/FnMgr';

/** Offers a card to somebody who is about to watch an ad, where there are cards. */
export class MonthCardCmd extends SimpleCommand {
  static readonly hears: Reactions = {
    [NotifyName.MonthCardAdDialog]: watch =>
      FnMgr.it.isShow(EFnId.MonthCard) ? openWindow('MonthlyCardAdDialog', watch) : watch(),
  };
}
