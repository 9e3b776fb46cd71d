import { random } from '#engine/random';
import { CellPixel } from '../settings/ClientConst';

export interface Point {
  x: number;
  y: number;
}

/** The column or row of the map in which a place lies. */
export const cellOf = (length: number) => Math.floor(length / CellPixel);

export const degreesOf = (radian: number) => (radian * 180) / Math.PI;

export const calculateDistance = (one: Point, other: Point) => Math.hypot(other.x - one.x, other.y - one.y);

export const isPointInsideCircle = (point: Point, center: Point, radius: number) =>
  calculateDistance(point, center) <= radius;

/** The point at that distance from one towards the other. */
export function scalePoint(from: Point, towards: Point, distance: number): Point {
  const whole = calculateDistance(from, towards);
  if (!whole) return { ...from };
  const share = distance / whole;
  return { x: from.x + (towards.x - from.x) * share, y: from.y + (towards.y - from.y) * share };
}

/** At an angle in degrees. */
export function calculatePoint(center: Point, degrees: number, distance: number): Point {
  const angle = (degrees * Math.PI) / 180;
  return { x: center.x + Math.cos(angle) * distance, y: center.y + Math.sin(angle) * distance };
}

/** Anywhere in a disc, as likely here as there. */
export const generateRandomPoint = (center: Point, radius: number): Point =>
  calculatePoint(center, random() * 360, Math.sqrt(random()) * radius);
