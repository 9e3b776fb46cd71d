import '#engine/headless';

import { expect, test } from 'vitest';
import { random, randomInt, seedRandom } from '#engine/random';
import { CommonProxy } from '#frame/values/CommonProxy';
import { NetMgr } from '#net/NetMgr';
import { batches } from '../seeds';
import { startLocalGame } from './LocalGame';
import { MarketProxy, marketFeature } from './Market';

/** How requests have ended, and how many wait. */
class Ends {
  readonly bought: number[] = [];
  waiting = 0;

  follow(request: Promise<unknown>) {
    this.waiting++;
    const end = () => this.waiting--;
    request.then(end, end);
  }

  buy() {
    this.follow(MarketProxy.re.buy().then(number => this.bought.push(number)));
  }
}

/** Half a minute of play on a line of the worst kind. When the client gives up, the player logs in again. */
async function play(seed: number) {
  const { client, game } = await startLocalGame({ features: [marketFeature], proxies: [MarketProxy] });
  seedRandom(seed);
  const { wire } = client;
  wire.latency = () => randomInt(0, 4);
  wire.repeats = () => random() < 0.05;
  const ends = new Ends();
  const returnIfThrownOut = async () => {
    if (!client.toldOf('GameLogout').length) return;
    client.leave();
    wire.heal();
    ends.waiting = 0;
    await client.enter();
  };
  const save = () => CommonProxy.re.sendPlayerAppendInfoSave(`key${randomInt(1, 3)}`, String(random()));
  const deeds: [chance: number, () => void][] = [
    [40, () => ends.buy()],
    [20, () => ends.follow(save())],
    [20, () => game.give(randomInt(1, 5), 1)],
    [4, () => wire.cut()],
    [4, () => wire.cut(randomInt(1, 300))],
    [4, () => wire.damageNext(frame => frame.subarray(0, randomInt(0, 10)))],
    [1, () => wire.silence()],
    [4, () => (wire.isDown = !wire.isDown)],
  ];
  const sum = deeds.reduce((total, [chance]) => total + chance, 0);
  for (let step = 0; step < 100; step++) {
    let chosen = random() * sum;
    deeds.find(([chance]) => (chosen -= chance) < 0)?.[1]();
    await client.pass(randomInt(0, 12) * 50);
    await returnIfThrownOut();
  }
  wire.heal();
  await client.pass(60_000); // two heartbeats, for a line that has gone dead
  await returnIfThrownOut();
  return { client, game, ends };
}

test.each(batches(300, 25))(
  'however bad the line, both sides agree in the end, and nothing is bought twice: seed %i',
  {
    timeout: 1e8,
  },
  async (_, seeds) => {
    let outages = 0;
    for (const seed of seeds) {
      const { client, game, ends } = await play(seed);
      const name = `seed ${seed}`;
      outages += client.wire.urls.length - 1;
      expect([ends.waiting, NetMgr.it.isBusy, client.isLoadingShown], name).toEqual([0, false, false]);
      const { numbers, items } = game.backend.command('look') as { numbers: number[]; items: object };
      expect(numbers, name).toEqual([...new Set(numbers)]);
      expect(numbers, name).toEqual(expect.arrayContaining(ends.bought));
      expect(MarketProxy.re.look(), name).toEqual(items);
    }
    expect(outages).toBeGreaterThan(seeds.length);
    seedRandom();
  },
);
