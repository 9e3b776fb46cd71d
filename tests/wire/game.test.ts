import '#engine/headless';

import { expect, test } from 'vitest';
import { BeKickedDesc } from '#frame/texts/captions';
import { CmdCode } from '#net/CmdCode';
import { LoginGameProxy } from '#net/LoginGameProxy';
import { startLocalGame } from './LocalGame';
import { MarketProxy, marketFeature } from './Market';

const parts = { features: [marketFeature], proxies: [MarketProxy] };

test('a server that is down for some seconds: what was missed and what was asked meanwhile arrives once', async () => {
  const { client, game } = await startLocalGame(parts);
  game.backend.command('cut', 3_000);
  game.backend.command('addItem', '1_3_1');
  game.backend.command('clock', '2031-05-01T15:59:59Z');
  await client.pass(100);
  expect(client.isLoadingShown).toBe(true);
  const purchases = [MarketProxy.re.buy(), MarketProxy.re.buy()];
  expect(await client.finish(Promise.all(purchases))).toEqual([1, 2]);
  expect(client.isLoadingShown).toBe(false);
  const { numbers, items } = game.backend.command('look') as { numbers: number[]; items: object };
  expect([numbers, MarketProxy.re.look()]).toEqual([[1, 2], items]);
  expect(client.toldOf(CmdCode.HourRefreshBc).at(-1)).toEqual([0]);
});

test('a second login ends the first, which says why and stays away', async () => {
  const { client, game } = await startLocalGame(parts);
  await game.enter('anne');
  const connections = client.wire.urls.length;
  await client.pass(20_000);
  expect(client.toldOf('GameLogout')).toHaveLength(1);
  expect([LoginGameProxy.re.beKickedDesc, client.wire.urls.length]).toEqual([BeKickedDesc[0], connections]);
});
