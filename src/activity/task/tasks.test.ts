import '#engine/headless';
import { beforeEach, expect, test, vi } from 'vitest';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { RefLoader } from '#frame/tables/RefLoader';
import { resetInstances } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import { net } from '#protocol';
import { TaskProxy } from './TaskProxy';

const { Main, Daily, Achievement, MapSmall } = net.CmdTaskType;
const { Accepted, Achieved, Finished } = net.TaskState;
type Task = Partial<net.CmdTaskInfoVO>;

const row = { desc: '', reward: '', finishCondition: '', eventId: 0, eventData: '', count: 10, order: 0 };
const reply = (tasks: Task[], chests: number[] = []) => ({
  taskInfos: tasks.map(task => ({ refId: 1, type: Main, state: Accepted, progress: 0, extInfo: '', ...task })),
  activeRewardInfos: [{ type: Daily, refIds: chests }],
  finishMapBigIds: [],
});
const push = (...tasks: Task[]) => NetMgr.it.event(CmdCode.TaskInfoVobc, reply(tasks));
const start = (...tasks: Task[]) => TaskProxy.re.getInitReqFns().fn(reply(tasks, [2]) as never);

beforeEach(() => {
  vi.restoreAllMocks();
  resetInstances();
  RefLoader.it.put({
    TaskMainRef: [1, 2].map(refId => ({ ...row, refId })),
    TaskDailyRef: [1, 2, 3, 4].map(refId => ({ ...row, refId, preTask: refId === 3 ? 2 : 0 })),
    TaskWeekRef: [],
    TaskAchieveRef: [1, 2, 3].map(refId => ({ ...row, refId, type: 7, labelType: 1, count: refId * 10 })),
    TaskMapRef: [1, 2].map(refId => ({ ...row, refId, mapId: 5 })),
    CarnivalTaskRef: [],
  });
  AppFacade.it.registerProxy(new TaskProxy(TaskProxy.NAME));
});

test('what waits for the player comes first, and a chain shows no more than its next task', () => {
  start(...[1, 2, 3, 4].map(refId => ({ type: Daily, refId })));
  const order = () =>
    TaskProxy.re
      .getTasks(Daily)!
      .getTasks()
      .map(({ refId }) => refId);
  expect(order()).toEqual([1, 2, 4]);
  push({ type: Daily, refId: 4, state: Achieved }, { type: Daily, refId: 2, state: Finished });
  expect(order()).toEqual([4, 1, 3, 2]);
});

test('that the main task is done is told once', () => {
  const told = vi.spyOn(AppFacade.it, 'sendNotification').mockImplementation(() => {});
  const achieved = () => told.mock.calls.filter(([name]) => name === NotifyName.TaskAchieved).length;
  start({ state: Achieved });
  expect(achieved()).toBe(0); // he has come back to it
  push({ refId: 2 });
  push({ refId: 2, state: Achieved });
  push({ refId: 2, state: Achieved, progress: 11 });
  expect(achieved()).toBe(1);
});

test('steps of achievements and the tasks of an island are counted', () => {
  start({ type: Achievement, refId: 2 }, { type: MapSmall, refId: 1, progress: 5 }, { type: MapSmall, refId: 2 });
  const achievements = TaskProxy.re.getTasks(Achievement)!;
  const island = TaskProxy.re.getTasks(MapSmall)!;
  expect([achievements.getTaskFinishCount(7), island.getAllTaskProg(5)]).toEqual([1, 25]);
  push({ type: Achievement, refId: 3, state: Finished }, { type: MapSmall, refId: 2, state: Finished, progress: 10 });
  expect([achievements.isTaskTypeFinish(7), island.getAllTaskProg(5)]).toEqual([true, 75]);
});

test('midnight keeps the old tasks until the new ones are there; a logout keeps none', async () => {
  start({ type: Daily, refId: 1, state: Finished });
  let arrive = (_: unknown) => {};
  vi.spyOn(NetMgr.it, 'send').mockReturnValue(new Promise(resolve => (arrive = resolve)) as never);
  TaskProxy.re.dealOClock();
  const states = () =>
    TaskProxy.re
      .getTasks(Daily)!
      .getTasks()
      .map(({ state }) => state);
  expect([states(), TaskProxy.re.getActiveReward(Daily)]).toEqual([[Finished], [2]]);
  arrive(reply([{ type: Daily, refId: 1 }]));
  await vi.waitFor(() => expect([states(), TaskProxy.re.getActiveReward(Daily)]).toEqual([[Accepted], []]));
  TaskProxy.re.clear();
  expect([states(), TaskProxy.re.getMainTasks()!.getCurTask()]).toEqual([[], null]);
});
