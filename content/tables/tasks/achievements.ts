// Achievements: chains of ever higher steps. Their points open places in the line-up.

import { EInsType } from '#combat/enums';
import type { ConditionType } from '#frame/enums/ConditionType';
import type { EFnId } from '#frame/enums/EFnId';
import { table } from '../table';
import { taskRow } from './rows';

interface Chain {
  /** "{0}" is the count. */
  name: string;
  asks: keyof typeof ConditionType;
  subject?: number;
  steps: readonly number[];
  fn?: keyof typeof EFnId;
}

/** By the tabs of the window: the captain, his fights, his crew, the sea. */
const tabs: readonly (readonly Chain[])[] = [
  [
    { name: '你升到{0}级', asks: 'Level', steps: [5, 10, 15, 20, 25, 30, 35, 40, 50, 60, 70, 80, 90, 100] },
    { name: '登船{0}天', asks: 'LoginDay', steps: [1, 2, 3, 5, 7, 10, 14, 21, 30, 45, 60, 90, 180, 365] },
    { name: '得到{0}个远航头衔', asks: 'VoyageTitle', steps: [2, 3, 4, 5, 6, 7, 8, 9], fn: 'Voyage' },
    { name: '开{0}个活跃宝箱', asks: 'TaskChest', steps: [1, 5, 10, 25, 50, 100, 200, 400, 800], fn: 'DailyTask' },
  ],
  [
    {
      name: '击败{0}只怪物',
      asks: 'Beat',
      steps: [10, 50, 100, 300, 1000, 2000, 4000, 8000, 15000, 25000, 40000, 60000],
    },
    {
      name: '登上云霄塔第{0}层',
      asks: 'Floor',
      subject: EInsType.Tower,
      steps: [3, 10, 20, 30, 40, 50, 60, 70, 80, 90, 100],
      fn: 'Tower',
    },
    { name: '进{0}次副本', asks: 'Instance', steps: [1, 5, 20, 50, 100, 200, 400, 800], fn: 'Ins' },
    { name: '打{0}场竞技', asks: 'ArenaFight', steps: [1, 10, 30, 100, 200, 400, 800], fn: 'Arena' },
  ],
  [
    {
      name: '给船员升{0}级',
      asks: 'Training',
      steps: [5, 20, 50, 100, 200, 300, 500, 800, 1200, 2000],
      fn: 'GeneralMain',
    },
    { name: '招募{0}次', asks: 'Recruit', steps: [1, 5, 10, 30, 60, 100, 200, 400, 800, 1500], fn: 'Recruit' },
    { name: '船上有{0}名船员', asks: 'Hero', steps: [3, 5, 7, 9, 11, 13, 15, 17, 20], fn: 'Recruit' },
  ],
  [
    { name: '打开{0}个宝箱', asks: 'Box', steps: [1, 5, 10, 30, 60, 100, 200, 400, 800] },
    { name: '砍树挖矿{0}次', asks: 'Gather', steps: [5, 20, 50, 100, 300, 600, 1000, 2000] },
  ],
];

/** They become worth more. */
const pointsOf = [4, 5, 6, 8, 10, 12, 15, 20, 30, 40, 50, 60, 80, 100];

let type = 0;
table(
  'TaskAchieveRef',
  tabs.flatMap((chains, tab) =>
    chains.flatMap(({ name, asks, subject, steps, fn }) => {
      type++;
      return steps.map((count, index) => ({
        ...taskRow(100 * type + index + 1, 0, [
          name.replace('{0}', String(count)),
          [asks, count, ...(subject ? [subject] : [])],
          [
            ['achieve-active', pointsOf[index]],
            ['bound-diamond', 5 * (index + 1)],
          ],
          fn,
        ]),
        type,
        labelType: tab + 1,
      }));
    }),
  ),
  { filled: ['reward'] },
);
