import { EAttrType } from '#frame/enums/EAttrType';
import { OutOfFight, SafeRecHpInterval, Second } from '#frame/settings/ClientConst';
import type { MonsterRef } from '#frame/tables/MonsterRefMgr';
import { StrUtil } from '#frame/util/StrUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { attributesOf, readAttributes } from '#hero/attr/attributes';
import type { net } from '#protocol';
import { MapFacade } from '#world/facade/MapFacade';
import type { IScene } from '#world/IScene';
import { ScenePos } from '#world/scene/ScenePos';
import { SceneProxy } from '#world/scene/SceneProxy';
import { SceneRefMgr } from '#world/scene/SceneRefMgr';
import { ParamMonsterDead } from '../ai/params';
import { EActorState, EMonsterType, ESpriteType } from '../enums';
import { heroesIn } from '../fighters';
import { Sprite } from './Sprite';
import { SpriteContext } from './SpriteContext';

/** What a boss gets back at a time, of all its hit points. */
const recovery = 0.1;

/** A monster. One that no hero can see rests and is hidden. */
export class MonsterSprite extends Sprite {
  readonly type = ESpriteType.Monster;
  ref: MonsterRef | null = null;
  lastFightTime = 0;
  private lastRecHpTime = 0;

  get pursue(): number {
    return this.ref?.pursue ?? 0;
  }

  get atkDis(): number {
    return this.ref?.atkDis ?? 0;
  }

  get atkSpeed(): number {
    return this.ref?.atkSpeed ?? 0;
  }

  get keepDis(): number {
    return this.ref?.keepDis ?? 0;
  }

  get rebirthInterval(): number {
    return (this.ref?.rebirth ?? 0) * Second;
  }

  override get crushWeight(): number {
    return this.getID();
  }

  override get walkDis(): number {
    return this.ref?.walkDis ?? 0;
  }

  override get isBoss(): boolean {
    return this.ref?.type === EMonsterType.BOSS;
  }

  initMonster(ref: MonsterRef, birthPos: ScenePos | null, record?: net.SpriteVO) {
    this.id = ref.refId;
    this.ref = ref;
    if (record) {
      const { pos, hp } = record.labile;
      this.birthPos = new ScenePos(pos?.x, pos?.y);
      this.initAttr(attributesOf(record.attrs));
      this.initHp(hp?.max, hp?.cur);
    } else {
      this.birthPos = birthPos;
      this.initAttr(readAttributes(ref.attrs));
      this.initHp();
    }
    this.context = new SpriteContext();
    this.display?.initHitArea(ref.collisionSize);
    this.initSkill(ref.skill ? StrUtil.split2Int(ref.skill) : null);
    this.speed = this.getAttrs(EAttrType.speed);
    this.changeState(EActorState.Birth);
  }

  override tick(now: number) {
    super.tick(now);
    this.recHp(now);
  }

  /** Some are rooted to the spot. */
  override canMove(): boolean {
    return this.speed !== 0 && super.canMove();
  }

  /** On safe ground nobody fights: from there it could strike heroes who may not come after it. */
  override asyncPos() {
    if (this.needsSync) this.inSafeArea = MapFacade.it.isSafeArea(this.x, this.y);
    super.asyncPos();
  }

  // ---- fighting

  override attack(...blow: Parameters<Sprite['attack']>) {
    this.lastFightTime = TimeUtil.serverTime;
    return super.attack(...blow);
  }

  override subHp(damage: number, crit: boolean, attacker: Sprite | null, isDot = false): boolean {
    this.lastFightTime = TimeUtil.serverTime;
    return super.subHp(damage, crit, attacker, isDot);
  }

  override onServerDamage(...hit: Parameters<Sprite['onServerDamage']>) {
    this.lastFightTime = TimeUtil.serverTime;
    super.onServerDamage(...hit);
  }

  override subHpEnd(attacker: Sprite | null) {
    if (this.isBoss && attacker) this.scene?.context.setAtkBossPlayer(attacker);
    super.subHpEnd(attacker);
  }

  override onDead(attacker: Sprite | null) {
    const { scene } = this;
    scene?.context.addMonsterDeadNum(this.getID(), this.isBoss);
    if (scene) for (const hero of heroesIn(scene)) hero.spriteAiComponent.addInputParam(new ParamMonsterDead(this));
    if (scene && this.isBoss && !scene.context.isFb) SceneProxy.re.bossFell(scene.ref.refId, this.id);
    super.onDead(attacker);
  }

  override onRebirth(scene: IScene) {
    super.onRebirth(scene);
    this.display?.initHitArea(this.ref?.collisionSize ?? '');
  }

  inFight(now: number): boolean {
    return this.lastFightTime + OutOfFight > now;
  }

  inCommonScene(): boolean {
    const { scene } = this;
    return !!scene && !!SceneRefMgr.it.getSceneGroupRef(scene.ref.group)?.type;
  }

  /** A boss that is left alone is soon as good as new. */
  private recHp(now: number) {
    const { hpInfo } = this;
    if (!this.isBoss || !hpInfo || hpInfo.isFull() || this.inFight(now) || !this.inCommonScene()) return;
    if (now < this.lastRecHpTime + SafeRecHpInterval) return;
    this.lastRecHpTime = now;
    this.addHp(hpInfo.getMaxHp() * recovery, this);
  }

  override changeVisible() {
    const { display } = this;
    if (!display) return;
    const isSeen = (this.isFb && this.isBoss) || this.hasPlayerInAOI() || this.isSeenFromNextDoor();
    display.visible = isSeen && !this.isHideAndStop();
  }

  override onRecycle() {
    super.onRecycle();
    this.ref = null;
    this.lastFightTime = 0;
    this.lastRecHpTime = 0;
  }
}
