import { fork } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { chromium, type Page } from 'playwright-core';
import type { Report } from '../../tools/bench/Figure';
import { findChromium } from '../../tools/chromium';

declare global {
  /** How long the page's frames have kept it busy, drawing included, in ms. */
  var frameTimes: number[];
}

/** A new player's way to the main screen, and what his phone has fetched when he has walked a little. */
export async function run(report: Report) {
  const data = mkdtempSync(join(tmpdir(), 'game-'));
  const server = fork('tools/server.ts', {
    execArgv: ['--import', 'tsx'],
    env: { ...process.env, DATA: data, NODE_ENV: 'production', MINIFY: '1' },
    stdio: ['ignore', 'ignore', 'inherit', 'ipc'],
  });
  const browser = await chromium.launch({ executablePath: findChromium(), args: ['--mute-audio'] });
  try {
    const [address] = await once(server, 'message');
    const page = await browser.newPage({ viewport: { width: 720, height: 1280 } });
    await page.addInitScript(measureFrames);
    const fetched = await weighDownloads(page);
    await page.goto(`${address}?r=canvas`);
    await register(page);
    await page.waitForTimeout(1500); // he reads the agreement
    await tap(page, 'cbSelect2');
    await page.evaluate(() => {
      frameTimes.length = 0;
    });
    const start = performance.now();
    await tap(page, 'btnStart');
    await page.waitForFunction(() => game.windows().join() === 'MainView');
    report('from the start button to the main screen', performance.now() - start, 'ms');
    await page.waitForTimeout(1000);
    report('opening the main screen: longest frame', Math.max(...(await page.evaluate(() => frameTimes))), 'ms');
    await walk(page);
    report('first download, to the first steps in the world', fetched() / 1024 ** 2, 'MB');
  } finally {
    await browser.close();
    server.disconnect();
    rmSync(data, { recursive: true, force: true });
  }
}

/** Counts what comes over the wire, packed as it travels. */
async function weighDownloads(page: Page): Promise<() => number> {
  let bytes = 0;
  const session = await page.context().newCDPSession(page);
  session.on('Network.loadingFinished', ({ encodedDataLength }) => {
    bytes += encodedDataLength;
  });
  await session.send('Network.enable');
  return () => bytes;
}

async function walk(page: Page) {
  const { mouse } = page;
  await mouse.move(360, 700);
  await mouse.down();
  await mouse.move(360, 600, { steps: 3 });
  await page.waitForTimeout(1500);
  await mouse.up();
}

function measureFrames() {
  globalThis.frameTimes = [];
  const request = requestAnimationFrame;
  globalThis.requestAnimationFrame = run =>
    request(time => {
      const start = performance.now();
      run(time);
      frameTimes.push(performance.now() - start);
    });
}

async function register(page: Page) {
  for (const field of ['username', 'password']) {
    await page.waitForFunction(name => globalThis.game?.find(name), field);
    await tap(page, field);
    await page.keyboard.type('anne');
  }
  await tap(page, 'btnReg');
  await page.waitForFunction(() => game.find('serverName')?.text && !game.find('blurMask'));
}

async function tap(page: Page, name: string) {
  await page.evaluate(() => game.idle());
  const { x, y, width, height } = (await page.evaluate(wanted => game.find(wanted), name))!;
  await page.mouse.click(x + width / 2, y + height / 2);
}
