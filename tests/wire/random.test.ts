import '#engine/headless';

import { expect, test } from 'vitest';
import { random, randomInt, seedRandom } from '#engine/random';
import { CommonProxy } from '#frame/values/CommonProxy';
import { NetMgr } from '#net/NetMgr';
import { Client } from './Client';
import { MarketProxy, MarketServer } from './Market';

/** How each request has ended. */
interface Ends {
  bought: number[];
  refused: number;
  open: number;
}

/** Half a minute of play on a bad line. */
async function play(seed: number) {
  const server = new MarketServer();
  const client = new Client(server, [MarketProxy]);
  await client.enter();
  seedRandom(seed);
  const { wire } = client;
  wire.latency = () => randomInt(0, 4);
  wire.repeats = () => random() < 0.05;
  const ends: Ends = { bought: [], refused: 0, open: 0 };
  const follow = (request: Promise<unknown>, done = (_: unknown) => {}) => {
    ends.open++;
    request.then(
      result => {
        ends.open--;
        done(result);
      },
      () => {
        ends.open--;
        ends.refused++;
      },
    );
  };
  const deeds: [number, () => void][] = [
    [10, () => follow(MarketProxy.re.buy(), number => ends.bought.push(number as number))],
    [6, () => follow(CommonProxy.re.sendPlayerAppendInfoSave(`key${randomInt(1, 3)}`, String(random())))],
    [6, () => server.give(randomInt(1, 5), 1)],
    [1, () => wire.cut()],
    [1, () => wire.cut(randomInt(1, 300))],
    [0.2, () => wire.silence()],
    [1, () => (wire.isDown = !wire.isDown)],
  ];
  const sum = deeds.reduce((total, [weight]) => total + weight, 0);
  for (let step = 0; step < 100; step++) {
    let chosen = random() * sum;
    deeds.find(([weight]) => (chosen -= weight) < 0)?.[1]();
    await client.pass(randomInt(0, 12) * 50);
    if (client.toldOf('GameLogout').length) break;
  }
  wire.heal();
  return { client, server, ends };
}

const seeds = Number(process.env.SEEDS ?? 300);
const first = Number(process.env.SEED ?? 1);

test('however bad the line, both sides agree in the end, and nothing is bought twice', {
  timeout: 600_000,
}, async () => {
  let outages = 0;
  let logouts = 0;
  for (let seed = first; seed < first + seeds; seed++) {
    const { client, server, ends } = await play(seed);
    const name = `seed ${seed}`;
    outages += server.connections - 1;
    expect(server.purchases, name).toEqual([...new Set(server.purchases)]);
    if (client.toldOf('GameLogout').length) {
      logouts++;
      continue;
    }
    await client.pass(60_000); // two heartbeats, for a line that has gone dead
    expect([ends.open, NetMgr.it.isBusy, client.isLoadingShown], name).toEqual([0, false, false]);
    expect(ends.bought, name).toEqual(server.purchases);
    expect(Object.fromEntries(MarketProxy.re.items), name).toEqual(Object.fromEntries(server.items));
    for (const [key, value] of server.values) expect(CommonProxy.re.getValue(key), name).toBe(value);
  }
  console.log(outages, logouts);
  expect(outages).toBeGreaterThan(seeds);
});
