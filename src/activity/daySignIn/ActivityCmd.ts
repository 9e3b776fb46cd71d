import { EFnId } from '#frame/enums/EFnId';
import { getOpenName } from '#frame/names/openNames';
import { openWindow } from '#frame/window/openWindow';
import { SimpleCommand } from '#mvc/Command';
import type { Reactions } from '#mvc/Reactions';

/** Opens the window of everything that is offered day by day. */
export class ActivityCmd extends SimpleCommand {
  static readonly hears: Reactions = {
    [getOpenName(EFnId.ActivityMain)]: jump => openWindow('ActivityMainView', jump),
  };
}
