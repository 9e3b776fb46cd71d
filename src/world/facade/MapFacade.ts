import { clock } from '#engine/clock';
import type { Panel } from '#engine/controls/Panel';
import type { Node } from '#engine/Node';
import { AppFacade } from '#frame/AppFacade';
import { ListDict } from '#frame/containers/ListDict';
import { EFnId } from '#frame/enums/EFnId';
import { SysLog } from '#frame/log/loggers';
import { NotifyName } from '#frame/names/NotifyName';
import { services } from '#frame/services';
import { CellPixel } from '#frame/settings/ClientConst';
import { GameSetting } from '#frame/settings/GameSetting';
import { Lang } from '#frame/texts/Lang';
import { UIUtil } from '#frame/ui/UIUtil';
import { cellOf } from '#frame/util/geometry';
import { single } from '#mvc/instances';
import { MapModel } from '../map/MapModel';
import { MapView } from '../map/MapView';
import { ELayerName, ETileProperty } from '../map/mapEnums';
import { MapGroupData } from '../path/MapGroupData';
import type { SceneCell, SceneCells } from '../path/SceneCell';
import type { SceneFence } from '../path/SceneFence';
import { ScenePos } from '../scene/ScenePos';
import { SceneRefMgr } from '../scene/SceneRefMgr';
import type { MapRef } from '../scene/sceneRefs';
import { whereabouts } from '../scene/whereabouts';
import { dropGround, loadGround } from './loadGround';
import { mergeScene } from './mergeScenes';
import { type Step, slide } from './slide';

interface Point {
  x: number;
  y: number;
}

type Ship = Node & { setXYD(x: number, y: number, dir: number): void };

/** Pixels a millisecond. A frame counts as no longer than this, or the squad would leap after a pause. */
const pace = 0.27;
const longestFrame = 56;

/**
 * The map on the screen, for all the rest of the client: its window and layers, the point that the camera follows and the
 * squad gathers around, and what the ground says. Points are pixels of the world, cells are 32 of them.
 */
export class MapFacade {
  /** Of the own squad, as the first hero's attributes have it. */
  static mySpeedRate = 1;

  mapWindow: Panel | null = null;
  mapViewBg: Node | null = null;
  objLayer: Node | null = null;
  effectLayer: Node | null = null;
  effectBLayer: Node | null = null;
  cloudLayer: Node | null = null;
  topLayer: Node | null = null;

  /** One object for the whole run. */
  readonly actorPoint = new ScenePos();
  /** As of its last move, and as last announced. */
  actorPointInSafe = true;
  inSafeArea = false;
  /** The program moves the camera, not the player. */
  mapMoving = false;
  /** The player has a window open: nobody is to win or lose a fight that he does not see. */
  isCovered = false;
  /** How far the camera looks past the squad, towards a fight; see `SquadCamera`. */
  readonly aside: Point = { x: 0, y: 0 };
  /** The ship under the squad. */
  ship: Ship | null = null;
  fence: SceneFence | null = null;
  /** A map was missing when the group was merged: the next journey builds all of them anew. */
  hasHoles = false;

  /** By map, the highest first. */
  private views: { mapId: number; view: MapView }[] = [];
  private readonly sceneBarrier = new ListDict<number, SceneCells>();
  private readonly layersByGroup = new Map<number, { objLayer: Node; topLayer: Node }>();

  static get it(): MapFacade {
    return single(MapFacade);
  }

  /** Walking, in pixels of this frame. */
  static get moveSpeed(): number {
    return pace * Math.min(longestFrame, clock.delta);
  }

  static get myMoveSpeed(): number {
    return MapFacade.moveSpeed * MapFacade.mySpeedRate * GameSetting.gmMoveSpeedRate;
  }

  static get findPathMult(): number {
    return MapGroupData.it.findPathMult;
  }

  static set findPathMult(value: number) {
    MapGroupData.it.findPathMult = value;
  }

  // ---- the screen

