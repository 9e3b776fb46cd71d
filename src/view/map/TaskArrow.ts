import { calcAngular } from '#combat/rules/geometry';
import { clock } from '#engine/clock';
import { Image } from '#engine/controls/Image';
import type { Node } from '#engine/Node';
import { Second } from '#frame/settings/ClientConst';
import { MapFacade } from '#world/facade/MapFacade';

interface Point {
  x: number;
  y: number;
}

const skin = 'ui/ins/way-loot.png';
const [width, height] = [54, 40];
/** How far from the squad it stands; pixels, as below. */
const ring = 150;
/** Whoever is so near sees it himself. */
const near = 260;
/** It points along the way that leads there, to where one is after so many pixels; looked for this often; ms. */
const [ahead, interval] = [300, 400];
/** Nobody looks for it any longer. */
const patience = 90 * Second;

/** Points from the squad to what the camera has shown last, until one is there. */
export class TaskArrow {
  private readonly image = Object.assign(new Image(), { skin, width, height, mouseEnabled: false, visible: false });
  private goal: Point | null = null;
  private next: Point | null = null;
  private looked = Number.NEGATIVE_INFINITY;
  private until = 0;

  /** It rests while something else is more important. */
  constructor(
    private readonly layer: () => Node | null,
    private readonly isBusy: () => boolean,
  ) {
    this.image.pivot.set(width / 2, height / 2);
  }

  pointTo(goal: Point) {
    const layer = this.layer();
    if (!layer || layer.destroyed || this.image.destroyed) return;
    this.goal = goal;
    this.looked = Number.NEGATIVE_INFINITY;
    this.until = clock.now + patience;
    layer.addChild(this.image);
    clock.frameLoop(1, this, this.turn);
  }

  private turn() {
    const { goal, image } = this;
    const { actorPoint, mapMoving } = MapFacade.it;
    if (!goal || image.destroyed) return clock.clear(this, this.turn);
    if (clock.now - this.looked >= interval) {
      this.looked = clock.now;
      this.next = alongTheWay(actorPoint, goal);
    }
    const next = this.next ?? goal;
    const way = Math.atan2(next.y - actorPoint.y, next.x - actorPoint.x);
    if (clock.now > this.until || Math.hypot(goal.x - actorPoint.x, goal.y - actorPoint.y) < near) return this.end();
    image.visible = !mapMoving && !this.isBusy();
    image.position.set(actorPoint.x + ring * Math.cos(way), actorPoint.y - 60 + ring * Math.sin(way));
    image.angle = calcAngular(actorPoint, next) + 90;
  }

  end() {
    this.goal = null;
    clock.clear(this, this.turn);
    if (!this.image.destroyed) this.image.removeSelf();
  }
}

/** Over the bridge, and not over the water. Straight there where no way is known. */
function alongTheWay(from: Point, goal: Point): Point {
  let left = ahead;
  let last = from;
  for (const point of MapFacade.it.findPathPos(from, goal, false)) {
    left -= Math.hypot(point.x - last.x, point.y - last.y);
    if (left <= 0) return point;
    last = point;
  }
  return goal;
}
