// Sample data of guilds, teams and all who fight side by side.
import { Skeleton } from '#engine/animation/Skeleton';
import type { List } from '#engine/controls/List';
import type { Node } from '#engine/Node';
import { View } from '#engine/scene/View';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { fitList } from '#view/common/fitWindow';
import { showCost } from '#view/common/showCost';
import { type FnName, type Tabs, tabEntry } from './pages';
import { type Parts, present, rows } from './present';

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

/** The rows of a dialog's list; with few of them the dialog is lower. */
export const fitted = (all: Parts[]) => (node: Node) => {
  const list = node as List;
  rows(list, all, present);
  let window = node.parent;
  while (window && !(window instanceof View)) window = window.parent;
  if (window) fitList(window as View, list);
};
