import { clock } from '#engine/clock';
import type { Panel } from '#engine/controls/Panel';
import { dragDistance, type Follower } from '#engine/Input';
import type { Node } from '#engine/Node';
import type { PointerEvent } from '#engine/Pointer';
import { stage } from '#engine/Stage';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { GameSetting } from '#frame/settings/GameSetting';
import { StrUtil } from '#frame/util/StrUtil';
import { SMediator } from '#frame/window/SMediator';
import type { mui } from '#mui';
import { MapFacade } from '#world/facade/MapFacade';
import { Step } from '#world/facade/slide';
import { AutoPathMgr } from '#world/path/AutoPathMgr';
import { MapGroupData } from '#world/path/MapGroupData';
import { SceneMgr } from '#world/scene/SceneMgr';
import { walkTo } from './walkTo';

interface Point {
  x: number;
  y: number;
}

/** A touch that is over sooner, and has not moved away, means a place to walk to. */
const tapTime = 600;

const cut = (share: number) => Math.floor(share * 10_000) / 10_000;

/**
 * The stick that appears under a finger on the map. While the finger is dragged the squad's point walks that way on every
 * frame, and slides along walls. A short tap sends the squad to that place.
 */
export class JoystickScript extends SMediator<mui.ui.common.JoystickUI> implements Follower {
  static override readonly NAME = '#JoystickScript';

  /** The direction in radians, and in degrees; null while nobody steers. */
  radian = 0;
  angle: number | null = null;
  private window: Panel | null = null;
  private readonly home: Point = { x: 0, y: 0 };
  private readonly rest: Point = { x: 0, y: 0 };
  private radius = 0;
  /** With the place in the world that was under it: the camera may move on meanwhile. */
  private touch: { id: number; x: number; y: number; place: Point; time: number; isTap: boolean } | null = null;
  private moving = false;
  /** What the next press means if it is a tap, whatever lies below it. */
  goal: Point | null = null;
  private readonly lastMouse: Point = { x: 0, y: 0 };
  private readonly aside: Point = { x: 0, y: 0 };

  /** Comes to life on the map's window; where it stands now is its home. */
  flush(mapWindow?: Panel) {
    if (!mapWindow) return;
    const { view } = this;
    const { x, y } = view;
    this.letGo();
    view.position.set(x, y);
    this.window?.off('mousedown', this.onDown, this);
    this.window = mapWindow;
    view.visible = true;
    view.dir.visible = false;
    Object.assign(this.home, { x: view.x, y: view.y });
    Object.assign(this.rest, { x: view.axis.x + view.axis.width / 2, y: view.axis.y + view.axis.height / 2 });
    this.radius = (view.width - view.axis.width) / 2;
    mapWindow.on('mousedown', this.onDown, this);
  }

  override onRemove() {
    if (!this.window?.destroyed) this.window?.off('mousedown', this.onDown, this);
    if (this.touch) this.letGo();
    this.window = null;
  }

  private onDown({ stageX: x, stageY: y, pointerId: id }: PointerEvent) {
    const facade = MapFacade.it;
    const { goal } = this;
    this.goal = null;
    if (this.touch?.id === id) this.letGo(); // its end went unnoticed
    if (this.touch || facade.mapMoving || facade.ship || facade.objLayer?.destroyed) return; // also between two maps
    if (SceneMgr.it.curSceneObj?.isClickNpc({ x, y })) return;
    if (GameSetting.mapClickPos) tellPlace({ x, y });
    if (AutoPathMgr.it.isAutoPath) AutoPathMgr.it.stop();
    const { x: left, y: top } = (this.view.parent as Node).toLocal({ x, y });
    this.view.position.set(left, top);
    this.touch = { id, x, y, place: goal ?? worldPointOf({ x, y }), time: clock.now, isTap: true };
    // It goes along wherever the finger is: also over the buttons, which rest meanwhile.
    stage.input.follow(this, id);
    AppFacade.it.eventAll(NotifyName.StartJoystickAngle);
    SceneMgr.it.syncPosition();
  }

  /** The finger has moved. */
  follow(x: number, y: number): boolean {
    const { touch } = this;
    if (!touch) return false;
    if (Math.hypot(x - touch.x, y - touch.y) >= dragDistance) touch.isTap = false;
    this.moving = true;
    this.view.dir.visible = true;
    if (x !== this.lastMouse.x || y !== this.lastMouse.y) this.turnTo(x, y);
    AppFacade.it.eventAll(NotifyName.UpdateJoystickAngle, this.radian);
    return true;
  }

