// The carnival: a new captain's first seven days, each with two sets of tasks and a stall.
import { net } from '#protocol';
import { productId } from '../../../backend/shop/products';
import type { ItemName } from '../ids';
import { table } from '../table';
import { reward } from '../values';
import { herdOf } from './places';
import { type Short, taskRow } from './rows';

const hunt = herdOf(2, 'xie/3').place;

type Tasks = readonly (readonly [name: string, asks: Short[1], where?: Short[3]])[];
type Gift = readonly [item: ItemName, count: number];

/** So many carnival points for each task, beside a gift that grows with the days. */
const points = 10;

interface Day {
  /** What the two tabs are called. */
  tabs: readonly (readonly [caption: string, tasks: Tasks])[];
  gift: Gift;
}

const levels = (...steps: number[]): Tasks => steps.map(level => [`你升到${level}级`, ['Level', level]]);
const hunts = (...steps: number[]): Tasks => steps.map(count => [`击败${count}只怪物`, ['Beat', count], hunt]);
const recruits = (...steps: number[]): Tasks => steps.map(count => [`招募${count}次`, ['Recruit', count], 'Recruit']);
const training = (...steps: number[]): Tasks =>
  steps.map(count => [`给船员升${count}级`, ['Training', count], 'GeneralMain']);
const instances = (...steps: number[]): Tasks => steps.map(count => [`进${count}次副本`, ['Instance', count], 'Ins']);
const floors = (...steps: number[]): Tasks =>
  steps.map(floor => [`登上云霄塔第${floor}层`, ['Floor', floor, 2], 'Tower']);
const logins = (day: number): Tasks => [[`登船${day}天`, ['LoginDay', day]]];

/**
 * All counts are those since the first day: a captain of 25 minutes a day comes with some goals before him. He beats some
 * 110 monsters a day, and can still reach the last prize on the last evening.
 */
const days: readonly Day[] = [
  {
    tabs: [
      ['扬帆起航', [...logins(1), ...levels(8, 16, 25)]],
      ['初试身手', hunts(30, 100, 200, 400)],
    ],
    gift: ['meat', 300],
  },
  {
    tabs: [
      ['招兵买马', [...logins(2), ...recruits(12, 20, 30)]],
      ['勤学苦练', training(100, 130, 160, 200)],
    ],
    gift: ['potion-blue', 2],
  },
  {
    tabs: [
      ['副本探险', [...logins(3), ...instances(8, 12, 16)]],
      ['更上层楼', levels(30, 31, 32, 34)],
    ],
    gift: ['star-stone', 5],
  },
  {
    tabs: [
      ['高塔之约', [...logins(4), ...floors(5, 10, 15)]],
      ['海上猎手', hunts(300, 400, 500, 600)],
    ],
    gift: ['talent-leaf', 20],
  },
  {
    tabs: [
      ['人丁兴旺', [...logins(5), ...recruits(50, 65, 80)]],
      ['锤炼船员', training(200, 250, 300, 350)],
    ],
    gift: ['bound-diamond', 20],
  },
  {
    tabs: [
      ['乘风破浪', [...logins(6), ...instances(24, 27, 30)]],
      ['登高望远', floors(18, 20, 22, 25)],
    ],
    gift: ['pet-feed', 10],
  },
  {
    tabs: [
      ['老练船长', [...logins(7), ...levels(42, 44, 45)]],
      ['七海扬名', hunts(700, 800, 1000, 1200)],
    ],
    gift: ['recruit-coin', 300],
  },
];

table(
  'CarnivalTaskRef',
  days.flatMap(({ tabs, gift }, day) =>
    tabs.flatMap(([caption, tasks], tab) =>
      tasks.map(([desc, asks, where], index) => ({
        ...taskRow(1000 * (day + 1) + 100 * (tab + 1) + index + 1, index + 1, [
          caption,
          asks,
          [['carnival-score', points], gift],
          where,
        ]),
        desc,
        days: day + 1,
        type: tab + 1,
      })),
    ),
  ),
  { filled: ['reward'] },
);

