import type { Sprite } from '#combat/actor/Sprite';
import { isHero, isOwn, ownHeroes, senderOf } from '#combat/fighters';
import { clock } from '#engine/clock';
import { MapFacade } from '#world/facade/MapFacade';
import { type HurtNum, styleOf } from './HurtNum';
import { HurtNumManager } from './HurtNumManager';

/** Names and bars can be read below the numbers; pixels. */
const overName = { usual: 26, boss: 48 };
/** Whatever hits somebody again so soon is added to the number that he has; ms. */
const together = 450;

/** Of more than these one reads none; great ones always come. */
const most = 6;

/** The last number of somebody. */
interface Sum {
  number: HurtNum;
  value: number;
  time: number;
}
const sums = new WeakMap<Sprite, Sum>();

const isLeader = (sprite: Sprite) => ownHeroes()[0] === sprite;

/**
 * What the crew deals is cream, and drifts away from the blow; what its leader loses is red. How the others are their bars
 * tell: so many numbers would hide them.
 */
export function showHurt(who: Sprite, value: number, crit = false, text = '', from: Sprite | null = null) {
  const { hurtPosX: x, hurtPosY: y } = who;
  if (!MapFacade.it.inMapWindow(x, y)) return;
  const isDealt = !isOwn(who);
  const isOthers = from ? !isOwn(senderOf(from) ?? from) : isHero(who);
  if (isDealt ? isOthers : !isLeader(who)) return;
  const isPlain = value && !crit && !text;
  if (isPlain && (isAdded(who, value, isDealt) || (isDealt && HurtNumManager.it.count >= most))) return;
  const way = value < 0 && from ? (who.x < from.x ? -1 : 1) : 0;
  const foot = y - (who.isBoss ? overName.boss : overName.usual);
  const number = HurtNumManager.it.showDamageNum(value, x, foot, crit, text, undefined, true, false, { isDealt, way });
  if (isPlain && number) sums.set(who, { number, value, time: clock.now });
}

function isAdded(who: Sprite, value: number, isDealt: boolean): boolean {
  const sum = sums.get(who);
  if (!sum || value < 0 !== sum.value < 0 || clock.now - sum.time > together) return false;
  const total = sum.value + value;
  if (!sum.number.grow(styleOf(total, false, '', false, isDealt), clock.now)) return false;
  Object.assign(sum, { value: total, time: clock.now });
  return true;
}
