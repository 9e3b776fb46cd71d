import { expect, test } from 'vitest';
import { item } from '../../content/tables/ids';
import { openGame, type Player } from '../browser';
import { closeAll, enter } from './enter';

const turtle = item('mount/daogui');

/** Looks at what he has got, and goes on. */
async function receive(player: Player) {
  await expect.poll(() => player.windows()).toEqual(['MainView', 'MountMain', 'RewardDialog']);
  await player.tapAt(5, 5);
  await expect.poll(() => player.windows()).toEqual(['MainView', 'MountMain']);
}

test('a captain draws, puts shards together, wakes a mount, raises it and rides, also when he comes back', async () => {
  const player = await openGame();
  await enter(player);
  await player.backend('level', '50');
  await player.backend('openAllFunc');
  await player.backend(
    'addItem',
    `1_${item('carrot')}_10#1_${item('mount-shard/daogui')}_30#1_${item('mount-feed')}_20`,
  );
  await closeAll(player);

  await player.page.evaluate(async () => (await game.aids()).showWindow('MountMain'));
  await player.tap('fn#3604');
  await player.tap('btnTen');
  await receive(player);
  expect(await player.texts()).toContain('10/10');

  await player.tap('fn#3605');
  await player.tap('驮岛龟');
  await player.tap('合成');
  await receive(player);
  await player.tap('fn#3601');
  await player.tap(`mount#${turtle}`);
  await player.tap('btnAction');
  await player.tap('btnLevel');
  expect(await player.texts()).toContain('2级');
  await player.tap('uiGeneral');
  await player.tap('骑乘');
  await expect.poll(() => player.windows()).toEqual(['MainView', 'MountMain', 'MountInfo']);
  await player.shot('mount');

  await player.page.reload();
  await enter(player, 'anne', 'btnLogin');
  await closeAll(player);
  await player.page.waitForTimeout(4000); // whoever stands for so long sits down
  await player.shot('mount-map');
  await closeAll(player);
  await player.page.evaluate(async () => (await game.aids()).showWindow('MountMain'));
  await player.tap(`mount#${turtle}`);
  expect((await player.find('btnRide'))?.text).toBe('卸下');
});
