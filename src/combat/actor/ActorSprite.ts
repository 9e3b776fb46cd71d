import { clock } from '#engine/clock';
import { AppFacade } from '#frame/AppFacade';
import { Dictionary } from '#frame/containers/Dictionary';
import { EAttrType } from '#frame/enums/EAttrType';
import { NotifyName } from '#frame/names/NotifyName';
import { Second } from '#frame/settings/ClientConst';
import { GameSetting } from '#frame/settings/GameSetting';
import type { GeneralRef } from '#frame/tables/GeneralRefMgr';
import type { GeneralVO } from '#hero/general/GeneralVO';
import { MountProxy } from '#hero/mount/MountProxy';
import type { net } from '#protocol';
import { MapFacade } from '#world/facade/MapFacade';
import type { IScene } from '#world/IScene';
import { ScenePos } from '#world/scene/ScenePos';
import type { Param } from '../ai/params';
import { displays } from '../displays';
import { EActorState, ESpriteType } from '../enums';
import { rulesIn } from '../FightRules';
import { isLeader, nameCrew, nameTagOf } from '../nameTags';
import { Sprite } from './Sprite';
import { SpriteContext } from './SpriteContext';

/** Of the usual size, and one of so many ticks. */
const [extraSize, extraTurns] = [0.62, 4];
const framesInTick = 3;

/** A hero of any player. */
export class ActorSprite extends Sprite {
  readonly type: ESpriteType = ESpriteType.Actor;
  playerId = 0;
  general: GeneralVO | null = null;
  ref: GeneralRef | null = null;
  private turn = 0;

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
    return this.ref?.refId ?? 0;
  }

  override get speed(): number {
    return this.getAttrs(EAttrType.speed);
  }

  override get actorInMapSpeed(): number {
    const rate = this.isFb ? this.getAttrs(EAttrType.speedRate) : 0;
    return MapFacade.moveSpeed * (1 + rate / 10_000);
  }

  override get mountId(): number {
    const mount = this.selfActor ? MountProxy.re?.getGeneralMount(this.id) : null;
    return mount?.use ? mount.refId : 0;
  }

  initActorSprite(playerId: number, general: GeneralVO, ref: GeneralRef, camp = 0) {
    this.id = general.generalId;
    this.playerId = playerId;
    this.general = general;
    this.ref = ref;
    this.camp = camp || playerId;
    this.context = new SpriteContext();
    this.display?.initHitArea(ref.collisionSize);
    this.copyAttributes();
    this.initSkill(general.getSkillIds());
    this.initHp();
    AppFacade.dsp.on(NotifyName.MapActorSelect, this, this.onActorSelect);
    AppFacade.dsp.on(NotifyName.BehaviorChange, this, this.onBehaviorChange);
  }

  private onBehaviorChange(change?: readonly [playerId: number, input: Param]) {
    if (change) this.behaviorChange(...change);
  }

  /** Only his own player tells him what to do. */
  behaviorChange(playerId: number, input: Param) {
    if (playerId === this.playerId) this.spriteAiComponent.addInputParam(input);
  }

  /** The record itself belongs to the screens of heroes. */
  protected copyAttributes() {
    const { general, ref } = this;
    const attrs = new Dictionary<number>();
    general?.attr.forEach((value, key) => void attrs.set(key, value));
    attrs.set(EAttrType.speed, ref?.speed ?? 0);
    this.initAttr(attrs);
  }

  override isApplyDamage(): boolean {
    return !!this.scene && (this.selfActor || rulesIn(this.scene).judged !== 'crew');
  }

  /** His body has stayed with him. */
  override onRebirth(scene: IScene) {
    this.initHp();
    const { birthPos } = this;
    if (birthPos) this.setPos(birthPos.x, birthPos.y);
    this.changeState(EActorState.Idle);
    this.enterScene(scene);
    this.updateHpCom();
  }

  override timeToRebirth(_now: number): boolean {
    return false;
  }

  /** He will stand up where he fell. */
  override onDead(attacker: Sprite | null) {
    const { scene, x, y, dir } = this;
    if (scene?.targetPlayerDead(this.playerId)) {
      scene.context.onPlayerDead(this.playerId);
      scene.context.setAtkBossPlayer(attacker);
    }
    super.onDead(attacker);
    this.birthPos = new ScenePos(x, y, dir);
  }

  override enterScene(scene: IScene) {
    super.enterScene(scene);
    const { context } = this;
    if (context) context.noPathFind = !!GameSetting.noPathFindInsType?.includes(context.insType ?? 0);
    if (isLeader(this)) nameCrew(this.playerId, scene);
    this.addToMap();
  }

  override leaveScene() {
    const { scene } = this;
    super.leaveScene();
    if (!scene) return;
    this.onActorSelect();
    nameCrew(this.playerId, scene);
  }

  /** After each change of scene, and when the player has chosen whom to attack. */
  override onActorSelect() {
    displays.nameTag(this, nameTagOf(this));
  }

  override setActorScale(scale = 1) {
    super.setActorScale(this.isExtra ? scale * extraSize : scale);
  }

  /** Somebody in a crowd whose blows are only for show. */
  get isExtra(): boolean {
    return !this.selfActor && !!rulesIn(this.scene).isCrowded;
  }

  /** How much life he has left his own client knows, and the server tells. */
  override subHp(...loss: Parameters<Sprite['subHp']>): boolean {
    return !this.isExtra && super.subHp(...loss);
  }

  /** They take turns, and those of one turn share out the frames until the next. */
  override tick(now: number) {
    const id = this.getID();
    if (!this.isExtra) super.tick(now);
    else if (this.turn++ % extraTurns === id % extraTurns)
      clock.frameOnce(1 + (Math.floor(id / extraTurns) % framesInTick), this, this.think, now);
  }

  private think(now: number) {
    if (this.scene) super.tick(now);
  }

  override asyncPos() {
    if (this.needsSync) this.inSafeArea = MapFacade.it.isSafeArea(this.x, this.y);
    super.asyncPos();
  }

  /** Others' heroes show no bar, unless one must tell friend from foe. */
  override updateHpCom() {
    if (rulesIn(this.scene).showsLives) super.updateHpCom();
  }

  override hasPlayerInAOI(): boolean {
    return this.sceneAoiComponent.actors.values.some(actor => actor.selfActor);
  }

  override changeVisible() {
    if (this.context?.noPathFind && this.display) this.display.visible = this.hasPlayerInAOI();
  }

  override toSpriteVO(): net.SpriteVO {
    return { ...super.toSpriteVO(), playerId: this.playerId };
  }

  override onRecycle() {
    super.onRecycle();
    this.general = null;
    this.ref = null;
    this.playerId = 0;
  }
}
