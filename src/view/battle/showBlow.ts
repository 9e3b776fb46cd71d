import type { Sprite } from '#combat/actor/Sprite';
import type { Blow } from '#combat/displays';
import { isHero, isLoot, isOwn, senderOf } from '#combat/fighters';
import { SpriteHold } from '#combat/SpriteHold';
import { flash } from '#engine/animation/flash';
import { clock } from '#engine/clock';
import { single } from '#mvc/instances';
import { MapFacade } from '#world/facade/MapFacade';
import { BattleMusic } from './BattleMusic';
import { DisplayActor } from './DisplayActor';
import { DisplayMonster } from './DisplayMonster';
import type { MapSpriteSke } from './MapSpriteSke';
import { Part } from './Part';
import { PartMgr } from './PartMgr';
import { playBattleSound } from './playBattleSound';
import { shakeWorld } from './shakeWorld';

/** What makes a blow light or heavy: pixels and ms. */
const light = { push: 10, hold: 40, flash: 90 };
const heavy = { push: 24, hold: 90, flash: 130 };
/** A boss hardly moves. */
const bossPush = 0.35;
/** It is hit all the time. */
const bossFlash = 50;

/** Bursts are drawn for a figure of this height. */
const drawnFor = 125;
const [least, most] = [0.5, 0.9];
/** Heroes are hit all the time, and must be seen. */
const woundSize = 0.4;
/** From the middle of a body to where a weapon meets it, of its width. */
const skin = 0.4;
/** With so many effects on the screen nobody misses a small one. */
const crowded = 30;

const critShake = { reach: 4, time: 120, pause: 500 };
class Shaken {
  at = 0;
}

const sideOf = (from: { x: number }, to: { x: number }) => (to.x < from.x ? -1 : 1);

/** All that answers a blow begins in the frame in which it lands. */
export function showBlow(from: Sprite, target: Sprite, { miss, crit, damage }: Blow) {
  const { display } = target;
  if (miss || !(display instanceof DisplayActor) || !display.visible || !MapFacade.it.inMapWindow(target.x, target.y))
    return;
  const attacker = senderOf(from) ?? from;
  if (isHero(attacker) && attacker.isExtra) return; // a hundred of them would be all that one sees and hears
  const blow = crit ? heavy : light;
  const away = sideOf(from, target);
  if (attacker === from && from.display instanceof DisplayActor) from.display.body.hold(blow.hold);
  if (isLoot(target)) {
    playBattleSound('hitHeavy');
    return;
  }
  const { body } = display;
  body.hold(blow.hold);
  body.recoil.push(away * blow.push * (target.isBoss ? bossPush : 1));
  clock.callLater(body, redden, body, target.isBoss ? bossFlash : blow.flash);
  if (damage > 0) burst(target, display, away, crit);
  playBattleSound(crit ? 'critical' : 'hit');
  if (isOwn(attacker) || isOwn(target)) BattleMusic.it.blow(attacker.isBoss || target.isBoss);
  if (!isOwn(attacker)) return;
  aimAt(target);
  const last = single(Shaken);
  if (crit && clock.now - last.at > critShake.pause) {
    last.at = clock.now;
    shakeWorld(critShake.reach, critShake.time);
  }
}

/** The fight itself reddens for longer whoever loses something; a blow has its own time. */
const redden = (body: MapSpriteSke, ms: number) => void (body.destroyed || flash(body, ms));

/** At the side from which it came, and below the face. */
function burst(target: Sprite, { cfgWidth, cfgHeight, scaleY }: DisplayActor, away: number, crit: boolean) {
  if (!crit && PartMgr.it.size > crowded) return;
  const isWound = isOwn(target);
  const file = isWound ? 'wound' : crit ? 'crit' : 'strike';
  const size = isWound ? woundSize : Math.min(most, Math.max(least, (cfgHeight * scaleY) / drawnFor));
  Part.create()
    .setAni(`spine/effect/${file}.sk`)
    .setXY(target.x - away * skin * cfgWidth * scaleY, target.bodyY + 0.12 * cfgHeight * scaleY)
    .setScaleXY(size, size)
    .addTo(MapFacade.it.effectLayer)
    .oncePlay(1);
}

let aim: SpriteHold | null = null;

/** Whom the own crew has hit last carries his name. */
function aimAt(target: Sprite) {
  const before = aim?.get();
  if (before === target) return;
  if (before?.display instanceof DisplayMonster) before.display.setAimed(false);
  aim = new SpriteHold(target);
  clock.callLater(aim, nameAim, aim); // by then he has a bar
}

function nameAim(hold: SpriteHold) {
  const display = hold.get()?.display;
  if (hold === aim && display instanceof DisplayMonster) display.setAimed(true);
}
