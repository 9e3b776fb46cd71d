import { EFnId } from '#frame/enums/EFnId';
import type { JumpFnVO } from '#frame/JumpFnVO';
import { getOpenName } from '#frame/names/openNames';
import { openWindow } from '#frame/window/openWindow';
import { SimpleCommand } from '#mvc/Command';
import type { Reactions } from '#mvc/Reactions';

const open = (jump: JumpFnVO) => openWindow('CarnivalMain', jump);

/** Opens the carnival. */
export class CarnivalCmd extends SimpleCommand {
  static readonly hears: Reactions = {
    [getOpenName(EFnId.CarnivalMain)]: open,
    [getOpenName(EFnId.Carnival)]: open,
  };
}
