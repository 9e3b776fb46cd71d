import type { Page } from 'playwright-core';
import type { Report } from '../../tools/bench/Figure';
import { atMainScreen, newPlayer, register, tap } from './game/newPlayer';

declare global {
  /** How long the page's frames have kept it busy, drawing included, in ms. */
  var frameTimes: number[];
}

/** A new player's way to the main screen, and what his phone has fetched when he has walked a little. */
export const run = (report: Report) =>
  newPlayer(async (page, address) => {
    await page.addInitScript(measureFrames);
    const fetched = await weighDownloads(page);
    await page.goto(address);
    await register(page);
    await page.evaluate(() => {
      frameTimes.length = 0;
    });
    const start = performance.now();
    await tap(page, 'btnStart');
    await atMainScreen(page);
    report('from the start button to the main screen', performance.now() - start, 'ms');
    await page.waitForTimeout(1000);
    report('opening the main screen: longest frame', Math.max(...(await page.evaluate(() => frameTimes))), 'ms');
    await walk(page);
    report('first download, to the first steps in the world', fetched() / 1024 ** 2, 'MB');
  });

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
