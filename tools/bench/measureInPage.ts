import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { chromium } from 'playwright-core';
import { findChromium } from '../chromium';
import { serveFiles } from '../files';
import { buildPage } from '../page';
import type { Figure } from './Figure';

/** Runs a benchmark in Chromium, drawn by the canvas renderer. */
export async function measureInPage(name: string): Promise<Figure[]> {
  const serve = serveFiles(await buildPage('bench'), 'generated/game');
  const server = createServer(async (request, response) => {
    if (!(await serve(request, response))) response.writeHead(404).end();
  });
  await new Promise<void>(resolve => server.listen(0, '127.0.0.1', resolve));
  const { port } = server.address() as AddressInfo;
  const browser = await chromium.launch({ executablePath: findChromium(), args: ['--js-flags=--expose-gc'] });
  try {
    const page = await browser.newPage({ viewport: { width: 720, height: 1280 } });
    await page.goto(`http://127.0.0.1:${port}/tools/bench/page.html?r=canvas&bench=${name}`);
    return await page.evaluate(() => globalThis.figures);
  } finally {
    await browser.close();
    server.close();
  }
}
