import { clock } from '#engine/clock';
import { AppFacade } from '#frame/AppFacade';
import { Dictionary } from '#frame/containers/Dictionary';
import { EAttrType } from '#frame/enums/EAttrType';
import { Lang } from '#frame/texts/Lang';
import { MiscUtil } from '#frame/util/MiscUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import type { Attributes } from '#hero/attr/attributes';
import type { net } from '#protocol';
import { MapFacade } from '#world/facade/MapFacade';
import type { IScene } from '#world/IScene';
import { SpritePathComponent } from '#world/path/SpritePathComponent';
import { SceneAoiComponent } from '#world/scene/SceneAoiComponent';
import { ScenePos } from '#world/scene/ScenePos';
import { SceneProxy } from '#world/scene/SceneProxy';
import { whereabouts } from '#world/scene/whereabouts';
import { SpriteAiComponent } from '../ai/SpriteAiComponent';
import { BuffComponent } from '../buff/BuffComponent';
import { displays, type IWarning } from '../displays';
import { EActorState } from '../enums';
import { senderOf } from '../fighters';
import type { ISprite } from '../ISprite';
import { attack, type HitResult } from '../rules/attack';
import type { Forced } from '../rules/damage';
import { inAoiArea } from '../rules/geometry';
import { SkillComponent } from '../skill/SkillComponent';
import type { BuffRef } from '../skill/skillRefs';
import { ActorFight } from './ActorFight';
import { HpInfo } from './HpInfo';
import type { SpriteContext } from './SpriteContext';

const { Attack, Skill, SuperSkill, Birth, Dead, Idle, Move, Frozen, Palsy, Dizziness, Invincible } = EActorState;

/**
 * What lives on the map: heroes, monsters, things to gather, pets. It has attributes and hit points, enters and leaves
 * scenes, dies and comes back. The kinds differ in what they override.
 */
export abstract class Sprite extends ActorFight implements ISprite {
  /** Row of its kind's table. */
  id = 0;
  camp = 0;
  attrs: Attributes = new Dictionary();
  scene: IScene | null = null;
  context: SpriteContext | null = null;
  hpInfo: HpInfo | null = null;
  birthPos: ScenePos | null = null;
  selfActor = false;
  /** While somebody is turned into something else: the file of its look. */
  tmpModelPath = '';
  inSafeArea = false;
  readonly skillComponent = new SkillComponent(this);
  readonly buffComponent = new BuffComponent();
  readonly sceneAoiComponent = new SceneAoiComponent(this);
  readonly spriteAiComponent = new SpriteAiComponent(this);
  readonly spritePathComponent = new SpritePathComponent(this);
  private hideAndStop = false;
  private warning: IWarning | null = null;

  // ---- what its row says; pixels and ms

  abstract readonly pursue: number;
  abstract readonly atkDis: number;
  abstract readonly atkSpeed: number;
  abstract readonly keepDis: number;
  /** 0: it never comes back by itself. */
  abstract readonly rebirthInterval: number;
  /** Who must make room in a crowd: the lighter one. */
  get crushWeight(): number {
    return 0;
  }

  /** How far it strolls from its place. */
  get walkDis(): number {
    return 0;
  }

  get isBoss(): boolean {
    return false;
  }

  /** Of what was sent off: by whom. */
  get owner(): Sprite | null {
    return null;
  }

  override get aniPath(): string {
    return this.tmpModelPath || super.aniPath;
  }

  set sw(warning: IWarning | null) {
    if (warning) this.warning = warning;
  }

  // ---- setting up

  /** Adds; a shorter list takes none away. */
  initSkill(skillIds: readonly number[] | null) {
    for (const id of skillIds ?? []) this.skillComponent.learn(id);
  }

  initAttr(attrs: Attributes | null) {
    if (attrs) this.attrs = attrs;
  }

  getAttrs(id: EAttrType): number {
    return (this.attrs.get(id) ?? 0) + this.buffComponent.getAttrs(id);
  }

  /** Full, unless both are given. */
  initHp(max = -1, current = -1) {
    const isGiven = max !== -1 && current !== -1;
    this.hpInfo = isGiven ? new HpInfo(max, current) : new HpInfo(this.getAttrs(EAttrType.hp));
  }

  override onRecycle() {
    const id = this.getID();
    this.leaveScene();
    // A scene must not bring back to life who is somebody else by then.
    for (const scene of whereabouts.sceneMap.values) scene.removeRebirth(id);
    super.onRecycle();
    this.hpInfo = null;
    this.context = null;
    this.birthPos = null;
    this.attrs = new Dictionary();
    this.tmpModelPath = '';
    this.hideAndStop = false;
    this.inSafeArea = false;
    this.camp = 0;
    this.warning = null;
    for (const component of [
      this.skillComponent,
      this.buffComponent,
      this.sceneAoiComponent,
      this.spriteAiComponent,
      this.spritePathComponent,
    ])
      component.onRecycle();
    AppFacade.dsp.offCaller(this);
    clock.clearAll(this);
  }

