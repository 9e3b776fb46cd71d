// Items that become others: gifts with something in them, choices, and pieces of a whole.
import { EItemEffect, EItemUse } from '#frame/enums/shared';
import type { Thing } from '../../balance/balance';
import { asset, type ItemName, item } from '../ids';
import { table } from '../table';
import { reward } from '../values';
import { type Item, items } from './items';

/** With `byLevel` the count is one of parcels: see `parcel`. */
type Content = readonly [item: ItemName, count: number, weight?: number, byLevel?: 1];

const contentRow = 1;
const choiceRow = 3;
let rewardRow = 0;

/** Gives all that has no weight, and one of the things that have. */
export function gift(name: ItemName, about: Item, contents: readonly Content[]) {
  const rewardGroupId = item(name);
  items({
    [name]: { use: EItemUse.Multi, ...about, effect: [EItemEffect.Gift, rewardGroupId] },
  });
  table(
    'RewardGroupRef',
    contents.map(([thing, count, weight = 0, byLevel = 0], index) => ({
      refId: rewardGroupId * 100 + index,
      rewardGroupId,
      reward: reward([thing, count]),
      weight,
      byLevel,
    })),
  );
  table(
    'RewardGroupIconRef',
    [{ rewardGroupId, name: about.name, icon: asset(`icon/item/${about.icon ?? name}.png`) }],
    { key: ['rewardGroupId'] },
  );
  listRewards(name, contentRow, [...new Set(contents.map(([thing]) => thing))]);
}

/** Holds some minutes of a thing, as whoever opens it earns it: a fixed sum would drown a newcomer and bore him a week later. */
export const parcel = (name: ItemName, about: Item, thing: Thing & ItemName) => gift(name, about, [[thing, 1, 0, 1]]);

/** Gives one of these, as its owner likes. */
export function choice(name: ItemName, about: Item, choices: readonly ItemName[]) {
  items({ [name]: { use: EItemUse.Multi, ...about, effect: [EItemEffect.OptionalGift, item(name)] } });
  listRewards(name, choiceRow, choices);
}

function listRewards(name: ItemName, type: number, things: readonly ItemName[]) {
  table(
    'ItemRewardRef',
    things.map(thing => ({ refId: ++rewardRow, type, itemRefId: item(name), rewardId: item(thing) })),
  );
}

/** So many pieces make the whole; the row has the number of the piece. */
export function pieces(name: ItemName, about: Item, count: number, whole: ItemName, subClass = 1) {
  items({ [name]: { use: EItemUse.One, ...about, effect: [EItemEffect.Compound, item(name)] } });
  table('ItemCompoundRef', [
    { refId: item(name), type: 1, subClass, reqGoods: reward([name, count]), targetGoods: reward([whole, 1]) },
  ]);
}
