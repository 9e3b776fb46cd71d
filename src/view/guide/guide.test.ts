import '#engine/headless';
import { beforeEach, expect, test, vi } from 'vitest';
import { TaskProxy } from '#activity/task/TaskProxy';
import { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { pass, tap } from '#engine/testing';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { addViews } from '#frame/start/registry';
import { RefLoader } from '#frame/tables/RefLoader';
import { CommonProxy } from '#frame/values/CommonProxy';
import { LayerMgr } from '#frame/window/LayerMgr';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import { GuideMediator } from '#player/guide/GuideMediator';
import { GuideMgr } from '#player/guide/GuideMgr';
import { GuideProxy } from '#player/guide/GuideProxy';
import { GuideRefMgr } from '#player/guide/GuideRefMgr';
import { GuideUIMgr } from '#player/guide/GuideUIMgr';
import { EGuideSkip, EGuideTips, EGuideTrigger, type GuideRef } from '#player/guide/guideRefs';
import { PlayerProxy } from '#player/player/PlayerProxy';
import { net } from '#protocol';
import { SceneProxy } from '#world/scene/SceneProxy';
import { allTables } from '../../../content/tables/all';
import { openViews } from '../testing';
import views from './views';

const { Accepted, Achieved, Finished } = net.TaskState;
const type = net.CmdTaskType.Main;
const [first, second] = allTables().TaskMainRef!;

const step = (refId: number, more: Partial<GuideRef> = {}): GuideRef => ({
  refId,
  group: Math.floor(refId / 10),
  order: refId % 10,
  must: 0,
  skipType: EGuideSkip.MaskAndSkip,
  uiId: refId,
  exeInfo: '',
  exeCount: 1,
  triggerType: EGuideTrigger.MainTask,
  triggerId: first.refId,
  triggerState: Accepted,
  tipType: EGuideTips.Dialog,
  tipLayout: 6,
  desc: '点这里',
  ...more,
});

const taps = vi.fn();
const halts: boolean[] = [];
const saved = () => GuideProxy.re.finishGroups.map(({ groupId, guideId }) => [groupId, guideId]);
const overlay = () => LayerMgr.it.guideLayer.nodes[0];
const isShown = () => !!overlay()?.visible;
const tapAt = (x: number, y: number) => {
  stage.input.down(x, y);
  stage.input.up(x, y);
};

/** A control with its middle at 50 below the last one's. */
function control(id: number): Node {
  const node = LayerMgr.it.sceneLayer.addChild(new Node());
  node.size(40, 40);
  node.position.set(100, 100 + id);
  node.on('click', () => taps(id));
  GuideUIMgr.set(id, node);
  return node;
}

function push(refId: number, state: net.CmdTaskInfoVO['state']) {
  NetMgr.it.event(CmdCode.TaskInfoVobc, { taskInfos: [{ type, refId, state, progress: 0, extInfo: '' }] });
}

async function begin(...steps: GuideRef[]) {
  RefLoader.it.put({ ...allTables(), GuideRef: steps });
  AppFacade.it.registerMediator(new GuideMediator());
  await pass(500);
}

beforeEach(async () => {
  await openViews(CommonProxy, PlayerProxy, SceneProxy, TaskProxy, GuideProxy);
  addViews(views);
  RefLoader.it.put(allTables());
  taps.mockClear();
  halts.length = 0;
  AppFacade.dsp.on(NotifyName.GuideStopMapTick, halts, () => halts.at(-1) !== true && halts.push(true));
  AppFacade.dsp.on(NotifyName.GuideStartMapTick, halts, () => halts.push(false));
  const task = { type, refId: first.refId, state: Accepted, progress: 0, extInfo: '' };
  TaskProxy.re.getInitReqFns().fn({ taskInfos: [task], activeRewardInfos: [], finishMapBigIds: [] } as never);
});

test('taps reach the target alone; steps follow each other, and key steps are saved', async () => {
  control(11);
  const last = control(12);
  await begin(step(11, { must: 1, exeCount: 2 }), step(12));
  expect([isShown(), halts]).toEqual([true, [true]]);
  tapAt(120, 131);
  expect([taps.mock.calls, saved()]).toEqual([[[11]], []]);
  tapAt(120, 131);
  expect([taps.mock.calls, saved(), halts]).toEqual([[[11], [11]], [[1, 11]], [true, false]]);
  await pass(200);
  tap(last);
  expect([taps.mock.lastCall, saved(), isShown(), halts.at(-1)]).toEqual([[12], [[1, 12]], false, false]);
});

test('while the target is away the game can be played, and the step goes on when it is back', async () => {
  const target = control(11);
  const other = control(30);
  other.x = 400;
  await begin(step(11));
  const isFree = () => {
    taps.mockClear();
    tap(other);
    return taps.mock.calls.length === 1 && !isShown() && halts.at(-1) === false;
  };
  const around = LayerMgr.it.sceneLayer;
  for (const [leave, comeBack] of [
    [() => (target.visible = false), () => (target.visible = true)],
    [() => GuideUIMgr.remove(11), () => GuideUIMgr.set(11, target, true)],
    [() => void target.removeSelf(), () => void around.addChild(target)],
    [() => void (target.x = -100), () => void (target.x = 100)],
  ]) {
    expect(isFree()).toBe(false);
    leave();
    await pass(200);
    expect(isFree()).toBe(true);
    comeBack();
    await pass(200);
  }
  target.destroy();
  await pass(200);
  expect(isFree()).toBe(true);
});

test('a group that takes over and cannot start leaves the map running', async () => {
  control(11);
  const near = { triggerType: EGuideTrigger.NearNpc, exeInfo: JSON.stringify({ npcId: 5, npcDist: 100 }) };
  await begin(step(11), step(21, near), step(22, { ...near, exeInfo: '' }));
  expect(halts).toEqual([true]);
  GuideRefMgr.it.getGroup(2)!.steps[0].done(); // the next one waits for a person who was never named
  GuideMgr.it.triggerAndStart(GuideRefMgr.it.getGroup(2)!);
  expect([GuideMgr.it.isActive(), isShown(), halts]).toEqual([false, false, [true, false]]);
});

test('who was helped without the hint holds up no other group', async () => {
  control(11);
  const near = { triggerType: EGuideTrigger.NearNpc, exeInfo: JSON.stringify({ npcId: 5, npcDist: 100 }) };
  await begin(step(11), step(21, near));
  AppFacade.it.eventAll(NotifyName.GuideNearNpc, 5);
  await pass(200);
  expect([GuideMgr.it.getCurGroup()?.groupId, isShown()]).toEqual([2, false]); // his sign is not there
  vi.spyOn(NetMgr.it, 'send').mockResolvedValue({ npcId: [5] } as never);
  vi.spyOn(GuideProxy.re, 'sendFinishSave').mockResolvedValue();
  await SceneProxy.re.sendNpcUnlock(5);
  await pass(200);
  expect([GuideMgr.it.getCurGroup()?.groupId, isShown(), saved()]).toEqual([1, true, [[2, 21]]]);
});

test('words beside a target at the edge stay on the screen', async () => {
  control(11).x = 4;
  await begin(step(11, { tipLayout: 3 }));
  const words = overlay()!.nodes.at(-1)!;
  expect(words.x - words.pivotX).toBeGreaterThanOrEqual(0);
});

test('who has done a task by himself needs no help with it; who comes back goes on behind the last key step', async () => {
  await begin(step(11), step(21, { triggerId: second.refId }));
  push(first.refId, Achieved);
  control(11);
  await pass(200);
  expect(isShown()).toBe(false);
  push(first.refId, Finished);
  await vi.waitFor(() => expect(saved()).toEqual([[1, 11]]));
  expect(isShown()).toBe(false);
  push(second.refId, Achieved);
  expect(GuideMgr.it.isActive()).toBe(false);
  push(second.refId, Accepted);
  expect(GuideMgr.it.getCurGroup()?.groupId).toBe(2);
  AppFacade.it.removeMediator(GuideMediator.NAME);
  expect(GuideMgr.it.isActive()).toBe(false);
  AppFacade.it.registerMediator(new GuideMediator());
  expect(GuideMgr.it.getCurGroup()?.groupId).toBe(2);
});

test('a tap beside the target offers to end the group', async () => {
  control(11);
  await begin(step(11), step(12));
  const jump = vi.spyOn(AppFacade.it, 'sendJumpByFnId').mockImplementation(() => {});
  tapAt(500, 900);
  (jump.mock.lastCall![1] as unknown as { confirmCb(): void }).confirmCb();
  expect([saved(), isShown(), halts.at(-1)]).toEqual([[[1, 12]], false, false]);
});
