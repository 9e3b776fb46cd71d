import type { Page } from 'playwright-core';
import type { Report } from '../../tools/bench/Figure';
import { livingBytes } from '../livingBytes';
import { atMainScreen, newPlayer, register, tap } from './game/newPlayer';

const messages = 10_000;
/** One comes each millisecond, and so many with one order. */
const atOnce = 50;

declare global {
  /** So many have been drawn. */
  var drawnFrames: number;
}

/** Ten thousand messages arrive on the channel that the chat shows, over the world as it goes on below. */
export const run = (report: Report) =>
  newPlayer(async (page, address) => {
    // What the card would do is done by the processor here, and is no script: the calls are made, and draw nothing.
    await page.addInitScript(() => {
      const { prototype } = WebGL2RenderingContext;
      for (const call of ['drawElements', 'drawArrays', 'drawElementsInstanced', 'drawArraysInstanced'] as const)
        prototype[call] = () => {};
    });
    await page.goto(address.replace('r=canvas', 'r=webgl'));
    await register(page);
    await tap(page, 'btnStart');
    await atMainScreen(page);
    await say(page, '浪来了*200'); // the lists are as full as they get
    await tap(page, 'uiChat');
    await page.waitForTimeout(4000); // the island's name has faded

    const calm = await livingBytes(page);
    const { interval } = await flood(page);
    report('chat while 10,000 messages arrive: time from frame to frame', interval, 'ms');
    await page.waitForTimeout(1000);
    report('heap after 10,000 messages', (await livingBytes(page)) / 1024 ** 2, 'MB', calm / 1024 ** 2);

    const session = await page.context().newCDPSession(page);
    await session.send('Emulation.setCPUThrottlingRate', { rate: 4 });
    const { script } = await flood(page);
    report('chat while 10,000 messages arrive, processor slowed down 4 times: script of a frame', script, 'ms');
  });

/** Per frame and in ms: from one to the next, and all that the page's scripts have done, messages and drawing. */
async function flood(page: Page) {
  const session = await page.context().newCDPSession(page);
  await session.send('Performance.enable');
  await page.evaluate(() => {
    globalThis.drawnFrames = 0;
    const count = () => {
      drawnFrames++;
      requestAnimationFrame(count);
    };
    requestAnimationFrame(count);
  });
  const now = async () => {
    const { metrics } = await session.send('Performance.getMetrics');
    const read = (wanted: string) => metrics.find(({ name }) => name === wanted)!.value * 1000;
    return { time: read('Timestamp'), script: read('ScriptDuration'), frames: await page.evaluate(() => drawnFrames) };
  };
  const before = await now();
  for (let sent = 0; sent < messages; sent += atOnce)
    await Promise.all([say(page, `第${sent}个浪来了，快把帆收好#15#*${atOnce}`), page.waitForTimeout(atOnce)]);
  const after = await now();
  const count = after.frames - before.frames;
  return { interval: (after.time - before.time) / count, script: (after.script - before.script) / count };
}

/** Captains speak on the world's channel. The order comes from outside, so that the page only hears them. */
async function say(page: Page, words: string) {
  const order = { method: 'POST', body: JSON.stringify(['hear', words]) };
  if (!(await fetch(new URL('/backend', page.url()), order)).ok) throw new Error('Nobody speaks');
}
