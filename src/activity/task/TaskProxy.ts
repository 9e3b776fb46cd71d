import { AppFacade } from '#frame/AppFacade';
import { BaseProxy, type InitReqFn } from '#frame/BaseProxy';
import { NotifyName } from '#frame/names/NotifyName';
import { UIUtil } from '#frame/ui/UIUtil';
import { ItemFactory } from '#items/item/ItemFactory';
import type { ItemVO } from '#items/item/ItemVO';
import { showGains } from '#items/item/showGains';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import { net, type Replies } from '#protocol';
import './bodies';
import { AchieveTasksVO } from './kinds/AchieveTasksVO';
import { CarnivalTasksVO } from './kinds/CarnivalTasksVO';
import { DailyTasksVO, WeekTasksVO } from './kinds/ChainTasksVO';
import { MainTasksVO } from './kinds/MainTasksVO';
import { MapTasksVO } from './kinds/MapTasksVO';
import type { TasksVO } from './kinds/TasksVO';
import type { TaskVO } from './TaskVO';

type Type = net.CmdTaskInfoVO['type'];

const makeTables = () => ({
  [net.CmdTaskType.Carnival_Type]: new CarnivalTasksVO(),
  [net.CmdTaskType.Main]: new MainTasksVO(),
  [net.CmdTaskType.Daily]: new DailyTasksVO(),
  [net.CmdTaskType.Weekly]: new WeekTasksVO(),
  [net.CmdTaskType.Achievement]: new AchieveTasksVO(),
  [net.CmdTaskType.MapSmall]: new MapTasksVO(),
});
type Tables = ReturnType<typeof makeTables>;

/** The player's tasks of all kinds. The server counts; here one sees, and fetches rewards. */
export class TaskProxy extends BaseProxy {
  static readonly NAME = 'TaskProxy';

  /** Made with the first tasks: before that the configuration may not be there. */
  private tables: Tables | null = null;
  /** Chests that have been opened, by kind of task. */
  private readonly chests = new Map<Type, readonly number[]>();
  private finishMapBigIds: readonly number[] = [];
  private officeRewardRefId = 0;

  static get re(): TaskProxy {
    return proxyOf(this);
  }

  override onRegister() {
    NetMgr.it.on(CmdCode.TaskInfoVobc, this, ({ taskInfos }) => {
      this.updateTasks(taskInfos);
      AppFacade.it.eventAll(CmdCode.TaskInfoVobc, taskInfos);
    });
  }

  override getInitReqFns(): InitReqFn {
    return { cmdCode: CmdCode.TaskInfoList, fn: (reply: Replies['1400']) => this.fill(reply) };
  }

  /** The new day's tasks; until they are there one sees the old ones. */
  override dealOClock() {
    this.sendTaskInfoList();
  }

  private fill({ taskInfos, activeRewardInfos, finishMapBigIds, officeReward }: Replies['1400']) {
    this.tables ??= makeTables();
    this.updateTasks(taskInfos);
    for (const { type, refIds } of activeRewardInfos) this.chests.set(type, refIds ?? []);
    this.finishMapBigIds = finishMapBigIds;
    if (officeReward) this.officeRewardRefId = officeReward.refId;
  }

  // ---- questions

  getTasks<T extends keyof Tables>(type: T): Tables[T] | null;
  getTasks(type: Type): TasksVO | null;
  getTasks(type: Type): TasksVO | null {
    return (this.tables as Record<Type, TasksVO> | null)?.[type] ?? null;
  }

  getMainTasks(): MainTasksVO | null {
    return this.getTasks(net.CmdTaskType.Main);
  }

  getActiveReward(type: Type): readonly number[] {
    return this.chests.get(type) ?? [];
  }

  isActiveReward(type: Type, refId: number): boolean {
    return this.getActiveReward(type).includes(refId);
  }

  isFinishMapBig(refId: number): boolean {
    return this.finishMapBigIds.includes(refId);
  }

  getOfficeRewardRefId(): number {
    return this.officeRewardRefId;
  }

  // ---- changes

  updateTasks(tasks: readonly net.CmdTaskInfoVO[]) {
    for (const task of tasks) this.updateTask(task);
  }

  updateTask(task: net.CmdTaskInfoVO) {
    this.getTasks(task.type)?.setData(task);
  }

  private clearTables() {
    for (const table of Object.values(this.tables ?? {})) table.clear();
  }

  clear() {
    this.chests.clear();
    this.officeRewardRefId = 0;
    this.finishMapBigIds = [];
    this.clearTables();
  }

  // ---- requests

  async sendTaskInfoList() {
    const reply = await NetMgr.it.send(CmdCode.TaskInfoList);
    this.clearTables();
    this.fill(reply);
    this.sendNotification(CmdCode.TaskInfoList);
  }

  async sendTaskReward(type: Type, refId: number): Promise<ItemVO[]> {
    const { reward } = await NetMgr.it.send(CmdCode.TaskReward, { type, refId });
    const task: TaskVO | null | undefined = this.getTasks(type)?.getTask(refId);
    if (task?.refId === refId) {
      task.state = net.TaskState.Finished;
      this.sendNotification(CmdCode.TaskReward, task);
    }
    const items = ItemFactory.it.data2Items(reward);
    UIUtil.showRewards(items);
    this.sendNotification(NotifyName.TasksFinish, refId);
    return items;
  }

  /** Opens a chest. */
  async sendTaskActiveReward(type: Type, refId: number) {
    const { reward, activeRewardInfos } = await NetMgr.it.send(CmdCode.TaskActiveReward, { type, refId });
    showGains(reward);
    this.chests.set(activeRewardInfos.type, activeRewardInfos.refIds ?? []);
    this.sendNotification(CmdCode.TaskActiveReward, { type, refId });
  }

  /** Fetches all that waits. */
  async sendTaskAutoReward(type: Type) {
    const { reward, taskInfos } = await NetMgr.it.send(CmdCode.TaskAutoReward, { type });
    showGains(reward);
    this.updateTasks(taskInfos);
    this.sendNotification(CmdCode.TaskAutoReward, taskInfos);
  }

  async sendTaskMapBigReward(refId: number) {
    const { finishMapBigIds, reward } = await NetMgr.it.send(CmdCode.TaskMapBigReward, { refId });
    this.finishMapBigIds = finishMapBigIds;
    showGains(reward);
    this.sendNotification(CmdCode.TaskMapBigReward);
  }

  /** An advert has been watched for a task. */
  async sendTaskAddCount(type: Type, refId: number) {
    await NetMgr.it.send(CmdCode.TaskAddCount, { type, refId });
    this.sendNotification(CmdCode.TaskAddCount);
  }
}
