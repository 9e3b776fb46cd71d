import { EFnId } from '#frame/enums/EFnId';
import type { JumpFnVO } from '#frame/JumpFnVO';
import { getOpenName } from '#frame/names/openNames';
import { openWindow } from '#frame/window/openWindow';
import { SimpleCommand } from '#mvc/Command';
import type { Reactions } from '#mvc/Reactions';

const open = (jump: JumpFnVO) => openWindow('ModuleCollectWord', jump.getFnId());

/** Opens the letters of a festival. Those of the carnival are a tab there. */
export class CollectWordCmd extends SimpleCommand {
  static readonly hears: Reactions = {
    [getOpenName(EFnId.ModuleCollect)]: open,
    [getOpenName(EFnId.XCQDCollect)]: open,
    [getOpenName(EFnId.HSHDCollect)]: open,
  };
}
