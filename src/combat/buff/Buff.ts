import { Dictionary } from '#frame/containers/Dictionary';
import { nextId } from '#frame/util/PoolVO';
import type { Sprite } from '../actor/Sprite';
import { SpriteHold } from '../SpriteHold';
import type { BuffRef } from '../skill/skillRefs';
import { BuffMgr } from './BuffMgr';

/** One buff on one sprite. Times are the server's, in ms. */
export class Buff {
  readonly id = String(nextId());
  layer = 1;
  lastTickTime: number;
  /** What it adds to attributes. */
  readonly attrs = new Dictionary<number>();
  private readonly source: SpriteHold;

  constructor(
    readonly ref: BuffRef,
    from: Sprite,
    readonly to: Sprite,
    readonly skillId: number,
    readonly skillEffectId: number,
    public attachTime: number,
  ) {
    this.source = new SpriteHold(from);
    this.lastTickTime = attachTime;
  }

  /** Who gave it; null when he is gone for good. */
  get from(): Sprite | null {
    return this.source.get();
  }

  getType(): number {
    return this.ref.effectType;
  }

  getGroup(): number {
    return this.ref.group;
  }

  /** False when he withstands it. */
  attach(): boolean {
    return BuffMgr.it.attach(this);
  }

  detach() {
    BuffMgr.it.detach(this);
  }

  tick(now: number) {
    const { interval } = this.ref;
    if (!interval || now - this.lastTickTime < interval) return;
    this.lastTickTime = now;
    BuffMgr.it.tick(this);
  }

  isEnd(now: number): boolean {
    const { time } = this.ref;
    return time > 0 && now >= this.attachTime + time;
  }
}