table(
  'CarnivalActiveRef',
  (
    [
      [60, ['recruit-order', 1]],
      [130, ['haul', 4]],
      [200, ['star-stone', 20]],
      [270, ['recruit-order', 5]],
      [350, ['chest-gold', 2]],
      [430, ['bound-diamond', 300]],
      [500, ['hero/honglong', 10]],
    ] as const
  ).map(([need, gift], index) => ({
    refId: index + 1,
    needActive: reward(['carnival-score', need]),
    reward: reward(gift),
  })),
  { filled: ['needActive', 'reward'] },
);

/** What is sold for diamonds, two things a day: [thing, count, price, former price, limit, VIP]. */
const stalls: readonly (readonly [
  name: string,
  item: ItemName,
  count: number,
  price: number,
  before: number,
  limit: number,
  vip: number,
])[][] = [
  [
    ['招募令', 'recruit-order', 3, 180, 300, 2, 0],
    ['烤肉包', 'pouch-green', 5, 60, 120, 5, 0],
  ],
  [
    ['航海日志', 'logbook', 3, 80, 160, 3, 0],
    ['天赋之叶', 'talent-leaf', 30, 150, 300, 2, 1],
  ],
  [
    ['星辰石', 'star-stone', 10, 180, 300, 2, 0],
    ['渔获', 'haul', 3, 80, 160, 5, 0],
  ],
  [
    ['云霄塔令牌', 'tower-token', 3, 100, 150, 3, 0],
    ['坐骑口粮', 'mount-feed', 30, 120, 240, 3, 1],
  ],
  [
    ['招募令', 'recruit-order', 5, 300, 500, 2, 0],
    ['宠物点心', 'pet-feed', 30, 120, 240, 3, 1],
  ],
  [
    ['黄金宝箱', 'chest-gold', 1, 200, 400, 3, 0],
    ['船队分红', 'share', 8, 200, 400, 3, 2],
  ],
  [
    ['自选船员碎片', 'hero-choice', 10, 480, 800, 1, 0],
    ['招募令', 'recruit-order', 10, 600, 1000, 1, 2],
  ],
];

/** And one thing a day for money. */
const bundles: readonly (readonly [name: string, price: number, ...gifts: Gift[]])[] = [
  ['启航礼包', 6, ['recruit-order', 2], ['pouch-gold', 5]],
  ['招募礼包', 12, ['recruit-order', 6], ['star-stone', 2]],
  ['训练礼包', 12, ['haul', 6], ['logbook', 6]],
  ['高塔礼包', 18, ['tower-token', 3], ['recruit-order', 6]],
  ['星辰礼包', 30, ['star-stone', 20], ['recruit-order', 7]],
  ['宝藏礼包', 30, ['chest-gold', 5], ['bound-diamond', 500]],
  ['船长礼包', 68, ['hero-choice', 20], ['recruit-order', 20]],
];

table(
  'CarnivalShopRef',
  bundles.map(([name, price, ...gifts], day) => ({
    refId: 100 * (day + 1) + 50,
    days: day + 1,
    name,
    reward: reward(...gifts),
    canPayCount: 1,
    productId: productId(net.CmdPayType.CarnivalType, day + 1, price),
    realPrice: '',
    originalPrice: '',
    vipLv: 0,
  })),
);
table(
  'CarnivalShopRef',
  stalls.flatMap((goods, day) =>
    goods.map(([name, thing, count, price, before, canPayCount, vipLv], index) => ({
      refId: 100 * (day + 1) + index + 1,
      days: day + 1,
      name,
      reward: reward([thing, count]),
      canPayCount,
      productId: 0,
      realPrice: reward(['diamond', price]),
      originalPrice: reward(['diamond', before]),
      vipLv,
    })),
  ),
  { filled: ['reward'] },
);
