import type { LootSprite } from '#combat/actor/LootSprite';
import type { Sprite } from '#combat/actor/Sprite';
import type { ISprite } from '#combat/ISprite';
import { inAoiArea } from '#combat/rules/geometry';
import { clock } from '#engine/clock';
import type { Panel } from '#engine/controls/Panel';
import type { Node } from '#engine/Node';
import { strongInOut } from '#engine/tween/ease';
import { stopTweens } from '#engine/tween/registry';
import { tween } from '#engine/tween/Tween';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { Second } from '#frame/settings/ClientConst';
import { GameSetting } from '#frame/settings/GameSetting';
import { Lang } from '#frame/texts/Lang';
import { tran } from '#frame/texts/translate';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { ViewMgr } from '#frame/window/ViewMgr';
import { BoxProxy } from '#world/box/BoxProxy';
import { MapFacade } from '#world/facade/MapFacade';
import { excursion } from '#world/map/render/Ground';
import { AutoPathMgr } from '#world/path/AutoPathMgr';
import type { Scene } from '#world/scene/Scene';
import { SceneMgr } from '#world/scene/SceneMgr';
import { SceneRefMgr } from '#world/scene/SceneRefMgr';
import { SceneTransferArg } from '#world/scene/SceneTransferArg';

interface Point {
  x: number;
  y: number;
}

const glideTime = 1200;
/** Between two looks. */
const pause = 4 * Second;
/** Who looks there already need not go; pixels. */
const samePlace = 200;
/** A sign stands so near over its owner; and so high the mark stands by itself; pixels. */
const [beside, highest, usualHead] = [50, 260, 110];
/** The mark over a place; pixels. */
const mark = { width: 190, height: 240 };
/** By then the camera has left those who are only seen while it looks at them; ms. */
const outOfSight = 600;

/** Chests and rocks that are there at this moment. */
const finds = {
  chest: (sceneId: number): Point[] =>
    BoxProxy.re
      .getSceneBox(sceneId)
      .map(({ boss, x, y }) => (boss ? { x, y } : SceneTransferArg.mapPos2worldPos(sceneId, `${x}_${y}`))),
  loot: (sceneId: number): Point[] =>
    (SceneMgr.it.sceneMap.get(sceneId)?.loots.values ?? [])
      .filter(each => !each.isDead() && !each.isHideAndStop())
      .map(({ x, y }) => ({ x, y })),
};

/** How far he who stands at a place reaches above the usual head, with the sign over him if it can be seen. */
function signAt({ x, y }: Point): number {
  const signs = ((MapFacade.it.topLayer?.children ?? []) as Node[]).filter(
    each => each.mouseEnabled && Math.abs(each.x - x) < beside && each.y < y && each.y > y - highest,
  );
  return Math.max(0, ...signs.map(each => y - each.y + (each.visible ? each.height : 0) - usualHead));
}

function nearestOf(places: readonly Point[]): Point | undefined {
  const { x, y } = MapFacade.it.actorPoint;
  const distance = (place: Point) => Math.hypot(place.x - x, place.y - y);
  return [...places].sort((one, other) => distance(one) - distance(other))[0];
}

/**
 * Shows where a task is done: the camera glides there, and the main screen marks the place. The world waits meanwhile, but
 * never the player: a press on the map calls `letGo`, another task sends it on. Whatever else cannot wait calls `finish`.
 */
export class GuideCamera {
  private readonly eye = { x: 0, y: 0 };
  private scene: Scene | null = null;
  private target: Point | null = null;
  /** How far a monster reaches above the usual head. It has no sign: what hangs near it belongs to somebody else. */
  private reach: number | null = null;
  /** Where the mark points to. */
  private top = 0;
  private isBack = false;
  private isThere = false;
  /** When the first look began, or the last one ended. */
  private last: number | null = null;
  /** Shown although nobody of the squad is near. */
  private shown: ISprite[] = [];

  constructor(
    private readonly mapWindow: () => Panel,
    /** Told of what has been shown. */
    private readonly seen: (place: Point) => void = () => {},
    /** The task is done on other islands. */
    private readonly isElsewhere: (sceneId: number) => void = () => {},
  ) {}

