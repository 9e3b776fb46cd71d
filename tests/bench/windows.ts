import type { Page } from 'playwright-core';
import type { Report } from '../../tools/bench/Figure';
import { livingBytes } from '../livingBytes';
import { atMainScreen, newPlayer, register, tap } from './game/newPlayer';

/** How each window is opened from the main screen. */
const openers: Record<string, (page: Page) => Promise<void>> = {
  BagMainView: page => tap(page, '背 包'),
  MapDialog: page => tap(page, '贝壳滩'),
  GMTest: page => page.keyboard.press('F10'),
};

/** Windows that come and go must leave nothing behind. */
export const run = (report: Report) =>
  newPlayer(async (page, address) => {
    await page.goto(address);
    await register(page);
    await tap(page, 'btnStart');
    await atMainScreen(page);
    await page.waitForTimeout(4000); // the island's name has faded
    const heap = async () => (await livingBytes(page)) / 1024 ** 2;
    const openAll = async (rounds: number) => {
      for (let round = 0; round < rounds; round++)
        for (const [name, open] of Object.entries(openers)) {
          await open(page);
          await page.waitForFunction(wanted => game.windows().includes(wanted), name);
          await tap(page, name === 'MapDialog' ? 'boxClose' : 'btnClose');
          await atMainScreen(page);
        }
      await page.waitForTimeout(1000);
    };
    await openAll(3);
    const before = await heap();
    await openAll(20);
    report('heap after 20 rounds of every window', await heap(), 'MB', before);
  });
