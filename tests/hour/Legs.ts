import type { MonsterSprite } from '#combat/actor/MonsterSprite';
import { monstersIn } from '#combat/fighters';
import { stage } from '#engine/Stage';
import { MapFacade } from '#world/facade/MapFacade';
import { SceneMgr } from '#world/scene/SceneMgr';
import { type Control, isGround } from './eyes';
import type { PlayedGame } from './PlayedGame';

export interface Point {
  x: number;
  y: number;
}

/** Longest way on one tap, how near is near, and how closely he looks along a way; pixels. */
const [stride, near, step] = [330, 60, 16];
/** From here on the crew fights by itself. */
const inReach = 150;
/** The part of the screen that shows only the world. */
const world = { left: 130, right: 590, top: 330, bottom: 1000 };
/** A boss is as strong as others so many levels above. */
const bossPride = 10;
/** A level more is worth such a detour. */
const detour = 500;

const distance = (one: Point, other: Point) => Math.hypot(one.x - other.x, one.y - other.y);

/** Walks by short taps on the ground. Of the world it knows what anybody sees: where one can go, and who is about. */
export class Legs {
  constructor(private readonly game: PlayedGame) {}

  /** The screen's pixels less the world's. */
  private get offset(): Point {
    return MapFacade.it.objLayer!.toGlobal({ x: 0, y: 0 });
  }

  placeOf({ x, y }: Point): Point {
    return MapFacade.it.objLayer!.toLocal({ x, y });
  }

  /** The sign over somebody who stands at that place. */
  signAt(place: Point, seen: readonly Control[]): Control | undefined {
    const { actorPoint } = MapFacade.it;
    const { x, y } = this.offset;
    if (distance(place, actorPoint) > 250) return undefined;
    const [left, foot] = [place.x + x, place.y + y];
    return seen.find(each => {
      const [middle, height] = [each.x + each.width / 2, foot - each.y - each.height / 2];
      return !each.name.startsWith('fn#') && Math.abs(middle - left) < 90 && height > -60 && height < 340;
    });
  }

  async goTo(goal: Point) {
    const { actorPoint: here } = MapFacade.it;
    if (distance(goal, here) < near) return this.game.pass(2000);
    const way = MapFacade.it.findPathPos(here, goal, false);
    const { x, y } = this.farthest([{ x: here.x, y: here.y }, ...(way.length ? way : [goal])]);
    stage.input.down(x, y);
    stage.input.up(x, y);
    await this.game.pass(1200);
  }

  /** The last place of a way that can be tapped on this screen. */
  private farthest(way: readonly Point[]): Point {
    const { offset } = this;
    const isFree = (x: number, y: number) =>
      x > world.left && x < world.right && y > world.top && y < world.bottom && isGround(x, y);
    let last: Point = { x: way[0].x + offset.x, y: way[0].y + offset.y };
    for (let leg = 1, walked = 0; leg < way.length && walked < stride; leg++) {
      const [from, to] = [way[leg - 1], way[leg]];
      const length = distance(from, to);
      for (let done = step; done <= length && walked < stride; done += step, walked += step) {
        const x = from.x + ((to.x - from.x) * done) / length + offset.x;
        const y = from.y + ((to.y - from.y) * done) / length + offset.y;
        if (isFree(x, y)) last = { x, y };
      }
    }
    return last;
  }

  private get foes(): MonsterSprite[] {
    const scene = SceneMgr.it.curSceneObj;
    return scene ? monstersIn(scene).filter(each => !each.isDead()) : [];
  }

  /** People stand about, and nobody fights. */
  get isPeaceful(): boolean {
    return !this.foes.length && !!SceneMgr.it.curSceneObj?.npcList.length;
  }

  /** Goes up to whoever is not too strong; where there is no choice, to everybody. */
  async hunt(level = Number.POSITIVE_INFINITY) {
    const { actorPoint: here } = MapFacade.it;
    const levelOf = (each: MonsterSprite) => each.ref?.level ?? 0;
    const effort = (each: MonsterSprite) => distance(each, here) + detour * levelOf(each);
    const [prey] = this.foes
      .filter(each => levelOf(each) + (each.isBoss ? bossPride : 0) <= level)
      .sort((one, other) => effort(one) - effort(other));
    if (prey && distance(prey, here) > inReach) await this.goTo(prey);
    else await this.game.pass(3000);
  }
}
