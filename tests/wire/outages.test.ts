import '#engine/headless';

import { expect, test } from 'vitest';
import { clock } from '#engine/clock';
import { CmdCode } from '#net/CmdCode';
import { ENetStatus } from '#net/ENetStatus';
import { LoginGameProxy } from '#net/LoginGameProxy';
import { NetMgr } from '#net/NetMgr';
import { isResting, spend } from '#net/spend';
import { Client } from './Client';
import { ScriptedServer } from './ScriptedServer';

const groupsOf = (activityId: string) => NetMgr.it.send(CmdCode.DynamicActivityServerGroup, { activityId });

test('after an outage the missed messages are told in order, then what still waits is sent again as it was', async () => {
  const { server, client } = await ScriptedServer.enter();
  const { DynamicActivityServerGroup, BoxRefreshBc, WorldLvBc } = CmdCode;
  const done: string[] = [];
  const ask = (name: string) => groupsOf(name).then(() => done.push(name));
  NetMgr.it.on(BoxRefreshBc, null, () => void ask('asked by a push'));
  NetMgr.it.on(WorldLvBc, null, () => done.push('push'));

  server.answers[DynamicActivityServerGroup] = () => null;
  ask('answered while away');
  ask('lost');
  await client.pass();
  const written = server.received.splice(0);
  client.wire.cut();
  expect([client.isLoadingShown, NetMgr.it.netStatus]).toEqual([true, ENetStatus.Reconnecting]);
  ask('sent while away');

  server.answers[CmdCode.PlayerReconnect] = ({ body: { sessionId, playerId } }) => ({
    result: sessionId === 's1' && playerId === 5,
    messages: [
      server.frame(BoxRefreshBc, {}),
      server.frame(DynamicActivityServerGroup, {}, { clientIndex: written[0].clientIndex }),
      server.frame(WorldLvBc, {}),
    ],
  });
  delete server.answers[DynamicActivityServerGroup];
  await client.pass(1_000);
  expect(client.isLoadingShown).toBe(false);
  expect(server.received.map(({ code, body }) => body.activityId ?? code)).toEqual([
    CmdCode.PlayerReconnect,
    'lost',
    'sent while away',
    'asked by a push',
  ]);
  expect(server.received[1].bytes).toEqual(written[1].bytes);
  expect(done).toEqual(['answered while away', 'push', 'lost', 'sent while away', 'asked by a push']);
  expect(client.toldOf('ReissueMessages')).toHaveLength(1);
});

test('an answer to an earlier reconnect that comes with the missed messages does not count', async () => {
  const { server, client } = await ScriptedServer.enter();
  const hours: number[] = [];
  NetMgr.it.on(CmdCode.HourRefreshBc, null, ({ hour }) => hours.push(hour));
  client.wire.cut();
  server.push(CmdCode.HourRefreshBc, { hour: 1 });
  client.wire.damageNext(() => new Uint8Array());
  await client.pass(5_000);
  expect([server.connections, hours]).toEqual([3, [1]]);
});

test('six attempts, each after a longer wait; then only the login helps', async () => {
  const { client } = await ScriptedServer.enter();
  client.wire.isDown = true;
  client.wire.urls.length = 0;
  client.wire.cut();
  const times: number[] = [];
  for (let ended = clock.date(); client.toldOf('GameLogout').length === 0; ) {
    const tries = client.wire.urls.length;
    await client.pass(10, 10);
    if (client.wire.urls.length === tries) continue;
    times.push(Math.round((clock.date() - ended) / 100) * 100);
    ended = clock.date() + 20;
  }
  expect(times).toEqual([500, 1000, 1500, 2000, 2500, 3000]);
  expect([client.isLoadingShown, NetMgr.it.netStatus, NetMgr.it.isBusy]).toEqual([false, ENetStatus.Idle, false]);
});

test.each([
  ['refuses the session', () => ({ result: false, messages: [] })],
  ['answers with an error', () => 9],
  ['says that the session has ended', () => 32],
])('a server that %s ends the game at once', async (_, answer) => {
  const { server, client } = await ScriptedServer.enter();
  server.answers[CmdCode.PlayerReconnect] = answer;
  client.wire.cut();
  await client.pass(20_000);
  expect(client.toldOf('GameLogout')).toHaveLength(1);
  expect([client.isLoadingShown, server.connections]).toEqual([false, 2]);
});

