import { net } from '#protocol';
import { ModuleConsumeRankProxy } from './ModuleConsumeRankProxy';
import type { ModuleConsumeRankTaskRef } from './moduleConsumeRankRefs';

/** One of a festival's tasks. */
export class ModuleConsumeRankTaskVO {
  value = 0;
  state: net.TaskState = net.TaskState.UnAccepted;
  private ref: ModuleConsumeRankTaskRef | undefined;

  constructor(
    readonly activityId: string,
    readonly taskRefId: number,
  ) {}

  static create(source: net.CmdConsumeRankTaskVO, activityId: string): ModuleConsumeRankTaskVO {
    return new ModuleConsumeRankTaskVO(activityId, source.taskRefId).take(source);
  }

  take({ value, state }: net.CmdConsumeRankTaskVO): this {
    return Object.assign(this, { value, state });
  }

  private get row(): ModuleConsumeRankTaskRef | undefined {
    this.ref ??= ModuleConsumeRankProxy.re.getRefMgr(this.activityId)?.getTaskRef(this.taskRefId);
    return this.ref;
  }

  getTaskRefId(): number {
    return this.taskRefId;
  }

  getTaskName(): string {
    return this.row?.name ?? '';
  }

  getReward(): string {
    return this.row?.reward ?? '';
  }

  getPrgCur(): number {
    return this.value;
  }

  getPrgMax(): number {
    return this.row?.count ?? 0;
  }

  getState(): net.TaskState {
    return this.state;
  }

  getEventId(): number {
    return this.row?.eventId ?? 0;
  }

  getDay(): number {
    return this.row?.days ?? 0;
  }

  /** Asks for the reward. */
  getRewardFunc(): Promise<void> {
    return ModuleConsumeRankProxy.re.sendModuleConsumeRankTaskReward(this.activityId, this.taskRefId);
  }
}