  // ---- questions

  isDead(): boolean {
    return this.isStateOf(Dead) || !this.scene || (this.hpInfo?.isDead() ?? false);
  }

  isCasting(): boolean {
    return this.isStateOf(Attack) || this.isStateOf(Skill) || this.isStateOf(SuperSkill);
  }

  isBirth(): boolean {
    return this.isStateOf(Birth);
  }

  canAtk(): boolean {
    return !this.isStateOf(Dead) && !this.isStateOf(Birth);
  }

  canMove(): boolean {
    return !this.isCasting() && !this.isStunned();
  }

  isStunned(): boolean {
    return this.isExistTime(Frozen) || this.isExistTime(Palsy) || this.isExistTime(Dizziness);
  }

  isHideAndStop(): boolean {
    return this.hideAndStop;
  }

  setHideAndStop(value: boolean) {
    this.hideAndStop = value;
    this.changeVisible();
  }

  /** As of its last scene; the scene of an NPC's boss says so itself. */
  get isFb(): boolean {
    return (this.context?.insType ?? null) !== null;
  }

  hasPlayerInAOI(): boolean {
    return this.sceneAoiComponent.actors.size > 0;
  }

  /** Heroes only know of those in their own scene, but the player sees beyond its border. */
  protected isSeenFromNextDoor(): boolean {
    const [scene, here] = [this.scene, whereabouts.curSceneObj];
    const isNextDoor = !!scene && !!here && scene !== here && scene.ref.group === here.ref.group;
    return isNextDoor && inAoiArea(MapFacade.it.actorPoint, this);
  }

  /** Whether its hits count here, unless the server judges them. */
  isApplyDamage(): boolean {
    return true;
  }

  // ---- fighting

  attack(
    target: Sprite,
    rate: number,
    atkType: number,
    skillEffectId: number,
    skillId: number,
    isDot = false,
    forced?: Forced,
  ): HitResult {
    return attack(this, { target, rate, atkType, skillEffectId, skillId, isDot, forced });
  }

  /** Nobody's passive skills answer it. */
  attackNoPassive(
    target: Sprite,
    rate: number,
    atkType: number,
    skillEffectId: number,
    skillId: number,
    isDot = false,
    forced?: Forced,
  ): HitResult {
    return attack(this, { target, rate, atkType, skillEffectId, skillId, isDot, forced, isQuiet: true });
  }

  /** `from` gives it; the receiver is always this sprite. */
  addBuff(ref: BuffRef, from: Sprite, to: Sprite, skillId: number, skillEffectId: number, time: number) {
    this.buffComponent.addBuff(ref, from, to, skillId, skillEffectId, time);
  }

  // ---- hit points

  /** False when nothing can hurt it. */
  subHp(damage: number, crit: boolean, attacker: Sprite | null, _isDot = false): boolean {
    const { hpInfo } = this;
    if (!hpInfo) return false;
    if (this.isExistTime(Invincible)) {
      displays.hurtNum(this, 0, crit, Lang.IMMUNE, attacker);
      return false;
    }
    const before = hpInfo.getHp();
    const loss = Math.max(0, damage);
    hpInfo.changeHp(-loss);
    const isAbsorbed = before !== 0 && hpInfo.getHp() === before;
    displays.hurtNum(this, -loss, crit, isAbsorbed ? Lang.IMMUNE : '', attacker);
    this.updateHpCom();
    for (const buffId of hpInfo.getShieldBreak()) {
      this.buffComponent.removeBuff(buffId);
      hpInfo.removeBuffHp(buffId);
    }
    this.subHpEnd(attacker);
    return true;
  }

  subHpEnd(attacker: Sprite | null) {
    if (this.hpInfo?.isDead()) {
      this.onDead(attacker);
      const ai = attacker && senderOf(attacker)?.spriteAiComponent;
      if (ai?.target === this) ai.target = null;
      this.changeState(Dead);
    } else if (this.beHitDisplay) MiscUtil.doBeHit(this.beHitDisplay);
  }

  addHp(amount: number, _source: Sprite | null = null): boolean {
    if (!this.hpInfo || this.isDead()) return false;
    const share = Math.max(0, 1 - this.getAttrs(EAttrType.injury) / 10_000);
    const gain = Math.abs(amount) * share;
    this.hpInfo.changeHp(gain);
    displays.hurtNum(this, gain);
    this.updateHpCom();
    return true;
  }

