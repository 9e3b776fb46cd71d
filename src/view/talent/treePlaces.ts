/** Where things hang on the tree of talents: places are the middles of their pictures, from the panel's upper edge. */
const perRow = 3;
export const rowHeight = 262;
/** From the left edge to the right one; every second row is climbed the other way. */
const columns = [176, 334, 492];
const firstRow = 210;

export const levelX = 4;
export const blossomX = 642;
/** From the lowest row to the ground. */
export const root = 150;

export interface Place {
  x: number;
  y: number;
}

/** The last node hangs at the upper left, and from there the chain winds down to the first. */
export function placeOf(refId: number, count: number): Place {
  const fromTop = count - refId;
  const row = Math.floor(fromTop / perRow);
  const column = fromTop % perRow;
  return { x: columns[row % 2 ? perRow - 1 - column : column], y: firstRow + row * rowHeight };
}

/** It is the last of its row on the way down. */
export const endsRow = (refId: number, count: number): boolean => (count - refId) % perRow === perRow - 1;
