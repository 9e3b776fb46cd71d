import { EActorState } from '#combat/enums';
import type { ISprite } from '#combat/ISprite';
import { calcDistance } from '#combat/rules/geometry';
import { clock } from '#engine/clock';
import { Second } from '#frame/settings/ClientConst';
import { MapFacade } from '#world/facade/MapFacade';
import { AutoPathMgr } from '#world/path/AutoPathMgr';
import type { Scene } from '#world/scene/Scene';

/** From there the whole squad sees him, and does not stand on his feet. */
const near = 210;
/** Whoever has a step or two to go stays where he is. */
const far = near + 60;

/** Nobody runs into a crowd of enemies before his mates; ms, as below. */
const courage = 4 * Second;
/** So long a squad stays where the player has led it, out of a blow or to get its breath. */
const patience = 5 * Second;

const bossOf = (scene: Scene): Goal | null => scene.findBossSprite();

type Goal = Pick<ISprite, 'x' | 'y' | 'isDead'>;

/**
 * Where many fight one boss, or each other, the squad goes up to its enemy by itself, and again some time after the player
 * has led it away.
 */
export class WalkUp {
  private scene: Scene | null = null;
  /** Until then it stays where it is. */
  private since = 0;
  private isGoing = false;
  private enemy: (scene: Scene) => Goal | null = bossOf;

  start(scene: Scene, enemy = bossOf) {
    this.scene = scene;
    this.enemy = enemy;
    clock.loop(Second, this, this.look);
    this.since = clock.now + (enemy === bossOf ? 0 : courage);
    this.look();
  }

  stop() {
    clock.clear(this, this.look);
    if (this.scene && AutoPathMgr.it.isAutoPath) AutoPathMgr.it.stop();
    this.scene = null;
  }

  /** The player leads the squad himself, or no longer. */
  yield(isLed: boolean) {
    if (this.scene && isLed && AutoPathMgr.it.isAutoPath) AutoPathMgr.it.stop();
    this.since = isLed ? Number.POSITIVE_INFINITY : clock.now + patience;
  }

  private look() {
    const { scene } = this;
    if (AutoPathMgr.it.isAutoPath) {
      if (!this.isGoing) this.since = clock.now + patience; // to where the player has tapped
      return;
    }
    this.isGoing = false;
    if (clock.now < this.since) return;
    const boss = scene && this.enemy(scene);
    if (!scene || scene.context.pause || !boss || boss.isDead()) return;
    const living = scene.myActors.filter(hero => !hero.isDead());
    if (!living.length || living.some(hero => !hero.isStateOf(EActorState.Idle))) return;
    const from = MapFacade.it.actorPoint;
    const distance = calcDistance(from, boss);
    if (distance <= far) return;
    const share = near / distance;
    const place = { x: boss.x + (from.x - boss.x) * share, y: boss.y + (from.y - boss.y) * share };
    const way = MapFacade.it.findPathPos(from, place, false);
    this.isGoing = way.length > 0;
    if (this.isGoing) AutoPathMgr.it.findPathMoveTo(scene.ref.refId, place, undefined, false, way);
  }
}
