import { writeFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { PlayedGame } from './PlayedGame';
import { Sailor } from './Sailor';

const { MINUTES = 10, SEED = 1, DIARY } = process.env;
const minutes = Number(MINUTES);

test(`${minutes} minutes of a newcomer, who always finds something to do`, async () => {
  const game = await PlayedGame.start(Number(SEED));
  await game.enter('anne');
  const sailor = new Sailor(game);
  const { diary } = sailor;
  await sailor.play(minutes).finally(() => DIARY && writeFileSync(DIARY, JSON.stringify(diary.hour)));
  expect(game.errors).toEqual([]);
  expect(diary.longest, JSON.stringify(diary.entries.slice(-3))).toBeLessThan(5);
  expect(diary.level).toBeGreaterThanOrEqual(Math.min(8, minutes / 2));
}, 1_800_000);
