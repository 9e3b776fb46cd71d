import { UIUtil } from '#frame/ui/UIUtil';
import { ItemFactory } from './ItemFactory';
import type { ItemSource } from './ItemVO';

/** Shows the player in a dialog what a reply or a push has brought him; nothing for nothing. */
export const showGains = (reward: readonly ItemSource[] | null | undefined) =>
  UIUtil.showRewardGetTip(ItemFactory.it.data2Items(reward));