  init(
    mapWindow: Panel,
    mapViewBg: Node,
    objLayer: Node,
    effectLayer: Node,
    effectBLayer: Node = effectLayer,
    cloudLayer: Node = effectLayer,
    topLayer: Node = effectLayer,
  ) {
    Object.assign(this, { mapWindow, mapViewBg, objLayer, effectLayer, effectBLayer, cloudLayer, topLayer });
    this.mapMoving = false;
    Object.assign(this.aside, { x: 0, y: 0 });
    // What is drawn is collected anew when somebody comes or goes: in a fight numbers and effects do so all the time, what
    // lies over the world seldom. So each of them is collected by itself.
    for (const layer of [mapWindow.content, effectLayer, topLayer]) layer.enableRenderGroup();
    mapWindow.clipsContent = false; // it fills the screen
  }

  scene2Layer(group: number, objLayer: Node, topLayer: Node) {
    this.layersByGroup.set(group, { objLayer, topLayer });
  }

  getSceneObjLayer(group: number): Node | null {
    return present(this.layersByGroup.get(group)?.objLayer);
  }

  getSceneTopLayer(group: number): Node | null {
    return present(this.layersByGroup.get(group)?.topLayer);
  }

  /** All maps of the group are there. */
  limitMapSize() {
    const { mapViewBg } = this;
    if (!mapViewBg) return;
    this.mapViews.findLast(({ mapRoot }) => mapRoot.parent === mapViewBg)?.surround(mapViewBg);
    const { width, height } = mapViewBg;
    for (const layer of [this.effectBLayer, this.objLayer, this.effectLayer, this.cloudLayer, this.topLayer])
      layer?.size(width, height);
  }

  // ---- maps

  /** Resolves when the map is there, or cannot be had: then the player has been told. */
  async createMap(sceneId: number, ref: MapRef, x = 0, y = 0, zOrder = 0): Promise<void> {
    const { mapWindow, mapViewBg } = this;
    if (!mapWindow || !mapViewBg || this.getMapView(ref.refId)) return;
    const view = await MapView.open(ref.name, mapWindow);
    if (!view) return;
    if (this.mapViewBg !== mapViewBg || this.getMapView(ref.refId)) {
      view.destroy(); // the screen has closed meanwhile
      return;
    }
    const { mapData, mapRoot } = view;
    mapData.sceneId = sceneId;
    Object.assign(mapRoot, { name: ref.name, zOrder });
    mapRoot.size(mapData.width, mapData.height).position.set(x, y);
    mapViewBg.addChild(mapRoot);
    const fog = view.getLayerByName(ELayerName.cloud);
    if (fog) this.cloudLayer?.addChild(fog).position.set(x, y);
    this.views.push({ mapId: ref.refId, view });
    this.views.sort((one, other) => other.view.zOrder - one.view.zOrder);
  }

  get mapViews(): MapView[] {
    return this.views.map(({ view }) => view);
  }

  getMapView(mapId: number): MapView | null {
    return this.views.find(each => each.mapId === mapId)?.view ?? null;
  }

  destroyMapView(mapId: number) {
    const view = this.getMapView(mapId);
    if (!view) return;
    this.views = this.views.filter(each => each.mapId !== mapId);
    // An instance may be played on the map of an island.
    if (!this.mapViews.some(({ mapData }) => mapData === view.mapData)) MapModel.it.exitMap(view.mapData.mapName);
    view.destroy();
  }

  getMapViewByWorldPos(x: number, y: number): MapView | null {
    return this.getMapView(whereabouts.curMapId) ?? this.mapViews.find(view => view.worldPosInMap(x, y)) ?? null;
  }

  // ---- the ground of a group

