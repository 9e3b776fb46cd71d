import { EFnId } from '#frame/enums/EFnId';
import type { JumpFnVO } from '#frame/JumpFnVO';
import { NotifyName } from '#frame/names/NotifyName';
import { getOpenName } from '#frame/names/openNames';
import { openWindow } from '#frame/window/openWindow';
import { SimpleCommand } from '#mvc/Command';
import type { Reactions } from '#mvc/Reactions';

const openCrew = (jump: JumpFnVO) => openWindow('GeneralMain', jump);

/** Opens the crew, and the window of one hero. */
export class GeneralCmd extends SimpleCommand {
  static readonly hears: Reactions = {
    [getOpenName(EFnId.GeneralMain)]: openCrew,
    [getOpenName(EFnId.General)]: openCrew,
    [NotifyName.GeneralRole]: id => openWindow('GeneralRole', { data: id }),
  };
}
