import { expect, onTestFinished, test } from 'vitest';
import { openGame, type Player } from '../browser';
import { GameServer } from '../GameServer';
import { readNotice } from './enter';

const password = 'open sesame';

/** In the account dialog, as a new player. */
async function register(player: Player, name: string) {
  await player.see('btnReg');
  await player.fill('username', name);
  await player.fill('password', password);
  await player.tap('btnReg');
  await player.page.waitForFunction(() => !game.windows().includes('LoginSdk'));
  await player.idle();
}

async function start(player: Player) {
  if (!(await player.see('cbSelect')).selected) await player.tap('cbSelect2');
  await player.tap('btnStart');
}

/** It goes beside the first steps. */
const beside = 'sdk_init_completed';

/** A new player's way into the game. */
const way = [
  'open_app',
  'init_file1_completed',
  'loading_preui',
  'load_loginui_completed',
  'get_login_server_list_completed',
  'click_startgame',
  'connect_socket_complete',
  'createrole_completed',
  'loading_completed',
  'req_proto_1',
];

/**
 * What the log service has got, by the records' own time: each travels alone, and one may overtake another. Nothing
 * tells the order of two from the same millisecond.
 */
async function steps(player: Player): Promise<string[]> {
  const records = (await player.backend('logs', 'client_event')) as { event_type: string; log_millis: number }[];
  const place = (record: (typeof records)[number]) => way.indexOf(record.event_type);
  records.sort((one, other) => one.log_millis - other.log_millis || place(one) - place(other));
  return records.map(record => record.event_type);
}

async function entered(player: Player, times = 1) {
  await expect.poll(async () => (await steps(player)).filter(step => step === 'req_proto_1').length).toBe(times);
}

/** Takes out what the browser itself writes about a service that cannot be reached. */
function forgive(player: Player, service: RegExp) {
  const others = player.errors.filter(error => !service.test(error));
  player.errors.splice(0, player.errors.length, ...others);
}

test('the log service follows a new player step by step, and hears no secret', async () => {
  const player = await openGame();
  await register(player, 'anne');
  await start(player);
  await entered(player);
  await expect.poll(async () => (await steps(player)).filter(step => way.includes(step))).toEqual(way);
  const all = await steps(player);
  expect(all).toContain(beside);
  expect(all.indexOf(beside)).toBeLessThan(all.indexOf('get_login_server_list_completed'));

  await expect
    .poll(async () => JSON.stringify(await player.backend('logs', 'behavior')))
    .toContain('LoginMain_btnStart');
  await player.page.evaluate(() => void Promise.reject(new Error('the mast broke')));
  await expect.poll(async () => JSON.stringify(await player.backend('logs', 'exception'))).toContain('the mast broke');
  forgive(player, /the mast broke/);

  const told = JSON.stringify(await player.backend('logs'));
  const stored = await player.page.evaluate(() => JSON.stringify(localStorage));
  expect(told + stored).not.toContain(password);
});

test('without the configuration service the game starts as it was', async () => {
  const player = await openGame();
  await register(player, 'anne');
  await player.page.route('**/infocenter/**', route => route.abort());
  await player.page.reload();
  await register(player, 'mary');
  await start(player);
  await entered(player);
  forgive(player, /infocenter/);
});

test('while the game server is down the player is told, and later he gets in', async () => {
  const player = await openGame();
  await register(player, 'anne');
  await player.backend('cut', 60_000);
  await player.hear('网络请求失败，请检查网络', () => start(player));
  await player.backend('cut', 0);
  await player.tap('btnStart');
  await entered(player);
  forgive(player, /WebSocket/);
});

test('a second login ends the first, and somebody else goes on at that device', async () => {
  const server = await GameServer.start();
  onTestFinished(() => server.close());
  const player = await openGame({ server });
  await register(player, 'anne');
  await start(player);
  await entered(player);

  const other = await openGame({ server });
  await other.fill('username', 'anne');
  await other.fill('password', password);
  await other.tap('btnLogin');
  await readNotice(other);
  await start(other);
  await expect.poll(() => player.texts()).toContain('账号异地登录');
  await player.tap('确认');
  expect(await player.text('username')).toBe('anne');
  await register(player, 'mary');
  await start(player);
  await entered(player, 3);
});

test.each([
  ['native', 'setDebugLevel'],
  ['qv', 'login'],
  ['wc', 'hideLoadingView'],
])('the page of the platform "%s" brings its player in without a dialog of ours', async (host, call) => {
  const player = await openGame({ query: { host } });
  await player.page.waitForFunction(() => game.find('serverName')?.text === '橘子湾');
  expect(await player.windows()).not.toContain('LoginSdk');
  await start(player);
  await entered(player);
  const calls = await player.page.evaluate(
    () => (globalThis as never as { platform: { calls: string[][] } }).platform.calls,
  );
  expect(calls.map(([name]) => name)).toContain(call);
});
