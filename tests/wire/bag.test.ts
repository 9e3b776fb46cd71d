import '#engine/headless';

import { expect, test } from 'vitest';
import { AppFacade } from '#frame/AppFacade';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { ExpireTimerProxy } from '#frame/values/ExpireTimerProxy';
import { ItemCmd } from '#items/item/ItemCmd';
import { ItemProxy } from '#items/item/ItemProxy';
import { startLocalGame } from './LocalGame';

test('an attempt that comes back with time is counted without a word from the player', async () => {
  const { client, game } = await startLocalGame({ proxies: [ExpireTimerProxy, ItemProxy] });
  AppFacade.it.registerCommand('ItemCountUpdate', ItemCmd);
  const held = () => ItemProxy.re.getCount(EItemRefId.TowerNum);
  game.backend.command('subItem', `1_${EItemRefId.TowerNum}_2`);
  await client.pass(100);
  expect(held()).toBe(3);
  game.backend.command('clock', 2 * 3_600_000 - 2_000);
  await client.pass(60_000);
  expect(held()).toBe(4);
});
