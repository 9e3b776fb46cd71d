import '#engine/headless';

import { expect, test } from 'vitest';
import { ExpireTimerProxy } from '#frame/values/ExpireTimerProxy';
import { GeneralProxy } from '#hero/general/GeneralProxy';
import { TreasureProxy } from '#hero/treasure/TreasureProxy';
import { ItemProxy } from '#items/item/ItemProxy';
import { item } from '../../content/tables/ids';
import { startLocalGame } from './LocalGame';

const [trident, wax, beilu, luosha] = ['treasure/trident', 'treasure-wax', 'hero/beilu', 'hero/luosha'].map(item);

test('a treasure is woken, fed up to the limit of its star, and helps its own heroes alone', async () => {
  const { client, game } = await startLocalGame({
    proxies: [ExpireTimerProxy, ItemProxy, GeneralProxy, TreasureProxy],
    tables: ['TreasureRef', 'TreasureStarRef', 'TreasureMaterialRef', 'ItemRef', 'GeneralRef'],
  });
  const treasures = TreasureProxy.re;
  const powers = () => [beilu, luosha].map(id => GeneralProxy.re.getGeneral(id)!.getPower());
  const feed = (count: number) =>
    client.finish(treasures.sendTreasureMaterial(trident, { refId: wax, count }).catch(() => 'refused'));
  const rise = () => client.finish(treasures.sendTreasureStarUp(trident).catch(() => 'refused'));
  game.give(wax, 9);
  game.give(luosha, 1);
  await client.pass(200);
  const [own, stranger] = powers();
  expect([await rise(), await feed(1), treasures.getVO(trident)]).toEqual(['refused', 'refused', null]);

  game.give(item('time-shell'), 30);
  await client.pass(200);
  await rise();
  const [woken] = powers();
  expect([woken > own, powers()[1]]).toEqual([true, stranger]);
  for (let piece = 0; piece < 4; piece++) await feed(1);
  expect([powers()[0] > woken, await feed(1), ItemProxy.re.getCount(wax)]).toEqual([true, 'refused', 5]);
  await rise();
  await feed(1);

  const estimate = treasures.getVO(trident)!.getPower();
  treasures.clear();
  await client.finish(treasures.sendTreasureInfo());
  const treasure = treasures.getVO(trident)!;
  expect([treasure.star, treasure.getMaterial(wax).count, treasure.getPower()]).toEqual([2, 5, estimate]);
});
