import { expect, test } from 'vitest';
import { freshStage, pass } from '../testing';
import { SilentVoice } from './SilentVoice';
import { sounds } from './Sounds';

test('one music plays at a time, asked again it goes on, and it can begin where it stopped', async () => {
  freshStage();
  const music = sounds.playMusic('a.mp3');
  await pass(300);
  expect(sounds.playMusic('a.mp3')).toBe(music);
  expect(music.position).toBeCloseTo(300);
  sounds.playMusic('b.mp3');
  expect(sounds.channels.map(({ url }) => url)).toEqual(['b.mp3']);
  const again = sounds.playMusic('a.mp3', 0, undefined, 300);
  await pass(50);
  expect(again.position).toBeCloseTo(350);
  await pass(10 * SilentVoice.length);
  expect(sounds.music).toBe(again);
  sounds.stopMusic();
  expect([sounds.music, sounds.channelOf('a.mp3')]).toEqual([null, null]);
});

test('sounds end after their loops and say so once; a stopped one is silent', async () => {
  freshStage();
  const log: string[] = [];
  for (const [name, loops] of [
    ['once', 1],
    ['twice', 2],
    ['stopped', 1],
    ['endless', 0],
  ] as const)
    sounds.playSound(name, loops, () => log.push(name));
  sounds.stopSound('stopped');
  await pass(SilentVoice.length + 50);
  expect(log).toEqual(['once']);
  await pass(2 * SilentVoice.length);
  expect(log).toEqual(['once', 'twice']);
  expect(sounds.channels.map(({ url }) => url)).toEqual(['endless']);
  sounds.stopAll();
});
