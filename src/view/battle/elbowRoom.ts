import type { Sprite } from '#combat/actor/Sprite';
import { isHero } from '#combat/fighters';
import { clock } from '#engine/clock';

/** Two who stand nearer than this hide each other: beside, and before one another; pixels, as below. */
const room = { x: 92, y: 62 };
/** So far a picture leaves its place. While a boss marks the ground one must see exactly who stands there. */
const farthest = { hero: 45, monster: 80, withBoss: 14 };
/** A second. */
const pace = 130;
/** Who stands this far beside another belongs on his own side of him, also after walking past; a share of `room`. */
const beside = 0.5;
/** Whoever stands so near behind a boss would vanish. */
const shadow = { x: 130, y: 190 };

interface Shift {
  x: number;
  y: number;
}

const shifts = new Map<Sprite, Shift>();

/** Lets those who fight in one place be seen beside each other. Only their pictures make room, the fight reckons as before. */
export function giveRoom(all: readonly Sprite[]) {
  const fighters = all.filter(sprite => !sprite.isDead()); // also nobody who has gone since they were looked for
  const step = (pace * Math.min(50, clock.delta)) / 1000;
  const ofHeroes = fighters.some(({ isBoss }) => isBoss) ? farthest.withBoss : farthest.hero;
  const reachOf = (sprite: Sprite) => (isHero(sprite) ? ofHeroes : farthest.monster);
  const places = fighters.map(sprite => {
    const { x = 0, y = 0 } = shifts.get(sprite) ?? {};
    return { x: sprite.x + x, y: sprite.y + y };
  });
  for (const [index, sprite] of fighters.entries())
    if (!sprite.isBoss) move(sprite, pushOn(index, fighters, places), step, reachOf(sprite));
  stepOut(fighters);
  for (const [sprite, { x, y }] of shifts) {
    if (!sprite.display || sprite.display.destroyed) shifts.delete(sprite);
    else if (!sprite.isDead() && !fighters.includes(sprite)) comeBack(sprite, { x, y }, step);
  }
}

/** Heroes are drawn before the boss behind whom they stand, in their own order: nobody loses sight of his crew. */
function stepOut(fighters: readonly Sprite[]) {
  const bosses = fighters.filter(({ isBoss }) => isBoss);
  for (const sprite of fighters) {
    if (!isHero(sprite) || !sprite.display) continue;
    const { x, y } = sprite;
    const before = bosses.find(boss => boss.y > y && boss.y - y < shadow.y && Math.abs(boss.x - x) < shadow.x);
    sprite.display.zOrder = before ? before.y + 1 - (before.y - y) / 1000 : y;
  }
}

function comeBack(sprite: Sprite, { x, y }: Shift, step: number) {
  move(sprite, { x: -x, y: -y }, step, farthest.monster);
  if (Math.abs(x) + Math.abs(y) > 1) return;
  shifts.delete(sprite);
  sprite.display?.pivot.set(0, 0);
}

/** Away from all who are too near, the more the nearer they are; back to his place when nobody is. */
function pushOn(index: number, fighters: readonly Shift[], places: readonly Shift[]): Shift {
  const push = { x: 0, y: 0 };
  for (const other of places.keys()) {
    if (other === index) continue;
    const seen = between(places[index], places[other]);
    if (seen.distance >= 1) continue;
    const real = between(fighters[index], fighters[other]);
    const hasPassed = real.distance > beside && seen.across * real.across + seen.down * real.down < 0;
    const { across, down, distance } = hasPassed ? real : seen;
    const force = (1 + (hasPassed ? seen.distance : -distance)) / Math.max(0.05, distance);
    // Of two in the very same place one goes to the left.
    push.x += (across || (index < other ? -0.05 : 0.05)) * force * room.x;
    push.y += down * force * room.y;
  }
  return push;
}

/** From one place to another, measured by the room that a figure needs. */
function between(one: Shift, other: Shift) {
  const [across, down] = [(one.x - other.x) / room.x, (one.y - other.y) / room.y];
  return { across, down, distance: Math.sqrt(across * across + down * down) };
}

function move(sprite: Sprite, { x, y }: Shift, step: number, reach: number) {
  const { display } = sprite;
  if (!display || display.destroyed) return;
  const shift = shifts.get(sprite) ?? { x: 0, y: 0 };
  const wanted = { x: x || -0.1 * shift.x, y: y || -0.1 * shift.y };
  const share = Math.min(1, step / Math.max(1, Math.hypot(wanted.x, wanted.y)));
  shift.x = within(shift.x + wanted.x * share, reach);
  shift.y = within(shift.y + wanted.y * share, 0.6 * reach);
  if (!shift.x && !shift.y) return;
  shifts.set(sprite, shift);
  display.pivot.set(-shift.x / display.scaleX, -shift.y / display.scaleY);
}

const within = (value: number, reach: number) => Math.min(reach, Math.max(-reach, value));
