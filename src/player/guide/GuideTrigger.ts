import { Node } from '#engine/Node';
import { registeredClass } from '#engine/scene/registry';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { GuideMgr } from './GuideMgr';
import { GuideRefMgr } from './GuideRefMgr';
import { GuideUIMgr } from './GuideUIMgr';
import type { GuideVO } from './GuideVO';
import { isTop } from './isTop';

/** Does more than point: registered under a name, which steps give as `external`. It ends its step by `guideNext`. */
export interface GuideStepScript {
  /** Its step waits for the target. */
  frontExeUI(): void;
  /** Its step begins. */
  exeUI(): void;
  /** Again and again while its step lasts. */
  timeExeUI(): void;
  clear(): void;
}
type GuideStepScriptClass = new (trigger: GuideTrigger) => GuideStepScript;

/** Knows when a step's group may begin, where the step's target is, and how many taps it takes. */
export abstract class GuideTrigger {
  private clicks = 0;
  private script: GuideStepScript | null = null;

  constructor(protected step: GuideVO | null) {
    this.addEvent();
  }

  /** Once, right after it was made. */
  abstract initCheck(): void;
  abstract canTrigger(): boolean;
  protected abstract addEvent(): void;
  protected abstract removeEvent(): void;

  get guideVO(): GuideVO | null {
    return this.step;
  }

  clear() {
    this.removeEvent();
    this.clicks = 0;
    this.step = null;
    this.script?.clear();
    this.script = null;
  }

  /** The step's group wants to run. */
  protected activate() {
    const group = this.step && GuideRefMgr.it.getGroup(this.step.getGroupId());
    if (group) GuideMgr.it.triggerAndStart(group);
  }

  // ---- the target

  needUI(): boolean {
    return !!this.step?.getUIId();
  }

  getUI(): Node | null {
    const { step } = this;
    const target = step && GuideUIMgr.get(step.getUIId());
    if (!step || !target) return null;
    if (target instanceof Node) return target;
    step.returnInfo = null;
    return target(step.getExEInfo(), step) ?? null;
  }

  hasUI(): boolean {
    return !!this.getUI();
  }

  /** The player could tap it now. */
  checkNodeEnable(): boolean {
    return this.needUI() && isTop(this.getUI());
  }

  guideNext() {
    const { step } = this;
    if (!step || ++this.clicks < step.getRef().exeCount) return;
    this.clicks = 0;
    AppFacade.it.sendNotification(NotifyName.GuideNext, step);
  }

  // ---- the step's script

  /** True when it was made by this call. */
  exeStartInfo(): boolean {
    const name = this.step?.getExEInfo().external;
    const type = name && !this.script && (registeredClass(name) as unknown as GuideStepScriptClass | undefined);
    if (!type) return false;
    this.script = new type(this);
    return true;
  }

  exeStartScript() {
    if (this.exeStartInfo()) this.script?.exeUI();
    else this.script?.timeExeUI();
  }

  exeStartFrontScript() {
    if (this.exeStartInfo()) this.script?.frontExeUI();
  }
}
