import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { getOpenName } from '#frame/names/openNames';
import { openWindow } from '#frame/window/openWindow';
import { SimpleCommand } from '#mvc/Command';
import type { Reactions } from '#mvc/Reactions';
import { Surprises } from '#player/popup/Surprises';

/** Opens the stage of recruiting, and presents whoever has joined the crew. */
export class LotteryCmd extends SimpleCommand {
  static readonly hears: Reactions = {
    [getOpenName(EFnId.Recruit)]: () => openWindow('LotteryMainView'),
    [NotifyName.LotteryGetDebris]: () => openWindow('LotteryGetDebrisDialog'),
    [NotifyName.LotteryGetPlayerDebris](generalId) {
      Surprises.it.begin('hero');
      openWindow('LotteryGetPlayerDialog', generalId);
    },
  };
}
