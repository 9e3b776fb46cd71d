import type { Sprite } from '#combat/actor/Sprite';
import { monstersIn } from '#combat/fighters';
import { CellPixel } from '#frame/settings/ClientConst';
import { cellOf } from '#frame/util/geometry';
import { MapFacade } from '#world/facade/MapFacade';
import { AutoPathMgr } from '#world/path/AutoPathMgr';
import { MapGroupData } from '#world/path/MapGroupData';
import type { Scene } from '#world/scene/Scene';
import { SceneMgr } from '#world/scene/SceneMgr';
import { waysOut } from './waysOut';

interface Point {
  x: number;
  y: number;
}

/** Somebody who taps a tree means the place before it; so far around a tap a free one is looked for, in cells. */
const reach = 4;
/** Nobody sets out for a shore that is as near as this; in cells. */
const arm = 3;

/** Where a boss is tapped, and how far before him the squad stops, which would hide him; pixels, as below. */
const boss = { width: 190, height: 220, distance: 200 };
/**
 * Whoever goes to somebody, or to a house, stands beside and a little before him, and not behind his back; or straight before
 * him where it is narrow, as on a pier.
 */
const [beside, before] = [{ x: 92, y: 40 }, 110];
/** Tasks name the place where somebody stands, to a cell or so, and not his body. */
const feet = 48;

/** Sends the squad to a place on the map, or to whoever stands there, if a way leads there. A chest beside it opens. */
export function walkTo(tapped: Point) {
  const { actorPoint } = MapFacade.it;
  const scene = SceneMgr.it.curSceneObj;
  if (scene?.context?.insType && scene.myActorsAllDead) return; // they will stand up elsewhere
  if (scene?.boxList.some(box => box.tap(tapped.x, tapped.y))) return;
  const target = beforeBoss(tapped, actorPoint) ?? besidePerson(tapped, actorPoint) ?? tapped;
  if (cellOf(target.x) === cellOf(actorPoint.x) && cellOf(target.y) === cellOf(actorPoint.y)) return;
  const places = isFree(target) ? [target] : placesAround(target);
  for (const place of [...places, ...shoresBefore(target, actorPoint)]) {
    const path = MapFacade.it.findPathPos(actorPoint, place, false);
    if (!path.length || !isInSight(actorPoint, path)) continue;
    AutoPathMgr.it.findPathMoveTo(SceneMgr.it.curScene, place, undefined, false, path);
    return;
  }
}

/** Those that lie side by side: below the place of a fight the islands are still there, and who stands on them is not meant. */
function scenesHere(): Scene[] {
  const { sceneMap, curSceneObj } = SceneMgr.it;
  return sceneMap.values.filter(({ ref }) => ref.group === curSceneObj?.ref.group);
}

function beforeBoss({ x, y }: Point, from: Point): Point | undefined {
  const isTapped = (foe: Sprite) =>
    foe.isBoss && !foe.isDead() && Math.abs(x - foe.x) < boss.width / 2 && y > foe.y - boss.height && y < foe.y + feet;
  const foe = scenesHere().flatMap(monstersIn).find(isTapped);
  if (!foe) return;
  const at = (distance: number) => {
    const share = Math.min(1, distance / Math.hypot(from.x - foe.x, from.y - foe.y));
    return { x: foe.x + (from.x - foe.x) * share, y: foe.y + (from.y - foe.y) * share };
  };
  // From beyond the border of his scene nobody can fight him.
  const isThere = (place: Point) => MapFacade.it.getSceneId(place.x, place.y) === foe.scene?.ref.refId;
  return [boss.distance, boss.distance / 2, 0].map(at).find(isThere) ?? at(boss.distance);
}

function besidePerson({ x, y }: Point, from: Point): Point | undefined {
  const people = scenesHere().flatMap(({ npcList }) => npcList);
  const who = people.find(
    each => each.visible && Math.abs(x - each.x) < each.width / 2 && y > each.y - each.height && y < each.y + feet,
  );
  if (!who) return;
  waysOut.tell(who.refId);
  const side = from.x < who.x ? -beside.x : beside.x;
  const places = [
    { x: who.x + side, y: who.y + beside.y },
    { x: who.x - side, y: who.y + beside.y },
    { x: who.x, y: who.y + before },
  ];
  return places.find(isFree) ?? places[0];
}

const isFree = ({ x, y }: Point) => MapFacade.it.isMovableTilePos(cellOf(x), cellOf(y), true);

/** No way leads there, as to an isle: the shores on the line to it, the nearest to it first. */
function shoresBefore(target: Point, from: Point): Point[] {
  const shores: Point[] = [];
  const steps = Math.ceil(Math.hypot(target.x - from.x, target.y - from.y) / CellPixel);
  let isWater = !isFree(target);
  for (let step = 1; step < steps - arm; step++) {
    const at = (one: number, other: number) => one + ((other - one) * step) / steps;
    const place = { x: at(target.x, from.x), y: at(target.y, from.y) };
    if (isFree(place) && isWater) shores.push(place);
    isWater = !isFree(place);
  }
  return shores.slice(0, 3);
}

/** Ways are found through fog as well, but nobody may go there. */
function isInSight(start: Point, path: readonly Point[]): boolean {
  let from = start;
  for (const to of path) {
    const steps = Math.ceil(Math.hypot(to.x - from.x, to.y - from.y) / (CellPixel / 2));
    for (let step = 1; step <= steps; step++) {
      const at = (one: number, other: number) => cellOf(one + ((other - one) * step) / steps);
      if (!MapGroupData.it.isRegionUnlock(at(from.x, to.x), at(from.y, to.y))) return false;
    }
    from = to;
  }
  return true;
}

/** The free cells around it, the nearest first. */
function placesAround({ x, y }: Point): Point[] {
  const [column, row] = [cellOf(x), cellOf(y)];
  const places: (Point & { distance: number })[] = [];
  for (let across = -reach; across <= reach; across++)
    for (let down = -reach; down <= reach; down++) {
      if (!MapFacade.it.isMovableTilePos(column + across, row + down, true)) continue;
      const place = MapGroupData.it.getMapPositionByTilePos(column + across, row + down, true);
      places.push({ ...place, distance: Math.hypot(place.x - x, place.y - y) });
    }
  return places.sort((one, other) => one.distance - other.distance);
}
