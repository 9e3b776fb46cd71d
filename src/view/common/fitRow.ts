import type { List } from '#engine/controls/List';

/** Makes a row as wide as what is in it, up to `most` cells: a short one then stands in the middle of its place. */
export function fitRow(list: List, most: number) {
  const [cell] = list.cells;
  if (cell) list.width = Math.min(list.length, most) * (cell.width + list.spaceX);
}
