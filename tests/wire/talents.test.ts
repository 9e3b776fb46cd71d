import '#engine/headless';

import { expect, test } from 'vitest';
import { RefLoader } from '#frame/tables/RefLoader';
import { ExpireTimerProxy } from '#frame/values/ExpireTimerProxy';
import { GeneralProxy } from '#hero/general/GeneralProxy';
import { TalentProxy } from '#hero/talent/TalentProxy';
import { ItemProxy } from '#items/item/ItemProxy';
import { allTables } from '../../content/tables/all';
import { item } from '../../content/tables/ids';
import { startLocalGame } from './LocalGame';

test('talents are lit one after the other, each makes the crew stronger, and blossoms wait for the leaves beside them', async () => {
  const { client, game } = await startLocalGame({ proxies: [ExpireTimerProxy, ItemProxy, GeneralProxy, TalentProxy] });
  RefLoader.it.put(allTables());
  const command = async (name: string, argument: string) => {
    game.backend.command(name, argument);
    await client.pass(200);
  };
  const light = () =>
    client.finish(
      TalentProxy.re.sendTalentActive(0).then(
        () => 'lit',
        () => 'refused',
      ),
    );
  const bloom = () =>
    client.finish(
      TalentProxy.re.sendTalentAdvanceActive(0).then(
        () => 'lit',
        () => 'refused',
      ),
    );
  const power = () => GeneralProxy.re.getGeneral(item('hero/beilu'))!.getPower();

  expect(await light()).toBe('refused');
  await command('addItem', `1_${item('talent-leaf')}_50#1_${item('talent-blossom')}_5`);
  const powers = [power()];
  for (let count = 0; count < 3; count++) {
    expect(await light()).toBe('lit');
    powers.push(power());
  }
  expect(powers).toEqual([...new Set(powers)].sort((one, other) => one - other));
  expect(await light()).toBe('refused'); // for level 4
  await command('level', '5');
  expect(await bloom()).toBe('refused'); // the leaves of level 4 come first
  expect([await light(), await bloom(), await bloom()]).toEqual(['lit', 'lit', 'refused']);

  await client.finish(TalentProxy.re.sendTalentInfo());
  expect(TalentProxy.re.getTalentVO()).toMatchObject({ refIds: [1, 2, 3, 4], advanceIds: [1] });
});