  createSceneBarrier(group: number) {
    if (this.hasHoles) this.sceneBarrier.clear();
    const refs = SceneRefMgr.it.getSceneRefs(group).filter(({ refId }) => !this.sceneBarrier.has(refId));
    if (!refs.length) return;
    const cells: SceneCells = [];
    this.sceneBarrier.clear();
    this.hasHoles = false;
    let last: MapView | null = null;
    for (const { refId, name, mapId } of [...refs].sort((one, other) => one.zOrder - other.zOrder)) {
      const view = this.getMapView(mapId);
      if (view) mergeScene(cells, view, refId);
      else {
        SysLog.warn(`场景${refId}-${name}的地图数据不存在!`);
        this.hasHoles = true;
      }
      last = view ?? last;
    }
    for (const { refId } of refs) this.sceneBarrier.set(refId, cells);
    MapGroupData.it.clear();
    MapGroupData.it.initData(group, cells, last?.mapData.numColumnsTile, last?.mapData.numRowsTile);
  }

  getSceneBarrier(sceneId: number): SceneCells {
    return this.sceneBarrier.get(sceneId) ?? [];
  }

  getSceneBarrierByGroup(group: number): SceneCells {
    return this.getSceneBarrier(SceneRefMgr.it.getSceneRefs(group)[0]?.refId ?? 0);
  }

  /** The pictures of the ground around a point; `done` runs when they are there. */
  loadMapBgRes({ x, y }: Point, done?: () => void) {
    loadGround(MapGroupData.it, cellOf(x), cellOf(y), this.mapViews, done);
  }

  // ---- the squad's point, and the camera

  initActorPoint(x: number, y: number, dir = 0) {
    this.updateActorPoint(x, y, dir);
  }

  updateActorPoint(x: number, y: number, dir = 0) {
    this.actorPoint.setXYD(x, y, dir);
    this.ship?.setXYD(x, y, dir);
    this.actorPointInSafe = this.isSafeArea(x, y);
  }

  worldCenterPos({ x, y }: Point) {
    this.worldCenterXy(x + this.aside.x, y + this.aside.y);
  }

  /** As far as the world reaches. */
  worldCenterXy(x: number, y: number) {
    const { mapWindow } = this;
    if (!mapWindow) return;
    const { width, height } = mapWindow;
    this.placeWorld(mapWindow);
    mapWindow.scrollTo(x - width / 2, y - height / 2);
    const { left, top } = this.corner;
    // Those of an open world behind an instance stay as they are.
    for (const { view } of this.views)
      if (view.mapRoot.parent === this.mapViewBg) view.worldCenterXyChange(left + width / 2, top + height / 2);
  }

  /** A world that is smaller than the window lies in its middle. */
  private placeWorld({ width, height }: Panel) {
    const { mapViewBg, effectBLayer, objLayer, effectLayer, cloudLayer, topLayer } = this;
    const x = Math.max(0, (width - (mapViewBg?.width || width)) / 2);
    const y = Math.max(0, (height - (mapViewBg?.height || height)) / 2);
    for (const layer of [mapViewBg, effectBLayer, objLayer, effectLayer, cloudLayer, topLayer])
      if (layer && (layer.x !== x || layer.y !== y)) layer.position.set(x, y);
  }

  /** The point of the world in the window's upper left corner. */
  private get corner(): { left: number; top: number } {
    const { mapWindow, mapViewBg } = this;
    const left = (mapWindow?.hScrollBar?.value ?? 0) - (mapViewBg?.x ?? 0);
    return { left, top: (mapWindow?.vScrollBar?.value ?? 0) - (mapViewBg?.y ?? 0) };
  }

  // ---- what the ground says

  private cellAt(x: number, y: number): SceneCell | undefined {
    return MapGroupData.it.getTData(cellOf(x), cellOf(y));
  }

  isSameTilePos(x1: number, y1: number, x2: number, y2: number): boolean {
    const upOf = (length: number) => Math.ceil(length / CellPixel);
    return upOf(x1) === upOf(x2) && upOf(y1) === upOf(y2);
  }

  worldXyMovable(x: number, y: number, sceneId = whereabouts.curScene): boolean {
    const cells = this.sceneBarrier.get(sceneId);
    return !!cells && cells[cellOf(x)]?.[cellOf(y)]?.b !== ETileProperty.red;
  }

