import { ESpriteType } from '#combat/enums';
import type { IOwnSprite, ISprite } from '#combat/ISprite';
import { clock } from '#engine/clock';
import { host } from '#engine/host';
import { ListDict } from '#frame/containers/ListDict';
import { SysLog, throwErr } from '#frame/log/loggers';
import { AoiHeight, AoiWidth, iosNative, Second } from '#frame/settings/ClientConst';
import { GameSetting } from '#frame/settings/GameSetting';
import { nextId } from '#frame/util/PoolVO';
import { StrUtil } from '#frame/util/StrUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import type { net } from '#protocol';
import { cast, type ISceneBox, type ISceneNpc } from '../cast';
import { MapFacade } from '../facade/MapFacade';
import type { IScene } from '../IScene';
import { MapGroupData } from '../path/MapGroupData';
import { AoiGrid } from './AoiGrid';
import { isNear } from './SceneAoiComponent';
import { SceneContext } from './SceneContext';
import { SceneProxy } from './SceneProxy';
import { SceneRefMgr } from './SceneRefMgr';
import type { SceneRef } from './sceneRefs';
import { whereabouts } from './whereabouts';

/** Somewhere that players fight for, as maps show it. */
export interface BattlePoint extends Readonly<Point> {
  readonly refId: number;
  readonly smallImg: string;
  readonly posName: string;
}

interface Point {
  x: number;
  y: number;
}

/** Layers of the grid, and the order in which kinds take turns on weak hosts. */
enum Kind {
  Actors,
  Monsters,
  Loots,
  Trajectorys,
}

const isOwnHero = (sprite: ISprite): sprite is IOwnSprite => sprite.selfActor && sprite.type === ESpriteType.Actor;

/**
 * One loaded scene with all that stands in it. Its sprites think on the scene's tick and move on every frame. On weak
 * hosts the kinds take turns and their thinking is spread over the frames.
 */
export class Scene implements IScene {
  readonly uid = nextId();
  readonly ref: SceneRef;
  readonly context = new SceneContext();
  readonly actors = new ListDict<number, ISprite>();
  readonly monsters = new ListDict<number, ISprite>();
  readonly loots = new ListDict<number, ISprite>();
  readonly trajectorys = new ListDict<number, ISprite>();
  pet: ISprite | null = null;
  /** They stay here when they have come back, for their next death. */
  readonly rebirths = new ListDict<number, ISprite>();
  readonly npcList: ISceneNpc[] = [];
  boxList: ISceneBox[] = [];
  /** Points that players fight for. */
  pvpPos: readonly BattlePoint[] = [];

  readonly miniGame = host.miniGame === 'wc' || iosNative;
  readonly batch = this.miniGame ? 60 : 20;
  private tickNum = 0;
  private frameIndex = 0;
  private layerIndex = Kind.Actors;
  private readonly grid = new AoiGrid(4);

  constructor(sceneId: number) {
    const ref = SceneRefMgr.it.getSceneRef(sceneId);
    const group = ref && SceneRefMgr.it.getSceneGroupRef(ref.group);
    if (!ref || !group) throwErr(`There is no scene ${sceneId}`);
    this.ref = ref!;
    this.context.canTimeRebirth = !!group!.canTimeRebirth;
    this.context.actorScale = group!.scale || 1;
  }

  get canTimeRebirth(): boolean {
    return this.context.canTimeRebirth;
  }

  get sceneActorScale(): number {
    return this.context.actorScale;
  }

  getPet(): ISprite | null {
    return this.pet;
  }

  // ---- coming and going

  private collectionOf(type: ESpriteType): ListDict<number, ISprite> | null {
    if (type === ESpriteType.Actor) return this.actors;
    if (type === ESpriteType.Monster) return this.monsters;
    if (type === ESpriteType.Loot) return this.loots;
    return type === ESpriteType.Trajectory ? this.trajectorys : null;
  }

  enterScene(sprite: ISprite) {
    if (sprite.type === ESpriteType.Pet) this.pet = sprite;
    else this.collectionOf(sprite.type)?.set(sprite.getID(), sprite);
    for (const other of this.getAoiSprites(sprite.x, sprite.y)) other.sceneAoiComponent.enterAoi(sprite);
    if (sprite.context) sprite.context.canTimeRebirth = this.canTimeRebirth;
    const isOthersHero = sprite.type === ESpriteType.Actor && !sprite.selfActor;
    if (this.canTimeRebirth && sprite.rebirthInterval > 0 && !isOthersHero) this.enterRebirth(sprite);
    sprite.setActorScale(this.sceneActorScale);
  }

