import '#engine/headless';

import { zlibSync } from 'fflate';
import { expect, test } from 'vitest';
import { randomInt } from '#engine/random';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import { Client } from './Client';
import { ScriptedServer } from './ScriptedServer';

async function enter() {
  const server = new ScriptedServer();
  const client = new Client(server);
  await client.enter();
  server.answers[CmdCode.DynamicActivityServerGroup] = ({ body: { activityId } }) => ({ activityId, serverId: [1, 2] });
  server.received.length = 0;
  return { server, client };
}

const ask = (activityId = 'a') => NetMgr.it.send(CmdCode.DynamicActivityServerGroup, { activityId });

/** Whatever has happened before: a request is answered, and nothing covers the screen. */
async function expectHealth(client: Client) {
  expect(await client.finish(ask('next'))).toMatchObject({ activityId: 'next' });
  expect([client.isLoadingShown, NetMgr.it.isBusy]).toEqual([false, false]);
}

test('a message that is cut short comes again after a reconnect, wherever it was cut', async () => {
  const { client } = await enter();
  let length = 2;
  for (let cut = 0; cut < length; cut++) {
    client.wire.damageNext(frame => {
      length = frame.length;
      return frame.subarray(0, cut);
    });
    expect(await client.finish(ask()), `cut after ${cut} bytes`).toMatchObject({ activityId: 'a', serverId: [1, 2] });
  }
  expect(length).toBeGreaterThan(20);
  await expectHealth(client);
});

test('a message that the server itself cannot write is skipped the second time, and who waits for it is told', async () => {
  const { server, client } = await enter();
  server.answers[CmdCode.ServerGroup] = () => {
    server.babble(Uint8Array.of(8, 150));
    return null;
  };
  const heard: unknown[] = [];
  NetMgr.it.on(CmdCode.HourRefreshBc, null, ({ hour }) => heard.push(hour));
  const lost = NetMgr.it.send(CmdCode.ServerGroup);
  await client.pass(50);
  server.push(CmdCode.HourRefreshBc, { hour: 3 });
  await expect(client.finish(lost)).rejects.toBe(-1);
  expect([heard, server.connections]).toEqual([[3], 2]);
  await expectHealth(client);
});

test.each([
  ['is no message of its class', { data: Uint8Array.of(8, 150) }],
  ['is no zlib stream', { compress: true, data: Uint8Array.of(1, 2, 3, 4, 5, 6, 7) }],
  ['ends too early', { compress: true, data: zlibSync(new Uint8Array(1e5)).subarray(0, 50) }],
  ['would fill the memory', { compress: true, data: zlibSync(new Uint8Array(2 ** 25), { level: 9 }) }],
  ['has a code that nobody knows', { messageId: 9 }],
])('a reply whose body %s fails its request alone', async (_, envelope) => {
  const { server, client } = await enter();
  server.answers[CmdCode.ServerGroup] = ({ clientIndex }) => {
    server.reply(CmdCode.ServerGroup, clientIndex, {}, envelope);
    return null;
  };
  await expect(client.finish(NetMgr.it.send(CmdCode.ServerGroup))).rejects.toBe(-1);
  await expectHealth(client);
  expect(server.connections).toBe(1);
});

test('no noise on the line does any harm', async () => {
  const { client } = await enter();
  for (let round = 0; round < 300; round++) {
    client.wire.damageNext(frame => {
      const noisy = frame.slice();
      for (let count = randomInt(1, 5); count > 0; count--) noisy[randomInt(0, noisy.length - 1)] = randomInt(0, 255);
      return noisy;
    });
    ask();
    await client.pass(1_000);
    // Noise can say that the session has ended.
    if (client.toldOf('GameLogout').length) {
      NetMgr.it.disconnect();
      await client.enter();
    }
  }
  await expectHealth(client);
});
