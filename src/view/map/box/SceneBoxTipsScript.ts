import { calcAngular } from '#combat/rules/geometry';
import { clock } from '#engine/clock';
import { stopTweens } from '#engine/tween/registry';
import { Timeline } from '#engine/tween/Timeline';
import { NotifyName } from '#frame/names/NotifyName';
import { Second } from '#frame/settings/ClientConst';
import { SMediator } from '#frame/window/SMediator';
import type { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import type { ISceneBox } from '#world/cast';
import { MapFacade } from '#world/facade/MapFacade';
import type { Scene } from '#world/scene/Scene';

/** Before the next chest is looked for, and before the arrow shows. */
const pause = 3 * Second;
const [newsTime, arrowTime, arrowInterval] = [2 * Second, 4 * Second, 12 * Second];
/** Of half the window: nearer to the squad than that it is seen without help. */
const inView = 0.8;
const blink = { time: 100, turns: 4 };

/** Tells of the nearest chest in the scene, and points to it from time to time as long as it is out of view. */
export class SceneBoxTipsScript extends SMediator<mui.ui.map.SceneBoxTipsUI> {
  static override readonly NAME = '#SceneBoxTipsScript';
  private scene: Scene | null = null;
  private box: ISceneBox | null = null;
  private isActive = true;
  private blinking: Timeline | null = null;

  override onRemove() {
    clock.clearAll(this);
    this.stopBlinking();
    this.scene = this.box = null;
  }

  protected override reactions(): Reactions {
    return {
      [NotifyName.MapSceneBoxTips]: box => this.isActive && this.offer(box),
      // Until the frame's end the chests themselves have heard of it.
      [NotifyName.MapSceneBoxDel]: () => clock.callLater(this, this.lookAgain),
    };
  }

  get active(): boolean {
    return this.isActive;
  }

  set active(value: boolean) {
    this.isActive = value;
    if (value) this.flush(this.scene);
    else this.rest();
  }

  /** Begins anew, for the scene in which the squad stands now. */
  flush(scene: Scene | null) {
    this.rest();
    this.scene = scene;
    this.findLater();
  }

  private rest() {
    clock.clearAll(this);
    this.box = null;
    this.view.visible = false;
  }

  private findLater() {
    clock.once(pause, this, this.find);
  }

  private find() {
    const { scene, box } = this;
    if (!this.isActive || box || !scene) return;
    const { actorPoint } = MapFacade.it;
    const distance = ({ x, y }: ISceneBox) => Math.hypot(x - actorPoint.x, y - actorPoint.y);
    const [nearest] = scene.boxList
      .filter(each => !each.destroyOrExpire())
      .sort((one, other) => distance(one) - distance(other));
    if (nearest) this.offer(nearest);
  }

  private offer(box: ISceneBox) {
    if (!this.scene?.boxList.includes(box)) return;
    const { view } = this;
    clock.clearAll(this);
    this.box = box;
    view.visible = view.img1.visible = true;
    view.img2.visible = false;
    clock.once(newsTime, this, this.hideNews);
    clock.once(pause, this, this.point);
  }

  private hideNews() {
    this.view.img1.visible = false;
  }

  private hideArrow() {
    this.view.img2.visible = false;
  }

  private lookAgain() {
    if (this.box && !this.box.destroyOrExpire()) return;
    this.rest();
    this.findLater();
  }

  private point() {
    const { box, view } = this;
    if (!box || box.destroyOrExpire()) return this.lookAgain();
    clock.once(arrowInterval, this, this.point);
    if (!this.isActive || MapFacade.it.mapMoving || MapFacade.it.ship || this.isInView(box)) return;
    view.img2.visible = true;
    view.imgDir.angle = calcAngular(MapFacade.it.actorPoint, box) + 90;
    this.blink();
    clock.once(arrowTime, this, this.hideArrow);
  }

  private isInView({ x, y }: ISceneBox): boolean {
    const { mapWindow, actorPoint } = MapFacade.it;
    const { width = 0, height = 0 } = mapWindow ?? {};
    return Math.abs(actorPoint.x - x) <= (inView * width) / 2 && Math.abs(actorPoint.y - y) <= (inView * height) / 2;
  }

  private blink() {
    this.stopBlinking();
    const { imgDir } = this.view;
    imgDir.alpha = 1;
    const blinking = new Timeline();
    for (let turn = 0; turn < blink.turns; turn++)
      blinking.to(imgDir, { alpha: 0 }, blink.time).to(imgDir, { alpha: 1 }, blink.time);
    this.blinking = blinking;
    blinking.play();
  }

  private stopBlinking() {
    this.blinking?.stop();
    this.blinking = null;
    if (!this.view?.destroyed) stopTweens(this.view.imgDir);
  }
}
