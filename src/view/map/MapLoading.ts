import { clock } from '#engine/clock';
import { stage } from '#engine/Stage';
import { AppFacade } from '#frame/AppFacade';
import { ELayerType } from '#frame/enums/client';
import { NotifyName } from '#frame/names/NotifyName';
import { ScreenAdapter } from '#frame/screen/ScreenAdapter';
import { Second } from '#frame/settings/ClientConst';
import { StrUtil } from '#frame/util/StrUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { fadeOut } from '#frame/window/fadeOut';
import { ViewMgr } from '#frame/window/ViewMgr';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { worldCover } from '#world/map/render/Ground';
import { SceneProxy } from '#world/scene/SceneProxy';
import { SceneRefMgr } from '#world/scene/SceneRefMgr';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    MapLoading: number | undefined;
  }
}

/** It covers no longer than this, whatever is still missing. */
const longest = 4 * Second;
/** How far the bar creeps by itself. */
const ownShare = 0.5;
/** Both pictures, for a phone and for wider screens, in design pixels. */
const [narrow, wide, high] = [720, 960, 1280];
/** The ship leans to both sides by so many degrees, rises by so many pixels, and needs so much more than the screen. */
const sway = { angle: 0.9, rise: 7, room: 1.05 };

/** Covers the screen while another map is built: 1 for islands, 2 for instances. Two double taps take it away. */
export class MapLoading extends BaseMediator<mui.ui.map.MapLoadingUI, number | undefined> {
  static readonly NAME = 'MapLoading';
  private taps = 0;

  init() {
    this.viewComponent = new mui.ui.map.MapLoadingUI();
    this.foldPadFull = true;
    this._isEnableEffect = true;
  }

  /** Whoever can't go on reads why. */
  protected override reactions(): Reactions {
    return { [NotifyName.GameLogout]: () => this.destroy() };
  }

  /** There at once: the world below it may be gone already. */
  override addPushTween(done: () => void) {
    done();
  }

  override addPopTween(done: () => void) {
    worldCover.isUp = false;
    ViewMgr.it.getTop()?.setVisible(true);
    fadeOut(this.view, done);
  }

  override getLayerType(): ELayerType {
    return ELayerType.Top;
  }

  onInitUI() {
    worldCover.isUp = true;
    const kind = this.getArgs() ?? 1;
    this.view.imgBg.skin = `single/bg/loading_${kind}${ScreenAdapter.foldPad ? '_pad' : ''}.jpg`;
    this.fill();
    this.rock();
    clock.frameLoop(1, this, this.rock);
    const goal = kind === 1 && SceneRefMgr.it.getSceneRef(SceneProxy.re.transfer?.toSceneId ?? 0);
    this.view.lblPlace.text = goal ? StrUtil.format('前往{0}', goal.name) : '';
    clock.callLater(this, this.creep);
    clock.once(longest, this, this.destroy);
    this.view.on('doubleclick', this.onDoubleClick, this);
  }

  /** Its time begins anew. It may have been on its way out. */
  override onReopen() {
    this.view.alpha = 1;
    clock.once(longest, this, this.destroy);
  }

  /** The picture keeps its form on long and on wide screens. */
  private fill() {
    const { boxSea, imgBg } = this.view;
    const width = ScreenAdapter.foldPad ? wide : narrow;
    boxSea.size(width, high);
    imgBg.size(width, high);
    boxSea.scale.set(sway.room * Math.max(stage.width / width, stage.height / high));
  }

  private rock() {
    const { imgBg } = this.view;
    const seconds = clock.now / 1000;
    imgBg.angle = sway.angle * Math.sin(1.7 * seconds);
    imgBg.position.set(imgBg.width / 2, 0.65 * high + sway.rise * Math.sin(2.3 * seconds));
  }

  private creep() {
    AppFacade.it.sendNotification(NotifyName.MapMainResLoadPrgAuto, ownShare);
  }

  private onDoubleClick() {
    if (++this.taps === 2) this.destroy();
  }
}