  leaveScene(sprite: ISprite) {
    if (sprite.type === ESpriteType.Pet) {
      if (this.pet === sprite) this.pet = null;
    } else this.collectionOf(sprite.type)?.remove(sprite.getID());
    sprite.sceneAoiComponent.leaveScene();
    // These see without being seen.
    for (const other of this.trajectorys.values) other.sceneAoiComponent.leaveAoi(sprite);
    this.pet?.sceneAoiComponent.leaveAoi(sprite);
  }

  enterRebirth(sprite: ISprite) {
    this.rebirths.set(sprite.getID(), sprite);
  }

  removeRebirth(id: number) {
    this.rebirths.remove(id);
  }

  // ---- who is near

  /** On strong hosts one kind a second: what has walked far may be found where it was for up to four. */
  resetMapPartition() {
    this.grid.cellWidth = AoiWidth;
    this.grid.cellHeight = AoiHeight;
    const layers = [this.actors, this.monsters, this.loots, this.trajectorys];
    if (this.miniGame) for (const [index, { values }] of layers.entries()) this.grid.fill(index, values);
    else {
      this.grid.fill(this.layerIndex, layers[this.layerIndex].values);
      this.layerIndex = (this.layerIndex + 1) % layers.length;
    }
  }

  getAoiSprites(x: number, y: number, exact = false): ISprite[] {
    return this.grid.find(x, y, exact, this.isLiving);
  }

  private readonly isLiving = (sprite: ISprite) => sprite.scene === this && !sprite.isDead();

  asyncSprite(sprite: ISprite) {
    for (const other of this.getAoiSprites(sprite.x, sprite.y)) other.sceneAoiComponent.syncAoi(sprite);
  }

  // ---- the tick

  tick() {
    if (this.context.pause || (this.ref.canStop && GameSetting.isGameStop)) return;
    const now = TimeUtil.serverTime;
    MapFacade.it.updateSafeArea();
    const passes = [this.tickActor, this.tickMonster, this.tickTrajectory];
    if (this.miniGame) {
      passes[this.tickNum].call(this, now);
      this.tickNum = (this.tickNum + 1) % passes.length;
    } else for (const pass of passes) pass.call(this, now);
    this.tickRebirth(now);
  }

  tickActor(now: number) {
    this.think('Actor Tick Error~!', this.actors.values, now);
    if (this.pet) attempt('Actor Tick Error~!', this.pet, pet => pet.tick(now));
  }

  /** Only those near the squad live. */
  tickMonster(now: number) {
    const { x, y } = MapFacade.it.actorPoint;
    for (const sprite of this.getAoiSprites(x, y))
      if (sprite.type === ESpriteType.Monster && sprite.scene === this)
        attempt('Monster Tick Error~!', sprite, monster => monster.tick(now));
  }

  tickTrajectory(now: number) {
    this.think('Trajectory Tick Error~!', this.trajectorys.values, now);
  }

  private think(failure: string, sprites: readonly ISprite[], now: number) {
    const tick = (sprite: ISprite) => sprite.tick(now);
    const run = (sprite: ISprite) => sprite.scene === this && attempt(failure, sprite, tick);
    [...sprites].forEach((sprite, index) => {
      // A fresh function each time: one that still waits is not replaced.
      if (this.miniGame) clock.frameOnce(index, sprite, () => run(sprite));
      else run(sprite);
    });
  }

  private tickRebirth(now: number) {
    const records: net.SpriteLabileVO[] = [];
    const wake = (sprite: ISprite) => {
      if (!sprite.timeToRebirth(now)) return;
      if (!isOwnHero(sprite)) sprite.onRebirth(this);
      else if (!cast.isAllDead()) {
        sprite.onRebirth(whereabouts.curSceneObj ?? this);
        sprite.fly2ap();
        records.push(sprite.toLabileVO());
      }
    };
    for (const sprite of [...this.rebirths.values]) attempt('Rebirth Error~!', sprite, wake);
    if (records.length) SceneProxy.re.sendMoveSync(MapFacade.it.actorPoint.toCmd(), records);
  }

  tickNpc() {
    for (const npc of [...this.npcList]) attempt('NPC Error~!', npc, each => each.tickVisible());
  }

