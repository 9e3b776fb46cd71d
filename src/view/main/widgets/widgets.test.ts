import { hold } from '#items/item/testing';
import '#engine/headless';
import { beforeEach, expect, test, vi } from 'vitest';
import { TaskProxy } from '#activity/task/TaskProxy';
import { Image } from '#engine/controls/Image';
import { pass, tap } from '#engine/testing';
import { AppFacade } from '#frame/AppFacade';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { NotifyName } from '#frame/names/NotifyName';
import { addViews } from '#frame/start/registry';
import { RefLoader } from '#frame/tables/RefLoader';
import { getUIByUIMap } from '#frame/ui/sceneParts';
import { UIUtil } from '#frame/ui/UIUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { CommonProxy } from '#frame/values/CommonProxy';
import { ExpireTimerProxy } from '#frame/values/ExpireTimerProxy';
import { LayerMgr } from '#frame/window/LayerMgr';
import { GuildProxy } from '#guild/guild/GuildProxy';
import { FloatGoodsMgr } from '#items/item/FloatGoodsMgr';
import { ItemFactory } from '#items/item/ItemFactory';
import { ItemProxy } from '#items/item/ItemProxy';
import { QuickUseMgr } from '#items/item/QuickUseMgr';
import type { mui } from '#mui';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import { FnProxy } from '#player/fn/FnProxy';
import { PlayerProxy } from '#player/player/PlayerProxy';
import { net } from '#protocol';
import { GuildChallengeProxy } from '#pvp/guildChallenge/GuildChallengeProxy';
import { GuildChallengeVO } from '#pvp/guildChallenge/GuildChallengeVO';
import { allTables } from '../../../../content/tables/all';
import { item } from '../../../../content/tables/ids';
import goodsViews from '../../goods/views';
import { MainGuildChallengeTips } from '../../guildChallenge/MainGuildChallengeTips';
import { openViews } from '../../testing';
import { MainQuickUse } from './MainQuickUse';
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
  await openViews(
    CommonProxy,
    ExpireTimerProxy,
    PlayerProxy,
    ItemProxy,
    FnProxy,
    TaskProxy,
    GuildProxy,
    GuildChallengeProxy,
  );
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

test('what is new offers itself, one thing after the other, until it is used up', () => {
  const [chest, gift] = [item('chest-silver'), item('gift-green')];
  const told = vi.spyOn(AppFacade.it, 'sendNotification');
  const asked = (name: string) => told.mock.calls.filter(([each]) => each === name);
  for (const id of [chest, gift, chest]) QuickUseMgr.it.addItem(id);
  expect(asked(NotifyName.QuickUseAdd)).toHaveLength(2);
  hold(chest, 3);
  hold(gift, 1);
  const view = getUIByUIMap('ui/main/MainExt', 'mainQuickUse') as mui.ui.main.widgets.MainQuickUseUI;
  LayerMgr.it.sceneLayer.addChild(view).addScript(MainQuickUse).flush();
  expect([view.uiItem.dataSource?.refId, view.uiItem.dataSource?.count]).toEqual([chest, 3]);
  tap(view.btnClose);
  tap(view.btnUse);
  expect(asked(NotifyName.ItemUse)).toEqual([
    [NotifyName.ItemUse, { goods: expect.objectContaining({ refId: gift }) }],
  ]);
  hold(gift, 0);
  expect([QuickUseMgr.it.isShow(), asked(NotifyName.MainViewDestroyDynamicUI)]).toEqual([
    false,
    [[NotifyName.MainViewDestroyDynamicUI, 'mainQuickUse']],
  ]);
});

test('the guild is called to its challenge while that lasts; who has no guild learns why he stays behind', async () => {
  const challenge = new GuildChallengeVO();
  vi.spyOn(challenge, 'endTime', 'get').mockReturnValue(TimeUtil.serverTime + 2500);
  challenge.setData({ status: net.CmdGuildBossStatus.GUILD_BOSS_START });
  vi.spyOn(GuildChallengeProxy.re, 'getVO').mockImplementation(() => challenge);
  const enter = vi.spyOn(GuildChallengeProxy.re, 'enterGuildBoss');
  const member = vi.spyOn(GuildProxy.re, 'isHaveGuild').mockReturnValue(true);
  const said = vi.spyOn(UIUtil, 'showTips');
  const view = getUIByUIMap('ui/main/MainExt', 'mainGuildBossTips') as mui.ui.main.widgets.MainGuildBossTipsUI;
  LayerMgr.it.sceneLayer.addChild(view).addScript(MainGuildChallengeTips).flush();
  expect(view.lblTips.text).toBe('00:00:02后结束');
  await pass(3000);
  expect([view.visible, view.lblTips.text]).toEqual([true, '已结束']);
  const asks = () => {
    AppFacade.it.sendNotification(CmdCode.GuildChallengeStatusBc, undefined);
    tap(view.btn);
    return [enter.mock.calls.length, said.mock.lastCall?.[0], view.visible];
  };
  expect(asks()).toEqual([1, undefined, false]);
  member.mockReturnValue(false);
  expect(asks()).toEqual([1, '玩家未加入船团', false]);
  challenge.setData({ status: net.CmdGuildBossStatus.GUILD_BOSS_END });
  AppFacade.it.sendNotification(CmdCode.GuildChallengeStatusBc, undefined);
  expect(view.visible).toBe(false);
});

test('a burst sends ten copies at most, each to where its kind is counted; a throw follows its curve', async () => {
  const flying = () => LayerMgr.it.topLayer.nodes.filter(node => node instanceof Image);
  const goods = (id: number, count: number) => [ItemFactory.it.ref2Item(id, count)];
  FloatGoodsMgr.it.diffuse([...goods(EItemRefId.Diamond, 25), ...goods(EItemRefId.Gold, 0)], { x: 325, y: 220 });
  expect(flying()).toHaveLength(10);
  const [first] = flying();
  await pass(440);
  expect(Math.round(first.y)).toBeLessThan(100);
  await pass(600);
  expect(flying()).toEqual([]);
  const life = async (distance: number) => {
    FloatGoodsMgr.it.parabola(goods(EItemRefId.Gold, 1), { x: 100, y: 300 }, [{ x: 100 + distance, y: 300 }]);
    await pass(); // it leaves with the next frame
    let frames = 0;
    for (; flying().length && frames < 99; frames++) await pass();
    return frames;
  };
  const [far, near] = [await life(200), await life(60)];
  expect([Math.abs(far - 51) <= 1, Math.abs(near - 38) <= 1]).toEqual([true, true]);
});
