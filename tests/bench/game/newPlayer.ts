import { chromium, type Page } from 'playwright-core';
import { findChromium } from '../../../tools/chromium';
import { GameServer } from '../../GameServer';

/** A page of its own with the published game, on a server of its own. */
export async function newPlayer(play: (page: Page, address: string) => Promise<void>) {
  const server = await GameServer.start({ MINIFY: '1' });
  const browser = await chromium.launch({ executablePath: findChromium(), args: ['--mute-audio'] });
  try {
    const page = await browser.newPage({ viewport: { width: 720, height: 1280 } });
    await play(page, `${server.address}?r=canvas&guide=1`);
  } finally {
    await browser.close();
    await server.close();
  }
}

/** Up to the start button. */
export async function register(page: Page) {
  for (const field of ['username', 'password']) {
    await page.waitForFunction(() => globalThis.game);
    await tap(page, field);
    await page.keyboard.type('anne');
  }
  await tap(page, 'btnReg');
  await page.waitForFunction(() => game.find('serverName')?.text && !game.find('blurMask'));
  await page.waitForTimeout(1500); // he reads the agreement
  await tap(page, 'cbSelect2');
}

export async function tap(page: Page, name: string) {
  await page.evaluate(() => game.idle());
  await page.waitForFunction(wanted => game.find(wanted), name);
  const { x, y, width, height } = (await page.evaluate(wanted => game.find(wanted), name))!;
  await page.mouse.click(x + width / 2, y + height / 2);
}

export const atMainScreen = (page: Page) => page.waitForFunction(() => game.windows().join() === 'MainView');
