import type { ModuleConsumeRankTaskRef } from '#activity/moduleConsumeRank/moduleConsumeRankRefs';
import {
  EModuleRefresh,
  EModuleShopType,
  type ModuleConsumeRankShopItemRef,
} from '#activity/moduleConsumeRank/moduleConsumeRankRefs';
import { ConditionType } from '#frame/enums/ConditionType';
import { EFnId } from '#frame/enums/EFnId';
import { net } from '#protocol';
import {
  type Festival,
  festivalPacks,
  festivalRanks,
  festivalSign,
  festivalStall,
  festivals,
  festivalTasks,
  loginWindow,
} from '../../../content/balance/festivals';
import type { Gift } from '../../../content/balance/gifts';
import { drawCost, wishes, wishNames, wishSteps } from '../../../content/balance/luck';
import { item, rule } from '../../../content/tables/ids';
import { place, product, reward } from '../../../content/tables/values';
import type { Activity } from '../activities';

type Tables = Activity['tables'];

const { ModuleSign, ZhanLingActivity, ModuleConsumeRank, CollectWord } = net.CmdEnumActivityType;

/** What each place on the ground is: its function, its picture and its name. */
const plates = [
  ['Lottery', 'wishes', '许愿', ModuleConsumeRank],
  ['Sign', 'days', '签到', ModuleSign],
  ['ZhanLing', 'pass', '通行证', ZhanLingActivity],
  ['Collect', 'letters', '集字', CollectWord],
  ['Task', 'tasks', '任务', 0],
] as const;
type Part = (typeof plates)[number][0];

/** `EFnId` of a part: those of the first festival are named otherwise than its hub. */
export const partOf = ({ fn }: Festival, part: Part) =>
  `${fn === 'ModuleActivity' ? 'Module' : fn}${part}` as keyof typeof EFnId;

const short = ({ name }: Festival) => (name.slice(0, 2) === '夏日' ? '海滩' : name.slice(0, 2));

/** The balance speaks of the first festival's shells and of "the guest"; each festival has its own. */
const keyOf = (festival: Festival, gifts: readonly Gift[]): string =>
  reward(
    ...gifts.map(([name, count]): Gift => {
      if (name === 'wish-shell') return [festival.wishItem, count];
      if (name === 'guest') return [festival.guest[0], festival.guest[1] * count];
      return [name, count];
    }),
  );

const picture = ({ look }: Festival, end = '') => `single/moduleActivity/${look}${end}.jpg`;
const title = ({ look }: Festival, end = '') => `ui/moduleActivity/${look}${end}-title.png`;

/** How large the guest stands on his podium. */
const sizes = { 宠物: 2.6, 船员: 1.6, 坐骑: 1.5 };

export function hubTables(festival: Festival): Tables {
  const { fn, name, look, guest } = festival;
  const { reward: gift, ...window } = loginWindow(festival);
  return {
    moduleActivityConfigRef: [
      {
        refId: EFnId[fn],
        name,
        nameTitle: title(festival),
        bg: picture(festival),
        ruleId: rule(`festival-${look}`),
      },
    ],
    moduleActivityRef: plates.map(([part, icon, caption, activityType]) => ({
      refId: EFnId[partOf(festival, part)],
      activityType,
      activityName: short(festival) + caption,
      icon: `ui/moduleActivity/${look}-${icon}.png`,
      pos: '',
    })),
    moduleActivityRewardRef: [
      {
        refId: 1,
        ...window,
        big: picture(festival),
        btnSkin: 'ui/gg/button-gold-large.png',
        title: title(festival),
        reward: reward(gift),
        pos: place(sizes[guest[2]], 184, 300),
      },
    ],
  };
}

export const signTables = (festival: Festival): Tables => ({
  moduleConfigRef: [{ fnId: EFnId[partOf(festival, 'Sign')], name: `${short(festival)}签到` }],
  moduleSignRef: festivalSign.map((gifts, index) => ({
    refId: index + 1,
    days: index + 1,
    reward: keyOf(festival, gifts),
  })),
});

