import '#engine/headless';

import { expect, test } from 'vitest';
import { EEquipDecType } from '#frame/enums/client';
import { RefLoader } from '#frame/tables/RefLoader';
import { ExpireTimerProxy } from '#frame/values/ExpireTimerProxy';
import { EquipProxy } from '#hero/equip/EquipProxy';
import { EquipWorkshopProxy } from '#hero/equipWorkshop/EquipWorkshopProxy';
import { BagProxy } from '#items/bag/BagProxy';
import { ItemProxy } from '#items/item/ItemProxy';
import { allTables } from '../../content/tables/all';
import { item } from '../../content/tables/ids';
import { startLocalGame } from './LocalGame';

test('the smith makes as much as the chest holds, a good piece after enough tries, and gives stones back for the rest', async () => {
  const proxies = [ExpireTimerProxy, ItemProxy, EquipProxy, EquipWorkshopProxy, BagProxy];
  const { client, game } = await startLocalGame({ proxies });
  RefLoader.it.put(allTables());
  const stone = item('stone');
  const held = () => ItemProxy.re.getCount(stone);
  game.give(stone, 120);
  await client.pass(100);
  const info = () => {
    const { round, score } = EquipWorkshopProxy.re.getEquipWorkshopInfoVO()!;
    return [round, score];
  };
  const forge = async (count: number) => {
    const done = EquipWorkshopProxy.re.sendEquipWorkshopStart(stone, count).catch(() => 'refused');
    await client.pass(200);
    return done;
  };
  await forge(10);
  const pieces = EquipProxy.re.getEquipVOs();
  expect([held(), pieces.length, info()]).toEqual([20, 10, [2, 0]]);
  expect(pieces.at(-1)?.getRef()?.order).toBe(3);
  expect([await forge(3), held()]).toEqual(['refused', 20]);

  const choice = BagProxy.re.initEquipDecVO();
  expect(choice.getServerDecEquipIds()).toEqual([]);
  const [first] = pieces;
  first.lock = true;
  for (const order of [0, 1, 2, 3, 4]) choice.toggle(EEquipDecType.Order, order);
  expect(choice.getServerDecEquipIds()).toEqual(pieces.slice(1).map(({ equipId }) => equipId));
  choice.toggle(EEquipDecType.Steps, 2);
  expect(choice.getServerDecEquipIds()).toEqual([]);
  choice.toggle(EEquipDecType.Steps, 2);
  void EquipProxy.re.sendEquipSplit(choice.getServerDecEquipIds());
  await client.pass(200);
  expect([EquipProxy.re.getEquipVOs(), held() > 20]).toEqual([[first], true]);

  game.give(stone, 2000);
  await client.pass(100);
  const before = held();
  expect([await forge(200), held()]).toEqual(['refused', before]);
  await forge(199);
  expect([EquipProxy.re.getEquipVOs().length, held()]).toEqual([200, before - 1990]);
});
