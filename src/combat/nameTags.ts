import { C_Player } from '#player/player/PlayerVO';
import { SceneProxy } from '#world/scene/SceneProxy';
import type { ActorSprite } from './actor/ActorSprite';
import { EInsType } from './enums';

const green = '#26d33e';
const blue = '#3388ff';
const lightBlue = '#4a9bff';
const red = '#ff0000';

export interface NameTag {
  text: string;
  colour: string;
  /** The player has chosen to attack him: he shines. */
  isTarget?: boolean;
}

/** What the modes know of players and camps. Each mode fills in its own when it is there. */
export const known = {
  playerName: (_playerId: number): string => '',
  teamName: (_camp: number): string => '',
  ownTeam: (): number => 0,
  /** In the battles of camps. */
  ownCamp: (_insType: EInsType): number => 0,
  /** The player has chosen to attack him. */
  isAttackTarget: (_playerId: number): boolean => false,
};

const whoseName = ({ playerId, selfActor }: ActorSprite): string =>
  selfActor ? C_Player.nickname : known.playerName(playerId);

/** There the boss's own island shows our allies in blue. */
const bossIsland = 201;

/** What stands over a hero in a mode; null for nothing. */
export function nameTagOf(hero: ActorSprite): NameTag | null {
  const { camp, selfActor, scene, playerId } = hero;
  const insType = hero.context?.insType ?? null;
  switch (insType) {
    case EInsType.TeamArena:
      return { text: known.teamName(camp), colour: camp === known.ownTeam() ? green : red };
    case EInsType.Varazizazu:
    case EInsType.VuzOzozuz: {
      const others = camp === known.ownCamp(insType) ? lightBlue : red;
      return { text: whoseName(hero), colour: selfActor ? green : others };
    }
    case EInsType.WorldBoss: {
      const others = scene?.ref.refId === bossIsland ? blue : red;
      return { text: known.teamName(camp), colour: selfActor ? green : others };
    }
    default:
      return known.isAttackTarget(playerId)
        ? { text: whoseName(hero), colour: SceneProxy.re.getPlayerColor(playerId), isTarget: true }
        : null;
  }
}
