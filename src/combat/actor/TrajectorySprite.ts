import type { Node } from '#engine/Node';
import type { EAttrType } from '#frame/enums/EAttrType';
import { MapFacade } from '#world/facade/MapFacade';
import type { IScene } from '#world/IScene';
import { displays } from '../displays';
import { EActorState, ESpriteType } from '../enums';
import { rulesIn } from '../FightRules';
import { isHero, senderOf } from '../fighters';
import { crowdOf } from '../rules/crowd';
import { calcDistance, inAoiArea } from '../rules/geometry';
import { canAtk } from '../rules/opponents';
import { share } from '../rules/parameters';
import { SpriteHold } from '../SpriteHold';
import { SkillRefMgr } from '../skill/SkillRefMgr';
import type { TrajectoryRef } from '../skill/skillRefs';
import { Sprite } from './Sprite';
import { TrajectoryContext } from './TrajectoryContext';

/** The largest figures reach so far from their feet; pixels. */
const largest = 260;

/**
 * Something that was sent off: it flies straight on, or stands and does harm. It fights with the strength of its sender, and
 * is gone when he is. Leaving its scene is its end.
 */
export class TrajectorySprite extends Sprite {
  readonly type = ESpriteType.Trajectory;
  readonly atkSpeed = 0;
  readonly keepDis = 0;
  readonly pursue = 0;
  readonly rebirthInterval = 0;
  override context: TrajectoryContext = new TrajectoryContext();
  ref: TrajectoryRef | null = null;
  skillRefId = 0;
  skillEffectId = 0;
  private createTime = 0;
  /** How long it has waited before it set out. */
  private addTime = 0;
  private sender: SpriteHold | null = null;

  get atkDis(): number {
    return this.ref?.atkDis ?? 0;
  }

  override get owner(): Sprite | null {
    return this.sender?.get() ?? null;
  }

  override getOwnerID(): number {
    return (senderOf(this) ?? this).getID();
  }

  override get speed(): number {
    return this.ref?.speed ?? 0;
  }

  override set speed(_value: number) {}

  initTrajectory(ref: TrajectoryRef, owner: Sprite, skillId: number, skillEffectId: number, time: number) {
    this.id = ref.refId;
    this.ref = ref;
    this.sender = new SpriteHold(owner);
    this.skillRefId = skillId;
    this.skillEffectId = skillEffectId;
    this.createTime = time;
    this.addTime = 0;
    this.context = new TrajectoryContext();
    this.display?.initHitArea(ref.collisionSize);
  }

  setTarget(_target: Sprite | null) {}

  /** It sets out, or waits first. */
  begin(scene: IScene) {
    this.enterScene(scene);
    this.addToMap();
    this.changeState(EActorState.Birth);
  }

  override addToMap() {
    const { effectLayer, effectBLayer } = MapFacade.it;
    this.addTo(this.ref?.layer === 1 ? effectBLayer : effectLayer);
  }

  /** It moves with its state; its picture has nothing to look after. */
  override addTo(container: Node | null) {
    super.addTo(container);
    this.displayUpdate = false;
  }

  /** Nobody looks out for it, and it looks out for nobody: it hits who is close. */
  protected override lookAround() {}

  override asyncPos() {}

  override setActorScale(scale = 1) {
    super.setActorScale(scale * (this.ref?.scaleSkill || 1));
  }

  /** It ends by leaving. */
  override isDead(): boolean {
    return false;
  }

  override getAttrs(id: EAttrType): number {
    return super.getAttrs(id) + (this.owner?.getAttrs(id) ?? 0);
  }

  override isApplyDamage(): boolean {
    const { owner } = this;
    return !owner || !isHero(owner) || rulesIn(this.scene).judged === 'none';
  }

  // ---- its life

  override tick(now: number) {
    if (!this.scene || this.isWaiting(now)) return;
    this.live(now);
    if (this.scene && this.speed > 0) this.move();
    if (this.scene) this.crash(now);
    if (this.scene) this.tickRemote(now);
  }

  private isWaiting(now: number): boolean {
    if (!this.isBirth()) return false;
    const birthTime = this.ref?.birthTime ?? 0;
    this.addTime = birthTime && now - this.createTime;
    if (this.addTime >= birthTime) this.changeState(EActorState.Idle);
    return birthTime > 0;
  }

  protected live(now: number) {
    this.buffComponent.tick(now);
    this.skillComponent.tick(now);
    this.sceneAoiComponent.tick(now);
    this.stateMachine.tick(now);
  }

  protected move() {
    this.changeState(EActorState.Move, this.dir);
  }

  /** Its end, when its time is over or its sender gone. */
  protected tickRemote(now: number) {
    const { owner, ref, createTime, addTime } = this;
    const isOver = !!ref?.aliveTime && now >= createTime + addTime + ref.aliveTime;
    if (!owner?.scene || owner.isDead() || isOver) this.leaveScene();
  }

  override leaveScene() {
    if (!this.scene) return;
    super.leaveScene();
    this.changeState(EActorState.Dead);
  }

  // ---- hitting

  protected crash(now: number) {
    const { scene } = this;
    if (!scene) return;
    for (const other of crowdOf(scene, now).near(this, this.atkDis + largest)) {
      if (other.isDead() || !inAoiArea(this, other) || !canAtk(this, other) || !this.touches(other)) continue;
      this.crushTarget(now, other);
      if (!this.scene || this.isSpent()) {
        this.leaveScene();
        return;
      }
    }
  }

  protected touches(other: Sprite): boolean {
    return calcDistance(this, other) <= this.atkDis || other.covers(this);
  }

  private isSpent(): boolean {
    const { crushCount, curCrushCount } = this.context;
    return crushCount > 0 && curCrushCount >= crushCount;
  }

  protected crushTarget(now: number, target: Sprite) {
    const { context, ref, owner } = this;
    const last = context.crushTime.get(target.getID());
    if (!ref || this.isSpent() || target.isDead() || target.isBirth()) return;
    if (last !== undefined && now - last < ref.attackSpeed) return;
    if (ref.attackRate) {
      this.attack(target, share(ref.attackRate), ref.atkType, this.skillEffectId, this.skillRefId);
      if (ref.hitEffects && owner) displays.effect(ref.hitEffects, owner, { x: target.x, y: target.bodyY });
    }
    const buff = ref.attachBuff ? SkillRefMgr.it.getBuffRef(ref.attachBuff) : null;
    if (buff && owner) target.addBuff(buff, owner, target, this.skillRefId, this.skillEffectId, now);
    context.crushTime.set(target.getID(), now);
    context.curCrushCount++;
  }

  override onRecycle() {
    super.onRecycle();
    this.context = new TrajectoryContext();
    this.sender = null;
    this.ref = null;
  }
}
