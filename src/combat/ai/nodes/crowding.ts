import { CellPixel } from '#frame/settings/ClientConst';
import { MapGroupData } from '#world/path/MapGroupData';
import type { Sprite } from '../../actor/Sprite';
import { crowdOf } from '../../rules/crowd';
import { calcAngle, calcDistance, type Point } from '../../rules/geometry';

/** Where one may stand around a target, seen from where he comes; radians. */
const sides = [1, -1, 2, -2, 3, -3].map(third => (third * Math.PI) / 3);
const steps = [0, CellPixel, 2 * CellPixel];

/** Whether one of his side who need not make room stands there already. */
export function isCrowded(sprite: Sprite, place: Point, now: number): boolean {
  const { camp, crushWeight, scene } = sprite;
  return (
    !!scene &&
    crowdOf(scene, now).some(
      place,
      CellPixel,
      other =>
        other !== sprite &&
        other.camp === camp &&
        other.crushWeight >= crushWeight &&
        !other.isDead() &&
        calcDistance(place, other) < CellPixel,
    )
  );
}

/** First farther away, then nearer. */
export function freePlaceAround(sprite: Sprite, target: Sprite, reach: number, now: number): Point | null {
  const from = calcAngle(target, sprite);
  for (const way of [1, -1])
    for (const step of steps) {
      const radius = reach + way * step;
      if (radius <= 0) break;
      for (const side of sides) {
        const place = { x: target.x + Math.cos(from + side) * radius, y: target.y + Math.sin(from + side) * radius };
        if (MapGroupData.it.isMovableXy(place.x, place.y, false) && !isCrowded(sprite, place, now)) return place;
      }
    }
  return null;
}
