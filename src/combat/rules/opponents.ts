import { CellPixel } from '#frame/settings/ClientConst';
import { MapFacade } from '#world/facade/MapFacade';
import type { Sprite } from '../actor/Sprite';
import { EAtkStrategy, ESpriteType } from '../enums';
import { rulesIn } from '../FightRules';
import { isHero, isMonster, senderOf } from '../fighters';
import { LayoutMgr } from '../layout/LayoutMgr';
import { calcDistance } from './geometry';

const { Actor, Monster, Loot, Trajectory } = ESpriteType;

/** Who may fight whom; dead or safe, nobody. */
export function canAtk(attacker: Sprite | null, target: Sprite | null): boolean {
  if (!attacker || !target || attacker.inSafeArea || target.inSafeArea) return false;
  const strategy = attacker.scene?.ref.strategy;
  const isFoe =
    strategy === EAtkStrategy.All
      ? attacker.camp !== target.camp
      : strategy === EAtkStrategy.Peace && canAtkInPeace(attacker, target);
  return isFoe && !attacker.isDead() && !target.isDead();
}

function canAtkInPeace(attacker: Sprite, target: Sprite): boolean {
  if (attacker.type === Monster) return target.type === Actor;
  if (attacker.type === Trajectory) return canAtk(attacker.owner, target);
  if (attacker.type !== Actor) return false;
  if (target.type === Monster || target.type === Loot) return true;
  // He may stand in a part of the islands where all fight.
  const isFree = target.scene?.ref.strategy === EAtkStrategy.All;
  return target.type === Actor && isFree && attacker.camp !== target.camp;
}

/** In peace monsters leave each other alone: of a hundred around him, none has to ask. */
export const fightsMonsters = (sprite: Sprite): boolean =>
  !isMonster(sprite) || sprite.scene?.ref.strategy === EAtkStrategy.All;

/** He cannot do what he wants. */
export const loseControl = (sprite: Sprite): boolean => sprite.isBirth() || sprite.isStunned();

/** Others than the own heroes strike from so much farther away than their skills say; pixels. */
export const longArm = 3 * CellPixel;

/** How far somebody else strikes with what he does all the time. */
function reachOf({ skillComponent }: Sprite): number {
  const usual = [...skillComponent.all].find(skill => skill.isBasicSkill());
  return (usual?.ref.atkDis ?? 0) + longArm;
}

/**
 * Others' heroes stand where the server leads them, and some monsters are rooted to the spot: they do not reach him, or not
 * with each of their blows.
 */
export function isAloof(sprite: Sprite, target: Sprite): boolean {
  const staysPut = isHero(sprite) ? !sprite.selfActor : isMonster(sprite) && !sprite.speed;
  if (!staysPut) return false;
  const reaches = [...sprite.skillComponent.all].map(({ ref }) => ref.atkDis).filter(Boolean);
  return calcDistance(sprite, target) > Math.min(...reaches) + longArm;
}

/** Whether he must let his target go: it is gone, or too far from where he belongs. */
export function isOutOfChaseRange(sprite: Sprite, target: Sprite | null): boolean {
  if (!target?.scene || target.isDead() || target.scene.uid !== sprite.scene?.uid) return true;
  if (sprite.pursue === -1 || calcDistance(anchorOf(sprite), target) <= sprite.pursue) return false;
  return !strikesCrew(sprite, target);
}

/**
 * Who stands at the crew's edge can be struck from beyond its range. He would be beaten there without an answer: he and
 * those whose places are near enough fight back.
 */
function strikesCrew(hero: Sprite, foe: Sprite): boolean {
  const { target } = foe.spriteAiComponent;
  if (!hero.selfActor || !target?.selfActor || calcDistance(target, foe) > reachOf(foe)) return false;
  return calcDistance(LayoutMgr.it.actorPoint(hero.getID()), foe) <= hero.pursue;
}

function anchorOf(sprite: Sprite) {
  if (isHero(sprite)) return sprite.selfActor ? MapFacade.it.actorPoint : sprite.pos;
  return sprite.birthPos ?? sprite.pos;
}

/** Whether a target may still be gone after. */
export function validTarget(attacker: Sprite | null, target: Sprite | null): boolean {
  if (!attacker || !target || target.isDead() || loseControl(attacker) || isOutOfChaseRange(attacker, target))
    return false;
  return isMonster(attacker) || !isHero(target) || !target.inSafeArea;
}

/** Whether the server judges a hit: then it is reported, and changes nothing here. */
export function isServerDamage(hitter: Sprite, target: Sprite, isDot = false): boolean {
  const attacker = senderOf(hitter) ?? hitter;
  switch (rulesIn(attacker.scene ?? hitter.scene).judged) {
    case 'camps':
      return [attacker, target].some(each => isMonster(each) || (isHero(each) && each.selfActor));
    case 'crew':
      return (isHero(attacker) && attacker.selfActor) || (isDot && isHero(target) && target.selfActor);
    case 'heroes':
      return isHero(attacker);
    default:
      return false;
  }
}
