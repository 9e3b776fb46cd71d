import type { Page } from 'playwright-core';
import type { Report } from '../../tools/bench/Figure';
import { atMainScreen, newPlayer, register, tap, weigh } from './game/newPlayer';

const rounds = 50;

/** Fights in places of their own come and go all day, and must leave nothing behind. */
export const run = (report: Report) =>
  newPlayer(async (page, address) => {
    await page.goto(address);
    await register(page);
    await tap(page, 'btnStart');
    await atMainScreen(page);
    for (let round = 0; round < 6; round++) await fight(page, round);
    const before = await weigh(page);
    const entries: number[] = [];
    for (let round = 0; round < rounds; round++) entries.push(await fight(page, round));
    const after = await weigh(page);
    report(`heap after ${rounds} instances`, after.bytes / 1024 ** 2, 'MB', before.bytes / 1024 ** 2);
    report(`pictures after ${rounds} instances`, after.pictures, '', before.pictures);
    report('entering an instance', entries.sort((one, other) => one - other)[rounds / 2], 'ms');
  });

/** In and out again, in two places by turns; how long the way in took. */
async function fight(page: Page, round: number): Promise<number> {
  const start = performance.now();
  await page.keyboard.press(round % 2 ? 'w' : 'q');
  await page.waitForFunction(() => game.windows()[1] === 'InsMainView' && !game.windows().includes('MapLoading'));
  const time = performance.now() - start;
  while ((await page.evaluate(() => game.windows().join())) !== 'MainView') {
    const button = await page.evaluate(() => ['btnQuit', 'btnLeave', 'btnWaive'].find(name => game.find(name)));
    if (button) await tap(page, button);
    else await page.mouse.click(360, 1230); // he has won already
    await page.waitForTimeout(300);
  }
  return time;
}
