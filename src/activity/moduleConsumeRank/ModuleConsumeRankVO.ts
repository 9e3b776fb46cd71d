import type { DActivityVO } from '#activity/delivery/DActivityVO';
import { net, type Replies } from '#protocol';
import { ModuleConsumeRankProxy } from './ModuleConsumeRankProxy';
import { ModuleConsumeRankTaskVO } from './ModuleConsumeRankTaskVO';

type Info = Replies['10051'];
const nothing = (): Omit<Info, 'tasks'> => ({
  activityId: '',
  shopItems: [],
  rankReward: false,
  localReward: false,
  serverReward: false,
  items: [],
  wordRecord: [],
  selfRecord: [],
  score: 0,
  myScore: 0,
  isSkip: false,
  freeCount: 0,
  processIds: [],
  curWishCount: 0,
  servers: [],
  historyCount: 0,
});

/** What the player has wished, bought and done in one festival. */
export class ModuleConsumeRankVO {
  private fields = nothing();
  private tasks: ModuleConsumeRankTaskVO[] = [];

  get activityId(): string {
    return this.fields.activityId;
  }

  /** Points in all; they open goods of the shop. */
  get myScore(): number {
    return this.fields.myScore;
  }

  /** Free wishes of today that have been made: at 0 there is one. */
  get freeCount(): number {
    return this.fields.freeCount;
  }

  /** Gifts for many wishes that have been taken. */
  get processIds(): readonly number[] {
    return this.fields.processIds ?? [];
  }

  /** Of all that take part in the rank. */
  get servers(): readonly number[] {
    return this.fields.servers ?? [];
  }

  /** Wishes in all. */
  get historyCount(): number {
    return this.fields.historyCount;
  }

  get selfRecord(): readonly net.CmdConsumeRankGiftVO[] {
    return this.fields.selfRecord ?? [];
  }

  setDate({ tasks, ...fields }: Info) {
    this.fields = { ...nothing(), ...fields };
    this.tasks = [];
    this.setTasks(tasks ?? []);
    this.initTask();
  }

  clear() {
    this.fields = nothing();
    this.tasks = [];
  }

  takeWish({ wordRecord, selfRecord, curWishCount, freeCount, historyCount, addScore }: Replies['10054']) {
    const myScore = this.myScore + addScore;
    Object.assign(this.fields, { wordRecord, selfRecord, curWishCount, freeCount, historyCount, myScore });
  }

  setProcessIds(processIds: readonly number[]) {
    this.fields.processIds = [...processIds];
  }

  getActVO(): DActivityVO | null {
    return ModuleConsumeRankProxy.re.getRefMgr(this.activityId)?.getActVO() ?? null;
  }

  // ---- what was bought

  getShopItem(refId: number): net.CmdConsumeRankShopItemVO | undefined {
    return this.fields.shopItems?.find(item => item.refId === refId);
  }

  getShopCount(refId: number): number {
    return this.getShopItem(refId)?.buyCount ?? 0;
  }

  setShopItem(entry: net.CmdConsumeRankShopItemVO) {
    const known = this.getShopItem(entry.refId);
    if (known) known.buyCount = entry.buyCount;
    else (this.fields.shopItems ??= []).push({ ...entry });
  }

  getItem(itemRefId: number): net.CmdConsumeRankItemVO | undefined {
    return this.fields.items?.find(item => item.itemRefId === itemRefId);
  }

  setItem(entry: net.CmdConsumeRankItemVO) {
    const known = this.getItem(entry.itemRefId);
    if (known) known.count = entry.count;
    else (this.fields.items ??= []).push({ ...entry });
  }

  // ---- tasks

  getTasks(): readonly ModuleConsumeRankTaskVO[] {
    return this.tasks;
  }

  getTask(taskRefId: number): ModuleConsumeRankTaskVO | undefined {
    return this.tasks.find(task => task.taskRefId === taskRefId);
  }

  setTasks(list: readonly net.CmdConsumeRankTaskVO[]) {
    for (const source of list) {
      const known = this.getTask(source.taskRefId);
      if (known) known.take(source);
      else this.tasks.push(ModuleConsumeRankTaskVO.create(source, this.activityId));
    }
  }

  /** Those that the server does not know yet have not begun. */
  private initTask() {
    for (const { refId } of ModuleConsumeRankProxy.re.getRefMgr(this.activityId)?.getTaskRefs() ?? [])
      if (!this.getTask(refId)) this.tasks.push(new ModuleConsumeRankTaskVO(this.activityId, refId));
  }

  /** Up to which day tasks are open, the first being 1. */
  getStartOpenDay(): number {
    const days = ModuleConsumeRankProxy.re.getRefMgr(this.activityId)?.getTaskRefs() ?? [];
    const activity = this.getActVO();
    return activity ? Math.min(activity.getStartOpenDay(), Math.max(0, ...days.map(each => each.days))) : 0;
  }

  /** A reward waits among the tasks of a day. */
  getDayTaskRed(day: number): boolean {
    return this.tasks.some(task => task.getDay() === day && task.state === net.TaskState.Achieved);
  }
}
