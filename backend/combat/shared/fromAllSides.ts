import type { Crew } from './Crew';
import type { Point } from './Point';

const far = [
  [0, -420],
  [420, 60],
  [-420, 60],
];

/** Where a beast lies that many hunt: in the middle of the sandbank, and of nobody's rock. */
export const den: Point = { x: 1024, y: 1152 };

/**
 * Where crews begin who fight one beast: the captains walk past it and stand where a player sees them, who comes from
 * below.
 */
export const fromAllSides =
  ({ x, y }: Point) =>
  ({ id, captain }: Crew): Point | null => {
    const [right, down] = far[id % far.length];
    return captain ? { x: x + right, y: y + down } : null;
  };