  private turnTo(stageX: number, stageY: number) {
    Object.assign(this.lastMouse, { x: stageX, y: stageY });
    const { x, y } = this.view.toLocal({ x: stageX, y: stageY });
    const [across, down] = [x - this.rest.x, y - this.rest.y];
    this.radian = Math.atan2(down, across);
    const degrees = Math.round((this.radian * 1800) / Math.PI) / 10;
    this.angle = degrees < 0 ? degrees + 360 : degrees;
    const { radius, rest } = this;
    if (Math.hypot(across, down) <= radius) this.moveKnob(x, y);
    else {
      const [rimX, rimY] = [Math.cos(this.radian) * radius, Math.sin(this.radian) * radius];
      this.moveKnob(rest.x + Math.floor(rimX), rest.y + Math.floor(rimY));
    }
    this.view.dir.angle = this.angle + 90;
  }

  private moveKnob(x: number, y: number) {
    const { axis } = this.view;
    axis.position.set(Math.round(x - axis.width / 2), Math.round(y - axis.height / 2));
  }

  /** The touch has ended. */
  letGo() {
    const { touch, view } = this;
    if (!touch) return;
    this.touch = null;
    this.moving = false;
    this.angle = null;
    if (!view.destroyed) {
      view.position.set(this.home.x, this.home.y);
      this.moveKnob(this.rest.x, this.rest.y);
      view.dir.angle = 0;
      view.dir.visible = false;
    }
    AppFacade.it.eventAll(NotifyName.StopJoystickAngle);
    if (touch.isTap && clock.now - touch.time < tapTime && this.window) walkTo(touch.place);
  }

  protected override onUpdate() {
    const facade = MapFacade.it;
    if (!this.moving || facade.mapMoving) return; // who travels goes on when he has arrived
    const { x, y } = facade.actorPoint;
    const [cos, sin] = [cut(Math.cos(this.radian)), cut(Math.sin(this.radian))];
    const step = facade.tilePosMove(x, y, cos, sin, this.aside, this.radian);
    const speed = MapFacade.myMoveSpeed;
    const { aside } = this;
    let next: Point | null = null;
    if (step === Step.Ahead) next = { x: x + cos * speed, y: y + sin * speed };
    else if (step !== Step.None) {
      const way = Math.atan2(aside.y - y, aside.x - x);
      next = { x: x + Math.cos(way) * speed, y: y + Math.sin(way) * speed };
    }
    next = ashore({ x, y }, next, speed);
    if (!next) return;
    facade.updateActorPoint(next.x, next.y, this.radian);
    facade.worldCenterPos(facade.actorPoint);
  }
}

const isLand = ({ x, y }: Point) => MapGroupData.it.isMovableXy(x, y, false);

/**
 * Cells touch at corners, and a step past one would end in the water, from where only few ways lead back: it goes along the
 * edge instead. Whoever is in the water comes out by the shortest way.
 */
function ashore(from: Point, to: Point | null, speed: number): Point | null {
  if (to && isLand(to)) return to;
  if (isLand(from))
    return (
      to &&
      ([
        { x: to.x, y: from.y },
        { x: from.x, y: to.y },
      ].find(isLand) ??
        null)
    );
  const shore = MapGroupData.it.freePlaceAt(from);
  if (!shore) return to;
  const way = Math.atan2(shore.y - from.y, shore.x - from.x);
  return { x: from.x + Math.cos(way) * speed, y: from.y + Math.sin(way) * speed };
}

/** What lies there in the world; from the stage's pixels. */
export function worldPointOf({ x, y }: Point): Point {
  const point = MapFacade.it.objLayer?.toLocal({ x, y });
  return { x: point?.x ?? 0, y: point?.y ?? 0 };
}

/** For those who make maps: scene and place in its map. */
function tellPlace(point: Point) {
  const { x, y } = worldPointOf(point);
  const place = MapFacade.it.getMapViewByWorldPos(x, y)?.worldPos2mapPos(x, y);
  if (!place) return;
  const text = [MapFacade.it.getSceneId(x, y), Math.ceil(place.x), Math.ceil(place.y)].join('#');
  console.error(text);
  void StrUtil.toClipboard(text, false);
}
