import { writeFileSync } from 'node:fs';
import { type CDPSession, chromium } from 'playwright-core';
import { livingBytes } from '../../tests/livingBytes';
import { findChromium } from '../chromium';
import { type Handler, serveFiles } from '../files';
import { listen, serverOf } from '../listen';
import { buildPage } from '../page';
import type { Figure } from './Figure';

/** A page that is cut off from all others gets a clock of 5 µs, any other page one of 100. */
const cutOff: Handler = async (_request, response) => {
  response.setHeader('Cross-Origin-Opener-Policy', 'same-origin');
  response.setHeader('Cross-Origin-Embedder-Policy', 'require-corp');
  return false;
};

/** Runs a benchmark in Chromium, drawn by the canvas renderer. */
export async function measureInPage(name: string): Promise<Figure[]> {
  const server = serverOf([cutOff, serveFiles(await buildPage('bench'), 'generated/game')]);
  const address = await listen(server);
  const browser = await chromium.launch({ executablePath: await findChromium(), args: ['--js-flags=--expose-gc'] });
  try {
    const page = await browser.newPage({ viewport: { width: 720, height: 1280 } });
    const session = await page.context().newCDPSession(page);
    let isWhole = true;
    await page.exposeFunction('slowDown', async (rate: number) => {
      isWhole = false;
      await session.send('Emulation.setCPUThrottlingRate', { rate });
      await profile(session, rate > 1);
    });
    await page.exposeFunction('weighHeap', () => livingBytes(page));
    await profile(session, true);
    await page.goto(`${address}tools/bench/page.html?r=canvas&bench=${name}`);
    const figures = await page.evaluate(() => globalThis.figures);
    if (isWhole) await profile(session, false);
    return figures;
  } finally {
    await browser.close();
    server.close();
  }
}

/**
 * `PROFILE=file.cpuprofile npm run bench fight` writes down where the time goes: a slow processor's, where a benchmark
 * slows it down, else that of the whole run.
 */
async function profile(session: CDPSession, isOn: boolean) {
  const file = process.env.PROFILE;
  if (!file) return;
  if (isOn) {
    await session.send('Profiler.disable'); // forgets what it has seen so far
    await session.send('Profiler.enable');
    await session.send('Profiler.setSamplingInterval', { interval: 100 });
    await session.send('Profiler.start');
  } else writeFileSync(file, JSON.stringify((await session.send('Profiler.stop')).profile));
}
