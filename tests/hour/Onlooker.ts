import { onTestFinished } from 'vitest';
import type { Sprite } from '#combat/actor/Sprite';
import { heroesIn, isHero, monstersIn } from '#combat/fighters';
import { LayoutMgr } from '#combat/layout/LayoutMgr';
import { calcDistance } from '#combat/rules/geometry';
import { canAtk, isAloof } from '#combat/rules/opponents';
import { clock } from '#engine/clock';
import { MapFacade } from '#world/facade/MapFacade';
import { MapGroupData } from '#world/path/MapGroupData';
import type { Scene } from '#world/scene/Scene';
import { SceneMgr } from '#world/scene/SceneMgr';

/** He looks this often, and nothing may be wrong for so long; ms. */
const [interval, patience] = [500, 6000];
/** Who has gone so far has done something; pixels, as below. */
const stride = 150;
/** So near a foe is anybody's business, and so near is one who strikes him: heroes go 350 to fight. */
const [near, inSight] = [250, 340];
/** Nobody goes farther from the crew's middle to fight; and nobody's place is where the fights around it are out of reach. */
const range = 600;

/** Whoever stops on his way round a corner may stand so deep in it; pixels. */
const edge = 24;
const sides = [
  [0, 0],
  [edge, 0],
  [-edge, 0],
  [0, edge],
  [0, -edge],
] as const;

/** What is known of somebody: where he stood when he last did something, and since when what has been as it is. */
interface Known {
  x: number;
  y: number;
  blow: number;
  idle: number;
  away: number;
  stuck: number;
}

/** Watches whoever fights on the screen, wherever the player is, and notes what should not be. */
export class Onlooker {
  /** The first case of each kind, and who it was. */
  readonly faults = new Map<string, string>();
  private fight = '';
  private known = new Map<Sprite, Known>();
  private present = new Set<number>();
  private past = new Set<number>();

  constructor() {
    clock.loop(interval, this, this.look);
    onTestFinished(() => clock.clearAll(this));
  }

  /** Whoever stood in the last fight has no business in this one. */
  begin(fight: string) {
    this.fight = fight;
    this.past = this.present;
    this.present = new Set();
  }

  note(fault: string, details: unknown) {
    const key = `${this.fight}: ${fault}`;
    if (!this.faults.has(key)) this.faults.set(key, String(details));
  }

  private look() {
    const { known } = this;
    this.known = new Map();
    const scene = SceneMgr.it.curSceneObj;
    if (!scene || !isOn(scene)) return;
    const all = [...heroesIn(scene), ...monstersIn(scene)].filter(each => !each.isDead() && !each.isHideAndStop());
    for (const each of all) {
      if (scene.context.isFb && !each.selfActor) this.present.add(each.getID());
      if (MapFacade.it.inMapWindow(each.x, each.y)) this.judge(each, all, known.get(each));
    }
  }

  private judge(sprite: Sprite, all: readonly Sprite[], before?: Known) {
    const { now } = clock;
    const { x, y, selfActor, hpInfo, context } = sprite;
    const { it } = MapGroupData;
    const blow = Math.max(context?.lastAttackTime ?? 0, context?.lastLootTime ?? 0);
    const isIdle =
      before?.blow === blow && calcDistance(before, sprite) < stride && !sprite.isStunned() && hasFoe(sprite, all);
    const { actorPoint } = MapFacade.it;
    const place = LayoutMgr.it.actorPoint(sprite.getID());
    const isAway =
      selfActor && (calcDistance(place, actorPoint) > sprite.pursue || calcDistance(sprite, actorPoint) > range);
    const isStuck =
      !it.checkOutSide(it.getTilePositionByMapPos(x, y)) ||
      !sides.some(([across, down]) => it.isMovableXy(x + across, y + down));
    const next = {
      ...(isIdle ? before : { x, y, blow, idle: now }),
      away: (isAway && before?.away) || now,
      stuck: (isStuck && before?.stuck) || now,
    };
    this.known.set(sprite, next);
    const life = hpInfo?.getHp() ?? Number.NaN;
    const wrong = {
      'does nothing': now - next.idle > patience,
      'has left the crew': now - next.away > patience,
      'stands in a wall': now - next.stuck > patience,
      'has a life that is no number': !(life > 0 && life <= hpInfo!.getMaxHp()),
      'is left from the last fight': this.past.has(sprite.getID()),
    };
    const who = selfActor ? 'an own hero' : isHero(sprite) ? 'a hero of others' : 'a monster';
    const { target } = sprite.spriteAiComponent;
    const details = `${sprite.id} at ${Math.round(x)}, ${Math.round(y)}, life ${life}, target ${target?.id}`;
    for (const [fault, isSo] of Object.entries(wrong))
      if (isSo) this.note(`${who} ${fault}`, `${details}, after ${Math.round(now / 1000)} s`);
  }
}

/** By the rules nobody fights while the squad stands on safe ground. */
const isOn = ({ context }: Scene) =>
  !context.pause &&
  !MapFacade.it.inSafeArea &&
  !MapFacade.it.mapMoving &&
  (!context.isFb || (!!context.startTime && !context.endTime));

const hasFoe = (sprite: Sprite, all: readonly Sprite[]): boolean =>
  all.some(other => {
    if (!canAtk(sprite, other) || isAloof(sprite, other)) return false;
    const { target } = other.spriteAiComponent;
    return calcDistance(sprite, other) < (target === sprite ? inSight : near);
  });
