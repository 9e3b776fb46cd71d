import { expect, test } from 'vitest';
import { openGame, type Player } from '../browser';
import { enter } from './enter';
import { travel } from './travel';

interface Squad {
  sceneId: number;
  x: number;
  y: number;
}

/** A new player on his first beach. */
async function land(): Promise<Player> {
  const player = await openGame();
  await enter(player);
  await expect.poll(() => player.texts()).toContain('贝壳滩'); // on the mini map
  return player;
}

async function travelTo(player: Player, sceneId: number, name: string) {
  await travel(player, sceneId);
  await player.page.waitForFunction(
    scene => !game.windows().some(window => window !== 'MainView') && game.texts().includes(scene),
    name,
  );
}

const squadOf = (player: Player) => player.backend('whereabouts') as Promise<Squad>;

/** Holds the stick until it has led where it should: on a busy machine the squad gets on slowly. */
async function walk({ page }: Player, across: number, down: number, until: () => Promise<void>) {
  await page.mouse.move(360, 700);
  await page.mouse.down();
  await page.mouse.move(360 + across, 700 + down, { steps: 3 });
  await until();
  await page.mouse.up();
}

test('the squad walks by stick and by tap, crosses a bridge to the next island, and the back end follows', async () => {
  const player = await land();
  const start = await squadOf(player);
  await walk(player, 0, -100, () => expect.poll(async () => (await squadOf(player)).y).toBeLessThan(start.y - 200));
  await player.shot('world-beach');
  await player.page.mouse.click(300, 900);
  let turn = Number.POSITIVE_INFINITY; // the last step may be told only now
  const wayBack = async () => {
    const { y } = await squadOf(player);
    turn = Math.min(turn, y);
    return y - turn;
  };
  await expect.poll(wayBack).toBeGreaterThan(150);

  await travelTo(player, 3, '翠叶岛');
  expect((await squadOf(player)).sceneId).toBe(3);
  await walk(player, -100, -4, () => expect.poll(() => player.texts()).toContain('进入 橘帆港'));
  await player.shot('world-harbour');
  await expect.poll(async () => (await squadOf(player)).sceneId).toBe(2);
});
