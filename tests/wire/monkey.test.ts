import '#engine/headless';

import { afterAll, expect, test } from 'vitest';
import { seedRandom } from '#engine/random';
import { MemoryStore } from '../../backend/store/MemoryStore';
import { TestGame } from '../../backend/testing';
import { Monkey } from './Monkey';

/** A longer run: `SEEDS=1000 npx vitest run --project=unit tests/wire/monkey`; a single one: `SEED=17 SEEDS=1`; of one subject: `ONLY=Team`. */
const seeds = Number(process.env.SEEDS ?? 20);
const first = Number(process.env.SEED ?? 1);
const steps = Number(process.env.STEPS ?? 400);

/** What a game has held goes only with its test. */
const atOnce = 10;
const starts = Array.from({ length: Math.ceil(seeds / atOnce) }, (_, batch) => first + batch * atOnce);

/** Hashing a password takes its time, so all seeds share the accounts. */
let accounts: ReturnType<typeof makeAccounts> | undefined;

async function makeAccounts() {
  const store = new MemoryStore();
  const game = new TestGame({ store });
  const openIds: string[] = [];
  for (const userName of ['anne', 'bob', 'carl'])
    openIds.push((await game.post('/account/register', { userName, password: 'secret' })).openId);
  return { texts: new Map(store.texts), openIds };
}

test.each(starts)(
  'whatever is asked, nothing comes from nothing, and each keeps what is his: seed %i',
  async start => {
    const { texts, openIds } = await (accounts ??= makeAccounts());
    const faults = new Map<string, string>();
    for (let seed = start; seed < Math.min(start + atOnce, first + seeds); seed++) {
      seedRandom(seed);
      const tell = (fault: string, deeds: string) =>
        faults.has(fault) || faults.set(fault, `seed ${seed}, after ${deeds}`.slice(0, 1500));
      await new Monkey(texts, openIds, tell).run(steps);
    }
    seedRandom();
    expect([...faults]).toEqual([]);
  },
  1e8,
);

afterAll(() => {
  if (process.env.VERBOSE) console.log([...Monkey.accepted].sort((one, two) => one[1] - two[1]).join(' '));
});
