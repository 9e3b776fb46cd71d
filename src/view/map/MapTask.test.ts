import { beforeEach, expect, test, vi } from 'vitest';
import { TaskProxy } from '#activity/task/TaskProxy';
import { pass } from '#engine/testing';
import { AppFacade } from '#frame/AppFacade';
import { services } from '#frame/services';
import { addViews } from '#frame/start/registry';
import { RefLoader } from '#frame/tables/RefLoader';
import { openWindow } from '#frame/window/openWindow';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import { net } from '#protocol';
import { BoxProxy } from '#world/box/BoxProxy';
import { SceneProxy } from '#world/scene/SceneProxy';
import { drawWorld } from '#world/testing';
import { opened, openViews } from '../testing';
import type { MapTask } from './MapTask';
import type { MapTaskItem } from './MapTaskItem';
import views from './views';

const { Accepted, Achieved, Finished } = net.TaskState;
const type = net.CmdTaskType.MapSmall;
const sent: unknown[][] = [];

beforeEach(async () => {
  await openViews(SceneProxy, BoxProxy, TaskProxy);
  addViews(views);
  drawWorld([{ sceneId: 2, group: 2, map: ['....'] }]);
  RefLoader.it.put({
    ItemRef: [],
    AttrRef: [{ refId: 1, name: '攻击', type: 1 }],
    TaskMapRef: [1, 2].map(refId => ({ refId, name: `task${refId}`, count: 4, reward: '', mapId: 2, eventId: 1 })),
    TaskMapBigRef: [{ refId: 9, mapId: 2, attrs: '1_50', reward: '' }],
  } as never);
  sent.length = 0;
  vi.spyOn(NetMgr.it, 'send').mockImplementation((async (code: string, body: unknown) => {
    sent.push([code, body]);
    return { reward: [], finishMapBigIds: [9] };
  }) as never);
});

const told = (...states: [state: net.TaskState, progress: number][]) =>
  states.map(([state, progress], index) => ({ type, refId: index + 1, state, progress, extInfo: '' }));

test('an island gives its great reward when all its tasks are over, once', async () => {
  const tips = vi.spyOn(services.tips, 'showTextTips').mockReturnValue();
  const fill = TaskProxy.re.getInitReqFns() as { fn(reply: object): void };
  fill.fn({ taskInfos: told([Achieved, 4], [Accepted, 2]), activeRewardInfos: [], finishMapBigIds: [] });
  expect(TaskProxy.re.getTasks(type)!.getAllTaskProg(2)).toBe(75);
  openWindow('MapTask', 2);
  const { view } = await opened<MapTask>('MapTask');
  const rows = () => view.listTask.cells as unknown as MapTaskItem[];
  expect(rows().map(({ btn, lblProg }) => [btn.label, lblProg.text])).toEqual([
    ['领取', '(4/4)'],
    ['前往', '(2/4)'],
  ]);
  view.btnPromotion.emit('click');
  expect([tips.mock.lastCall?.[0], sent]).toEqual(['任务未完成', []]);
  rows()[0].btn.emit('click');
  expect(sent.at(-1)).toEqual([CmdCode.TaskReward, { type, refId: 1 }]);
  const changes = told([Finished, 4], [Finished, 4]);
  TaskProxy.re.updateTasks(changes);
  AppFacade.it.eventAll(CmdCode.TaskInfoVobc, changes);
  await pass(50);
  expect([view.btnPromotion.gray, rows()[1].imgReward.visible]).toEqual([false, true]);
  view.btnPromotion.emit('click');
  await vi.waitFor(() => expect(view.imgReward.visible).toBe(true));
  expect([sent.at(-1), view.btnPromotion.visible]).toEqual([[CmdCode.TaskMapBigReward, { refId: 9 }], false]);
});
