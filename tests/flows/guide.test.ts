import { expect, onTestFinished, test } from 'vitest';
import { goTo, openGame, type Player } from '../browser';
import { GameServer } from '../GameServer';
import { enter } from './enter';

/** Main tasks at which a hand comes. */
const tasks = [100110, 100140, 100160, 100190, 100240, 100360];
const [width, height] = [720, 1280];

/** The same at each run. */
function dice(seed: number) {
  let state = seed;
  return (sides: number) => {
    state = (state * 48271) % 2147483647;
    return state % sides;
  };
}

const isFree = ({ page }: Player) =>
  page.evaluate(
    async () => !game.find('uiFocus') && game.windows().length === 1 && !(await game.aids()).isMapWaiting(),
  );

/** Where the hand points; else whatever closes the window on top. */
async function goOn(player: Player) {
  const target = await player.find('uiFocus');
  if (target) return player.page.mouse.click(target.x, target.y);
  const isOpen = await player.page.evaluate(() => game.windows().length > 1); // it may lie over the map's mark
  for (const way of ['btnCancel', 'btnBack', 'btnClose', 'btnConfirm', ...(isOpen ? [] : ['uiMapGuide'])]) {
    const control = await player.find(way);
    if (control) return player.page.mouse.click(control.x + control.width / 2, control.y + control.height / 2);
  }
  return player.page.mouse.click(width / 2, height - 8);
}

test('whatever is tapped, no step of the tutorial holds the player up', async () => {
  const player = await openGame({ query: { guide: '0' } });
  await enter(player);
  await player.see('uiFocus');
  await player.shot('guide-first');
  const roll = dice(7);
  for (const task of tasks) {
    await player.backend('mainTask', String(task));
    for (let taps = 0; taps < 40; taps++) {
      const [x, y] = [roll(width), roll(height)];
      const isTesters = x > 640 && y > 1010 && y < 1090;
      if (!isTesters) await player.page.mouse.click(x, y);
      if (!roll(4)) await player.page.waitForTimeout(120);
      if (!roll(8)) await goOn(player);
      if (taps === 20) await player.backend('task', '2');
    }
    await expect
      .poll(
        async () => {
          if (!(await isFree(player))) await goOn(player);
          return isFree(player);
        },
        { timeout: 120_000, interval: 250, message: `after task ${task}` },
      )
      .toBe(true);
  }
  await player.shot('guide-last');
});

test('who reloads the page is led on from where he was', async () => {
  const server = await GameServer.start();
  onTestFinished(() => server.close());
  const query = { guide: '0' };
  const player = await openGame({ server, query });
  await enter(player);
  await player.see('uiFocus');
  await goTo(player, server, '', query);
  await enter(player, 'anne', 'btnLogin');
  await player.see('uiFocus');
  await goOn(player);
  await expect.poll(() => player.find('uiFocus')).toBeNull();
  await goTo(player, server, '', query);
  await enter(player, 'anne', 'btnLogin');
  await player.backend('mainTask', '100160'); // the next hand, and not the first one again
  await expect
    .poll(async () => {
      await player.page.evaluate(async () => (await game.aids()).closeWindows());
      return (await player.find('htmlContent'))?.text ?? '';
    })
    .toContain('船员');
});
