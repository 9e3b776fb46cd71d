import { expect, test, vi } from 'vitest';
import { freshStage, pass } from '#engine/testing';
import { SoundMgr } from '#frame/sound/SoundMgr';
import { SceneRefMgr } from '#world/scene/SceneRefMgr';
import { tunes } from '../../../content/sounds/music';
import { BattleMusic } from './BattleMusic';

test('each fight begins with another phrase of its tune', async () => {
  freshStage();
  let playing = 'dh';
  const starts: number[] = [];
  vi.spyOn(SceneRefMgr.it, 'getSceneBgm').mockReturnValue(playing);
  vi.spyOn(SoundMgr.it, 'getCurMusicName').mockImplementation(() => playing);
  vi.spyOn(SoundMgr.it, 'playMusic').mockImplementation((name, _loops, _done, start = 0) => {
    playing = name;
    if (name === 'zhandou') starts.push(start);
  });
  for (let fight = 0; fight < 7; fight++) {
    for (let second = 0; second < 12; second++) {
      BattleMusic.it.blow(false);
      await pass(1000);
    }
    await pass(12_000); // it is over, and the island's music comes back
  }
  const { bar, beat, beatsPerMinute } = tunes.zhandou;
  const phrase = (4 * bar * 60_000) / beat / beatsPerMinute;
  expect(new Set(starts).size).toBe(7);
  expect(starts.map(start => start % phrase)).toEqual(starts.map(() => 0));
});
