import '#engine/headless';

import { expect, test, vi } from 'vitest';
import { BaseProxy, type InitReqFn } from '#frame/BaseProxy';
import { NetLog } from '#frame/log/loggers';
import { TimeUtil } from '#frame/util/TimeUtil';
import { CommonProxy } from '#frame/values/CommonProxy';
import { CmdCode } from '#net/CmdCode';
import { LoginGameProxy } from '#net/LoginGameProxy';
import { NetMgr } from '#net/NetMgr';
import { RemoteProxy } from '#net/RemoteProxy';
import { Client } from './Client';
import { body, ScriptedServer } from './ScriptedServer';

const taken: string[] = [];

/** Asks for seven codes, so that there are ten with those of the connection's own proxies. */
class GreedyProxy extends BaseProxy {
  static readonly NAME = 'GreedyProxy';

  override getInitReqFns(): InitReqFn[] {
    const { ItemList, InsInfo, WorldBossInfo, GeneralList, TalentInfo, EquipList, TaskInfoList } = CmdCode;
    return [ItemList, InsInfo, WorldBossInfo, GeneralList, TalentInfo, EquipList, TaskInfoList].map(cmdCode => ({
      cmdCode,
      fn: () => {
        taken.push(cmdCode);
        if (cmdCode === InsInfo) throw new Error('bad handler');
      },
    }));
  }

  clear() {}
}

test('the initial data comes in batches; a bad part of it stops no other', async () => {
  taken.length = 0;
  const server = new ScriptedServer();
  const client = new Client(server, [GreedyProxy]);
  const append = { appends: [{ key: 'FnOpenTip', value: '[1,2]' }] };
  server.answers[CmdCode.PlayerAllData] = ({ body: { cmdCode } }) => ({
    data: (cmdCode as number[]).flatMap(code => {
      if (String(code) === CmdCode.TalentInfo) return []; // not there yet
      if (String(code) === CmdCode.WorldBossInfo)
        return [
          { cmdCode: 4, data: new Uint8Array() },
          { cmdCode: code, data: Uint8Array.of(8) },
        ];
      return { cmdCode: code, data: body(String(code), String(code) === CmdCode.PlayerAppendInfo ? append : {}) };
    }),
  });
  await client.enter();
  const batches = server.received.filter(({ code }) => code === CmdCode.PlayerAllData).map(({ body }) => body);
  expect(batches.map(({ cmdCode, last }) => [cmdCode.length, last])).toEqual([
    [8, false],
    [2, true],
  ]);
  expect(taken).toEqual([
    CmdCode.ItemList,
    CmdCode.InsInfo,
    CmdCode.GeneralList,
    CmdCode.EquipList,
    CmdCode.TaskInfoList,
  ]);
  expect(client.errors.splice(0)).toHaveLength(2);
  expect(CommonProxy.re.getJson('FnOpenTip')).toEqual([1, 2]);
});

test('a login without a role makes one; the logout forgets the session', async () => {
  const server = new ScriptedServer();
  const client = new Client(server);
  const login = server.answers[CmdCode.PlayerLogin]!;
  server.answers[CmdCode.PlayerLogin] = () => ({ sessionId: 's1', serverTime: 1.7e12 });
  server.answers[CmdCode.PlayerReg] = login;
  await client.enter();
  const session = LoginGameProxy.re;
  expect(server.received.find(({ code }) => code === CmdCode.PlayerReg)?.body).toMatchObject({
    nickname: '',
    gender: 1,
    avatarRefId: 0,
    clientVO: { serverId: 1 },
  });
  expect([session.sessionId, session.todayFirstLogin, TimeUtil.openServerTime]).toEqual(['s1', true, 1.69e12]);
  await client.finish(session.sendPlayerLogin());
  expect(session.todayFirstLogin).toBe(false);
  NetMgr.it.disconnect();
  session.clear();
  expect([session.sessionId, TimeUtil.openServerTime, TimeUtil.serverTimeInterval]).toEqual([null, 0, 0]);
});

