import { expect, test } from 'vitest';
import { openGame, type Player } from '../browser';

/** Does not wait until all is loaded. */
async function click(player: Player, name: string) {
  const { x, y, width, height } = (await player.find(name))!;
  await player.page.mouse.click(x + width / 2, y + height / 2);
}

async function register(player: Player, name: string) {
  await player.fill('username', name);
  await player.hear('can not empty', () => player.tap('btnReg'));
  await player.fill('password', 'open sesame');
  await click(player, 'btnReg');
  await player.page.waitForFunction(() => game.find('serverName')?.text === '橘子湾' && !game.find('blurMask'));
}

test('a new player reads the agreement, chooses a server and sets sail', async () => {
  const player = await openGame();
  const { page } = player;
  await register(player, 'anne');
  await player.hear('请同意用户协议以及隐私协议', () => player.tap('btnStart'));

  await player.tap('lblUser');
  expect(await player.text('lblTitle')).toBe('用户协议');
  await player.shot('login-agreement');
  await player.tapAt(360, 1240); // beside the dialog
  await page.waitForFunction(() => game.windows().length === 1);
  await player.tap('cbSelect2');

  await player.tap('imgServer');
  await player.tap('寒潮海域');
  await player.shot('login-servers');
  await player.tap('雾笛湾');
  await page.waitForFunction(() => game.find('serverName')?.text === '雾笛湾');
  await player.hear('船坞正在维修，请稍后再来', () => player.tap('btnStart'));
  await player.tap('imgServer');
  await player.tap('月牙礁');
  await page.waitForFunction(() => game.find('serverName')?.text === '月牙礁');

  await player.shot('login');
  await player.tap('btnStart');
  await expect.poll(() => player.backend('logs', 'client_event').then(JSON.stringify)).toContain('loading_completed');
});

test('the bar shows how much is still to come', async () => {
  const player = await openGame();
  const { page } = player;
  let go = () => {};
  const allowed = new Promise<void>(resolve => (go = resolve));
  await page.route(/\/font\/font/, async route => {
    await allowed;
    await route.continue();
  });
  await register(player, 'mary');
  await click(player, 'cbSelect2');
  await click(player, 'btnStart');
  await page.waitForFunction(() => game.find('lblProgress')?.text === '资源加载中:80%');
  await player.shot('login-loading');
  expect(await player.find('btnStart')).toBeNull();
  go();
  await expect.poll(() => player.backend('logs', 'client_event').then(JSON.stringify)).toContain('loading_completed');
});

test('the account dialog remembers who played here, but no password', async () => {
  const player = await openGame();
  await player.see('username');
  expect(await player.find('records')).toBeNull();
  await register(player, 'anne');
  await player.page.reload();
  expect(await player.text('username')).toBe('anne');
  expect((await player.see('password')).text).not.toContain('sesame');
  await player.fill('password', 'wrong');
  await player.tap('btnLogin');
  expect(await player.windows()).toContain('LoginSdk');
  await player.shot('login-account');
});
