import { mkdtempSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { createServer } from 'node:http';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { WebSocket } from 'ws';
import { CmdCode } from '#net/CmdCode';
import { formText } from '#net/formText';
import { net } from '#protocol';
import { listen } from '../tools/listen';
import { readEnvelopeBody, requestFrame } from './testing';

const folder = mkdtempSync(join(tmpdir(), 'backend-'));
const server = createServer();
let address = '';

beforeAll(async () => {
  vi.stubEnv('DATA', folder);
  const { attach, handle } = await import('./start');
  server.on('request', async (request, response) => {
    if (!(await handle(request, response))) response.writeHead(404).end();
  });
  attach(server);
  address = await listen(server);
});

afterAll(() => {
  vi.unstubAllEnvs();
  rmSync(folder, { recursive: true });
});

const post = (path: string, body: string, headers?: Record<string, string>) =>
  fetch(address + path, { method: 'POST', body, headers });

test('a client comes in by HTTP and a socket; bytes that are no request end it', async () => {
  const config = await (await post('infocenter/static3/hw/upgrade/json/main/veruvada01.json?dt=1', '')).json();
  const { bridgeUrl, registerUrl, checkUserLoginUrl } = config.resourcesUpdateConfigV3.gameConfig;
  const call = async (url: string, fields: object) =>
    (await fetch(url, { method: 'POST', body: formText(fields) })).json();
  const { openId } = await call(bridgeUrl + registerUrl, { userName: 'anne', password: 'secret' });
  const { serverSign, loginCheckTime, serverData } = await call(checkUserLoginUrl, { openId });
  const [{ address: host, port }] = serverData.serverList;

  const socket = new WebSocket(`ws://${host}:${port}/server`);
  await new Promise(resolve => socket.once('open', resolve));
  const replies = new Promise<net.ServerCmdData[]>(resolve => {
    const envelopes: net.ServerCmdData[] = [];
    socket.on('message', (frame: Buffer) => {
      envelopes.push(net.ServerCmdData.decode(frame));
      if (envelopes.length === 2) resolve(envelopes);
    });
  });
  const clientVO = { serverId: 1, openId, sign: serverSign, loginCheckTime } as net.CmdClientVO;
  socket.send(requestFrame(CmdCode.PlayerLogin, 1, { clientVO }));
  socket.send(requestFrame(CmdCode.PlayerReg, 2, { clientVO, nickname: '安妮', gender: 1, avatarRefId: 0 }));
  const [, registered] = await replies;
  const { player } = readEnvelopeBody(registered) as net.CmdPlayerRegRspMsg;
  expect([registered.clientIndex, player?.nickname]).toEqual([2, '安妮']);

  const closed = new Promise(resolve => socket.once('close', resolve));
  socket.send(Uint8Array.of(1, 2, 3));
  await closed;
});

test('only the game’s own page gives commands', async () => {
  const host = new URL(address).origin;
  const command = (headers?: Record<string, string>) => post('backend', '["clock",0]', headers);
  const before = Date.now();
  const now = await (await command({ origin: host })).json();
  expect(now).toBeGreaterThanOrEqual(before);
  expect(now).toBeLessThanOrEqual(Date.now());
  expect((await command({ origin: 'http://elsewhere.example' })).status).toBe(403);
  expect((await command({ origin: 'null' })).status).toBe(403);
  expect((await post('backend', '["nonsense"]')).status).toBe(400);
  for (const path of ['nowhere', '/']) expect((await post(path, '')).status).toBe(404);
});

test('sockets are for the game’s own page, at their own address', async () => {
  const open = (path: string, origin?: string) =>
    new Promise(resolve => {
      const socket = new WebSocket(`${address.replace('http', 'ws')}${path}`, { origin });
      for (const name of ['open', 'error']) socket.once(name, () => resolve(name));
      socket.once('open', () => socket.close());
    });
  const own = new URL(address).origin;
  expect(
    await Promise.all([open('server', own), open('server', 'http://elsewhere.example'), open('other', own)]),
  ).toEqual(['open', 'error', 'error']);
});

test('an account is on the disk as soon as its owner is told of it', async () => {
  await post('account/register', formText({ userName: 'mary', password: 'secret' }));
  const files = readdirSync(folder, { recursive: true, withFileTypes: true }).filter(entry => entry.isFile());
  expect(files.some(({ parentPath, name }) => readFileSync(join(parentPath, name), 'utf8').includes('"mary"'))).toBe(
    true,
  );
});

test('when the server ends, the players are on the disk', async () => {
  const closed = new Promise(resolve => server.close(resolve));
  server.closeAllConnections();
  await closed;
  const texts = readdirSync(join(folder, 'players')).map(name => readFileSync(join(folder, 'players', name), 'utf8'));
  expect(texts.some(text => text.includes('安妮'))).toBe(true);
});
