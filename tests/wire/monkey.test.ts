import '#engine/headless';

import { afterAll, expect, test } from 'vitest';
import { seedRandom } from '#engine/random';
import { MemoryStore } from '../../backend/store/MemoryStore';
import { TestGame } from '../../backend/testing';
import { batches, steps } from '../seeds';
import { Monkey } from './Monkey';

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

/** Of one subject: `ONLY=Team`. */
test.each(batches(20, 10))(
  'whatever is asked, nothing comes from nothing, and each keeps what is his: seed %i',
  async (_, seeds) => {
    const { texts, openIds } = await (accounts ??= makeAccounts());
    const faults = new Map<string, string>();
    for (const seed of seeds) {
      seedRandom(seed);
      const tell = (fault: string, deeds: string) =>
        faults.has(fault) || faults.set(fault, `seed ${seed}, after ${deeds}`.slice(0, 1500));
      await new Monkey(texts, openIds, tell).run(steps(400));
    }
    seedRandom();
    expect([...faults]).toEqual([]);
  },
  1e8,
);

afterAll(() => {
  if (process.env.VERBOSE) console.log([...Monkey.accepted].sort((one, two) => one[1] - two[1]).join(' '));
});