  start(here: number, place: string, monsterId: number, seeks?: 'chest' | 'loot') {
    if (this.last !== null && clock.now - this.last < pause) return UIUtil.showTips(Lang.z34);
    this.last ??= clock.now;
    const isAway = !!this.scene;
    if (!isAway && (this.target || MapFacade.it.mapMoving)) return;
    const [sceneId, x, y] = StrUtil.split2Int(place, '#');
    const ref = SceneRefMgr.it.getSceneRef(sceneId);
    if (y === undefined || !ref) return;
    if (!SceneRefMgr.it.isSameGroup(here, sceneId)) {
      UIUtil.showTips(StrUtil.format(tran(Lang.z33), tran(ref.name)));
      return this.isElsewhere(sceneId);
    }
    const monster = SceneMgr.it.sceneMap.get(sceneId)?.findAliveTarget(monsterId);
    if (!monster && !x && !y) return;
    const usual = SceneTransferArg.mapPos2worldPos(sceneId, `${x}_${y}`);
    const target = monster ? { x: monster.x, y: monster.y } : (seeks && nearestOf(finds[seeks](sceneId))) || usual;
    ViewMgr.it.popAllWithoutMainUI();
    const isSeen = !!this.target && Math.hypot(target.x - this.target.x, target.y - this.target.y) < samePlace;
    if (isSeen && !this.isBack) return;
    const { last } = this;
    this.letGo();
    const reach = monster ? Math.max(0, monster.y - (monster as Sprite).hurtPosY - usualHead) : null;
    Object.assign(this, { last, target, reach }); // it goes on from there, and has not ended
    if (isAway) this.leave(sceneId);
    else clock.frameOnce(3, this, this.leave, sceneId);
  }

  private leave(sceneId: number) {
    const { target } = this;
    const scene = SceneMgr.it.loadScene(sceneId);
    if (!target || !scene || MapFacade.it.mapMoving) return this.forget();
    const { hScrollBar, vScrollBar, width, height } = this.mapWindow();
    this.eye.x = (hScrollBar?.value ?? 0) + width / 2;
    this.eye.y = (vScrollBar?.value ?? 0) + height / 2;
    if (AutoPathMgr.it.isAutoPath) AutoPathMgr.it.stop();
    MapFacade.it.mapMoving = true;
    GameSetting.isGameStop = true;
    excursion.isOn = true;
    SceneMgr.it.curSceneObj?.whenSceneChange();
    this.scene = scene;
    scene.context.pause = true;
    clock.frameOnce(2, this, this.showThere);
    this.glide(target, this.mark);
  }

  /** Who lives there is hidden while nobody is near. */
  private showThere() {
    const { scene, target } = this;
    if (!scene || !target) return;
    this.shown = [...scene.monsters.values, ...scene.loots.values].filter(
      sprite => !sprite.isDead() && !sprite.isHideAndStop() && inAoiArea(target, sprite),
    );
    for (const sprite of this.shown) {
      const picture = ((sprite as Sprite).display ?? (sprite as LootSprite).thing) as Node | null;
      if (picture) picture.visible = true;
    }
  }

  private glide(to: Point, done: () => void) {
    stopTweens(this.eye);
    clock.frameLoop(1, this, this.look);
    tween(this.eye, { x: to.x, y: to.y }, glideTime, { ease: strongInOut, done: () => done.call(this) });
  }

  private look() {
    MapFacade.it.worldCenterXy(this.eye.x, this.eye.y);
  }

  private mark() {
    const { target } = this;
    if (!target) return;
    this.isThere = true;
    this.look();
    const { hScrollBar, vScrollBar } = this.mapWindow();
    this.top = target.y - (this.reach ?? signAt(target));
    const place: [number, number] = [target.x - (hScrollBar?.value ?? 0), this.top - (vScrollBar?.value ?? 0)];
    AppFacade.it.eventAll(NotifyName.MapGuideUIShow, place);
  }

  /** What a tap there means: the target, as long as the camera is on its way, and later whoever taps its mark. */
  goalAt({ x, y }: Point): Point | null {
    const { target, isThere, isBack } = this;
    if (!target || isBack) return null;
    const isOnMark = Math.abs(x - target.x) < mark.width / 2 && y < target.y && y > this.top - mark.height;
    return !isThere || isOnMark ? target : null;
  }

  /** Back to the squad. */
  close() {
    if (!this.scene || this.isBack) return;
    this.isBack = true;
    this.glide(MapFacade.it.actorPoint, this.end);
  }

  private end() {
    this.last = clock.now;
    if (this.scene) {
      this.scene.context.pause = false;
      MapFacade.it.mapMoving = false;
      GameSetting.isGameStop = false;
    }
    const { shown, target } = this;
    this.forget();
    if (target) this.seen(target);
    clock.once(outOfSight, shown, () => {
      for (const sprite of shown) sprite.changeVisible();
    });
  }

  private forget() {
    clock.clearAll(this);
    stopTweens(this.eye);
    this.scene = this.target = null;
    this.shown = [];
    this.isBack = this.isThere = false;
    excursion.isOn = false;
  }

  /** The player wants to go on, and does so in this moment. Returns where the camera has been looking. */
  letGo(): Point | null {
    if (!this.target) return null;
    const eye = this.scene && { ...this.eye };
    this.end();
    AppFacade.it.eventAll(NotifyName.MapGuideClose);
    return eye;
  }

  /** At once: the squad leaves, or the map goes. */
  finish() {
    if (!this.target) return;
    this.letGo();
    MapFacade.it.worldCenterPos(MapFacade.it.actorPoint);
  }
}
