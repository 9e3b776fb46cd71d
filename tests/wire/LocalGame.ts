import '#engine/headless';

import { vi } from 'vitest';
import { clock } from '#engine/clock';
import { random } from '#engine/random';
import type { ProxyClass } from '#frame/Feature';
import { services } from '#frame/services';
import { RefLoader } from '#frame/tables/RefLoader';
import type { TableName } from '#frame/tables/TableRows';
import { allFeatures } from '../../backend/Backend';
import type { Feature } from '../../backend/Feature';
import { MemoryStore } from '../../backend/store/MemoryStore';
import { TestGame } from '../../backend/testing';
import { allTables } from '../../content/tables/all';
import { Client } from './Client';

interface Parts {
  /** The feature under test on both sides, as far as it is not in the game yet. */
  features?: readonly Feature[];
  proxies?: readonly ProxyClass[];
  /** Tables that the client needs from the start. */
  tables?: readonly TableName[];
  /** The servers' time when it begins, where the weekday or hour matters. */
  date?: string;
}

/** The client in the game, and the local back end that it plays on: one process, one clock, a wire between them. */
export interface LocalGame {
  client: Client;
  game: TestGame;
}

/** Starts with a new player, who has entered. Each start begins from nothing. */
export async function startLocalGame({
  features: added = [],
  proxies = [],
  tables = [],
  date,
}: Parts = {}): Promise<LocalGame> {
  const { texts, openId } = await (account ??= makeAccount());
  clock.reset();
  const store = new MemoryStore();
  for (const [key, text] of texts) store.write(key, text);
  const game = new TestGame({ store, now: () => clock.date(), random, features: [...allFeatures, ...added] });
  const client = new Client(game.backend, proxies);
  if (date) game.backend.command('clock', date);
  const all = allTables();
  // The heroes are told by the names of their attributes.
  RefLoader.it.put(Object.fromEntries(['AttrRef' as const, ...tables].map(name => [name, all[name]])));
  const { serverSign: sign, loginCheckTime } = await game.post('/login/check', { openId });
  vi.spyOn(services.login, 'clientFields').mockReturnValue({ openId, sign, loginCheckTime });
  await client.enter();
  return { client, game };
}

/** Hashing a password takes its time, so all starts share one account. */
let account: ReturnType<typeof makeAccount> | undefined;

async function makeAccount() {
  const store = new MemoryStore();
  const game = new TestGame({ store });
  const { openId } = await game.post('/account/register', { userName: 'anne', password: 'secret' });
  game.backend.save();
  return { texts: [...store.texts], openId };
}
