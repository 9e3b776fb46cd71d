// What comes by itself: for the first seven days, for every day, and for the time away.
import '#activity/daySignIn/DaySignInRefMgr';
import '#activity/onHook/OnHookRefMgr';
import '#activity/sevenLogin/SevenLoginRefMgr';
import { away, topLevel } from '../../balance/balance';
import type { ItemName } from '../ids';
import { table } from '../table';
import { reward, rowsFor } from '../values';

type Gift = readonly [item: ItemName, count: number];

const firstDays: readonly Gift[] = [
  ['recruit-order', 1],
  ['star-stone', 10],
  ['hero/pangda', 10],
  ['bound-diamond', 200],
  ['recruit-order', 5],
  ['chest-gold', 3],
  ['hero/pangda', 30],
];

table(
  'SevenLoginRef',
  firstDays.map((gift, index) => ({ refId: index + 1, loginDay: index + 1, reward: reward(gift) })),
  { filled: ['reward'] },
);

/** Five days that come again and again, and something greater every fifth. */
const everyDay: readonly Gift[] = [
  ['talent-leaf', 5],
  ['recruit-order', 1],
  ['logbook', 2],
  ['star-stone', 2],
];
const everyFifth: readonly (readonly Gift[])[] = [
  [
    ['recruit-order', 3],
    ['bound-diamond', 100],
    ['chest-silver', 3],
    ['recruit-order', 4],
    ['bound-diamond', 150],
    ['chest-gold', 2],
  ],
  [
    ['recruit-order', 3],
    ['hero-choice', 10],
    ['talent-leaf', 30],
    ['recruit-order', 4],
    ['chest-gold', 1],
    ['hero-choice', 20],
  ],
];

table(
  'DaySignInRef',
  everyFifth.flatMap((great, group) =>
    rowsFor(1, 30, day => ({
      groupId: group + 1,
      day,
      reward: reward(day % 5 ? everyDay[(day % 5) - 1] : great[day / 5 - 1]),
    })),
  ),
  { key: ['groupId', 'day'], filled: ['reward'] },
);

table('OnHookRef', [{ refId: 1, offlineTime: 600 }]);
table(
  'OnHookLvRef',
  rowsFor(1, topLevel, lv => ({ lv, reward: reward(...(Object.entries(away(lv)) as Gift[])) })),
  { key: ['lv'], filled: ['reward'] },
);
table(
  'OnHookVipRef',
  rowsFor(0, 15, vipLv => ({ vipLv, addTime: 30 * vipLv })),
  { key: ['vipLv'] },
);
