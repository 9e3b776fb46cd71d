// The titles of captains who sail on: each lets them rise further.
import '#activity/voyage/voyageRefs';
import { EInsType } from '#combat/enums';
import { ConditionType } from '#frame/enums/ConditionType';
import { EFnId } from '#frame/enums/EFnId';
import { step } from '../../balance/balance';
import { asset, type ItemName, monster } from '../ids';
import { table } from '../table';
import { attrs, reward } from '../values';

type Gift = readonly [item: ItemName, count: number];
type Asks = readonly [type: ConditionType, count: number, subject?: number];
const T = ConditionType;

interface Title {
  maxLevel: number;
  /** What leads to the next one. */
  tasks: readonly (readonly [asks: Asks, fn?: EFnId])[];
}

const floor = (count: number) => [[T.Floor, count, EInsType.Tower], EFnId.Tower] as const;
const beats = (kind: string) => [[T.Beat, 1, monster(`boss/${kind}`)]] as const;
const level = (count: number) => [[T.Level, count]] as const;

/** Deeds are those of somebody who does his daily tasks until he has the level: nobody stands still for weeks below one. */
const titles: readonly Title[] = [
  { maxLevel: 30, tasks: [level(25), beats('wuzei/24'), floor(3)] },
  { maxLevel: 40, tasks: [level(40), floor(12), [[T.Recruit, 60], EFnId.Recruit]] },
  { maxLevel: 50, tasks: [level(50), beats('canglong/50'), floor(30)] },
  { maxLevel: 60, tasks: [level(60), floor(45), [[T.ArenaFight, 30], EFnId.Arena]] },
  { maxLevel: 70, tasks: [level(70), floor(60), [[T.Hero, 12], EFnId.Recruit]] },
  { maxLevel: 80, tasks: [level(80), floor(70), [[T.Beat, 5000]]] },
  { maxLevel: 90, tasks: [level(90), floor(80), [[T.Training, 800], EFnId.GeneralMain]] },
  { maxLevel: 100, tasks: [level(100), floor(90), [[T.Recruit, 800], EFnId.Recruit]] },
  { maxLevel: 100, tasks: [] },
];

const orders: Gift = ['recruit-order', 2];

table(
  'VoyageTitleRef',
  titles.map(({ maxLevel }, index) => {
    const { attack, hp } = step('voyage', index + 1, titles.length).attrs;
    return {
      refId: index + 1,
      pre: index,
      next: index + 1 < titles.length ? index + 2 : 0,
      maxLevel,
      attrs: attrs({ attack, hp }),
      gift: index ? reward(orders, ['bound-diamond', 100 * index], ['star-stone', 5 * index]) : '',
      icon: asset(`ui/voyage/title-${index + 1}.png`),
    };
  }),
  { names: { pre: 'VoyageTitleRef', next: 'VoyageTitleRef' } },
);

table(
  'VoyageTaskRef',
  titles.flatMap(({ tasks }, title) =>
    tasks.map(([asks, fn], index) => ({
      refId: 100 * (title + 1) + index + 1,
      finishCondition: asks.join('_'),
      reward: reward(['bound-diamond', 20 * (title + 1)], ['recruit-coin', 100]),
      eventId: fn ?? 0,
    })),
  ),
  { filled: ['reward'] },
);
