import type { Sprite } from '#combat/actor/Sprite';
import { isHero, isMonster, isOwn, ownHeroes, senderOf } from '#combat/fighters';
import { MapFacade } from '#world/facade/MapFacade';
import { usual, type Weight } from './HurtNum';
import { HurtNumManager } from './HurtNumManager';

/** What stands over a head can be read below the numbers: a bar, and for some a name; pixels. */
const over = { bar: 18, name: 42, boss: 60 };
/** A boss is hit by so many at once that his numbers take turns: over his left, his middle and his right; pixels. */
const columns = [0, -84, 84];
let turn = 0;

/** The own crew's blows stand out; what it suffers is red, and smaller. */
const suffered: Weight = { size: 0.72, alpha: 1, tint: 0xff7a66 };
const words = 0.72;
/** What passes between others is there for whoever looks for it. */
const others = { size: 0.5, alpha: 0.6 };

function weightOf(who: Sprite, value: number, text: string, from: Sprite | null): Weight {
  const isMine = isOwn(who) || (from ? isOwn(senderOf(from) ?? from) : !isHero(who));
  if (!isMine) return { ...usual, ...others };
  if (text) return { ...usual, size: words };
  return isOwn(who) ? (value < 0 ? suffered : { ...usual, size: suffered.size }) : usual;
}

function marksOver(who: Sprite): number {
  if (who.isBoss) return over.boss;
  return isMonster(who) || who === ownHeroes()[0] ? over.name : over.bar;
}

/** Each blow, dodge, block and healing that can be seen has a number of its own over whom it meets. */
export function showHurt(who: Sprite, value: number, crit = false, text = '', from: Sprite | null = null) {
  const { hurtPosX: x, hurtPosY: y } = who;
  if (!MapFacade.it.inMapWindow(x, y)) return;
  const aside = who.isBoss ? columns[turn++ % columns.length] : 0;
  const weight = weightOf(who, value, text, from);
  HurtNumManager.it.showDamageNum(value, x + aside, y - marksOver(who), crit, text, undefined, true, false, weight);
}
