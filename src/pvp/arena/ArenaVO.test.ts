import { beforeEach, expect, test, vi } from 'vitest';
import { RefLoader } from '#frame/tables/RefLoader';
import { TimeUtil } from '#frame/util/TimeUtil';
import { net } from '#protocol';
import { ArenaRefMgr } from './ArenaRefMgr';
import { ArenaVO } from './ArenaVO';

const stage = (lv: number, min: number, max: number, reward = '1_101_5') => ({
  lv,
  min,
  max,
  reward,
  name: '',
  desc: '',
  icon: 0,
  nameIcon: 0,
});
const place = (type: number, min: number, max: number, [startDay, endDay] = [1, -1]) => ({
  refId: min,
  type,
  startDay,
  endDay,
  min,
  max,
  reward: '',
  desc: `${startDay}:${min}`,
});

beforeEach(() => {
  RefLoader.it.put({
    ArenaConfigRef: [],
    ArenaStageRef: [stage(1, 0, 100), stage(2, 100, 300), stage(3, 300, -1)],
    ArenaRankRewardRef: [place(1, 11, 50), place(1, 1, 10, [1, 7]), place(1, 1, 10, [8, -1]), place(2, 1, -1)],
  });
});

const season = {
  startRankTime: 1_000,
  endRankTime: 2_000,
  initBattleTime: 3_000,
  startBattleTime: 4_000,
  endBattleTime: 5_000,
};
const at = (time: number) => {
  vi.spyOn(TimeUtil, 'serverTime', 'get').mockReturnValue(time);
  return Object.assign(new ArenaVO(), { state: season });
};

test.each([
  [2_000, false, true, false, '战斗准备阶段，00:00:01后可进入'],
  [2_001, true, true, false, '战斗准备阶段，00:00:00后可进入'],
  [3_000, true, true, true, ''],
  [4_000, true, false, true, ''],
  [4_001, true, false, false, '战斗已开始，无法进入'],
  [5_000, true, false, false, '战斗已结束'],
])('at %i ms of a season', (time, preEnd, prepareTime, can, tips) => {
  const { preEnd: isOver, prepareTime: isEarly, canEnterFinalsIns } = at(time);
  expect([isOver, isEarly, canEnterFinalsIns]).toEqual([preEnd, prepareTime, { can, tips }]);
});

test.each([
  [40, 1, 0.4, '40/100'],
  [100, 2, 0, '100/300'],
  [300, 3, 1, '300'],
  [999, 3, 1, '999'],
])('a score of %i stands in stage %i', (score, lv, prg, lblPrg) => {
  const { scoreStage } = Object.assign(new ArenaVO(), { score });
  expect([scoreStage.ref?.lv, scoreStage.prg, scoreStage.lblPrg]).toEqual([lv, prg, lblPrg]);
});

test('whoever is among the 32 best is in the finals; a stage can be claimed once', () => {
  const isIn = (rank: number) => Object.assign(new ArenaVO(), { rank }).enterFinals;
  expect([-1, 0, 1, 32, 33].map(isIn)).toEqual([false, false, true, true, false]);
  const record = Object.assign(new ArenaVO(), { score: 150, rewardStages: [1] });
  const { Finished, Achieved, Accepted } = net.TaskState;
  expect([1, 2, 3].map(lv => record.stageRewardState(lv))).toEqual([Finished, Achieved, Accepted]);
});

test('what places are worth goes by the days since the opening', () => {
  const { it } = ArenaRefMgr;
  expect(it.getPreRankRewards(7).map(({ desc }) => desc)).toEqual(['1:1', '1:11']);
  expect([it.getRankRewardRef(true, 8, 10)?.desc, it.getRankRewardRef(true, 8, 51)]).toEqual(['8:1', null]);
  expect(it.getRankRewardRef(false, 1, 4000)?.type).toBe(2);
});
