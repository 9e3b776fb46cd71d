import type { Node } from '#engine/Node';
import { Timeline } from '#engine/tween/Timeline';
import { SysLog } from '#frame/log/loggers';
import { Second } from '#frame/settings/ClientConst';
import { TimeUtil } from '#frame/util/TimeUtil';
import type { IScene } from '#world/IScene';
import type { ScenePos } from '#world/scene/ScenePos';
import type { SceneLootRef } from '#world/scene/sceneRefs';
import { ESpriteType } from '../enums';
import { HpInfo } from './HpInfo';
import { Sprite } from './Sprite';
import { SpriteContext } from './SpriteContext';

/** When the stroke lands, and how the thing shakes then: degrees and ms. */
const strokeTime = 300;
const [sway, swayTime] = [4, 50];

/** A tree to fell or a rock to mine. A thing of the map shows it, and its hit points are the strokes that it takes. */
export class LootSprite extends Sprite {
  readonly type = ESpriteType.Loot;
  readonly pursue = 0;
  readonly atkDis = 0;
  readonly atkSpeed = 0;
  readonly keepDis = 0;
  /** False where nobody can stand. */
  lootable = true;
  birthTime = 0;
  ref: SceneLootRef | null = null;
  objSprite: Node | null = null;
  private swinging: Timeline | null = null;

  get rebirthInterval(): number {
    return (this.ref?.intervalTime ?? 0) * Second;
  }

  override get speed(): number {
    return 0;
  }

  override set speed(_value: number) {}

  override get beHitDisplay(): null {
    return null;
  }

  get thing(): Node | null {
    return this.objSprite && !this.objSprite.destroyed ? this.objSprite : null;
  }

  initLoot(ref: SceneLootRef, birthPos: ScenePos, birthTime: number, lootable = true) {
    this.id = ref.refId;
    this.ref = ref;
    this.birthPos = birthPos;
    this.birthTime = birthTime;
    this.context = new SpriteContext();
    this.lootable = lootable;
    this.initHp();
    if (!lootable) SysLog.warn('采集物不可采集, 落点', ref, birthPos);
  }

  override initHp(max = -1, current = -1) {
    const isGiven = max !== -1 && current !== -1;
    this.hpInfo = isGiven ? new HpInfo(max, current) : new HpInfo(this.ref?.count ?? 0);
  }

  override tick(_now: number) {}

  override whenSceneChange() {}

  /** Only heroes matter to it, and a wood has many trees. */
  protected override lookAround(scene: IScene) {
    for (const hero of scene.actors.values) this.sceneAoiComponent.enterAoi(hero);
  }

  // ---- what shows it

  /** It has no body of its own. */
  override bindDisplay() {}

  override addTo(container: Node | null) {
    const { thing } = this;
    if (!thing || !container) return;
    thing.visible = true;
    container.addChild(thing);
  }

  override changeVisible() {
    const { thing } = this;
    if (thing) thing.visible = (this.hasPlayerInAOI() || this.isSeenFromNextDoor()) && !this.isHideAndStop();
  }

  /** At each stroke. */
  override updateHpCom() {
    this.swing();
  }

  swing() {
    const { thing } = this;
    if (!thing || this.swinging) return;
    const swinging = new Timeline()
      .to(thing, { angle: sway }, swayTime, { offset: strokeTime })
      .to(thing, { angle: -sway }, 2 * swayTime)
      .to(thing, { angle: 0 }, swayTime);
    swinging.complete = () => (this.swinging = null);
    this.swinging = swinging;
    swinging.play();
  }

  private stopSwinging() {
    this.swinging?.stop();
    this.swinging = null;
    if (this.thing) this.thing.angle = 0;
  }

  // ---- its end, and how it grows back

  override onDead(attacker: Sprite | null) {
    this.scene?.context.addLootDeadNum(this.id);
    if (attacker) this.dir = attacker.dir + Math.PI; // it falls away from him
    super.onDead(attacker);
    this.stopSwinging();
    this.thing?.removeSelf();
  }

  override onRebirth(scene: IScene) {
    super.onRebirth(scene);
    this.birthTime = TimeUtil.serverTime;
  }

  override onRecycle() {
    super.onRecycle();
    this.stopSwinging();
    this.objSprite = null;
    this.ref = null;
    this.lootable = true;
  }
}
