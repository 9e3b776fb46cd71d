import type { SquadSprite } from '#combat/actor/SquadSprite';
import { canStand, crush, findEmptyPos, nearCenterPos } from '#combat/layout/formation';
import { LayoutMgr } from '#combat/layout/LayoutMgr';
import type { LayoutVO } from '#combat/layout/LayoutVO';
import { RpgUtil } from '#combat/RpgUtil';
import { clock } from '#engine/clock';
import { randomInt } from '#engine/random';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { SMediator } from '#frame/window/SMediator';
import type { Reactions } from '#mvc/Reactions';
import { SceneMgr } from '#world/scene/SceneMgr';

/** At first they stand anywhere so near the middle; pixels, as below. */
const spread = 150;
/** Whoever is nearer to the middle one keeps his distance from him. */
const nearby = 160;
const interval = 300;

/** Smaller turns of the stick leave the formation as it is. */
const roughly = (radian: number) => Math.ceil(RpgUtil.modifyAngle(radian) * 100) / 100;

/**
 * Keeps the squad in formation: while it walks, the one nearest to its middle leads, and the others keep their places
 * around him and slowly come closer.
 */
export class LayoutScript extends SMediator {
  static override readonly NAME = '#LayoutScript';

  private isSpread = false;
  /** Where the joystick points to; null while nobody steers. */
  private radian: number | null = null;
  private leader: SquadSprite | null = null;

  protected override reactions(): Reactions {
    return {
      [NotifyName.MapHeroChange]: () => this.initPos(),
      [NotifyName.StopJoystickAngle]: () => this.onStop(),
      [NotifyName.UpdateJoystickAngle]: radian => {
        const before = this.radian;
        this.radian = radian;
        if (before === null || roughly(before) !== roughly(radian)) this.onJoy();
      },
    };
  }

  override onRemove() {
    clock.clear(this, this.onJoy);
    this.leader = null;
  }

  private get members(): SquadSprite[] {
    const scene = SceneMgr.it.curSceneObj;
    if (!scene) return [];
    return [...scene.myActors, ...(scene.pet ? [scene.pet] : [])] as SquadSprite[];
  }

  private initPos() {
    if (this.isSpread) {
      this.onJoy();
      if (this.radian === null) clock.clear(this, this.onJoy);
    } else {
      this.isSpread = true;
      this.spread();
    }
    this.tellMembers();
    this.takeAlong();
  }

  /** Who joins, stands up or is called to order while a finger holds the stick still would stay behind. */
  private takeAlong() {
    if (this.radian === null) return;
    for (const member of this.members) if (!member.rocking) member.startRocking(this.radian);
  }

  /** The first one stands in the middle, all others somewhere around him, if possible with some room. */
  private spread() {
    const placed: LayoutVO[] = [];
    for (const [index, member] of this.members.entries()) {
      if (member.isDead()) continue;
      const slot = LayoutMgr.it.getLayoutVO(member).setXy();
      for (let tries = index ? 20 : 0; tries; tries--) {
        slot.setXy(randomInt(-spread, spread), randomInt(-spread, spread));
        if (canStand(slot) && !crush(placed, slot)) break;
      }
      if (canStand(slot)) placed.push(slot);
      else findEmptyPos(placed, slot);
    }
  }

  private tellMembers() {
    AppFacade.it.eventAll(NotifyName.RecalcGeneralPos);
  }

  // ---- while the squad walks

  private onJoy() {
    clock.clear(this, this.onJoy);
    this.takeAlong();
    const { members } = this;
    if (members.length < 2) {
      if (members.length) LayoutMgr.it.getLayoutVO(members[0]).setXy();
      return;
    }
    clock.once(interval, this, this.onJoy);
    const living = members.filter(member => !member.isDead());
    const order = this.leader && !this.leader.isDead() && living.includes(this.leader) ? living : byMiddle(living);
    if (order !== living) this.leader = order[0] ?? null;
    if (this.leader) this.arrange(this.leader, order);
  }

  private arrange(leader: SquadSprite, order: readonly SquadSprite[]) {
    const slotOf = (member: SquadSprite) => LayoutMgr.it.getLayoutVO(member);
    const placed: LayoutVO[] = [slotOf(leader).setXy()];
    const others = order.filter(member => member !== leader);
    for (const member of others)
      if (RpgUtil.calcDistance(leader, member) <= nearby)
        slotOf(member).setXy(member.x - leader.x, member.y - leader.y);
    for (const slot of others.map(slotOf)) {
      if (slot.x || slot.y) nearCenterPos(placed, slot);
      else findEmptyPos(placed, slot);
    }
  }

  // ---- when it stops

  private onStop() {
    clock.clear(this, this.onJoy);
    const { leader } = this;
    if (this.radian !== null && leader) {
      const placed = [LayoutMgr.it.getLayoutVO(leader).setXy()];
      for (const member of nearestFirst(this.members, leader)) {
        if (member === leader || member.isDead()) continue;
        const slot = LayoutMgr.it.getLayoutVO(member);
        if (crush(placed, slot) || !canStand(slot)) findEmptyPos(placed, slot);
        else placed.push(slot);
      }
    }
    this.tellMembers();
    this.radian = null;
    this.leader = null;
  }
}

const nearestFirst = (members: readonly SquadSprite[], to: { x: number; y: number }) =>
  [...members].sort((one, other) => RpgUtil.calcDistance(one, to) - RpgUtil.calcDistance(other, to));

function byMiddle(members: readonly SquadSprite[]): SquadSprite[] {
  const [across, down] = [members.map(({ x }) => x), members.map(({ y }) => y)];
  const middleOf = (places: number[]) => (Math.min(...places) + Math.max(...places)) / 2;
  return nearestFirst(members, { x: middleOf(across), y: middleOf(down) });
}
