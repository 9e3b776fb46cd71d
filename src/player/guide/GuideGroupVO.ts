import { GuideProxy } from './GuideProxy';
import { GuideRefMgr } from './GuideRefMgr';
import { GuideVO } from './GuideVO';

/** Steps that follow each other. Those that are done are always the first ones. */
export class GuideGroupVO {
  groupId = 0;
  steps: GuideVO[] = [];

  /** `savedId`: the step up to which the player has come before; 0 for none. */
  static create(groupId: number, savedId = 0): GuideGroupVO {
    return new GuideGroupVO().reset(groupId, savedId);
  }

  reset(groupId: number, savedId = 0): this {
    for (const step of this.steps) step.clear();
    this.groupId = groupId;
    this.steps = (GuideRefMgr.it.getGroupRefs(groupId) ?? []).map(ref => GuideVO.create(ref));
    this.done(this.steps.find(({ refId }) => refId === savedId) ?? null);
    return this;
  }

  clear() {
    for (const step of this.steps) step.clear();
    this.groupId = 0;
  }

  /** The step that comes next. */
  getTopGuide(): GuideVO | null {
    return this.steps.find(step => !step.isDone()) ?? null;
  }

  /** With all before it. */
  done(step: GuideVO | null) {
    const last = step ? this.steps.indexOf(step) : -1;
    for (const each of this.steps.slice(0, last + 1)) each.done();
  }

  allDone() {
    for (const step of this.steps) step.done();
  }

  isDone(): boolean {
    return !this.getTopGuide();
  }

  canTrigger(): boolean {
    return !!this.getTopGuide()?.getTrigger()?.canTrigger();
  }

  getStartGuide(): GuideVO | null {
    return this.steps[0] ?? null;
  }

  getEndGuide(): GuideVO | null {
    return this.steps.at(-1) ?? null;
  }

  getNextGuide(stepId: number): GuideVO | null {
    const index = this.steps.findIndex(({ refId }) => refId === stepId);
    return index < 0 ? null : (this.steps[index + 1] ?? null);
  }

  pushFinishAndSave(stepId: number): Promise<void> {
    return GuideProxy.re.pushFinishAndSave(this.groupId, stepId);
  }
}
