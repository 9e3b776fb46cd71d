import { clock } from '#engine/clock';
import { AppFacade } from '#frame/AppFacade';
import { ELayerType } from '#frame/enums/client';
import { NotifyName } from '#frame/names/NotifyName';
import { ScreenAdapter } from '#frame/screen/ScreenAdapter';
import { Second } from '#frame/settings/ClientConst';
import { BaseMediator } from '#frame/window/BaseMediator';
import { fadeOut } from '#frame/window/fadeOut';
import { ViewMgr } from '#frame/window/ViewMgr';
import { mui } from '#mui';
import { worldCover } from '#world/map/render/Ground';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    MapLoading: number | undefined;
  }
}

/** It covers no longer than this, whatever is still missing. */
const longest = 4 * Second;
/** How far the bar creeps by itself. */
const ownShare = 0.5;

/** Covers the screen while another map is built: 1 for islands, 2 for instances. Two double taps take it away. */
export class MapLoading extends BaseMediator<mui.ui.map.MapLoadingUI, number | undefined> {
  static readonly NAME = 'MapLoading';
  private taps = 0;

  init() {
    this.viewComponent = new mui.ui.map.MapLoadingUI();
    this.foldPadFull = true;
    this._isEnableEffect = true;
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
    this.view.imgBg.skin = `single/bg/loading_${this.getArgs() ?? 1}${ScreenAdapter.foldPad ? '_pad' : ''}.jpg`;
    clock.callLater(this, this.creep);
    clock.once(longest, this, this.destroy);
    this.view.on('doubleclick', this.onDoubleClick, this);
  }

  private creep() {
    AppFacade.it.sendNotification(NotifyName.MapMainResLoadPrgAuto, ownShare);
  }

  private onDoubleClick() {
    if (++this.taps === 2) this.destroy();
  }
}
