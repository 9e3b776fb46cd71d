// Shapes of land. A shape tells for each place how far inside it lies, in tiles: 0 at its edge, below 0 outside.
import { hills } from '../figures/ground/noise';

export type Shape = (x: number, y: number) => number;

export const round = (x: number, y: number, radiusX: number, radiusY = radiusX): Shape => {
  const reach = Math.min(radiusX, radiusY);
  return (atX, atY) => (1 - Math.hypot((atX - x) / radiusX, (atY - y) / radiusY)) * reach;
};

/** A way through all the points, `width` wide. */
export const way =
  (width: number, ...points: readonly (readonly [x: number, y: number])[]): Shape =>
  (x, y) => {
    let nearest = Number.POSITIVE_INFINITY;
    for (let index = 1; index < points.length; index++) {
      const [[fromX, fromY], [toX, toY]] = [points[index - 1], points[index]];
      const [byX, byY] = [toX - fromX, toY - fromY];
      const share = Math.min(1, Math.max(0, ((x - fromX) * byX + (y - fromY) * byY) / (byX ** 2 + byY ** 2)));
      nearest = Math.min(nearest, Math.hypot(x - fromX - share * byX, y - fromY - share * byY));
    }
    return width / 2 - nearest;
  };

export const box =
  (left: number, top: number, width: number, height: number): Shape =>
  (x, y) =>
    Math.min(x - left, left + width - x, y - top, top + height - y);

/** All of them; where two meet they flow together. */
export const join =
  (...shapes: readonly Shape[]): Shape =>
  (x, y) => {
    let sum = -1e9;
    for (const shape of shapes) sum = softMax(sum, shape(x, y));
    return sum;
  };

/** The first shape without the others. */
export const without =
  (shape: Shape, ...holes: readonly Shape[]): Shape =>
  (x, y) =>
    Math.min(shape(x, y), ...holes.map(hole => -hole(x, y)));

/** Bends the edge by up to so many tiles in and out. */
export const ragged =
  (shape: Shape, by = 1.6, seed = 1): Shape =>
  (x, y) =>
    shape(x, y) + by * 2 * (0.65 * hills(x / 64, y / 64, 13, seed) + 0.35 * hills(x / 64, y / 64, 29, seed + 1) - 0.5);

export const moved =
  (shape: Shape, byX: number, byY: number): Shape =>
  (x, y) =>
    shape(x - byX, y - byY);

export const nowhere: Shape = () => -1e9;

function softMax(one: number, other: number): number {
  const reach = 1.5;
  const near = Math.max(0, reach - Math.abs(one - other)) / reach;
  return Math.max(one, other) + (near * near * reach) / 4;
}
