import { expect, onTestFinished, test } from 'vitest';
import { item } from '../../content/tables/ids';
import { goTo, openGame } from '../browser';
import { GameServer } from '../GameServer';
import { closeAll, enter } from './enter';

test('the task leads to the tree; what is lit there, and a poster that hangs, strengthen the crew for good', async () => {
  const server = await GameServer.start();
  onTestFinished(() => server.close());
  const player = await openGame({ server });
  await enter(player);
  const power = async () => Number(await player.text('lblPower'));
  const before = await power();
  const goods = [`1_${item('talent-leaf')}_9`, `1_${item('talent-blossom')}_1`, `1_${item('bounty-scrap')}_20`];
  await player.backend('addItem', goods.join('#'));
  await player.backend('level', '5');
  await player.backend('mainTask', '100190');
  await closeAll(player);
  await player.tap('mainTask');
  for (const node of ['talenAttrItem1', 'talenAttrItem2', 'talenAttrItem3', 'talenAttrItem4', 'TalenAttrTwoItem1']) {
    await player.tap(node);
    await player.tap('btnAc');
  }
  await player.shot('talents');
  await player.tap('btnBack');
  const withTalents = await power();
  expect(withTalents).toBeGreaterThan(before);

  await player.backend('openAllFunc');
  await closeAll(player);
  await player.tap('fn#200');
  await player.tap('fn#209');
  await player.tap('橘帆老友');
  await player.tap('贝鲁船长');
  await player.tap('btnLevel');
  await player.shot('poster');
  expect(await player.texts()).toContain('1阶');

  await goTo(player, server);
  await enter(player, 'anne', 'btnLogin');
  await expect.poll(power).toBeGreaterThan(withTalents);
});
