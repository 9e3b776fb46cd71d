import '#engine/headless';

import { expect, test, vi } from 'vitest';
import { clock, Phase } from '#engine/clock';
import { random, randomInt, seedRandom } from '#engine/random';
import { services } from '#frame/services';
import { BeKickedDesc } from '#frame/texts/captions';
import { TimeUtil } from '#frame/util/TimeUtil';
import { CommonProxy } from '#frame/values/CommonProxy';
import { CmdCode } from '#net/CmdCode';
import { LoginGameProxy } from '#net/LoginGameProxy';
import { NetMgr } from '#net/NetMgr';
import { RemoteProxy } from '#net/RemoteProxy';
import { Client } from '../tests/wire/Client';
import { MarketProxy } from '../tests/wire/Market';
import { Feature } from './Feature';
import { features } from './features';
import { TestGame } from './testing';

const coin = 1;
const market = new Feature('market');
const purchases = market.data({ numbers: [] as number[] });

market.on('created', (_, context) => void context.give([{ refId: coin, count: 20 }]));
market.command('look', (player, _, context) => ({
  numbers: purchases(player).numbers,
  items: Object.fromEntries([1, 2, 3, 4, 5].flatMap(id => (context.countOf(id) ? [[id, context.countOf(id)]] : []))),
}));
/** Buyers number their purchases; the number comes as `count`. */
market.handle(CmdCode.ShopPurchaseItem, (player, { shopItemRefId: refId, count }, context) => {
  purchases(player).numbers.push(count);
  context.give([{ refId, count: 1 }]);
  context.pay([{ refId: coin, count: 1 }]);
  return { item: { refId, purchaseTimes: 1 }, reward: [] };
});

let stopTicking = () => {};

async function enter() {
  stopTicking();
  const game = new TestGame({ now: () => clock.date(), random, tables: {}, features: [...features, market] });
  const client = new Client(game.backend, [MarketProxy]);
  stopTicking = clock.each(Phase.Timers, () => game.backend.tick());
  const { openId, sign, loginCheckTime } = await game.clientOf('anne');
  vi.spyOn(services.login, 'clientFields').mockReturnValue({ openId, sign, loginCheckTime });
  await client.enter();
  return { game, client };
}

test('the game’s client enters, keeps values, hears the clock, and comes back after an outage', async () => {
  const { game, client } = await enter();
  expect(RemoteProxy.re.getFuncOpen(11)).toBe(true);
  await client.finish(CommonProxy.re.sendPlayerAppendInfoSave('x', '1'));
  const { openServerTime } = LoginGameProxy.re;
  expect(TimeUtil.serverTime).toBeCloseTo(clock.date(), -3);
  expect(openServerTime).toBeLessThan(clock.date());

  game.backend.command('clock', '2031-05-01T15:59:59Z');
  await client.pass(32_000);
  expect(new Date(TimeUtil.serverTime).toISOString()).toMatch('2031-05-01T16:00');
  expect(client.toldOf(CmdCode.HourRefreshBc).at(-1)).toEqual([0]);

  game.backend.command('cut', 2_000);
  game.backend.command('addItem', '1_77_5');
  await client.pass(100);
  const saved = CommonProxy.re.sendPlayerAppendInfoSave('x', '2').catch(error => error);
  const groups = NetMgr.it.send(CmdCode.ServerGroup);
  expect(await saved).toBe(-1);
  expect(client.isLoadingShown).toBe(true);
  expect((await client.finish(groups)).groups).toHaveLength(4);
  expect([client.isLoadingShown, MarketProxy.re.items.get(77)]).toEqual([false, 5]);
});

test('a second login ends the first', async () => {
  const { game, client } = await enter();
  await game.enter('anne');
  await client.pass(10_000);
  expect(LoginGameProxy.re.beKickedDesc).toBe(BeKickedDesc[0]);
  expect(client.toldOf('GameLogout')).toHaveLength(1);
});

/** A longer run: `SEEDS=10000 npx vitest run backend/client`; a single one: `SEED=17 SEEDS=1`. */
const seeds = Number(process.env.SEEDS ?? 30);
const first = Number(process.env.SEED ?? 1);

test('however bad the line, both sides agree in the end, and nothing is bought twice', { timeout: 1e8 }, async () => {
  for (let seed = first; seed < first + seeds; seed++) {
    const { game, client } = await enter();
    seedRandom(seed);
    const { wire } = client;
    wire.latency = () => randomInt(0, 4);
    wire.repeats = () => random() < 0.05;
    const bought: number[] = [];
    let waiting = 0;
    const follow = (request: Promise<unknown>) => {
      waiting++;
      const end = () => waiting--;
      request.then(end, end);
    };
    const deeds = [
      () => follow(MarketProxy.re.buy().then(number => bought.push(number))),
      () => follow(CommonProxy.re.sendPlayerAppendInfoSave(`key${randomInt(1, 3)}`, String(random()))),
      () => void game.backend.command('addItem', `1_${randomInt(1, 5)}_1`),
      () => wire.cut(randomInt(0, 300)),
    ];
    for (let step = 0; step < 60; step++) {
      deeds[Math.min(randomInt(0, 14) >> 2, 3)]();
      await client.pass(randomInt(0, 12) * 50);
    }
    wire.heal();
    await client.pass(30_000);
    const name = `seed ${seed}`;
    expect([waiting, client.toldOf('GameLogout'), client.isLoadingShown], name).toEqual([0, [], false]);
    const player = game.backend.command('look') as { numbers: number[]; items: Record<number, number> };
    expect(player.numbers, name).toEqual([...new Set(player.numbers)]);
    expect([...player.numbers].sort(), name).toEqual([...bought].sort());
    const held = [...MarketProxy.re.items].filter(([refId, count]) => refId <= 5 && count);
    expect(Object.fromEntries(held), name).toEqual(player.items);
  }
  seedRandom();
});
