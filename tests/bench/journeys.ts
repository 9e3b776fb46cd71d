import type { Page } from 'playwright-core';
import type { Report } from '../../tools/bench/Figure';
import { atMainScreen, newPlayer, register, tap, weigh } from './game/newPlayer';

const rounds = 10;

/** Two islands, there and back: their ground, crowds and sounds must go with them. */
export const run = (report: Report) =>
  newPlayer(
    async (page, address) => {
      await page.goto(address);
      await register(page);
      await tap(page, 'btnStart');
      await atMainScreen(page);
      const tour = async (times: number) => {
        for (let round = 0; round < times; round++) {
          await travel(page, 2, '橘帆港');
          await travel(page, 1, '贝壳滩');
        }
      };
      await tour(2);
      const before = await weigh(page);
      await tour(rounds);
      const after = await weigh(page);
      const title = `after ${rounds * 2} journeys`;
      report(`heap ${title}`, after.bytes / 1024 ** 2, 'MB', before.bytes / 1024 ** 2);
      report(`pictures ${title}`, after.pictures, '', before.pictures);
    },
    { hurry: 8 },
  );

/** By the testers' dialog. */
async function travel(page: Page, sceneId: number, name: string) {
  await page.keyboard.press('F10');
  await tap(page, 'lblInput');
  await page.keyboard.press('Control+A');
  await page.keyboard.type(`mapTransfer:${sceneId}`);
  await tap(page, 'btnGM');
  await page.waitForFunction(island => game.windows().length === 1 && game.texts().includes(island), name);
}
