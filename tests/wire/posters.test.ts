import '#engine/headless';

import { expect, test } from 'vitest';
import { RefLoader } from '#frame/tables/RefLoader';
import { ExpireTimerProxy } from '#frame/values/ExpireTimerProxy';
import { GeneralProxy } from '#hero/general/GeneralProxy';
import { PirateReportProxy } from '#hero/pirateReport/PirateReportProxy';
import { ItemProxy } from '#items/item/ItemProxy';
import { allTables } from '../../content/tables/all';
import { item } from '../../content/tables/ids';
import { startLocalGame } from './LocalGame';

test('posters hang and rise for scraps, strengthen the crew, and are there when the player comes back', async () => {
  const proxies = [ExpireTimerProxy, ItemProxy, GeneralProxy, PirateReportProxy];
  const { client, game } = await startLocalGame({ proxies });
  RefLoader.it.put(allTables());
  const posters = PirateReportProxy.re;
  const raise = (refId: number) =>
    client.finish(
      posters.sendPirateReportLevelUp(refId).then(
        () => 'raised',
        () => 'refused',
      ),
    );
  const power = () => GeneralProxy.re.getGeneral(item('hero/beilu'))!.getPower();
  game.give(item('bounty-scrap'), 60);
  await client.pass(200);
  expect(await raise(101)).toBe('refused'); // only from level 65
  game.backend.command('openAllFunc');
  await client.pass(200);
  const powers = [power()];
  for (const poster of [101, 101, 204]) {
    expect(await raise(poster)).toBe('raised');
    powers.push(power());
  }
  expect(powers).toEqual([...new Set(powers)].sort((one, other) => one - other));
  expect([await raise(999), ItemProxy.re.getCount(item('bounty-scrap')) < 60]).toEqual(['refused', true]);

  posters.clear();
  await client.finish(posters.sendPirateReportInfo());
  expect([101, 102, 204].map(id => posters.getPirateReportVO(id)?.level)).toEqual([2, undefined, 1]);
});
