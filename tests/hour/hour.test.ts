import { writeFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { PlayedGame } from './PlayedGame';
import { Sailor } from './Sailor';

const { MINUTES = 10, SEED = 1, DIARY } = process.env;
const minutes = Number(MINUTES);

/** All islands, the instances, the tower, and both who won at first: the last two goals come when they have been beaten. */
const seenInAnHour = [
  ...['贝壳滩', '橘帆港', '翠叶岛', '沉船湾', '熔岩岛'].map(island => `进入 ${island}`),
  'opens InsMainView',
  'opens TowerMainView',
  '看看宝箱里有什么',
  '去冒烟的熔岩岛',
];

test(`${minutes} minutes of a newcomer, who always finds something to do`, async () => {
  const game = await PlayedGame.start(Number(SEED));
  await game.enter('anne');
  const sailor = new Sailor(game);
  const { diary } = sailor;
  await sailor.play(minutes).finally(() => DIARY && writeFileSync(DIARY, JSON.stringify(diary.hour)));
  expect(game.errors).toEqual([]);
  expect(diary.longest, JSON.stringify(diary.entries.slice(-3))).toBeLessThan(5);
  if (minutes >= 60) expect(diary.entries.map(({ news }) => news)).toEqual(expect.arrayContaining(seenInAnHour));
  expect(diary.level).toBeGreaterThanOrEqual(Math.min(8, minutes / 2));
}, 1_800_000);
