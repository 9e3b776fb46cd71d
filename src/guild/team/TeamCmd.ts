import { NotifyName } from '#frame/names/NotifyName';
import { SimpleCommand } from '#mvc/Command';
import type { Reactions } from '#mvc/Reactions';
import { TeamProxy } from './TeamProxy';

/** When a horn dies away, or the arena comes to another stage, the server knows what holds now. */
export class TeamCmd extends SimpleCommand {
  static readonly hears: Reactions = {
    [NotifyName.TeamBossUpdate]: () => TeamProxy.re.sendTeamInfo(true).catch(() => {}),
    [NotifyName.TeamArenaStage]: () => TeamProxy.re.team && TeamProxy.re.sendTeamArenaInfo().catch(() => {}),
  };
}
