// VIP levels: what each lets one do, and the gift that it sells once. Never strength that cannot be earned.
import { EInsType } from '#combat/enums';
import { type ItemName, item } from '../ids';
import { table } from '../table';
import { reward, rowsFor } from '../values';

/** VIP experience by level; a piece of money brings ten. */
const needs = [0, 60, 300, 680, 1280, 3280, 6480, 12000, 25000, 50000, 100000];
const highest = needs.length - 1;
const sweeps = 3;

const chests = (level: number) => level + Math.floor(level / 2);

/** What can be bought beyond the free attempts: by the item that counts them, how many at a level, at which prices. */
const attempts: readonly { name: string; item: ItemName; most: (level: number) => number; prices: number }[] = [
  { name: '登塔挑战', item: 'tower-count', most: level => 1 + Math.floor(level / 2), prices: 1 },
  { name: '竞技挑战', item: 'arena-count', most: level => 1 + Math.floor(level / 2), prices: 1 },
  { name: '海怪讨伐', item: 'boss-count', most: level => 1 + Math.floor(level / 3), prices: 2 },
];

/** How many times the reward of the sea monsters, and from which level on. */
const multiples = [
  [1, 0],
  [2, 3],
  [3, 6],
  [5, 9],
] as const;

const giftOf = (level: number) =>
  level
    ? reward(
        ['recruit-order', 3 * level],
        ['star-stone', 5 * level],
        ['share', level],
        ...(level > 4 ? ([['scroll-red', level - 4]] as const) : []),
      )
    : reward(['recruit-order', 1], ['pouch-gold', 3]);

table(
  'VipLevelRef',
  needs.map((vipScore, refId) => ({
    refId,
    vipScore,
    vipGift: giftOf(refId),
    cost: refId ? reward(['diamond', 100 * refId + 80 * refId ** 1.5 - ((80 * refId ** 1.5) % 20)]) : '',
    addOpenCount: chests(refId),
    insSwitch: Number(refId >= sweeps),
  })),
);

table(
  'VipChallengeCountRef',
  rowsFor(0, highest, refId =>
    attempts.map(({ item: name, most, prices }) => ({
      refId,
      itemRefId: item(name),
      canBuyLimit: most(refId),
      reward: reward([name, 1]),
      priceType: prices,
    })),
  ).flat(),
  { key: ['refId', 'itemRefId'] },
);

table(
  'ActivityCopyPriceRef',
  [1, 2].flatMap(type =>
    rowsFor(1, 10, time => ({
      refId: type * 100 + time,
      type,
      time,
      cost: reward(['diamond', 30 + 20 * time]),
      reward: reward([type === 1 ? 'tower-count' : 'boss-count', 1]),
    })),
  ),
);

const bold = (value: number) => `<font color='#c2410c'>${value}</font>`;

/** In words; a line that is new or says more than that of the level below has its mark. */
function rightsOf(level: number): { desc: string; type: number }[] {
  const multiple = multiples.findLast(([, from]) => level >= from)![0];
  return [
    ...(multiple > 1 ? [{ desc: `海怪讨伐可选${bold(multiple)}倍奖励`, type: 1 }] : []),
    ...(level >= sweeps ? [{ desc: '副本可以一键扫荡', type: 1 }] : []),
    ...(chests(level) ? [{ desc: `每日多开${bold(chests(level))}个岛上宝箱`, type: 2 }] : []),
    ...attempts.map(({ name, most }) => ({ desc: `每日可多买${bold(most(level))}次${name}`, type: 2 })),
  ];
}

table(
  'VipDescRef',
  rowsFor(0, highest, vipLevel => {
    const before = new Set(vipLevel ? rightsOf(vipLevel - 1).map(({ desc }) => desc) : []);
    return rightsOf(vipLevel).map((right, index) => ({
      refId: vipLevel * 100 + index + 1,
      vipLevel,
      ...right,
      upTips: Number(vipLevel > 0 && !before.has(right.desc)),
    }));
  }).flat(),
);

table(
  'VipMultiRewardRef',
  multiples.map(([count, vipLevel], index) => ({ refId: index + 1, type: EInsType.WorldBoss, count, vipLevel })),
);
table('FreeGiftRef', [{ refId: 1, reward: reward(['gold', 1000]) }]);
