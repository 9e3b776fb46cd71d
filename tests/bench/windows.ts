import type { Report } from '../../tools/bench/Figure';
import { atMainScreen, newPlayer, register, tap, weigh } from './game/newPlayer';

const rounds = 20;

/** Windows that come and go must leave nothing behind: all that exist, with the samples of the gallery. */
export const run = (report: Report) =>
  newPlayer(
    async (page, address) => {
      await page.goto(address);
      await register(page);
      await tap(page, 'btnStart');
      await atMainScreen(page);
      await page.evaluate(() => game.backend('openAllFunc')); // some have no pages for beginners
      await page.evaluate(() => game.backend('activities')); // and some show nothing else
      const names = await page.evaluate(async () => (await game.aids()).windowNames());
      const openAll = async (times: number) => {
        for (let round = 0; round < times; round++)
          for (const name of names)
            await page.evaluate(async wanted => {
              const { showWindow, closeWindows } = await game.aids();
              showWindow(wanted);
              for (let frame = 0; !game.windows().includes(wanted); frame++) {
                if (frame > 2000) throw new Error(`The window ${wanted} does not open`);
                await new Promise(requestAnimationFrame);
              }
              await game.idle();
              // Good news may open one by itself meanwhile.
              for (; game.windows().length > 1; await game.idle()) closeWindows();
            }, name);
      };
      await openAll(3);
      const before = await weigh(page);
      await openAll(rounds);
      const after = await weigh(page);
      const title = `after ${rounds} rounds of all ${names.length} windows`;
      report(`heap ${title}`, after.bytes / 1024 ** 2, 'MB', before.bytes / 1024 ** 2);
      report(`pictures ${title}`, after.pictures, '', before.pictures);
    },
    { hurry: 8 },
  );
