import type { net } from '#protocol';
import type { Captain } from '../../captains/captains';
import type { Player } from '../../Player';
import type { Point } from './Point';

/** Whoever fights in company: a player or one of the other captains, with his heroes of this fight. */
export class Crew {
  /** His heroes there; none before he has come, and when he has left. */
  heroes: readonly net.SpriteVO[] = [];
  /** Who has fallen, and when. */
  readonly dead = new Map<number, number>();
  /** He is there, standing or fallen. */
  isInside = false;
  /** What he has done to his enemies, over all his visits. */
  damage = 0;
  /** How many crews he has beaten. */
  wins = 0;
  /** How often he was beaten. */
  losses = 0;
  /** When the last of his heroes fell; 0 while somebody stands. */
  downSince = 0;
  /** Where his squad is. */
  at: Point = { x: 0, y: 0 };
  /** Whose hero has struck one of his last: he has beaten the crew when the last one falls. */
  lastFoe: Crew | null = null;

  constructor(
    readonly id: number,
    readonly who: net.CmdScenePlayerDescVO,
    /** The other captains are played by the back end. */
    readonly player: Player | null,
    readonly captain: Captain | null,
  ) {}

  get camp(): number {
    return this.who.campId;
  }

  get living(): net.SpriteVO[] {
    return this.isInside ? this.heroes.filter(({ uid }) => !this.dead.has(uid)) : [];
  }

  get isStanding(): boolean {
    return this.living.length > 0;
  }
}
