import type { Report } from '../../tools/bench/Figure';
import { livingBytes } from '../livingBytes';
import { atMainScreen, newPlayer, register, tap } from './game/newPlayer';

/** Windows that come and go must leave nothing behind: all that exist, with the samples of the gallery. */
export const run = (report: Report) =>
  newPlayer(async (page, address) => {
    await page.goto(address);
    await register(page);
    await tap(page, 'btnStart');
    await atMainScreen(page);
    await page.waitForTimeout(4000); // the island's name has faded
    const heap = async () => (await livingBytes(page)) / 1024 ** 2;
    const names = await page.evaluate(async () => (await game.aids()).windowNames());
    const openAll = async (rounds: number) => {
      for (let round = 0; round < rounds; round++)
        for (const name of names) {
          await page.evaluate(async wanted => {
            const { showWindow, closeWindows } = await game.aids();
            showWindow(wanted);
            await game.idle();
            if (!game.windows().includes(wanted)) throw new Error(`The window ${wanted} did not open`);
            closeWindows();
          }, name);
          await atMainScreen(page);
        }
      await page.waitForTimeout(1000);
    };
    await openAll(3);
    const before = await heap();
    await openAll(20);
    report(`heap after 20 rounds of all ${names.length} windows`, await heap(), 'MB', before);
  });
