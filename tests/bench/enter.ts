import type { Page } from 'playwright-core';
import type { Report } from '../../tools/bench/Figure';
import { atMainScreen, newPlayer, register, tap } from './game/newPlayer';

declare global {
  /** How long each frame has kept the page busy, and how much of it went into the pixels, in ms. */
  var frameTimes: { all: number; pixels: number }[];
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
    const frames = await page.evaluate(() => frameTimes);
    const scripts = frames.map(({ all, pixels }) => all - pixels);
    report('opening the main screen: longest script of a frame', Math.max(...scripts), 'ms');
    report('opening the main screen: longest frame, drawn without a card', Math.max(...frames.map(f => f.all)), 'ms');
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
  let pixels = 0;
  const { prototype } = CanvasRenderingContext2D;
  const draw = prototype.drawImage as (...places: unknown[]) => void;
  prototype.drawImage = function (...places: unknown[]) {
    const start = performance.now();
    draw.apply(this, places);
    pixels += performance.now() - start;
  };
  const request = requestAnimationFrame;
  globalThis.requestAnimationFrame = run =>
    request(time => {
      const start = performance.now();
      pixels = 0;
      run(time);
      frameTimes.push({ all: performance.now() - start, pixels });
    });
}
