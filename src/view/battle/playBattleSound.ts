import { clock } from '#engine/clock';
import { randomLook } from '#engine/random';
import { SoundMgr } from '#frame/sound/SoundMgr';

/** The same sound is not heard again within this time, ms: ten blows at once are one. */
const pause = 100;

/** Blows of weapons come again and again, and none is quite as the last one. What has a note keeps it. */
const blows = ['hit', 'hitHeavy', 'slash', 'shot', 'arrow', 'monsterDead'];
/** So much higher or lower they are at the most. */
const spread = 0.1;

const last = new Map<string, number>();

export function playBattleSound(name: string) {
  const before = last.get(name);
  if (!name || (before !== undefined && clock.now >= before && clock.now - before < pause)) return;
  last.set(name, clock.now);
  const rate = blows.includes(name) ? 1 + spread * (2 * randomLook() - 1) : 1;
  SoundMgr.it.playSound(name, 1, undefined, rate);
}
