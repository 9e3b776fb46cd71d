import { beforeEach, expect, test, vi } from 'vitest';
import { freshStage, pass } from '#engine/testing';
import { SoundMgr } from '#frame/sound/SoundMgr';
import { resetInstances } from '#mvc/instances';
import { SceneRefMgr } from '#world/scene/SceneRefMgr';
import { tunes } from '../../../content/sounds/music';
import { BattleMusic } from './BattleMusic';

const island = 'dh';
let playing = island;
/** Where the fight's tune was begun, ms. */
let starts: number[] = [];

beforeEach(() => {
  freshStage();
  resetInstances();
  [playing, starts] = [island, []];
  vi.spyOn(SceneRefMgr.it, 'getSceneBgm').mockReturnValue(island);
  vi.spyOn(SoundMgr.it, 'getCurMusicName').mockImplementation(() => playing);
  vi.spyOn(SoundMgr.it, 'playMusic').mockImplementation((name, _loops, _done, start = 0) => {
    playing = name;
    if (name === 'zhandou') starts.push(start);
  });
});

async function fight(seconds: number) {
  for (let second = 0; second < seconds; second++) {
    BattleMusic.it.blow(false);
    await pass(1000);
  }
}

test('each fight begins with another phrase of its tune', async () => {
  for (let round = 0; round < 7; round++) {
    await fight(12);
    await pass(12_000); // it is over, and the island's music comes back
  }
  const { bar, beat, beatsPerMinute } = tunes.zhandou;
  const phrase = (4 * bar * 60_000) / beat / beatsPerMinute;
  expect(new Set(starts).size).toBe(7);
  expect(starts.map(start => start % phrase)).toEqual(starts.map(() => 0));
});

test('a victory is heard to its end, also while others fight on', async () => {
  await fight(12);
  BattleMusic.it.result(true);
  await fight(3);
  expect(playing).toBe('shengli');
  BattleMusic.it.end();
  expect(playing).toBe(island);
  await fight(1);
  expect(playing).toBe('zhandou');
});