/** Where one does what a task asks for. The others are done on the way. */
const doneAt: Partial<Record<keyof typeof ConditionType, EFnId>> = {
  Recruit: EFnId.Recruit,
  Instance: EFnId.Ins,
  Training: EFnId.GeneralMain,
  FriendGift: EFnId.Friend,
  TaskChest: EFnId.DailyTask,
  ChatLine: EFnId.Chat,
};

/** With what it asks for, as all tasks write it. */
export type WishTask = ModuleConsumeRankTaskRef & { condition: string };

const taskRows = (festival: Festival): WishTask[] =>
  festivalTasks.flatMap((tasks, day) =>
    tasks.map(({ name, asks: [kind, count], reward: gift }, index) => ({
      refId: 100 * (day + 1) + index + 1,
      days: day + 1,
      name,
      reward: keyOf(festival, [gift]),
      count,
      eventId: doneAt[kind] ?? 0,
      condition: `${ConditionType[kind]}_${count}`,
    })),
  );

const firstGoods = 101;

export const shopRows = (festival: Festival): ModuleConsumeRankShopItemRef[] => [
  ...festivalPacks.map(({ name, gifts, price, cost, count, isDaily }, index) => ({
    refId: index + 1,
    type: EModuleShopType.Gift,
    name,
    item: keyOf(festival, gifts),
    cost: cost ? reward(['bound-diamond', cost]) : '',
    count,
    refreshType: isDaily ? EModuleRefresh.Daily : EModuleRefresh.Activity,
    productId: price ? product('ModuleConsumeRankType', 10 * festivals.indexOf(festival) + index + 1, price) : 0,
    popularity: 0,
    lockDesc: '',
  })),
  ...festivalStall.map(({ gift, popularity, price, count }, index) => ({
    refId: firstGoods + index,
    type: EModuleShopType.Shop,
    name: '',
    item: keyOf(festival, [gift]),
    cost: reward(['festival-point', price]),
    count,
    refreshType: EModuleRefresh.Activity,
    productId: 0,
    popularity,
    lockDesc: '本次得{0}分解锁',
  })),
];

export const wishTables = (festival: Festival): Tables => ({
  moduleConsumeRankConfigRef: [
    {
      fnId: EFnId[partOf(festival, 'Lottery')],
      title: '庆典积分',
      nameTitle: title(festival, '-wish'),
      bg: picture(festival, '-wish'),
      ruleId: rule(`wishes-${festival.look}`),
      taskFnId: EFnId[partOf(festival, 'Task')],
      taskBg: 'single/offers/notices.jpg',
    },
  ],
  moduleWishConfigRef: [{ scoreItem: item('festival-point') }],
  moduleWishCostRef: (
    [
      [1, drawCost.one],
      [10, drawCost.ten],
    ] as const
  ).map(([times, diamonds], index) => ({
    refId: index + 1,
    times,
    itemCost: reward([festival.wishItem, times]),
    cost: reward(['diamond', diamonds]),
  })),
  moduleRewardShowRef: wishes.map(({ type, gifts, of10000 }, index) => ({
    refId: index + 1,
    type,
    show: 1,
    reward: keyOf(festival, gifts),
    name: wishNames[type],
    probability: `${of10000 / 100}%`,
    weight: of10000,
  })),
  moduleWishProcessRewardRef: wishSteps.map(({ reward: gift, ...step }, index) => ({
    refId: index + 1,
    ...step,
    reward: keyOf(festival, [gift]),
  })),
  moduleConsumeRankTaskRef: taskRows(festival),
  moduleConsumeRankShopItemRef: shopRows(festival),
  moduleConsumeRankRewardRef: festivalRanks.map(({ range, reward: gifts }, index) => ({
    refId: index + 1,
    range: range.join('#'),
    reward: keyOf(festival, gifts),
  })),
});
