import { chromium, type Page } from 'playwright-core';
import { findChromium } from '../../../tools/chromium';
import { GameServer } from '../../GameServer';
import { livingThings } from '../../livingBytes';

type Play = (page: Page, address: string) => Promise<void>;

/** A page of its own with the published game, on a server of its own. */
export async function newPlayer(play: Play, { hurry = 1 } = {}) {
  const server = await GameServer.start({ MINIFY: '1' });
  const noWaiting = hurry > 1 ? ['--disable-frame-rate-limit', '--disable-gpu-vsync'] : [];
  const browser = await chromium.launch({ executablePath: await findChromium(), args: ['--mute-audio', ...noWaiting] });
  try {
    const page = await browser.newPage({ viewport: { width: 720, height: 1280 } });
    await page.addInitScript(letTimeFly, hurry);
    await play(page, `${server.address}?r=canvas&guide=1`);
  } finally {
    await browser.close();
    await server.close();
  }
}

/** What glides and fades takes fewer frames, and each frame follows the last at once; all else is as ever. */
function letTimeFly(times: number) {
  const now = performance.now.bind(performance);
  if (times > 1) performance.now = () => now() * times;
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
  await page.evaluate(() => game.idle()); // whoever measures what follows begins with the next tap
}

export async function tap(page: Page, name: string) {
  await page.evaluate(() => game.idle());
  await page.waitForFunction(wanted => game.find(wanted), name);
  const { x, y, width, height } = (await page.evaluate(wanted => game.find(wanted), name))!;
  await page.mouse.click(x + width / 2, y + height / 2);
}

/** What lives when nothing is left that waits to be used again. */
export async function weigh(page: Page) {
  await page.waitForTimeout(12_000); // what nobody uses goes after ten seconds
  await page.evaluate(async () => (await game.aids()).dropUnused());
  return livingThings(page);
}

export const atMainScreen = (page: Page) => page.waitForFunction(() => game.windows().join() === 'MainView');
