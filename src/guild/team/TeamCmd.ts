import { EFnId } from '#frame/enums/EFnId';
import type { JumpFnVO } from '#frame/JumpFnVO';
import { NotifyName } from '#frame/names/NotifyName';
import { getOpenName } from '#frame/names/openNames';
import { openWindow } from '#frame/window/openWindow';
import { SimpleCommand } from '#mvc/Command';
import type { Reactions } from '#mvc/Reactions';
import { TeamProxy } from './TeamProxy';

const open = (jump: JumpFnVO) => openWindow('TeamMain', jump);

/** Opens the team's window, or one of its pages. When a horn dies away, or the arena comes to another stage, the server knows what holds now. */
export class TeamCmd extends SimpleCommand {
  static readonly hears: Reactions = {
    [getOpenName(EFnId.TeamMain)]: open,
    [getOpenName(EFnId.Team)]: open,
    [getOpenName(EFnId.TeamBoss)]: open,
    [getOpenName(EFnId.TeamArena)]: open,
    [getOpenName(EFnId.TeamShop)]: open,
    [NotifyName.TeamBossUpdate]: () => TeamProxy.re.sendTeamInfo(true),
    [NotifyName.TeamArenaStage]: () => TeamProxy.re.team && TeamProxy.re.sendTeamArenaInfo(),
  };
}
