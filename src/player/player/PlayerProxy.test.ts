import '#engine/headless';
import { beforeEach, expect, test, vi } from 'vitest';
import { pass } from '#engine/testing';
import { AppFacade } from '#frame/AppFacade';
import { EAttrType } from '#frame/enums/EAttrType';
import { services } from '#frame/services';
import { RefLoader } from '#frame/tables/RefLoader';
import { TimeUtil } from '#frame/util/TimeUtil';
import { CommonName } from '#frame/values/CommonName';
import { CommonProxy } from '#frame/values/CommonProxy';
import { resetInstances } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { ENetStatus } from '#net/ENetStatus';
import { NetMgr } from '#net/NetMgr';
import { levelProgress } from './levelProgress';
import { PlayerProxy } from './PlayerProxy';
import { C_Player } from './PlayerVO';

let told: string[] = [];
const powers = vi.spyOn(services.tips, 'showPowerTips');

beforeEach(() => {
  resetInstances();
  powers.mockReset();
  RefLoader.it.put({
    PreDescRef: [],
    GlobalRef: [{ showFirstChargeLv: '5#10' }],
    PersonalityRef: [],
    CreateRoleRef: [],
    PlayerLevelRef: [100, 200, 10_000].map((exp, index) => ({ lv: index + 1, exp: `1_106_${exp}` })),
  });
  for (const type of [PlayerProxy, CommonProxy]) AppFacade.it.registerProxy(new type(type.NAME));
  told = [];
  vi.spyOn(AppFacade.it, 'sendNotification').mockImplementation((name, body) => {
    told.push(body === undefined ? name : `${name} ${body}`);
  });
});

const pushLevel = (level: number) =>
  NetMgr.it.event(CmdCode.PlayerInfoBc, { attrs: [{ key: 'level', type: 'int64', int64Value: level }] });

test('a level that is told: who has risen hears so, and is offered the first charge once', () => {
  C_Player.level = 4;
  const always = ['PlayerLevel', 'SDK_Submit_Player_Data 4'];
  pushLevel(7);
  expect(told).toEqual([...always, 'PlayerUpLevel 7', 'openFirstCharge', '1015']);
  const offers = (before: number, now: number) => {
    told = [];
    C_Player.level = before;
    pushLevel(now);
    return told.filter(name => name === 'openFirstCharge').length;
  };
  expect([offers(7, 12), offers(11, 12), offers(3, 12), offers(10, 10)]).toEqual([1, 0, 1, 1]);
  expect(told).toEqual([...always, 'openFirstCharge', '1015']);
});

test('the banner rolls only when the power has changed', () => {
  const push = (attrValue: number) =>
    NetMgr.it.event(CmdCode.PlayerAttrChangeBc, { attrs: [{ attrType: EAttrType.power, attrValue }], generals: [] });
  push(100);
  push(100);
  push(90);
  expect(powers.mock.calls).toEqual([[[0, 100]], [[100, 90]]]);
  expect(told).toEqual(['1007', '1007', '1007']);
});

test('the way to the next level, to the hundredth of a percent', () => {
  const texts = (level: number, ...held: number[]) => held.map(count => levelProgress(level, count).prgStr);
  expect(texts(1, 0, 29, 100, 150)).toEqual(['0%', '29%', '100%', '100%']);
  expect(texts(2, 50, 150)).toEqual(['0%', '50%']);
  expect(levelProgress(3, 0)).toEqual({ prgVal: 1, prgStr: '100%' });
  expect(levelProgress(9, 0)).toEqual({ prgVal: 0, prgStr: '' });
  resetInstances();
  RefLoader.it.put({
    PersonalityRef: [],
    CreateRoleRef: [],
    PlayerLevelRef: [
      { lv: 1, exp: '1_106_100000' },
      { lv: 2, exp: '' },
    ],
  });
  expect(texts(1, 12_345, 28_999)).toEqual(['12.34%', '28.99%']);
});

test('a look counts until its time is over; nothing of the player survives the logout', () => {
  const info = { refId: 7, activeFlag: true, endTime: TimeUtil.serverTime + 1000 };
  NetMgr.it.event(CmdCode.PersonalityActiveBc, { info });
  expect(PlayerProxy.re.isAction(7)).toBe(true);
  info.endTime = TimeUtil.serverTime;
  expect([PlayerProxy.re.isAction(7), !!PlayerProxy.re.getPersonalityInfo(7)]).toEqual([false, true]);
  Object.assign(C_Player, { nickname: '海鸥', rewardPreviewIds: [3] });
  C_Player.rewardPreviewIds.push(4);
  PlayerProxy.re.clear();
  expect([PlayerProxy.re.getPersonalityInfo(7), C_Player.nickname, C_Player.rewardPreviewIds]).toEqual([null, '', []]);
  expect(C_Player.toChatPlayer()).toMatchObject({ serverId: 1, serverName: '' });
});

test('looks that come together are all marked as new', async () => {
  vi.spyOn(services.player, 'playerId').mockReturnValue(1);
  vi.spyOn(NetMgr.it, 'netStatus', 'get').mockReturnValue(ENetStatus.Connected);
  vi.spyOn(NetMgr.it, 'send').mockResolvedValue({});
  const marked = () => CommonProxy.re.getJson(CommonName.PersonalityActive);
  const push = (refId: number, activeFlag: boolean) =>
    NetMgr.it.event(CmdCode.PersonalityActiveBc, { info: { refId, activeFlag, endTime: 0 } });
  for (const refId of [7, 8, 9]) push(refId, true);
  push(8, false);
  await vi.waitFor(() => expect(marked()).toEqual([7, 9]));

  // Their time is over; the mark goes some seconds later, unless somebody else plays by then.
  PlayerProxy.re.dropEndedMarksSoon();
  PlayerProxy.re.clear();
  await pass(6000);
  expect(marked()).toEqual([7, 9]);
  PlayerProxy.re.dropEndedMarksSoon();
  await pass(6000);
  expect(marked()).toEqual([]);
});
