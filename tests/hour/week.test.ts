import { appendFileSync, readFileSync, writeFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { PlayedGame } from './PlayedGame';
import { PlayedWeek, type Visit } from './PlayedWeek';

/**
 * The whole week: `npm run bench week`. With `DIARY`, a folder, the visits are written down there, and each day's end is
 * saved: `DIARY=x FROM=4 DAYS=2` plays on from the fourth day.
 */
const { FROM = 1, DAYS = 0, SEED = 1, DIARY } = process.env;
const first = Number(FROM);

/** When he comes on each day, and for how many minutes. */
const morning = [8, 4] as const;
const evening = [20 + 1 / 3, 21] as const;
const newsOf = (visits: readonly Visit[]) => visits.flatMap(({ news }) => news.map(each => each.news));

test.runIf(!DAYS)('one night: who plays past midnight and comes back in the morning finds the new day', async () => {
  const week = new PlayedWeek(await PlayedGame.start(Number(SEED)));
  const visits = [await week.visit(1, 23 + 5 / 6, 13), await week.visit(2, ...morning)];
  expect(visits.flatMap(({ faults }) => faults)).toEqual([]);
  for (const visit of visits) expect(newsOf([visit])).not.toEqual([]);
});

test.runIf(DAYS)(
  `${DAYS} days of somebody who comes in the morning and in the evening`,
  async () => {
    const saved = first > 1 ? JSON.parse(readFileSync(`${DIARY}/${first - 1}.json`, 'utf8')) : [];
    const game = await PlayedGame.start(Number(SEED), undefined, saved);
    const week = new PlayedWeek(game, !saved.length);
    const faults: string[] = [];
    const lastDay = first + Number(DAYS) - 1;
    for (let day = first; day <= lastDay; day++) {
      const visits = [await week.visit(day, ...morning), await week.visit(day, ...evening)];
      const [, last] = visits;
      if (!newsOf(visits).length) last.faults.push(`Nothing new on day ${day}`);
      if (day === lastDay) last.faults.push(...(await week.stubborn(day, 22)).map(path => `${path} stays red`));
      faults.push(...visits.flatMap(visit => visit.faults));
      if (!DIARY) continue;
      for (const visit of visits) appendFileSync(`${DIARY}/diary`, `${JSON.stringify(visit)}\n`);
      writeFileSync(`${DIARY}/${day}.json`, JSON.stringify(game.save()));
    }
    expect(faults).toEqual([]);
  },
  3_600_000,
);
