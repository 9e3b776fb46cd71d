import '#engine/headless';
import { beforeEach, expect, test, vi } from 'vitest';
import { TaskProxy } from '#activity/task/TaskProxy';
import { pass, tap } from '#engine/testing';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { addViews } from '#frame/start/registry';
import { RefLoader } from '#frame/tables/RefLoader';
import { getUIByUIMap } from '#frame/ui/sceneParts';
import { CommonProxy } from '#frame/values/CommonProxy';
import { ExpireTimerProxy } from '#frame/values/ExpireTimerProxy';
import { LayerMgr } from '#frame/window/LayerMgr';
import { ItemProxy } from '#items/item/ItemProxy';
import type { mui } from '#mui';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import { FnProxy } from '#player/fn/FnProxy';
import { PlayerProxy } from '#player/player/PlayerProxy';
import { net } from '#protocol';
import { allTables } from '../../../../content/tables/all';
import goodsViews from '../../goods/views';
import { openViews } from '../../testing';
import { MainTask } from './MainTask';

const { Accepted, Achieved, Finished } = net.TaskState;
const type = net.CmdTaskType.Main;
const rows = allTables().TaskMainRef!;
const [kill, visit] = rows;

type State = net.CmdTaskInfoVO['state'];
const info = (refId: number, state: State, progress = 0) => ({ type, refId, state, progress, extInfo: '' });
const push = (...task: Parameters<typeof info>) =>
  NetMgr.it.event(CmdCode.TaskInfoVobc, { taskInfos: [info(...task)] });

beforeEach(async () => {
  await openViews(CommonProxy, ExpireTimerProxy, PlayerProxy, ItemProxy, FnProxy, TaskProxy);
  RefLoader.it.put(allTables());
  addViews(goodsViews);
  const reply = { taskInfos: [info(kill.refId, Accepted, 1)], activeRewardInfos: [], finishMapBigIds: [] };
  TaskProxy.re.getInitReqFns().fn(reply as never);
});

function tracker() {
  const view = getUIByUIMap('ui/main/MainExt', 'mainTask') as mui.ui.main.widgets.MainTaskUI;
  LayerMgr.it.sceneLayer.addChild(view).addScript(MainTask);
  return view;
}

test('the tracker shows the way while there is something to do, and fetches the reward once', async () => {
  const view = tracker();
  expect(view.html.text).toBe(`${kill.name}\u00a0(1/3)`);
  const told = vi.spyOn(AppFacade.it, 'sendNotification');
  tap(view.goods);
  expect(told).toHaveBeenCalledWith(NotifyName.MapGuideStart, [kill.eventData, expect.any(Number)]);

  push(kill.refId, Achieved, 7);
  expect(view.html.text).toContain('(3/3)');
  let answer = (_: unknown) => {};
  const send = vi.spyOn(NetMgr.it, 'send').mockReturnValue(new Promise(resolve => (answer = resolve)) as never);
  tap(view);
  tap(view);
  expect(send.mock.calls).toEqual([[CmdCode.TaskReward, { type, refId: kill.refId }]]);
  answer({ reward: [] });
  await pass(150);
  expect(view.left).toBeLessThan(0);
  push(visit.refId, Accepted);
  await pass(700);
  expect([view.left, view.html.text]).toEqual([0, expect.stringContaining(visit.name)]);
});

test('after the last task the tracker goes', () => {
  const view = tracker();
  push(rows.at(-1)!.refId, Finished);
  AppFacade.it.sendNotification(CmdCode.TaskReward, TaskProxy.re.getMainTasks()!.getCurTask()!);
  expect(view.visible).toBe(false);
});
