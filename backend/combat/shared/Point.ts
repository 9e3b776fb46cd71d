/** Of a map; pixels. */
export interface Point {
  x: number;
  y: number;
}

/** `Math.hypot` is many times slower, and captains ask this all the time. */
export function distance(one: Point, other: Point): number {
  const [x, y] = [one.x - other.x, one.y - other.y];
  return Math.sqrt(x * x + y * y);
}
