import { expect, test } from 'vitest';
import { serveFiles } from '../../tools/files';
import { listen, serverOf } from '../../tools/listen';
import { buildPage } from '../../tools/page';
import { openPage } from '../browser';

test('the page to publish starts, in few files, and nothing can drive it from outside', async () => {
  const server = serverOf([serveFiles(await buildPage('release'), 'generated/game')]);
  try {
    const page = await openPage();
    const scripts: string[] = [];
    page.on('request', request => request.resourceType() === 'script' && scripts.push(request.url()));
    await page.goto(`${await listen(server)}?r=webgl`);
    await page.waitForSelector('canvas');
    expect(await page.evaluate(() => typeof globalThis.game)).toBe('undefined');
    expect(scripts.length).toBeLessThan(10);
  } finally {
    server.close();
  }
});
