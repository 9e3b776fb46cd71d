import { InsProxy } from '#instance/ins/InsProxy';
import { C_Player } from '#player/player/PlayerVO';
import type { IScene } from '#world/IScene';
import { SceneProxy } from '#world/scene/SceneProxy';
import type { ActorSprite } from './actor/ActorSprite';
import { rulesOf } from './FightRules';
import { heroesIn } from './fighters';

export interface NameTag {
  text: string;
  colour: string;
  /** The player has chosen to attack him: he shines. */
  isTarget?: boolean;
  /** Another of his crew bears the name in its full size. */
  isSmall?: boolean;
}

/** By whose side a hero fights. */
export const tagColours = { own: '#26d33e', friend: '#4a9bff', ally: '#3388ff', foe: '#ff0000' } as const;

export const whoseName = ({ playerId, selfActor }: ActorSprite): string =>
  selfActor ? C_Player.nickname : (InsProxy.re?.getPlayerDesc(playerId)?.name ?? '');

/** What stands over a hero; null for nothing. Kinds of fights may have their own rule. */
export function nameTagOf(hero: ActorSprite): NameTag | null {
  const { nameTag } = rulesOf(hero.context?.insType);
  if (!nameTag) return tagOfTarget(hero);
  return hero.scene && { ...nameTag(hero), isSmall: !isLeader(hero) };
}

const crewOf = (playerId: number, scene: IScene) => heroesIn(scene).filter(hero => hero.playerId === playerId);

/** Of each crew, the first who stands. */
export function isLeader(hero: ActorSprite): boolean {
  const crew = hero.scene ? crewOf(hero.playerId, hero.scene) : [];
  return crew.includes(hero) && crew.every(mate => mate.getID() >= hero.getID());
}

/** Somebody has fallen or got up: perhaps another one leads now. */
export function nameCrew(playerId: number, scene: IScene) {
  for (const hero of crewOf(playerId, scene)) hero.onActorSelect();
}

/** For battles of two camps: everybody's name in his camp's colour. */
export function tagOfCamp(hero: ActorSprite): NameTag {
  const isFriend = InsProxy.re?.getPlayerDesc(C_Player.playerId)?.campId === hero.camp;
  const { own, friend, foe } = tagColours;
  return { text: whoseName(hero), colour: hero.selfActor ? own : isFriend ? friend : foe };
}

const tagOfTarget = (hero: ActorSprite): NameTag | null =>
  InsProxy.re?.isIAtkTarget(hero.playerId)
    ? { text: whoseName(hero), colour: SceneProxy.re.getPlayerColor(hero.playerId), isTarget: true }
    : null;
