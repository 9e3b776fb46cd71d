import type { List } from '#engine/controls/List';
import type { Node } from '#engine/Node';
import type { View } from '#engine/scene/View';
import { UIUtil } from '#frame/ui/UIUtil';

/** Gives a part of a window the height that it needs. The window, whose frame hangs on its edges, shrinks or grows with it. */
export function fitWindow(view: View, part: Node, height: number) {
  view.height += height - part.height;
  part.height = height;
}

/** The same for a filled list, which gets no higher than it is in the scene. */
export function fitList(view: View, list: List) {
  const { height } = list;
  UIUtil.setListSize(list);
  list.height = Math.min(list.height, height);
  view.height += list.height - height;
}
