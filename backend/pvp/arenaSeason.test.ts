import { expect, test } from 'vitest';
import { captainsOf } from '../captains/captains';
import { TestGame } from '../testing';
import { scoreOf, seasonOf } from './arenaSeason';

const day = 24 * 3_600_000;
const wall = (time: number) => new Date(time + 8 * 3_600_000).toISOString().slice(0, 16);

test('a season begins on Sunday and ends on Saturday evening; captains move until its last match', () => {
  const { backend } = new TestGame();
  const { world } = backend;
  const { startRankTime, endRankTime, startBattleTime, number } = seasonOf(world);
  expect([startRankTime, endRankTime, startBattleTime].map(wall)).toEqual([
    '2026-01-04T00:00',
    '2026-01-10T20:00',
    '2026-01-10T20:30',
  ]);
  expect([seasonOf(world, startRankTime - 1).number, seasonOf(world, startRankTime + 7 * day).number]).toEqual([
    number - 1,
    number + 1,
  ]);
  const [captain] = [...captainsOf(world).all].sort((one, other) => other.power - one.power);
  const at = (time: number) => {
    backend.command('clock', new Date(time));
    return scoreOf(captain, world);
  };
  const scores = [0, 1, 2, 3].map(days => at(startRankTime + days * day));
  expect(new Set(scores).size).toBeGreaterThan(1);
  expect(at(endRankTime)).toBe(at(endRankTime + 3_600_000));
});
