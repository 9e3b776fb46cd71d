import { Skeleton } from '#engine/animation/Skeleton';
import { clock, Phase } from '#engine/clock';
import { Node } from '#engine/Node';
import { animIdle, animMove } from '#frame/settings/ClientConst';
import { cast } from '#world/cast';
import { MapFacade } from '#world/facade/MapFacade';
import { SceneMgr } from '#world/scene/SceneMgr';

/** Nearer than this he has not moved. */
const still = 0.5;

/** Walks for the squad as long as it has no heroes. */
export class Marker extends Node {
  private readonly body = new Skeleton();
  private stopFollowing: (() => void) | null = null;
  private stood = 0;

  constructor() {
    super();
    this.name = 'marker';
    this.mouseEnabled = false;
    this.addChild(this.body);
    this.body.load('spine/hero/honglong.sk');
    this.body.play(animIdle);
  }

  protected override onShow() {
    this.stopFollowing = clock.each(Phase.Late, () => this.follow());
  }

  protected override onHide() {
    this.stopFollowing?.();
  }

  private follow() {
    this.visible = !cast.heroes().length;
    const { x, y, dir } = MapFacade.it.actorPoint;
    const isWalking = this.visible && Math.hypot(x - this.x, y - this.y) > still;
    this.stood = isWalking ? 0 : this.stood + clock.delta;
    if (isWalking) {
      SceneMgr.it.syncPositionLater();
      this.position.set(x, y);
      this.zOrder = y;
      if (Math.abs(Math.cos(dir)) > 0.1) this.scaleX = Math.cos(dir) < 0 ? 1 : -1;
    }
    const animation = this.stood < 60 ? animMove : animIdle;
    if (this.body.animationName !== animation) this.body.play(animation);
  }
}
