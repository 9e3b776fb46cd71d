import { fightRules } from '#frame/start/registry';
import type { InsArg } from '#instance/ins/InsArg';
import type { IScene } from '#world/IScene';
import type { ActorSprite } from './actor/ActorSprite';
import type { EInsType } from './enums';
import type { NameTag } from './nameTags';

/**
 * Whose hits the server judges. The client reports them, and they change nothing here until the server has answered.
 * `none`: the client judges all of them. `heroes`: whatever any hero does. `crew`: what the own crew does, where many
 * fight one boss; what others' heroes do there is for show. `camps`: whatever the own crew and monsters do or suffer.
 */
export type Judged = 'none' | 'heroes' | 'crew' | 'camps';

/** With what the next instance opens, when one of this kind leads to another; nothing when it cannot. */
type FollowUp = (ext: { insId: number; refId: number }) => InsArg | null;

/** What holds on the field in one kind of fight. Its screen is described by `FightMode`. */
export interface FightRules {
  judged: Judged;
  /** A hundred heroes of others fight there for show. They step back, think seldom and do little, or nobody saw the enemy. */
  isCrowded?: boolean;
  /** Others' heroes show how they are as well: red for foes, blue for friends. */
  showsLives?: boolean;
  /** What stands over a hero. Without it only the player's target has his name there. */
  nameTag?: (hero: ActorSprite) => NameTag;
  /** With what the next fight of this kind opens when it follows another. */
  followUp?: FollowUp;
  /** It is fought where the squad stands, and has no screen of its own. */
  isOnIslands?: boolean;
}

declare module '#frame/Feature' {
  interface HigherTypes {
    fightRules: FightRules;
  }
}

const open: FightRules = { judged: 'none' };

/** Those of a kind; on the islands, where nobody plays an instance, the client judges. */
export const rulesOf = (type: EInsType | null | undefined): FightRules => (type && fightRules(type)) || open;

/** Others fight there as well, and go on when the own crew has fallen. */
export const isShared = ({ judged }: FightRules): boolean => judged === 'crew' || judged === 'camps';

/** Many fight one boss there. */
export const isHunt = ({ judged }: FightRules): boolean => judged === 'crew';

export const rulesIn = (scene: IScene | null | undefined): FightRules => rulesOf(scene?.context.insType);
