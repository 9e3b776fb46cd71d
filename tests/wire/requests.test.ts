import '#engine/headless';

import { zlibSync } from 'fflate';
import { expect, test, vi } from 'vitest';
import { BeKickedDesc } from '#frame/texts/captions';
import { TimeUtil } from '#frame/util/TimeUtil';
import { CmdCode } from '#net/CmdCode';
import { LoginGameProxy } from '#net/LoginGameProxy';
import { NetMgr } from '#net/NetMgr';
import { Client } from './Client';
import { body, ScriptedServer } from './ScriptedServer';

test('a request comes back as its reply, without a loading overlay; a refusal is told', async () => {
  const { server, client } = await ScriptedServer.enter();
  expect(client.wire.urls).toEqual(['wss://sea:80/server']);
  server.answers[CmdCode.MountActive] = () => 7;
  server.answers[CmdCode.MountLevelUp] = () => 1234;
  server.answers[CmdCode.DynamicActivityServerGroup] = ({ body: { activityId } }) => ({ activityId, serverId: [1, 2] });
  const reply = NetMgr.it.send(CmdCode.DynamicActivityServerGroup, { activityId: 'a' });
  const refusals = [
    NetMgr.it.send(CmdCode.MountActive, { refId: 1 }),
    NetMgr.it.send(CmdCode.MountLevelUp, { refId: 1 }),
  ];
  expect(client.isLoadingShown).toBe(false);
  expect(await client.finish(reply)).toMatchObject({ activityId: 'a', serverId: [1, 2] });
  expect(await client.finish(Promise.allSettled(refusals))).toMatchObject([{ reason: 7 }, { reason: 1234 }]);
  expect(client.toldOf('NetError')).toEqual([
    [7, '金币不足'],
    [1234, ''],
  ]);
});

test('a body that does not fit sends nothing; without a connection a request fails at once', async () => {
  const { server, client } = await ScriptedServer.enter();
  const push = NetMgr.it.send(CmdCode.ItemBc as never, {} as never);
  await expect(push).rejects.toThrow('1105');
  await client.pass();
  expect(server.received).toEqual([]);
  NetMgr.it.disconnect();
  await expect(NetMgr.it.send(CmdCode.ServerGroup)).rejects.toBe(-1);
});

test('pushes and appended messages are told, after the tables are there, whatever one subscriber does', async () => {
  const { server, client } = await ScriptedServer.enter();
  const heard: unknown[] = [];
  NetMgr.it.on(CmdCode.WorldLvBc, null, () => {
    throw new Error('bad subscriber');
  });
  NetMgr.it.on(CmdCode.WorldLvBc, null, reply => heard.push(reply));
  NetMgr.it.on(CmdCode.BoxRefreshBc, null, () => heard.push('box'));
  const level = { worldLv: 30 } as never;
  const item = (code: string) => ({ id: Number(code), data: body(code, code === CmdCode.WorldLvBc ? level : {}) });
  const appendData = {
    appendItem: [item(CmdCode.BoxRefreshBc), { id: 9, data: body(CmdCode.HeartBeat, {}) }, item(CmdCode.WorldLvBc)],
  };
  server.answers[CmdCode.ServerGroup] = ({ clientIndex }) => {
    server.reply(CmdCode.ServerGroup, clientIndex, {}, { appendData });
    return null;
  };
  const compressed = zlibSync(body(CmdCode.WorldLvBc, level));
  server.push(CmdCode.WorldLvBc, level, { compress: true, data: compressed });
  await client.finish(NetMgr.it.send(CmdCode.ServerGroup).then(() => heard.push('reply')));
  expect(heard).toEqual([expect.objectContaining(level), 'box', 'reply']); // what follows an unknown code is dropped
  expect(client.errors.splice(0)).toHaveLength(1);
});

test('pushes that come before the tables are dropped', async () => {
  const server = new ScriptedServer();
  const client = new Client(server);
  const hear = vi.fn();
  NetMgr.it.on(CmdCode.BoxRefreshBc, null, hear);
  await client.finish(LoginGameProxy.re.connectSocket());
  server.push(CmdCode.BoxRefreshBc, { vos: [] });
  await client.pass();
  expect(hear).not.toHaveBeenCalled();
  await client.loadTables();
  server.push(CmdCode.BoxRefreshBc, { vos: [] });
  await client.pass();
  expect(hear).toHaveBeenCalledOnce();
});

test('the heartbeat keeps server time, the hour is told, a kicked player stays out', async () => {
  const { server, client } = await ScriptedServer.enter();
  const time = Date.UTC(2031, 5, 1);
  server.answers[CmdCode.HeartBeat] = () => ({ systemStamp: time });
  await client.pass(29_000);
  expect(server.codes).toEqual([]);
  await client.pass(1_200);
  expect(Math.abs(TimeUtil.serverTime - time)).toBeLessThan(500);
  server.answers[CmdCode.HeartBeat] = () => {
    TimeUtil.syncServerTime(2 * time); // the clock was moved, which is told at once
    return { systemStamp: time };
  };
  await client.pass(30_000);
  expect(Math.abs(TimeUtil.serverTime - 2 * time)).toBeLessThan(1000);
  server.push(CmdCode.HourRefreshBc, { hour: 4 });
  server.push(CmdCode.PlayerKickBc, { type: 0 });
  server.client?.close();
  await client.pass(5_000);
  expect(client.toldOf(CmdCode.HourRefreshBc)).toEqual([[4]]);
  expect([server.connections, LoginGameProxy.re.beKickedDesc]).toEqual([1, BeKickedDesc[0]]);
  expect(client.toldOf('GameLogout')).toHaveLength(1);
  expect(client.isLoadingShown).toBe(false);
});
