/*
 * Holds the one group being played and drives it. `start` picks a group from GuideProxy, `run`
 * shows its next undone step on the overlay, and `next` marks that step done and either shows the
 * following one or finishes the group, which leads back to `start`. The overlay's node is made
 * once and reused until `clear`.
 */
import type { Node } from '#engine/Node';
import type { Script, ScriptClass } from '#engine/Script';
import { registeredClass } from '#engine/scene/registry';
import { hasScene } from '#engine/scene/scenes';
import { View } from '#engine/scene/View';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { UIUtil } from '#frame/ui/UIUtil';
import { single } from '#mvc/instances';
import type { GuideGroupVO } from './GuideGroupVO';
import { GuideProxy } from './GuideProxy';
import { GuideRefMgr } from './GuideRefMgr';
import type { GuideVO } from './GuideVO';

/** Shows a step over the screen, while its target is there. */
export interface GuideOverlay extends Script {
  play(step: GuideVO | null): void;
}

const scene = 'ui/guide/GuideMain';

/** Leads through the tutorial: one group at a time, step by step. */
export class GuideMgr {
  private running = false;
  private group: GuideGroupVO | null = null;
  private view: Node | null = null;

  static get it(): GuideMgr {
    return single(GuideMgr);
  }

  getCurGroup(): GuideGroupVO | null {
    return this.group;
  }

  isActive(): boolean {
    return !!this.group;
  }

  /** A step can be seen. */
  isRunning(): boolean {
    return this.running;
  }

  setRunning(running: boolean) {
    this.running = running;
  }

  // ---- which group

  triggerAndStart(group: GuideGroupVO) {
    GuideProxy.re.pushActivite(group);
    this.start();
  }

  /** Only the first of those that want to run is asked. */
  start() {
    // If the top group cannot trigger now, nothing runs, even when a lower one could; a later call
    // asks again.
    const group = GuideProxy.re.getTopGroup();
    this.group = group?.canTrigger() ? group : null;
    if (this.group) return this.run();
    this.running = false;
    this.removeGuideUI();
  }

  run() {
    const step = this.group?.getTopGuide();
    // Without a group, or while the overlay cannot be made, nothing happens and the step stays
    // undone, so a later call can still show it.
    if (step) this.getUIScript()?.play(step);
  }

  // ---- step by step

  next() {
    const { group } = this;
    const step = group?.getTopGuide();
    if (!group || !step) return;
    group.done(step);
    this.removeGuideUI();
    if (group.isDone()) return this.finish(group);
    // Saving here moves the point of return. With steps 11, 12, 13 and only 12 a must, leaving
    // during 12 resumes at 11, leaving during 13 resumes at 13.
    if (step.getRef().must === 1) void group.pushFinishAndSave(step.refId);
    this.run();
  }

  /** The player has had enough of the group. */
  end() {
    const { group } = this;
    if (!group) return;
    this.removeGuideUI();
    group.allDone();
    this.finish(group);
  }

  private finish(group: GuideGroupVO) {
    // Takes the group off the active list before it returns, so the `start` below cannot pick it
    // again. The end step exists, since only a group with an undone step becomes the current one.
    void group.pushFinishAndSave(group.getEndGuide()!.refId);
    this.group = null;
    AppFacade.it.eventAll(NotifyName.GuideFinish, group);
    this.start();
  }

  /** He has done without it. */
  async forceFinishGuide(groupId: number, stepId: number): Promise<void> {
    if (!GuideRefMgr.it.hasGroup(groupId)) return;
    this.removeGuideUI();
    // Cleared before the wait, so that a GuideUIShow arriving meanwhile finds no group to show. If
    // the save fails, `start` is not reached and the caller gets the error.
    this.group = null;
    await GuideProxy.re.pushFinishAndSave(groupId, stepId);
    this.start();
  }

  forceStartGuide(groupId: number, stepId: number) {
    const group = GuideRefMgr.it.getGroup(groupId);
    if (!group) return;
    // `reset` counts `stepId` as done: with steps 1, 2, 3 and `stepId` 1 the group goes on at 2.
    // The new steps have no triggers until `init`, and without one `canTrigger` is false.
    for (const step of group.reset(groupId, stepId).steps) step.init();
    this.triggerAndStart(group);
  }

  // ---- what is seen

  getUIScript(): GuideOverlay | null {
    const type = registeredClass('view/guide/GuideMainScript') as ScriptClass<GuideOverlay> | undefined;
    if (!type || !hasScene(scene)) return null;
    this.view ??= Object.assign(new View(scene), { left: 0, right: 0, top: 0, bottom: 0 });
    return UIUtil.regScript(this.view, type);
  }

  /** The map goes on at once. */
  removeGuideUI() {
    const { view } = this;
    const type = registeredClass('view/guide/GuideMainScript') as ScriptClass<GuideOverlay> | undefined;
    const overlay = type && view?.getScript(type);
    // Only the script is dropped; the node is kept for the next step.
    if (overlay) view!.removeScript(overlay);
    view?.removeSelf();
  }

  clear() {
    this.removeGuideUI();
    this.view?.destroy();
    this.view = null;
    this.running = false;
    this.group = null;
  }
}
