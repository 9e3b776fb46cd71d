import { EFnId } from '#frame/enums/EFnId';
import type { JumpFnVO } from '#frame/JumpFnVO';
import { getCloseName, getOpenName } from '#frame/names/openNames';
import { openWindow } from '#frame/window/openWindow';
import { ViewMgr } from '#frame/window/ViewMgr';
import { SimpleCommand } from '#mvc/Command';
import type { Reactions } from '#mvc/Reactions';

const open = (jump: JumpFnVO) => openWindow('WorldBossMain', jump);

/** Opens the window of bosses, also for a jump to one of its tabs. */
export class WorldBossCmd extends SimpleCommand {
  static readonly hears: Reactions = {
    [getOpenName(EFnId.WorldBossMain)]: open,
    [getCloseName(EFnId.WorldBossMain)]: () => ViewMgr.it.popByName('WorldBossMain'),
  };
}
