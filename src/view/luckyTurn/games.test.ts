import { beforeEach, expect, test, vi } from 'vitest';
import { DActivityProxy } from '#activity/delivery/DActivityProxy';
import { EggMachineProxy } from '#activity/eggMachine/EggMachineProxy';
import { LuckyTurnProxy } from '#activity/luckyTurn/LuckyTurnProxy';
import { NewQuestionnaireProxy } from '#activity/questionnaire/NewQuestionnaireProxy';
import { host } from '#engine/host';
import type { Node } from '#engine/Node';
import { pass, tap } from '#engine/testing';
import type { HtmlText } from '#engine/text/HtmlText';
import type { Label } from '#engine/text/Label';
import { addViews } from '#frame/start/registry';
import { RefLoader } from '#frame/tables/RefLoader';
import { UIUtil } from '#frame/ui/UIUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { CommonProxy } from '#frame/values/CommonProxy';
import { ExpireTimerProxy } from '#frame/values/ExpireTimerProxy';
import { openWindow } from '#frame/window/openWindow';
import { ViewMgr } from '#frame/window/ViewMgr';
import { ItemProxy } from '#items/item/ItemProxy';
import { hold } from '#items/item/testing';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import { FnProxy } from '#player/fn/FnProxy';
import { net } from '#protocol';
import { plannedActivities } from '../../../backend/activity/activities';
import { allTables } from '../../../content/tables/all';
import { item } from '../../../content/tables/ids';
import '../../../backend/activity/eggMachine';
import '../../../backend/activity/luckyTurn';
import '../../../backend/activity/questionnaire';
import commonViews from '../common/views';
import eggMachineViews from '../eggMachine/views';
import goodsViews from '../goods/views';
import questionnaireViews from '../newQuestionnaire/views';
import { openViews } from '../testing';
import views from './views';

type Replies = Partial<Record<string, object>>;

let replies: Replies = {};
const send = vi.fn();

beforeEach(async () => {
  vi.restoreAllMocks();
  send.mockReset();
  await openViews(
    ExpireTimerProxy,
    CommonProxy,
    ItemProxy,
    FnProxy,
    DActivityProxy,
    LuckyTurnProxy,
    EggMachineProxy,
    NewQuestionnaireProxy,
  );
  RefLoader.it.put(allTables());
  for (const each of [commonViews, goodsViews, views, eggMachineViews, questionnaireViews]) addViews(each);
  replies = {};
  vi.spyOn(NetMgr.it, 'send').mockImplementation((async (code: string, fields: object) => {
    send(code, fields);
    return replies[code] ?? new Promise(() => {});
  }) as never);
});

const asked = (code: string) => send.mock.calls.filter(([each]) => each === code).length;
const find = <T extends Node = Node>(name: string) => ViewMgr.it.getTop()!.view.findNode(name) as T;

/** As the back end has planned it, with other tables if some are given. */
function begin(id: string, tables: Record<string, readonly object[]> = {}) {
  const planned = plannedActivities().find(each => each.id === id)!;
  const all = Object.entries({ ...planned.tables, ...tables }).map(([name, rows]) => [
    `${name}.json`,
    JSON.stringify(rows),
  ]);
  const [startTime, endTime] = [TimeUtil.serverTime - 1000, TimeUtil.serverTime + 3_600_000];
  DActivityProxy.re.updateInfo({
    activityId: id,
    activityName: planned.name,
    activityType: planned.type,
    order: 0,
    isOpen: true,
    startTime,
    endTime,
    openTime: startTime,
    closeTime: endTime,
    title: '',
    description: '',
    headDescription: '',
    extJsons: JSON.stringify(Object.fromEntries(all)),
  });
}

// ---- the wheel

const info = (more: Partial<net.CmdLuckyTurnInfo> = {}): net.CmdLuckyTurnInfo => ({
  dailyFreeCount: 0,
  processTurn: 1,
  processCount: 0,
  processIds: [],
  minCount: 0,
  ...more,
});

async function openWheel(more?: Partial<net.CmdLuckyTurnInfo>) {
  begin('LuckyTurn');
  replies[CmdCode.LuckyTurnInfo] = { info: info(more) };
  await LuckyTurnProxy.re.sendLuckyTurnInfo('LuckyTurn');
  openWindow('LuckyTurnMain');
  await pass(600);
}

const prize = [{ refId: item('haul'), count: 1, attrs: [] }];

test('the hand goes round twice, slows down, and stops where the server has said', async () => {
  await openWheel();
  const reward = vi.spyOn(UIUtil, 'showRewardGetTip');
  const turnTo = async (slot: number) => {
    replies[CmdCode.LuckyTurnDigs] = { info: info(), reward: prize, refs: [slot + 1] };
    reward.mockClear();
    for (let taps = 0; taps < 3; taps++) tap(find('btnOne'));
    await pass(0);
  };
  await turnTo(0);
  await pass(3850);
  expect(find('imgHand').angle % 360).not.toBeCloseTo(0);
  await pass(500);
  expect(reward).not.toHaveBeenCalled();
  await pass(100);
  expect([asked(CmdCode.LuckyTurnDigs), find('imgHand').angle, reward.mock.calls.length]).toEqual([1, 0, 1]);
  await turnTo(5);
  await pass(6000);
  await turnTo(2); // 21 steps
  await pass(3600 + 450);
  expect([Math.round(find('imgHand').angle), reward.mock.calls.length]).toEqual([60, 0]);
  await pass(100);
  expect([asked(CmdCode.LuckyTurnDigs), reward.mock.calls.length]).toEqual([3, 1]);
});