  tickBox() {
    let isGone = false;
    for (const box of [...this.boxList])
      attempt('Box Error~!', box, () => {
        if (!box.destroyOrExpire()) return box.tickVisible();
        isGone = true;
        if (!box.destroyed) box.destroy();
      });
    if (isGone) this.boxList = this.boxList.filter(box => !box.destroyOrExpire());
  }

  // ---- every frame

  startFrameUpdate() {
    this.stopFrameUpdate();
    clock.frameLoop(1, this, this.frameUpdate);
    clock.loop(Second, this, this.resetMapPartition);
  }

  stopFrameUpdate() {
    clock.clear(this, this.frameUpdate);
    clock.clear(this, this.resetMapPartition);
  }

  frameUpdate() {
    if (this.context.pause) return;
    this.move(this.actors.values);
    const { x, y } = MapFacade.it.actorPoint;
    this.move(this.getAoiSprites(x, y), ESpriteType.Monster);
    this.move(this.trajectorys.values);
    this.pet?.update();
    this.frameIndex = (this.frameIndex + 1) % this.batch;
  }

  /** Of those that have moved, each looks around at least once in a batch of frames; in the first frame none does. */
  private move(sprites: readonly ISprite[], only?: ESpriteType) {
    [...sprites].forEach((sprite, index) => {
      if (sprite.scene !== this || sprite.isDead() || (only && sprite.type !== only)) return;
      sprite.update();
      if (index % this.frameIndex === 0) sprite.asyncPos();
    });
  }

  /** Everybody drops what belongs to the place where he was. */
  whenSceneChange() {
    const leave = (failure: string, sprites: readonly ISprite[], dropTimers: boolean) => {
      for (const sprite of [...sprites])
        attempt(failure, sprite, () => {
          if (dropTimers) clock.clearAll(sprite);
          sprite.whenSceneChange();
        });
    };
    leave('Actor SceneChange Error~!', this.actors.values, true);
    leave('Monster SceneChange Error~!', this.monsters.values, false);
    leave('Loot SceneChange Error~!', this.loots.values, false);
    leave('Trajectory SceneChange Error~!', this.trajectorys.values, true);
  }

  // ---- questions

  /** Whether a touch, in stage coordinates, is meant for somebody. */
  isClickNpc({ x, y }: Point): boolean {
    return this.npcList.some(npc => npc.visible && npc.checkClick(x, y)) || this.isClickBox({ x, y });
  }

  isClickBox({ x, y }: Point): boolean {
    return this.boxList.some(box => !box.destroyed && box.visible && box.checkClick(x, y));
  }

  findBossSprite(): ISprite | null {
    return this.monsters.values.find(monster => monster.isBoss) ?? null;
  }

  /** The nearest living monster of a kind that one can walk to. */
  findAliveTarget(monsterId: number): ISprite | null {
    if (!monsterId) return null;
    const { x, y } = MapFacade.it.actorPoint;
    let [nearest, least] = [null as ISprite | null, Number.POSITIVE_INFINITY];
    for (const monster of this.monsters.values) {
      if (monster.id !== monsterId || monster.isDead() || !MapGroupData.it.isMovableXy(monster.x, monster.y, false))
        continue;
      const distance = Math.hypot(monster.x - x, monster.y - y);
      if (distance < least) [nearest, least] = [monster, distance];
    }
    return nearest;
  }

  get myActors(): IOwnSprite[] {
    return this.actors.values.filter(isOwnHero);
  }

  get myActorsAllDead(): boolean {
    return !this.actors.values.some(actor => actor.selfActor && !actor.isDead());
  }

  getAlivePlayerActor(playerId: number): ISprite | null {
    return this.actors.values.find(actor => actor.playerId === playerId && !actor.isDead()) ?? null;
  }

  targetPlayerDead(playerId: number): boolean {
    return !this.getAlivePlayerActor(playerId);
  }

  /** Whether nobody of that camp is left near the sprite. */
  targetCampDead(sprite: ISprite, camp: number): boolean {
    return !this.actors.values.some(
      actor => actor.camp === camp && !actor.isDead() && !actor.isHideAndStop() && isNear(sprite, actor),
    );
  }

  /** Where one begins here, in the pixels of the map. */
  initActorPoint(): Point {
    const [x = 0, y = 0] = this.ref.birthPos ? StrUtil.split2Int(this.ref.birthPos, '_') : [];
    return { x, y };
  }
}

/** One that fails stops no other. */
function attempt<T>(failure: string, who: T, run: (who: T) => void) {
  try {
    run(who);
  } catch (error) {
    SysLog.error(failure, who, error);
  }
}
