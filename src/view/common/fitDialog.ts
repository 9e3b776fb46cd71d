import type { List } from '#engine/controls/List';
import type { Node } from '#engine/Node';

/** Heights that the scenes have given to a dialog and its list. */
const given = new WeakMap<Node, [dialog: number, list: number]>();

function heightOfRows(list: List): number {
  const last = list.length - 1;
  if (last < 0) return 0;
  const size = list.itemSize?.(list.getItem(last), last) ?? list.cells[0]?.height ?? 0;
  return list.getScrollValAt(last) + size;
}

/**
 * A dialog is no higher than the rows of its list need, and no higher than its scene has it. `least` is the room that an
 * empty list has for its words. Again whenever the rows change.
 */
export function fitDialog(dialog: Node, list: List, least = 0) {
  const [dialogHeight, listHeight] = given.get(dialog) ?? [dialog.height, list.height];
  given.set(dialog, [dialogHeight, listHeight]);
  const height = Math.min(listHeight, heightOfRows(list) || least);
  // A box around the list holds what is shown in place of its rows.
  const room = list.parent as Node;
  if (room !== dialog && room.hasOwnHeight) room.height = height;
  list.height = height;
  dialog.height = dialogHeight - listHeight + height;
}