test('no log keeps what proves who the player is', async () => {
  const client = new Client(new ScriptedServer());
  const log = vi.spyOn(NetLog, 'trace');
  await client.enter();
  client.wire.cut();
  await client.pass(1_000);
  const lines = JSON.stringify(log.mock.calls);
  for (const code of [CmdCode.PlayerLogin, CmdCode.PlayerReconnect]) expect(lines).toContain(code);
  expect(lines).not.toMatch(/s1|clientVO/);
});

test('when the server says that a day has begun, it is no longer yesterday here', async () => {
  const client = new Client(new ScriptedServer());
  await client.enter();
  const yesterday = TimeUtil.serverTime;
  const midnight = TimeUtil.serverTimeZero(yesterday) + TimeUtil.oneDayMs;
  const dayAt = (time: number) => {
    TimeUtil.syncServerTime(time);
    NetMgr.it.event(CmdCode.HourRefreshBc, { hour: 0 });
    return TimeUtil.getStartDay(yesterday);
  };
  expect([midnight - 300, midnight, midnight + 300].map(dayAt)).toEqual([2, 2, 2]);
  expect(dayAt(midnight - TimeUtil.oneHourMs / 2), 'a message that was long on its way').toBe(1);
});

test('a login that was left for another server fails, and is not sent there', async () => {
  const server = new ScriptedServer();
  const client = new Client(server);
  const login = server.answers[CmdCode.PlayerLogin]!;
  server.answers[CmdCode.PlayerLogin] = () => null;
  await client.finish(LoginGameProxy.re.connectSocket());
  const first = LoginGameProxy.re.sendPlayerLogin().catch(error => error);
  await client.pass();
  server.answers[CmdCode.PlayerLogin] = login;
  await client.enter();
  expect(await first).toBe(-1);
  client.wire.cut();
  await client.pass(1_000);
  expect(server.received.filter(({ code }) => code === CmdCode.PlayerLogin)).toHaveLength(2);
});

test('values that the server keeps change when it has taken them', async () => {
  const server = new ScriptedServer();
  const client = new Client(server);
  await client.enter();
  const values = CommonProxy.re;
  expect([values.isSameDayFirst('Fireworks'), values.getValue('x'), values.getJson('x', [])]).toEqual([true, null, []]);
  values.saveSameDayFirst('Fireworks');
  expect(values.isSameDayFirst('Fireworks')).toBe(true);
  await client.pass();
  values.saveSameDayFirst('Fireworks');
  await client.pass();
  expect([values.isSameDayFirst('Fireworks'), server.codes.length]).toEqual([false, 1]);
  expect(client.toldOf(CmdCode.PlayerAppendInfoSave)).toEqual([['Fireworks']]);

  await client.finish(values.sendPlayerDoneInfoSave(1, 5));
  const done = values.getDoneValue(1);
  values.dealOClock();
  expect([done, values.getDoneValue(1)]).toEqual([5, 0]);

  server.answers[CmdCode.PlayerAppendInfoSave] = () => 7;
  await expect(client.finish(values.sendPlayerAppendInfoSave('Fireworks', '0'))).rejects.toBe(7);
  client.wire.cut();
  await expect(values.sendPlayerAppendInfoSave('Fireworks', '0')).rejects.toBe(-1); // not kept for later
  expect(values.isSameDayFirst('Fireworks')).toBe(false);
});

test('server groups: a function that is left out keeps what is known', async () => {
  const server = new ScriptedServer();
  const client = new Client(server);
  server.answers[CmdCode.ServerGroup] = () => ({ groups: [{ funcType: 11, serverId: [1, 2], isOpen: true }] });
  await client.enter();
  const groups = RemoteProxy.re;
  expect([groups.getFuncOpen(11), groups.getGroupServerIds(11)]).toEqual([false, []]);
  await client.finish(groups.sendServerGroup());
  server.answers[CmdCode.ServerGroup] = () => ({ groups: [{ funcType: 1, serverId: [1], isOpen: false }] });
  groups.dealOClock();
  await client.pass();
  expect([groups.getFuncOpen(11), groups.getGroupServerIds(11), groups.getGroupServerIds(1)]).toEqual([
    true,
    [1, 2],
    [1],
  ]);
  groups.clear();
  expect(groups.getFuncOpen(11)).toBe(false);
});