test('gifts stand at their own turns in each stretch, and no old one is left', async () => {
  begin('LuckyTurn', {
    luckyTurnProcessRewardRef: [
      { refId: 1, turn: 1, needCount: 5, reward: `1_${item('haul')}_1` },
      { refId: 2, turn: 1, needCount: 10, reward: `1_${item('haul')}_1` },
      { refId: 3, turn: 1, needCount: 20, reward: `1_${item('haul')}_1` },
      { refId: 4, turn: 2, needCount: 15, reward: `1_${item('share')}_1` },
      { refId: 5, turn: 2, needCount: 30, reward: `1_${item('share')}_1` },
    ],
  });
  replies[CmdCode.LuckyTurnInfo] = { info: info({ processCount: 12, processIds: [1] }) };
  await LuckyTurnProxy.re.sendLuckyTurnInfo('LuckyTurn');
  openWindow('LuckyTurnMain');
  await pass(600);
  const { width } = find('prog');
  const points = () =>
    ['point0', 'point1', 'point2'].map(name => {
      const point = find(name);
      return point.visible ? point.x / width : null;
    });
  expect(points()).toEqual([0.25, 0.5, 1]);
  replies[CmdCode.LuckyTurnProcessReward] = { info: info({ processTurn: 2 }), reward: [] };
  for (let taps = 0; taps < 2; taps++) tap(find('point1'));
  await pass(100);
  expect(send.mock.calls.filter(([code]) => code === CmdCode.LuckyTurnProcessReward)).toEqual([
    [CmdCode.LuckyTurnProcessReward, { activityId: 'LuckyTurn', refId: 2 }],
  ]);
  expect(points()).toEqual([0.5, 1, null]);
});

// ---- the capsule machine

test('a crank rests until its capsule is out; shares and names are shown as they are', async () => {
  const share = { refId: 1, reward: `1_${item('diamond')}_1`, count: 2, showReward: 1, rewardType: 2 };
  begin('EggMachine', { eggMachineRewardRef: [{ ...share, rewardRate: 0.07, showType: 1, showRate: 0.07 }] });
  const machine = {
    leftPond: { refId: item('diamond'), count: 500, attrs: [] },
    rewards: [{ refId: 1, leftTimes: 1 }],
    records: [{ playerName: '<b>{1}', reward: prize, rewardType: 2, refId: 1 }],
  };
  replies[CmdCode.EggMachineInfo] = { info: { ...machine, rewards: [{ refId: 1, leftTimes: 2 }], records: [] } };
  replies[CmdCode.EggMachineBuy] = { info: machine, reward: prize };
  await EggMachineProxy.re.sendEggMachineInfo('EggMachine');
  replies[CmdCode.EggMachineInfo] = { info: machine }; // others have drawn before he opens it
  hold(item('capsule-coin'), 50);
  openWindow('EggMachineView');
  await pass(600);
  expect(find<Label>('lblSurplus').text).toBe('1/2');
  expect((find('egg0').findNode('lblRatio') as Label).text).toBe('7%');
  expect(find<HtmlText>('htmlRecord').innerHTML).toContain(
    "[&lt;b&gt;{1}]</font>抽奖获得<font color='#fffc01'>奖池金额7%:",
  );
  tap(find('btnLeft'));
  await pass(700);
  for (const name of ['btnLeft', 'btnRight']) tap(find(name));
  await pass(700);
  expect([asked(CmdCode.EggMachineBuy), find('uiEgg').visible]).toEqual([1, true]);
  await pass(200);
  ViewMgr.it.popByName('RewardDialog');
  await pass(400);
  tap(find('btnRight'));
  await pass(100);
  expect(asked(CmdCode.EggMachineBuy)).toBe(2);
  const reward = vi.spyOn(UIUtil, 'showRewardGetTip');
  ViewMgr.it.popByName('EggMachineView');
  await pass(400);
  expect(reward).toHaveBeenCalledOnce(); // who leaves before the capsule drops sees what was in it
});

// ---- the questionnaire

test.each([
  ['https://example.org/a?b=1', 'https://example.org/a?b=1'],
  ['/survey/7', 'http://127.0.0.1:8080/survey/7'],
  ['javascript:alert(1)', null],
  ['file:///etc/passwd', null],
  ['', null],
])('a page at "%s" opens as %s', async (url, opens) => {
  host.address = 'http://127.0.0.1:8080/';
  const openPage = vi.spyOn(host, 'openPage').mockImplementation(() => {});
  begin('Question', { question: [{ refId: 1, title: '?', count: '?', reward: '', url }] });
  replies[CmdCode.QuestionInfo] = { state: net.TaskState.Accepted };
  openWindow('NewQuestionnaireMain');
  await pass(600);
  tap(find('btnGO'));
  expect(openPage.mock.calls).toEqual(opens ? [[opens]] : []);
  expect(asked(CmdCode.QuestionAchieve)).toBe(opens ? 1 : 0);
});
