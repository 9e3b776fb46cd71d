import { EFnId } from '#frame/enums/EFnId';
import { type EItemEffect, type EItemFnType, EItemUse, EQuality, ESaleType } from '#frame/enums/shared';
import { asset, type ItemName, item } from '../ids';
import { isLater } from '../player/functions';
import { table } from '../table';
import { reward } from '../values';

/** `CmdItemType` in words. */
const kinds = {
  counter: 0,
  thing: 1,
  hero: 2,
  gear: 3,
  chest: 4,
  word: 5,
  look: 6,
  gift: 7,
  gem: 8,
  petShard: 9,
  mountShard: 10,
  loot: 11,
};

export const { White, Green, Blue, Purple, Orange, Red, Color } = EQuality;

export interface Item {
  name: string;
  desc: string;
  quality: EQuality;
  kind?: keyof typeof kinds;
  /** A picture in `icon/item/`; that of the item's own name if nothing is said. */
  icon?: string;
  /** There is a small picture too, for prices. */
  small?: true;
  /** Where it can be had. */
  from?: readonly (keyof typeof EFnId)[];
  /** What the back end does when it is used, or made into something. */
  effect?: readonly [EItemEffect, number];
  use?: EItemUse;
  /** The screen that using it opens. */
  opens?: keyof typeof EFnId;
  /** What one piece sells for, in gold. */
  sells?: number;
  /** What one piece becomes when it is taken apart. */
  splits?: readonly [thing: ItemName, count: number];
  /** What one piece costs at once, in diamonds. */
  costs?: number;
  /** An item that counts as this one. */
  alsoCounts?: ItemName;
  feature?: EItemFnType;
}

/** Adds items by name: `items({ mango: { name: '芒果', ... } })`. Each feature brings its own. */
export const items = (rows: Readonly<Record<string, Item>>) =>
  table(
    'ItemRef',
    Object.entries(rows).map(([name, { icon = name, ...each }]) => rowOf(item(name), { icon, ...each })),
  );

/** The same for long series, whose numbers follow from what they are. */
export const itemSeries = (rows: readonly (readonly [refId: number, about: Item & { icon: string }])[]) =>
  table(
    'ItemRef',
    rows.map(([refId, each]) => rowOf(refId, each)),
  );

function rowOf(refId: number, { kind = 'thing', icon, ...each }: Item & { icon: string }) {
  return {
    refId,
    type: kinds[kind],
    name: each.name,
    icon: asset(icon.includes('/') ? `${icon}.png` : `icon/item/${icon}.png`),
    minIcon: each.small ? asset(`icon/itemMin/${icon}.png`) : 0,
    quality: each.quality,
    group: kinds[kind],
    desc: each.desc,
    condition: '',
    obtainId: (each.from ?? [])
      .filter(fn => !isLater({ refId: EFnId[fn] }))
      .map(fn => `1_${EFnId[fn]}`)
      .join('#'),
    eventId: each.opens ? EFnId[each.opens] : 0,
    saleType: each.splits ? ESaleType.Decompose : each.sells ? ESaleType.Sale : ESaleType.None,
    price: each.splits ? reward(each.splits) : each.sells ? reward(['gold', each.sells]) : '',
    useType: each.use ?? (each.opens ? EItemUse.Jump : EItemUse.None),
    effectType: each.effect?.[0] ?? (0 as const),
    effect: String(each.effect?.[1] ?? 0),
    cost: each.costs ? reward(['diamond', each.costs]) : '',
    bindItem: each.alsoCounts ? item(each.alsoCounts) : 0,
    pile: kind === 'gear' ? 1 : 9999,
    fnType: each.feature ?? 0,
  };
}
