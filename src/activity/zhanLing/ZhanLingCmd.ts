import { EFnId } from '#frame/enums/EFnId';
import type { JumpFnVO } from '#frame/JumpFnVO';
import { getOpenName } from '#frame/names/openNames';
import { openWindow } from '#frame/window/openWindow';
import { SimpleCommand } from '#mvc/Command';
import type { Reactions } from '#mvc/Reactions';

const open = (jump: JumpFnVO) => openWindow('ZhanLingViewMain', jump);

const openOwn = (jump: JumpFnVO) => openWindow('ModuleZhanLing', jump.getFnId());

/** Opens the window of the passes, on the tab of the one that is asked for; a festival's has a window of its own. */
export class ZhanLingCmd extends SimpleCommand {
  static readonly hears: Reactions = {
    [getOpenName(EFnId.ZhanLing)]: open,
    [getOpenName(EFnId.ZhanLingLevel)]: open,
    [getOpenName(EFnId.ZhanLingStage)]: open,
    [getOpenName(EFnId.ZhanLingTiLi)]: open,
    [getOpenName(EFnId.ZhanLingTower)]: open,
    [getOpenName(EFnId.ZhanLingArena)]: open,
    [getOpenName(EFnId.ModuleZhanLing)]: openOwn,
    [getOpenName(EFnId.XCQDZhanLing)]: openOwn,
    [getOpenName(EFnId.HSHDZhanLing)]: openOwn,
  };
}
