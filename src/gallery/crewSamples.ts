// Sample data of guilds, teams and all who fight side by side.
import { Skeleton } from '#engine/animation/Skeleton';
import type { Node } from '#engine/Node';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { showCost } from '#view/common/showCost';
import { type FnName, type Tabs, tabEntry } from './pages';
import { type Parts, present } from './present';

export const crewPage = (name: string, window: Tabs, chosen: FnName, page: () => Node, parts: Parts = {}) =>
  tabEntry(name, window, chosen, page, view => present(view, parts));

/** So many diamonds, beside what the sample player holds. */
export const cost = (diamonds: number) => (view: Node) => showCost(view, `1_${EItemRefId.Diamond}_${diamonds}`);

export const flag = (cloth: string, badge: string): Parts => ({
  imgBaseMap: `ui/guild/flag-${cloth}.png`,
  imgBadge: `ui/guild/badge-${badge}.png`,
});

export const face = (head: string, frame = 'wood'): Parts => ({
  imgHead: `icon/head/${head}.png`,
  imgFrame: `icon/head/frame-${frame}.png`,
});

/** A figure that stands where the game will put one. */
export const beast =
  (name: string, folder = 'boss') =>
  (holder: Node) => {
    const body = holder.addChild(new Skeleton());
    body.load(`spine/${folder}/${name}.sk`);
    body.play('idle');
  };
