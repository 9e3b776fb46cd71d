import { TeamProxy } from '#guild/team/TeamProxy';
import type { InsArg } from '#instance/ins/InsArg';
import type { Scene } from '#world/scene/Scene';
import { InsTimeScript } from '../../instance/panels/InsTimeScript';

/** What is left of the player's time for bosses today. */
export class InsTeamBossTimeScript extends InsTimeScript {
  static override readonly NAME = '#InsTeamBossTimeScript';

  override flush(scene: Scene, _launch: number | InsArg, canStop = true) {
    super.flush(scene, TeamProxy.re.teamPlayer?.canBossTime || 1, canStop);
  }
}
