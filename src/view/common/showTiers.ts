import type { ProgressBar } from '#engine/controls/ProgressBar';
import type { Node } from '#engine/Node';
import { UIUtil } from '#frame/ui/UIUtil';
import { spend } from '#net/spend';
import { chestOf } from './chestOf';
import { flyOut } from './flyOut';
import { type Goods, goodsOf } from './goodsOf';
import { TierChest } from './TierChest';

export interface Tier {
  id: number;
  /** Points at which it opens. */
  need: number;
  reward: Goods;
}

export interface TierProgress {
  points: number;
  /** Ids of those that were opened. */
  taken: readonly number[];
  /** Asks the server to open one. */
  take: (id: number) => Promise<unknown>;
  /** Holds the chests, at the bar's own place, where the scene has a box for them. */
  box?: Node;
  /** Chests are named by it and their id. */
  prefix?: string;
}

/** Keeps the last dot on the bar. */
const rim = 14;

/**
 * Points on their way from chest to chest. The last tier is the whole bar. A tap opens a chest that is reached, and tells
 * of all others what is in them. Call it again with each change of points or chests.
 */
export function showTiers(bar: ProgressBar, tiers: readonly Tier[], progress: TierProgress) {
  const { points, taken, take, box = bar, prefix = 'point' } = progress;
  const full = tiers.at(-1)?.need || 1;
  bar.value = points / full;
  tiers.forEach((tier, index) => {
    const { id, need } = tier;
    const name = `${prefix}${id}`;
    const chest =
      (box.getNodeByName(name) as TierChest | null) ?? box.addChild(Object.assign(new TierChest(), { name }));
    const state = taken.includes(id) ? 'taken' : points >= need ? 'ready' : 'far';
    chest.update(state, need, chestOf(index, tiers.length));
    chest.position.set(Math.round(((bar.width - rim) * need) / full - chest.width / 2), -94);
    chest.offAll('click');
    chest.on('click', () => (state === 'ready' ? void open(chest, tier, take) : tell(tier)));
  });
}

async function open(chest: TierChest, { id, reward }: Tier, take: TierProgress['take']) {
  await spend(chest, async () => {
    await take(id);
    if (!chest.destroyed) flyOut(chest.boxChest, goodsOf(reward));
  });
}

function tell({ reward }: Tier) {
  UIUtil.showRewardBoxTip(goodsOf(reward));
}
