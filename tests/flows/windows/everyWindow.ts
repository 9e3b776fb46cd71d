import { expect, onTestFinished, test } from 'vitest';
import { Album, isForFew } from '../../Album';
import { openGame } from '../../browser';
import { GameServer } from '../../GameServer';
import { closeAll, enter } from '../enter';

/** One test would be the longest of all. */
const shares = 3;
const moment = '2026-01-07T12:00:00+08:00';

/** By its name: a new window leaves the others where they were. */
const shareOf = (name: string) =>
  isForFew ? 0 : [...name].reduce((sum, letter) => sum + letter.charCodeAt(0), 0) % shares;

/**
 * Opens each window of a share over the main screen, compares its picture, looks for buttons that do nothing, closes it,
 * and looks for what it has left.
 */
export function openEveryWindow(share: number) {
  const title = `every window opens, looks as it should, and leaves no timer behind (${share + 1} of ${shares})`;
  test.skipIf(isForFew && share > 0)(title, { timeout: 900_000 }, async () => {
    const server = await GameServer.start({ MOMENT: moment, SEED: '1' });
    onTestFinished(() => server.close());
    const player = await openGame({ server });
    await enter(player);
    await player.page.evaluate(async () => (await game.aids()).openDoors());
    await closeAll(player);
    const { page } = player;
    const all = await page.evaluate(async () => (await game.aids()).sampleNames());
    expect(all.length).toBeGreaterThan(15);
    const album = new Album('tests/pictures/windows');
    const faults: string[] = [];
    for (const name of album.choose(all).filter(each => shareOf(each) === share)) {
      await player.backend('clock', moment);
      const picture = await page.evaluate(async wanted => (await game.aids()).portray(wanted), name);
      const found = picture ? await album.judge(name, picture) : ['does not open'];
      const deaf = await page.evaluate(async wanted => (await game.aids()).deafButtons(wanted), name);
      found.push(...deaf.map(button => `has a ${button} that answers no tap`));
      await player.shot(`windows/${name}`);
      await page.evaluate(async () => {
        const aids = await game.aids();
        aids.goOn();
        aids.closeWindows();
      });
      await page.waitForFunction(() => game.windows().length === 1);
      await player.idle();
      const left = await page.evaluate(async () => (await game.aids()).forgottenTimers());
      found.push(...left.map(owner => `leaves a timer of a gone ${owner}`), ...player.errors.splice(0));
      faults.push(...found.map(fault => `${name} ${fault}`));
    }
    expect(faults).toEqual([]);
  });
}
