import { clock } from '#engine/clock';
import { SoundMgr } from '#frame/sound/SoundMgr';

/** The same sound is not heard again within this time, ms: ten blows at once are one. */
const pause = 60;

const last = new Map<string, number>();

export function playBattleSound(name: string) {
  const before = last.get(name);
  if (!name || (before !== undefined && clock.now >= before && clock.now - before < pause)) return;
  last.set(name, clock.now);
  SoundMgr.it.playSound(name);
}
