import type { Sprite } from '#combat/actor/Sprite';
import { isFighter, monstersIn, ownHeroes } from '#combat/fighters';
import { calcDistance } from '#combat/rules/geometry';
import { isOutOfChaseRange } from '#combat/rules/opponents';
import { clock, Phase } from '#engine/clock';
import type { Panel } from '#engine/controls/Panel';
import { MapFacade } from '#world/facade/MapFacade';
import { SceneMgr } from '#world/scene/SceneMgr';
import { BossMoment } from '../battle/BossMoment';
import { clearView } from '../battle/clearView';
import { giveRoom } from '../battle/elbowRoom';
import { raiseSigns } from '../battle/raiseSigns';
import { spaceNames } from '../battle/spaceNames';

interface Point {
  x: number;
  y: number;
}

/** What a screen leaves free of the world, from each edge: pixels, and shares of its height. */
export interface FreeMiddle {
  side: number;
  top: number;
  bottom: number;
  /** A boss is looked at before the fight has begun. */
  watches?: boolean;
}

const ofMainScreen: FreeMiddle = { side: 165, top: 0.22, bottom: 0.38 };
/** Pixels, as below. A figure with its bar, beside and above the place where it stands. */
const figure = { side: 45, height: 175 };
const bossFigure = { side: 110, height: 280 };
/** Those whom many fight are larger than others. */
const heightOf = ({ isBoss, scale, display }: Sprite) =>
  isBoss ? Math.max(bossFigure.height, scale * (display?.cfgHeight ?? 0)) : figure.height;
/** So much more than there is room for may be seen of a boss and the crew that waits for him. */
const squeeze = 1.1;
/** So far it looks past the squad, and so near somebody must be to count. */
const leash = { x: 230, y: 300 };
const sight = 750;
/** Monsters who are so near are looked for: whoever stands behind a tree is seen before he strikes. */
const lookout = 450;
/** Who fights is looked for this often, and what he leaves behind is looked at for a moment; ms. */
const [interval, rest] = [120, 1600];
/** It drifts to a fight, and is back as soon as somebody walks; ms. */
const [drift, hurry] = [320, 90];

/** Keeps whoever fights in the free middle of the screen, and moves no farther than that takes. */
export class SquadCamera {
  /** Where it is going to look, beside the squad. */
  private readonly wanted: Point = { x: 0, y: 0 };
  private readonly aim: Point = { x: 0, y: 0 };
  private readonly squad: Point = { x: 0, y: 0 };
  /** The crew and whom it fights. */
  private present: readonly Sprite[] = [];
  /** The crew fights at this moment. */
  hasFight = false;
  private looked = 0;
  private fought = Number.NEGATIVE_INFINITY;
  private stop = () => {};

  constructor(
    private readonly mapWindow: () => Panel,
    private readonly free = ofMainScreen,
  ) {}

  start() {
    this.stop();
    this.stop = clock.each(Phase.Late, () => this.look());
  }

  end() {
    this.stop();
    this.reset();
  }

  /** It has been somewhere else, and comes after the squad. */
  comeFrom({ x, y }: Point) {
    const { actorPoint, aside } = MapFacade.it;
    Object.assign(aside, { x: x - actorPoint.x, y: y - actorPoint.y });
    Object.assign(this.aim, aside);
    Object.assign(this.wanted, { x: 0, y: 0 });
  }

  private reset() {
    clearView([]);
    this.hasFight = false;
    for (const point of [this.wanted, this.aim, MapFacade.it.aside]) Object.assign(point, { x: 0, y: 0 });
  }

  private look() {
    const { actorPoint, aside, mapMoving, ship, mapWindow } = MapFacade.it;
    if (mapWindow !== this.mapWindow() || mapWindow.destroyed) return; // another screen shows a fight
    if (mapMoving || ship) return this.reset();
    const isWalking = actorPoint.x !== this.squad.x || actorPoint.y !== this.squad.y;
    Object.assign(this.squad, { x: actorPoint.x, y: actorPoint.y });
    if (clock.now - this.looked >= interval) this.findFight();
    giveRoom(this.present);
    if (isWalking) Object.assign(this.wanted, { x: 0, y: 0 });
    const before = { ...aside };
    const step = 1 - Math.exp(-clock.delta / (isWalking ? hurry : drift));
    for (const side of ['x', 'y'] as const) {
      this.aim[side] += (this.wanted[side] - this.aim[side]) * (isWalking ? 1 : step);
      aside[side] += (this.aim[side] - aside[side]) * step;
      if (!this.wanted[side] && Math.abs(aside[side]) < 0.5) aside[side] = this.aim[side] = 0;
    }
    if (before.x !== aside.x || before.y !== aside.y) MapFacade.it.worldCenterPos(actorPoint);
  }

