import { Box } from '#engine/controls/Box';
import type { List } from '#engine/controls/List';
import type { Node } from '#engine/Node';
import type { View } from '#engine/scene/View';
import { UIUtil } from '#frame/ui/UIUtil';

/** Gives a part of a window the height that it needs. The window, whose frame hangs on its edges, shrinks or grows with it. */
export function fitWindow(view: View, part: Node, height: number) {
  view.height += height - part.height;
  part.height = height;
}

/** Heights that lists have in their scenes. */
const tallest = new WeakMap<List, number>();

function heightOfRows(list: List): number {
  const last = list.length - 1;
  if (last < 0) return 0;
  const size = list.itemSize?.(list.getItem(last), last) ?? list.cells[0]?.height ?? 0;
  return list.getScrollValAt(last) + size;
}

/**
 * The same for a list, which gets no higher than it is in the scene; again whenever its rows change. An empty one keeps
 * `least`, for the words in its place: they lie in the same box.
 */
export function fitList(view: View, list: List, least = 0) {
  const { height: before, parent } = list;
  const most = tallest.get(list) ?? before;
  tallest.set(list, most);
  if (list.length) UIUtil.setListSize(list);
  const height = Math.min(most, heightOfRows(list) || least);
  list.height = height;
  view.height += height - before;
  if (parent instanceof Box && parent !== view && parent.hasOwnHeight) parent.height = height;
}
