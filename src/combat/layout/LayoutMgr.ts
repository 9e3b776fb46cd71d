import { single } from '#mvc/instances';
import { MapFacade } from '#world/facade/MapFacade';
import { findEmptyPos } from './formation';
import { LayoutVO } from './LayoutVO';

interface Point {
  x: number;
  y: number;
}

type Member = LayoutVO['actor'];

/** Where each of the squad walks and stands, beside its middle. Keep no point that it returns. */
export class LayoutMgr {
  private readonly slots = new Map<number, LayoutVO>();

  static get it(): LayoutMgr {
    return single(LayoutMgr);
  }

  actorPoint(id: number): Readonly<Point> {
    return this.actorPointRaw(id) ?? MapFacade.it.actorPoint;
  }

  actorPointOrBirth(actor: Member): Readonly<Point> | null {
    return this.actorPointRaw(actor.getID()) ?? actor.birthPos;
  }

  actorPointRaw(id: number): Readonly<Point> | null {
    return this.slots.get(id)?.worldPos ?? null;
  }

  getLayoutVO(actor: Member): LayoutVO;
  getLayoutVO(actor: Member, create: boolean): LayoutVO | null;
  getLayoutVO(actor: Member, create = true): LayoutVO | null {
    let slot = this.slots.get(actor.getID()) ?? null;
    if (!slot && create) this.slots.set(actor.getID(), (slot = new LayoutVO(actor)));
    if (slot) slot.actor = actor;
    return slot;
  }

  /** A free place beside the others, to which one can walk. The crew that waits on the islands during a fight elsewhere takes none. */
  findEmptyPos(actor: Member): Readonly<Point> {
    const slot = this.getLayoutVO(actor).setXy();
    const others = [...this.slots.values()].filter(other => other !== slot && other.actor.scene === actor.scene);
    findEmptyPos(others, slot, false);
    return slot.worldPos;
  }

  /** He has left the squad. */
  remove(id: number) {
    this.slots.delete(id);
  }
}
