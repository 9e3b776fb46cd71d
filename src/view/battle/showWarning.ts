import type { IWarning, Zone } from '#combat/displays';
import { isShared, rulesIn } from '#combat/FightRules';
import { degreesOf } from '#frame/util/geometry';
import { SceneMgr } from '#world/scene/SceneMgr';
import { CircleWarning } from './CircleWarning';
import { PieWarning } from './PieWarning';
import { RectWarning } from './RectWarning';

function shapeOf(zone: Zone) {
  if (zone.shape === 'circle') return CircleWarning.createUI().setRadius(zone.radius);
  if (zone.shape === 'strip') return RectWarning.createUI().setRect(zone.length, zone.width, degreesOf(zone.angle));
  const { radius, opening, angle } = zone;
  return PieWarning.createUI().setPie(radius, degreesOf(opening), degreesOf(angle - opening / 2));
}

/** Marks on the ground where it will hurt, from the cast on: all the time there is belongs to whoever runs away. */
export function showWarning(zone: Zone, time: number): IWarning {
  const warning = shapeOf(zone).setPos(zone.x, zone.y);
  if (isShared(rulesIn(SceneMgr.it.curSceneObj))) warning.overCrowd();
  return warning.playAni(time);
}
