import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, onTestFinished, test } from 'vitest';
import { buildPage, writePage } from '../../tools/page';
import { openGame, openPage } from '../browser';
import { GameServer } from '../GameServer';

test('the page to publish can be played, comes in few files, and nothing can drive it from outside', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'page-'));
  onTestFinished(() => rmSync(folder, { recursive: true, force: true }));
  writePage(await buildPage('release'), folder);
  const server = await GameServer.start({ PAGE: folder });
  onTestFinished(() => server.close());

  const page = await openPage({ bypassCSP: true });
  const scripts: string[] = [];
  page.on('request', request => request.resourceType() === 'script' && scripts.push(request.url()));
  // Its services lie elsewhere; for `verType=0` at the developers' address. Here the local back end stands in for them.
  await page.route('http://127.0.0.1:8080/**', async route => {
    const { pathname, search } = new URL(route.request().url());
    const response = await route.fetch({ url: new URL(pathname + search, server.address).href });
    await route.fulfill({ response, headers: { ...response.headers(), 'access-control-allow-origin': '*' } });
  });
  await page.goto(`${server.address}?r=canvas&verType=0`);
  await page.waitForSelector('#loading', { state: 'detached' });
  expect(await page.evaluate(() => typeof globalThis.game)).toBe('undefined');
  expect(scripts.length).toBeLessThan(15);

  // It doesn't tell where things are, so a local page goes ahead.
  const guide = await openGame();
  const tap = async (name: string) => {
    const { x, y, width, height } = await guide.see(name);
    await page.mouse.click(x + width / 2, y + height / 2);
    await guide.tap(name);
  };
  for (const field of ['username', 'password']) {
    await tap(field);
    for (const { keyboard } of [page, guide.page]) await keyboard.type('anne');
  }
  await tap('btnReg');
  await guide.page.waitForFunction(() => game.find('serverName')?.text === '橘子湾' && !game.find('blurMask'));
  const logs = async () => {
    const response = await fetch(`${server.address}backend`, { method: 'POST', body: '["logs", "client_event"]' });
    const events: { event_type: string }[] = await response.json();
    return events.map(event => event.event_type);
  };
  await expect.poll(logs).toContain('loading_bmfont');
  await tap('cbSelect2');
  await tap('btnStart');
  await expect.poll(logs).toContain('loading_completed');
});
