import { CellPixel } from '#frame/settings/ClientConst';

interface Point {
  x: number;
  y: number;
}

/** What becomes of a step: nothing, the step itself, or one towards the point that was found beside it. */
export enum Step {
  None = 0,
  Ahead = 1,
  Aside = 2,
}

/** A little off the straight line still counts as straight. */
const slant = 0.1;

const signOf = (share: number) => (share > slant ? 1 : share < -slant ? -1 : 0);

/**
 * Where the squad may go from a point in the direction of the joystick. Against a wall it slides along: up or down, then
 * to the side, then round the corner that the angle points to.
 */
export function slide(
  { x, y }: Point,
  cos: number,
  sin: number,
  radian: number,
  isFree: (column: number, row: number) => boolean,
  out: Point,
): Step {
  const column = Math.floor(x / CellPixel);
  const row = Math.floor(y / CellPixel);
  const ahead = column + signOf(cos);
  const beyond = row + signOf(sin);
  if (isFree(ahead, beyond)) return Step.Ahead;

  const isNew = (toColumn: number, toRow: number) => toColumn !== column || toRow !== row;
  const goTo = (toColumn: number, toRow: number): Step => {
    out.x = toColumn * CellPixel + CellPixel / 2;
    out.y = toRow * CellPixel + CellPixel / 2;
    return Step.Aside;
  };
  // Of the two, the first that is free counts, even if it is the cell where the squad stands.
  const straight = isFree(column, beyond) ? [column, beyond] : isFree(ahead, row) ? [ahead, row] : null;
  if (straight && isNew(straight[0], straight[1])) return goTo(straight[0], straight[1]);

  if (radian < -Math.PI || radian >= Math.PI) return Step.None;
  const across = radian >= -Math.PI / 2 && radian < Math.PI / 2 ? 1 : -1;
  const down = radian >= 0 ? 1 : -1;
  if (isNew(ahead, row + down) && isFree(ahead, row + down)) return goTo(ahead, row + down);
  return isFree(column + across, beyond) ? goTo(column + across, beyond) : Step.None;
}
