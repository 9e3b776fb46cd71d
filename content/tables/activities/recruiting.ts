// Recruiting: who stands on the stage, how often, and what it costs.
import '#activity/lottery/lotteryRefs';
import { EQuality } from '#frame/enums/shared';
import { shardsOf } from '../../balance/balance';
import { crew } from '../heroes/crew';
import { item } from '../ids';
import { table } from '../table';
import { reward, rowsFor } from '../values';

/** Of a hundred draws so many are of a quality. */
const share: Partial<Record<EQuality, number>> = {
  [EQuality.Blue]: 40,
  [EQuality.Purple]: 40,
  [EQuality.Orange]: 16,
  [EQuality.Red]: 4,
};

/** Whom a deal brings, whatever the dice say, as soon as the captain may meet them. */
const expected = ['tiemao', 'luosha'];

/**
 * From which level on a captain meets whom. On his first evening there are plain sailors enough for other faces with each
 * deal; friends of the story come when it has come to them.
 */
const metAt: Readonly<Record<string, number>> = {
  guoguo: 1,
  tiemao: 1,
  xiaodouzi: 1,
  amu: 1,
  feiyu: 1,
  qinge: 1,
  xueli: 1,
  shenshu: 13,
  luosha: 15,
  hupo: 20,
  laohai: 23,
};
/** The others are rare: one comes with each level, the rarest last. */
const firstRare = 28;

const heroes = Object.entries(crew).filter(([name]) => name !== 'beilu');
const rare = heroes
  .filter(([name]) => !metAt[name])
  .sort(([, one], [, other]) => one.color - other.color)
  .map(([name]) => name);
const levelOf = (name: string) => metAt[name] ?? firstRare + rare.indexOf(name);
const sameQuality = (color: EQuality) => heroes.filter(([, hero]) => hero.color === color).length;

table(
  'LotteryGeneralRef',
  heroes.map(([name, { color }]) => ({
    refId: item(`hero/${name}`),
    weight: Math.round((1000 * (share[color] ?? 0)) / sameQuality(color)),
    num: shardsOf(color),
    deal: expected.indexOf(name) + 1,
    level: levelOf(name),
  })),
  { names: { refId: 'GeneralRef' } },
);

const price = 100;

// Several at once come after the first days' tasks, for which the coins are counted.
table('LotteryConfigRef', [
  { refId: 1, refrestTime: 600, extractNumOpen: 30, autoVipLevel: 3, autoCostCoin: price, skipShowNum: 5 },
]);

table(
  'LotteryCostRef',
  [1, 2, 3].flatMap(refId => [1, 2, 3].map(times => ({ refId, times, cost: reward(['recruit-coin', price * times]) }))),
  { key: ['refId', 'times'], filled: ['cost'] },
);

table(
  'LotteryRefreshCostRef',
  rowsFor(0, 9, refId => ({ refId, cost: reward(['diamond', Math.min(50, 10 + 5 * refId)]) })),
  { filled: ['cost'] },
);

table('LotteryLuckyRef', [
  { refId: 1, lucky: 20, assignOrder: EQuality.Orange },
  { refId: 2, lucky: 30, assignOrder: EQuality.Orange },
  { refId: 3, lucky: 60, assignOrder: EQuality.Red },
]);