  onServerDamage(attacker: Sprite, damage: number, leech: number, miss: boolean, curHp: number, crit: boolean) {
    const { hurtPosX: x, hurtPosY: y } = this;
    const isSeen = MapFacade.it.inMapWindow(x, y);
    const show = (value: number, isCrit = false, text = '') =>
      isSeen && displays.hurtNum(this, value, isCrit, text, attacker);
    if (miss || damage > 0) displays.blow(attacker, this, { damage, miss, crit, block: false });
    if (miss) {
      show(0, false, Lang.MISS);
      return;
    }
    if (damage > 0) {
      show(-damage, crit);
      attacker.scene?.context.addDamage(attacker.getID(), damage);
    } else if (leech > 0) show(leech);
    else show(0, crit, Lang.IMMUNE);
    this.hpInfo?.setHp(curHp);
    if (isSeen) this.updateHpCom();
    this.subHpEnd(attacker);
  }

  updateHpCom() {
    if (this.hpInfo) this.display?.updateHpCom(this.hpInfo.getHpRate());
  }

  // ---- death and rebirth

  onDead(attacker: Sprite | null) {
    displays.die(this, attacker);
    const now = TimeUtil.serverTime;
    if (this.rebirthInterval > 0 && this.context) {
      this.context.lastDeadTime = now;
      this.spriteAiComponent.clearData();
    }
    this.buffComponent.removeAll();
    this.spritePathComponent.clearPath();
    SceneProxy.re.appendDeadSprite(this.toLabileVO());
    if (this.scene) this.scene.context.lastSpriteDeadTime = now;
    this.leaveScene();
    this.warning?.destroy();
    this.warning = null;
  }

  timeToRebirth(now: number): boolean {
    return this.isRebirthDue(now);
  }

  protected isRebirthDue(now: number): boolean {
    const { context, rebirthInterval } = this;
    if (!context?.canTimeRebirth || !context.lastDeadTime || !rebirthInterval || !this.isDead()) return false;
    return context.lastDeadTime + rebirthInterval <= now;
  }

  onRebirth(scene: IScene) {
    const { record, birthPos } = this;
    if (!record) return;
    this.initHp();
    this.initActor(record);
    if (birthPos) this.setPos(birthPos.x, birthPos.y);
    this.changeState(Idle);
    this.enterScene(scene);
    this.addToMap();
    this.changeVisible(); // perhaps nobody is near
    this.spritePathComponent.clearPath();
  }

  // ---- scenes

  enterScene(scene: IScene) {
    this.leaveScene();
    this.scene = scene;
    scene.enterScene(this);
    if (this.context) this.context.insType = scene.context.insType;
    this.onActorSelect();
    this.lookAround(scene);
  }

  protected lookAround(scene: IScene) {
    for (const sprites of [scene.actors, scene.monsters, scene.loots])
      for (const other of sprites.values) this.sceneAoiComponent.enterAoi(other);
  }

  leaveScene() {
    const { scene } = this;
    this.scene = null;
    scene?.leaveScene(this);
  }

  /** Among the figures of its islands. */
  addToMap() {
    const group = this.scene?.ref.group ?? 0;
    this.addTo(MapFacade.it.getSceneObjLayer(group) ?? MapFacade.it.objLayer);
  }

  asyncPos() {
    if (!this.needsSync) return;
    this.needsSync = false;
    this.scene?.asyncSprite(this);
  }

  changeVisible() {}

  onActorSelect() {}

  whenSceneChange() {
    if (this.isStateOf(Move)) this.changeState(Idle);
    this.spritePathComponent.clearPath();
    this.spriteAiComponent.clearData();
  }

  refreshMount() {
    this.display?.refreshMount();
  }

  setActorScale(scale = 1) {
    this.display?.setActorScale(scale);
  }

  // ---- the tick

  tick(now: number) {
    if (this.isDead() || this.hideAndStop) return;
    this.spriteAiComponent.tick(now);
    this.buffComponent.tick(now);
    this.skillComponent.tick(now);
    this.spritePathComponent.tick(now);
    this.sceneAoiComponent.tick(now);
    this.stateMachine.tick(now);
  }

  // ---- for the server

  toSpriteVO(): net.SpriteVO {
    return {
      uid: this.getOwnerID(),
      labile: this.toLabileVO(),
      id: this.id,
      type: this.type,
      attrs: this.toAttrs(),
      skillList: this.skillComponent.toSkillList(),
      campId: this.camp,
      playerId: 0,
    };
  }

  toLabileVO(): net.SpriteLabileVO {
    return { uid: this.getOwnerID(), pos: this.pos.toCmd(), hp: this.hpInfo?.toCmd() };
  }

  /** What it has by itself, without buffs. */
  toAttrs(): net.CmdSceneAttr[] {
    return this.attrs.keys.map(key => ({ key: Number(key), value: this.attrs.get(key) ?? 0 }));
  }

  // ---- places for effects

  centerPos(): ScenePos {
    return this.above(0.5);
  }

  topPos(): ScenePos {
    return this.above(1);
  }

  private above(share: number): ScenePos {
    return new ScenePos(this.x, this.y - (this.display?.cfgHeight ?? 0) * this.scale * share);
  }
}