  isMovableTilePos(column: number, row: number, checkRegion = false): boolean {
    const data = MapGroupData.it;
    return (
      data.checkOutSide1(column, row) &&
      (!checkRegion || data.isRegionUnlock(column, row)) &&
      (!this.fence || this.fence.inFence(column, row)) &&
      data.isMovable(column, row)
    );
  }

  private readonly isFree = (column: number, row: number) => this.isMovableTilePos(column, row, true);

  /** The next step under the joystick; see `slide`. */
  tilePosMove(x: number, y: number, cos: number, sin: number, out: Point, radian: number): Step {
    return slide({ x, y }, cos, sin, radian, this.isFree, out);
  }

  isShield(x: number, y: number): boolean {
    return this.cellAt(x, y)?.b === ETileProperty.translucent;
  }

  /** Inside a ring one fights, wherever it lies. */
  isSafeArea(x: number, y: number): boolean {
    return !this.fence && this.cellAt(x, y)?.a === ETileProperty.green;
  }

  getSafeAreaInfo(x: number, y: number): { isSafe: boolean; area: ETileProperty | undefined } {
    const area = this.cellAt(x, y)?.a;
    return { isSafe: this.isSafeArea(x, y), area };
  }

  /** The scene of a point; 0 for nobody's. */
  getSceneId(x: number, y: number): number {
    return this.cellAt(x, y)?.s ?? 0;
  }

  /** Announces it when the squad enters or leaves a safe area. */
  updateSafeArea() {
    const { isSafe, area } = this.getSafeAreaInfo(this.actorPoint.x, this.actorPoint.y);
    if (isSafe === this.inSafeArea) return;
    this.inSafeArea = isSafe;
    if (isSafe) AppFacade.it.eventAll(NotifyName.MapEnterSafe);
    AppFacade.it.eventAll(NotifyName.MapAreaChange, area);
  }

  /** The line-up is changed at home, once heroes can be managed at all. */
  canUpDownGeneral(showTip = true): boolean {
    if (this.inSafeArea || !services.functions.isUse(EFnId.GeneralMain)) return true;
    if (showTip) UIUtil.showTips(Lang.z38);
    return false;
  }

  // ---- near and far

  /** With another `k` than 1 the window counts as so many times larger, to all sides of its upper left corner. */
  inMapWindow(x: number, y: number, k = 1): boolean {
    const { mapWindow } = this;
    if (!mapWindow) return false;
    const { left, top } = this.corner;
    const [width, height] = [mapWindow.width * k, mapWindow.height * k];
    const [before, above] = k === 1 ? [0, 0] : [width, height];
    return x >= left - before && x <= left + width && y >= top - above && y <= top + height;
  }

  /** Near the window's middle, or near the squad. */
  isNearActorPoint(x: number, y: number, width = 0, height = 0, k = 1): boolean {
    const { mapWindow, actorPoint } = this;
    const reachX = (width || mapWindow?.width || 0) * k;
    const reachY = (height || mapWindow?.height || 0) * k;
    const isNear = (toX: number, toY: number) => Math.abs(toX - x) < reachX && Math.abs(toY - y) < 2 * reachY;
    const { left, top } = this.corner;
    return (
      (!!mapWindow && isNear(left + mapWindow.width / 2, top + mapWindow.height / 2)) ||
      isNear(actorPoint.x, actorPoint.y)
    );
  }

  findPathPos(from: Point, to: Point, windowed = true): Point[] {
    return MapGroupData.it.findPathPoint(from, to, windowed);
  }

  // ---- end

  /** What the ground says stays until another group is entered. */
  destroy() {
    for (const { mapId } of [...this.views]) this.destroyMapView(mapId);
    dropGround();
    const none = null;
    Object.assign(this, { mapWindow: none, mapViewBg: none, objLayer: none, effectLayer: none });
    Object.assign(this, { effectBLayer: none, cloudLayer: none, topLayer: none, mapMoving: false, isCovered: false });
    this.actorPoint.clear();
    Object.assign(this.aside, { x: 0, y: 0 });
  }
}

const present = (node?: Node): Node | null => (node && !node.destroyed ? node : null);
