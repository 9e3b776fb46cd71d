import { clock } from '#engine/clock';
import { Node } from '#engine/Node';
import { dispatch, PointerEvent, type PointerKind } from '#engine/Pointer';
import { NotifyName } from '#frame/names/NotifyName';
import { LayerMgr } from '#frame/window/LayerMgr';
import { SMediator } from '#frame/window/SMediator';
import { ViewMgr } from '#frame/window/ViewMgr';
import type { mui } from '#mui';
import { GuideMgr, type GuideOverlay } from '#player/guide/GuideMgr';
import type { GuideVO } from '#player/guide/GuideVO';
import { EGuideTips } from '#player/guide/guideRefs';
import { PopUps } from '#player/popup/PopUps';
import { Surprises } from '#player/popup/Surprises';
import { cast } from '#world/cast';
import { MapFacade } from '#world/facade/MapFacade';
import { AutoPathMgr } from '#world/path/AutoPathMgr';
import { whoFights } from '../map/SquadCamera';
import { StoryTeller } from '../story/StoryTeller';
import { GuideStyleScript } from './GuideStyleScript';

/** In frames. */
const refreshInterval = 6;

/**
 * The title screen or the story's beginning covers the map, somebody speaks, a new function is to be announced before it
 * is explained, the camera is away, the crew is on its way or fights, or it has fallen.
 */
const isMapBusy = () =>
  ViewMgr.it.has('LoginMain') ||
  Surprises.it.isShown('opening') ||
  StoryTeller.it.hasWord() ||
  (!GuideMgr.it.isRunning() && PopUps.it.isWaiting('FnTipOpen')) ||
  MapFacade.it.mapMoving ||
  (!GuideMgr.it.isRunning() && !MapFacade.it.isCovered && (AutoPathMgr.it.isAutoPath || whoFights().length > 0)) ||
  (cast.heroes().length > 0 && cast.heroes().every(hero => hero.isDead()));

/**
 * Shows a step while its target can be tapped, and looks again all the time. Only meanwhile the map waits: when the target
 * goes, the overlay goes with it, and the game can be played.
 */
export class GuideMainScript extends SMediator<mui.ui.guide.GuideMainUI> implements GuideOverlay {
  static override readonly NAME = 'GuideMainScript';

  private step: GuideVO | null = null;
  private readonly rect = new Node();
  private style: GuideStyleScript | null = null;
  private halted = false;

  /** The view is not on the stage before its first step can be seen. */
  protected override onJoin() {
    const { view, rect } = this;
    view.visible = false;
    view.removeSelf();
    view.boxBg.on('click', this.onBtnSkip, this);
    view.boxRect.addChild(rect);
    rect.on('click', this.onBtnRect, this);
  }

  getSpRect(): Node {
    return this.rect;
  }

  play(step: GuideVO | null) {
    this.dropStyle();
    this.step = step;
    clock.clear(this, this.refresh);
    if (step) clock.frameLoop(refreshInterval, this, this.refresh);
  }

  private refresh() {
    const { step, view } = this;
    const trigger = step?.getTrigger();
    // Who has meanwhile done the task by himself needs no hand for it.
    const isWanted = GuideMgr.it.isRunning() || !!trigger?.canTrigger();
    const isReady = isWanted && !!trigger?.checkNodeEnable() && !isMapBusy();
    if (isReady && !view.parent) LayerMgr.it.guideLayer.addChild(view);
    view.visible = isReady && step?.getRef().tipType !== EGuideTips.None;
    if (!step || !trigger) return this.release();
    if (trigger.needUI()) {
      GuideMgr.it.setRunning(isReady);
      if (!isReady) {
        this.release();
        trigger.exeStartFrontScript();
        return;
      }
      this.halted = true;
      this.facade.eventAll(NotifyName.GuideStopMapTick);
      this.style ??= view.addScript(GuideStyleScript);
      this.style.flush(step, this.rect);
    }
    trigger.exeStartScript();
  }

  private release() {
    if (!this.halted) return;
    this.halted = false;
    this.facade.eventAll(NotifyName.GuideStartMapTick);
  }

  /** The tap counts first: the next step is there already when the target acts. */
  private onBtnRect({ stageX, stageY }: PointerEvent) {
    const trigger = this.step?.getTrigger();
    const target = trigger?.getUI();
    if (!trigger || !target) return;
    const kinds: PointerKind[] = ['click', 'mouseup'];
    const kind = kinds.find(each => target.listenerCount(each));
    if (!kind) return GuideMgr.it.next();
    trigger.guideNext();
    if (!target.destroyed) dispatch(new PointerEvent(kind, target, stageX, stageY), false);
  }

  private onBtnSkip() {
    if (this.step) this.style?.onBtnSkip(this.step);
  }

  private dropStyle() {
    if (this.style) this.view.removeScript(this.style);
    this.style = null;
  }

  protected override onDestroy() {
    this.play(null);
    this.view.boxBg.off('click', this.onBtnSkip, this);
    this.rect.destroy();
    this.release();
    super.onDestroy();
  }
}
