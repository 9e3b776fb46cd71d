import { expect, test } from 'vitest';
import { openGame } from '../browser';
import { closeAll, enter } from './enter';

test('a battle of two camps: signed up, called, begun, lost sight of, come back to, and settled', async () => {
  const player = await openGame();
  await enter(player);
  for (const [command, word] of [
    ['level', '46'],
    ['openAllFunc'],
    ['crew', '6'],
    ['generalMax', '45'],
    ['camps', 'open'],
  ])
    await player.backend(command, word);
  await closeAll(player);
  await player.page.evaluate(async () => (await game.aids()).showWindow('PvpMain'));
  await player.tap('群岛争霸');
  await player.tap('btnMatch');
  await player.see('取消匹配');
  await player.backend('camps', 'found');
  await player.seeWindow('VarazizazuMatchDialog');
  await player.tap('btnConfirm');
  await player.seeWindow('InsMainView');
  await player.see('战场据点');
  await player.see('即将开战');

  await player.page.reload();
  await enter(player, 'anne', 'btnLogin');
  await player.seeWindow('PvpReconnectDialog');
  await player.tap('btnConfirm');
  await player.seeOnTop('InsMainView');
  await player.see('我方占领');
  await player.shot('camps-fight');
  await player.backend('camps', 'end');
  await player.seeWindow('VarazizazuResultDialog');
  await player.idle();
  await player.shot('camps-over');
  await player.tapAt(360, 1260);
  await player.page.waitForFunction(() => game.windows().some(name => name.startsWith('BattleResult')));
  await player.idle();
  expect((await player.texts()).join()).toMatch(/阵营奖励|平局奖励/);
});
