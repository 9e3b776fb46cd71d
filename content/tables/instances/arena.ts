// The arena: a season of matches from Sunday on, the finals on Saturday evening, and what score and places are worth.
import { EInsType } from '#combat/enums';
import { EFnId } from '#frame/enums/EFnId';
import { EFinishType } from '#instance/ins/insRefs';
import '#pvp/arena/arenaRefs';
import { arenaStages } from '../../arenaStages';
import { sources, worth } from '../../balance/balance';
import { asset } from '../ids';
import { table } from '../table';
import { reward } from '../values';
import { bareLevel, unlisted } from './unlisted';

const [matches, finals] = [3401, 3402];
const sceneId = 94;
const hour = 60;
const saturday = 6 * 24 * hour;

table('ArenaConfigRef', [
  {
    refId: 1,
    rankIns: matches,
    finalIns: finals,
    endRank: saturday + 20 * hour,
    initBattle: saturday + 20 * hour + 5,
    startBattle: saturday + 20 * hour + 30,
    endBattle: saturday + 20 * hour + 40,
    days: 7,
  },
]);

const common = { ...unlisted, type: EInsType.Arena };
table('InsRef', [
  {
    ...common,
    refId: matches,
    name: '竞技场',
    timeType: 1,
    fnId: EFnId.Arena1,
    time: 90,
    finishType: EFinishType.OneCampLeft,
    cost: reward(['arena-count', 1]),
  },
  {
    ...common,
    refId: finals,
    name: '竞技场决赛',
    timeType: 2,
    fnId: EFnId.Arena2,
    time: -1,
    finishType: EFinishType.Server,
  },
]);

/** For a victory, by the winner's own level: see the back end. */
const spoils = reward(['gem-dust', worth('gem-dust', sources.arenaWin)], ['stone', worth('stone', sources.arenaWin)]);

table(
  'InsLvRef',
  [matches, finals].map(insId => ({
    ...bareLevel,
    insId,
    sceneId,
    reward: insId === matches ? spoils : '',
  })),
  { key: ['insId', 'lv'] },
);

const step = 500;

table(
  'ArenaStageRef',
  arenaStages.map(([crest, name], index) => ({
    lv: index + 1,
    name,
    min: step * index,
    max: index < arenaStages.length - 1 ? step * (index + 1) : -1,
    reward: index ? reward(['bound-diamond', 20 * index], ['arena-score', 50 * index], ['star-stone', 2 * index]) : '',
    desc: `达到${name}`,
    icon: asset(`ui/arena/crest-${crest}.png`),
    nameIcon: asset(`ui/arena/name-${crest}.png`),
  })),
  { key: ['lv'] },
);

const inWords = (min: number, max: number) => (min === max ? `第${min}名` : `第${min}至${max}名`);

/** Places up to which a reward goes, and its size. */
const bands: Readonly<Record<number, readonly (readonly [to: number, size: number])[]>> = {
  1: [
    [1, 10],
    [2, 8],
    [3, 7],
    [10, 5],
    [32, 4],
    [100, 2.5],
    [500, 1.5],
  ],
  2: [
    [1, 20],
    [2, 16],
    [3, 13],
    [8, 10],
    [16, 8],
    [32, 6],
  ],
};

table(
  'ArenaRankRewardRef',
  Object.entries(bands).flatMap(([type, ends]) =>
    ends.map(([max, size], index) => {
      const min = (ends[index - 1]?.[0] ?? 0) + 1;
      return {
        refId: Number(type) * 100 + index + 1,
        type: Number(type),
        startDay: 1,
        endDay: -1,
        min,
        max,
        reward: reward(['bound-diamond', 30 * size], ['arena-score', 60 * size], ['star-stone', 2 * size]),
        desc: inWords(min, max),
      };
    }),
  ),
  { filled: ['reward'] },
);