test.each([
  ['the line goes dead', 12_000, (client: Client) => client.wire.silence()],
  [
    'the server takes connections but says nothing',
    25_000,
    (client: Client, server: ScriptedServer) => {
      const answer = server.answers[CmdCode.PlayerReconnect];
      server.answers[CmdCode.PlayerReconnect] = request => (server.connections < 4 ? null : answer!(request));
      client.wire.cut();
    },
  ],
])('when %s, the session comes back by itself, within %i ms', async (_, longest, disturb) => {
  const { server, client } = await ScriptedServer.enter();
  disturb(client, server);
  const began = clock.date();
  await client.finish(groupsOf('a'));
  expect(clock.date() - began).toBeLessThan(longest);
  expect([client.isLoadingShown, NetMgr.it.netStatus]).toEqual([false, ENetStatus.Connected]);
  const { connections } = server;
  await client.pass(200_000);
  expect(server.connections).toBe(connections); // a quiet line is no dead one
});

test('a login that gets no answer ends some time, on whichever side of the connection', async () => {
  const server = new ScriptedServer();
  const client = new Client(server);
  const session = LoginGameProxy.re;
  const latency = client.wire.latency;
  client.wire.latency = () => 1e6;
  await expect(client.finish(session.connectSocket())).rejects.toBe(-1);
  expect([NetMgr.it.netStatus, NetMgr.it.isBusy]).toEqual([ENetStatus.Idle, false]);

  client.wire.latency = latency;
  server.answers[CmdCode.PlayerLogin] = () => null;
  await client.finish(session.connectSocket());
  session.sendPlayerLogin();
  await client.pass(90_000);
  expect(client.toldOf('GameLogout')).toHaveLength(1);
});

test('a crowded server lets somebody in late, and a slow answer costs no reconnect', async () => {
  const server = new ScriptedServer();
  const client = new Client(server);
  const answerLate = (code: 'PlayerLogin' | 'ServerGroup', ms: number) => {
    const answer = server.answers[CmdCode[code]] ?? (() => ({}));
    server.answers[CmdCode[code]] = request => {
      clock.after(ms, () => server.reply(CmdCode[code], request.clientIndex, answer(request) as object));
      return null;
    };
  };
  answerLate('PlayerLogin', 25_000);
  answerLate('ServerGroup', 30_000);
  await client.enter();
  await client.finish(NetMgr.it.send(CmdCode.ServerGroup));
  expect([server.connections, client.toldOf('GameLogout')]).toEqual([1, []]);
});

test('a logout during an outage leaves nothing behind', async () => {
  const { server, client } = await ScriptedServer.enter();
  const button = {};
  server.answers[CmdCode.ServerGroup] = () => null;
  let settled = false;
  spend(button, () => NetMgr.it.send(CmdCode.ServerGroup)).finally(() => (settled = true));
  client.wire.cut();
  await client.pass(200);
  NetMgr.it.disconnect();
  await client.pass(20_000);
  expect([server.connections, settled, isResting(button), client.isLoadingShown]).toEqual([1, false, false, false]);
  await client.enter();
  expect(server.codes).not.toContain(CmdCode.ServerGroup);
});

test('what spends rests until its request has settled, also when that fails', async () => {
  const { server, client } = await ScriptedServer.enter();
  const [one, ten] = [{}, {}];
  server.answers[CmdCode.ShopPurchaseItem] = () => 7;
  const buy = (control: unknown) =>
    spend(control, () => NetMgr.it.send(CmdCode.ShopPurchaseItem, { shopId: 1, shopItemRefId: 1, count: 1 }));
  const first = buy([one, ten]);
  expect([await buy(one), await buy(ten)]).toEqual([undefined, undefined]);
  await expect(client.finish(first)).rejects.toBe(7);
  await expect(client.finish(buy(ten))).rejects.toBe(7);
  expect(server.codes).toHaveLength(2);
});
