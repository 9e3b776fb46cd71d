// What one does every day and every week, and the chests for it.

import { EItemRefId } from '#frame/enums/EItemRefId';
import { net } from '#protocol';
import type { ItemName } from '../ids';
import { table } from '../table';
import { reward } from '../values';
import { herdOf } from './places';
import { type Short, taskRow } from './rows';

type Given = Short[2];
const points = (name: ItemName, count: number, ...more: Given): Given => [[name, count], ...more];
const day = (count: number, ...more: Given) => points('daily-active', count, ...more);
const week = (count: number, ...more: Given) => points('week-active', count, ...more);
const hunt = herdOf(2, 'xie/3').place;

/**
 * Chains: each task shows when the one before it is done. 180 points in all; 150 without the arena and without films. With the
 * chests there are six parcels of each kind a day, which is what `daily('dailyTasks')` counts on, and some by the week's.
 * Whoever has less than half an hour comes to 80, and has most of them.
 */
const daily: readonly (readonly Short[])[] = [
  [['登船报到', ['LoginDay', 1], day(10, ['recruit-coin', 100])]],
  [
    ['击败30只怪物', ['Beat', 30], day(15, ['logbook', 1]), hunt],
    ['击败80只怪物', ['Beat', 80], day(20, ['logbook', 1]), hunt],
  ],
  [['给船员升3级', ['Training', 3], day(15, ['star-stone', 1]), 'GeneralMain']],
  [['在酒馆招募3次', ['Recruit', 3], day(15, ['recruit-coin', 100]), 'Recruit']],
  [['进2次副本', ['Instance', 2], day(20, ['share', 1]), 'Ins']],
  [['打开2个宝箱', ['Box', 2], day(10, ['key', 1]), hunt]],
  [['砍树挖矿5次', ['Gather', 5], day(10, ['stone', 10]), hunt]],
  [['挑战1次云霄塔', ['Instance', 1, 2], day(10, ['talent-leaf', 20]), 'Tower']],
  [['打3场竞技', ['ArenaFight', 3], day(15, ['bound-diamond', 20]), 'Arena']],
  [['送好友1份礼物', ['FriendGift', 1], day(10, ['haul', 1]), 'Friend']],
  [['在商城买1样东西', ['Purchase', 1], day(10, ['wood', 500]), 'DiamondShop']], // its first box is free
  [['说一句话', ['ChatLine', 1], day(5, ['coconut', 1]), 'Chat']],
  [['看3段广告', ['Advert', 3, 1201], day(15, ['recruit-coin', 100]), 'AD']],
];

const weekly: readonly (readonly Short[])[] = [
  [
    ['登船3天', ['LoginDay', 3], week(10, ['recruit-coin', 200])],
    ['登船5天', ['LoginDay', 5], week(10, ['recruit-coin', 300])],
  ],
  [
    ['击败300只怪物', ['Beat', 300], week(10, ['logbook', 1]), hunt],
    ['击败800只怪物', ['Beat', 800], week(10, ['logbook', 5]), hunt],
  ],
  [['给船员升80级', ['Training', 80], week(10, ['star-stone', 10]), 'GeneralMain']],
  [['在酒馆招募20次', ['Recruit', 20], week(15, ['recruit-coin', 300]), 'Recruit']],
  [['进10次副本', ['Instance', 10], week(15, ['share', 5]), 'Ins']],
  [['开10个活跃宝箱', ['TaskChest', 10], week(10, ['bound-diamond', 50]), 'DailyTask']],
  [['打15场竞技', ['ArenaFight', 15], week(10, ['bound-diamond', 50]), 'Arena']],
  [['打开15个宝箱', ['Box', 15], week(10, ['key', 5]), hunt]],
];

/** A row's number is that of its chain, from 0, and of its step in it: 1201. */
const chainRows = (chains: readonly (readonly Short[])[]) =>
  chains.flatMap((steps, chain) =>
    steps.map((step, index) => {
      const refId = 100 * chain + index + 1;
      return { ...taskRow(refId, chain + 1, step), type: chain + 1, preTask: index ? refId - 1 : 0 };
    }),
  );

table('TaskDailyRef', chainRows(daily), { names: { preTask: 'TaskDailyRef' }, filled: ['reward'] });
table('TaskWeekRef', chainRows(weekly), { names: { preTask: 'TaskWeekRef' }, filled: ['reward'] });

type Chest = readonly [points: number, ...Given];
const chests = (type: number, first: number, refId: EItemRefId, rows: readonly Chest[]) =>
  rows.map(([count, ...gives], index) => ({
    refId: first + index,
    type,
    active: `1_${refId}_${count}`,
    reward: reward(...gives),
    desc: `${count}活跃`,
  }));

table(
  'ActiveRewardRef',
  [
    ...chests(net.CmdTaskType.Daily, 1, EItemRefId.DailyActive, [
      [20, ['haul', 1], ['share', 1]],
      [50, ['recruit-order', 1], ['logbook', 2], ['haul', 1]],
      [80, ['bound-diamond', 30], ['star-stone', 2], ['logbook', 1], ['haul', 1], ['share', 1]],
      [120, ['recruit-order', 1], ['chest-silver', 1], ['logbook', 1], ['haul', 1], ['share', 2]],
      [150, ['bound-diamond', 50], ['chest-gold', 1], ['haul', 1], ['share', 1]],
    ]),
    ...chests(net.CmdTaskType.Weekly, 101, EItemRefId.WeekActive, [
      [20, ['share', 1], ['star-stone', 5]],
      [40, ['recruit-order', 2], ['logbook', 5]],
      [60, ['bound-diamond', 100], ['talent-leaf', 100], ['haul', 5]],
      [80, ['recruit-order', 3], ['talent-blossom', 4], ['share', 5]],
      [100, ['hero-choice', 10], ['chest-gold', 2], ['haul', 8]],
    ]),
  ],
  { filled: ['active', 'reward'] },
);
