import { expect, test } from 'vitest';
import { PlayedGame } from './PlayedGame';
import { Sailor } from './Sailor';

const minutes = Number(process.env.MINUTES ?? 10);
const seed = Number(process.env.SEED ?? 1);

test(`${minutes} minutes of a newcomer, who always finds something to do`, async () => {
  const game = await PlayedGame.start(seed);
  await game.enter('anne');
  const sailor = new Sailor(game);
  const { diary } = sailor;
  await sailor.play(minutes).finally(() => console.log(diary.lines.join('\n')));
  expect(game.errors).toEqual([]);
  expect(diary.longest).toBeLessThan(5);
  expect(diary.level).toBeGreaterThanOrEqual(Math.min(8, minutes / 2));
}, 1_800_000);