  private findFight() {
    const { now } = clock;
    this.looked = now;
    const fighters = whoFights();
    this.hasFight = fighters.length > 0;
    this.present = this.hasFight ? fighters : crewHere();
    clearView([...this.present, ...monstersNear()]);
    raiseSigns(this.present, this.hasFight);
    spaceNames();
    const boss = fighters.find(({ isBoss }) => isBoss);
    if (MapFacade.it.isCovered) BossMoment.it.wait();
    else if (boss && !boss.isFb) BossMoment.it.meet(boss);
    if (fighters.length) {
      this.fought = now;
      Object.assign(this.wanted, this.asideFor(fighters));
    } else if (now - this.fought > rest) Object.assign(this.wanted, this.asideForBoss());
  }

  private asideForBoss(): Point {
    const scene = SceneMgr.it.curSceneObj;
    const { top, bottom, watches } = this.free;
    const { actorPoint, mapWindow } = MapFacade.it;
    const room = (1 - top - bottom) * (mapWindow?.height ?? 0) * squeeze - bossFigure.height;
    const fits = (boss: Sprite) => isNear(boss) && Math.abs(boss.y - actorPoint.y) < room;
    const boss = watches && scene && monstersIn(scene).find(each => each.isBoss && fits(each));
    return boss && this.present.length ? this.asideFor([...this.present, boss]) : { x: 0, y: 0 };
  }

  /**
   * From where it looks now, as little as brings all of them into the free part; if there is a boss, him and the leader.
   * Whoever has stayed so far behind that he cannot be seen beside the leader is left alone.
   */
  private asideFor(all: readonly Sprite[]): Point {
    const { free } = this;
    const { actorPoint, mapWindow } = MapFacade.it;
    const { width = 0, height = 0 } = mapWindow ?? {};
    const [leader] = all;
    const boss = all.find(({ isBoss }) => isBoss);
    const room = {
      x: width - 2 * (free.side + figure.side),
      y: (1 - free.top - free.bottom) * height - figure.height,
    };
    const isBeside = ({ x, y }: Sprite) => Math.abs(x - leader.x) <= room.x && Math.abs(y - leader.y) <= room.y;
    const fighters = boss ? [leader, boss] : all.filter(isBeside);
    const sideOf = ({ isBoss }: Sprite) => (isBoss ? bossFigure : figure).side;
    const left = fighters.map(each => each.x - actorPoint.x - sideOf(each));
    const right = fighters.map(each => each.x - actorPoint.x + sideOf(each));
    const down = fighters.map(({ y }) => y - actorPoint.y);
    const heads = fighters.map(each => each.y - actorPoint.y - heightOf(each));
    const x = shift(
      this.wanted.x,
      [Math.min(...left), Math.max(...right)],
      [free.side - width / 2, width / 2 - free.side],
    );
    const y = shift(
      this.wanted.y,
      [Math.min(...heads), Math.max(...down)],
      [(free.top - 0.5) * height, (0.5 - free.bottom) * height],
    );
    return { x: within(x, leash.x), y: within(y, leash.y) };
  }
}

const within = (value: number, reach: number) => Math.min(reach, Math.max(-reach, value));

/** Moves a view so that it shows a stretch; one that is too long lies in its middle. */
function shift(present: number, [from, to]: readonly number[], [low, high]: readonly number[]): number {
  if (to - from > high - low) return (from + to - low - high) / 2;
  return Math.min(from - low, Math.max(to - high, present));
}

const isNear = (sprite: Sprite, reach = sight) =>
  !sprite.isDead() && calcDistance(MapFacade.it.actorPoint, sprite) < reach;

/** The living crew. Some may wait on the islands while others play an instance. */
function crewHere(): Sprite[] {
  const scene = SceneMgr.it.curSceneObj;
  const isHere = ({ context }: Sprite) => (context?.insType ?? null) === scene?.context.insType;
  return ownHeroes().filter(hero => isHere(hero) && isNear(hero));
}

function monstersNear(): Sprite[] {
  const scene = SceneMgr.it.curSceneObj;
  return scene ? monstersIn(scene).filter(monster => isNear(monster, lookout)) : [];
}

/** Whom somebody is after; nobody from whom he has already gone away too far. */
function aimOf(sprite: Sprite): Sprite | null {
  const { target } = sprite.spriteAiComponent;
  return isOutOfChaseRange(sprite, target) ? null : target;
}

/** The living crew and all whom it fights; nobody when there is peace. */
export function whoFights(): Sprite[] {
  const scene = SceneMgr.it.curSceneObj;
  if (!scene) return [];
  const crew = crewHere();
  const foes = new Set<Sprite>();
  for (const hero of crew) {
    const foe = aimOf(hero);
    if (foe && isFighter(foe)) foes.add(foe);
  }
  for (const monster of monstersIn(scene)) if (aimOf(monster)?.selfActor) foes.add(monster);
  const near = [...foes].filter(foe => isNear(foe));
  return near.length ? [...crew, ...near] : [];
}
