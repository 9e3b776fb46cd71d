import { EFnId } from '#frame/enums/EFnId';
import type { JumpFnVO } from '#frame/JumpFnVO';
import { getOpenName } from '#frame/names/openNames';
import { openWindow } from '#frame/window/openWindow';
import { SimpleCommand } from '#mvc/Command';
import type { Reactions } from '#mvc/Reactions';

const open = (jump: JumpFnVO) => openWindow('ArenaMain', jump);

/** Opens the arena, or one of its pages. */
export class ArenaCmd extends SimpleCommand {
  static readonly hears: Reactions = {
    [getOpenName(EFnId.Arena)]: open,
    [getOpenName(EFnId.Arena1)]: open,
    [getOpenName(EFnId.Arena2)]: open,
    [getOpenName(EFnId.ArenaShop)]: open,
  };
}
