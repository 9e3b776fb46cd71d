/*
 * Turns two notifications into windows: opening the instance function shows the entrance, and a
 * boss on the map shows its dialog, with the notification's body handed on as its argument.
 */
import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { getOpenName } from '#frame/names/openNames';
import { openWindow } from '#frame/window/openWindow';
import { SimpleCommand } from '#mvc/Command';
import type { Reactions } from '#mvc/Reactions';

/** The ways into instances that no other feature has. */
export class InsCmd extends SimpleCommand {
  static readonly hears: Reactions = {
    [getOpenName(EFnId.Ins)]: () => openWindow('InsEntranceDialog'),
    [NotifyName.MapNpcBossDialog]: boss => openWindow('SceneNpcBossDialog', boss),
  };
}
