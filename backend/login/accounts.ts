import { scryptAsync } from '@noble/hashes/scrypt.js';
import { bytesToHex } from '@noble/hashes/utils.js';
import { Feature, type HttpCall } from '../Feature';
import type { World } from '../World';
import { newKey } from './secrets';

/** Accounts by name and password, which is kept only as a salted hash. */
export const accountsFeature = new Feature('accounts');

export interface Account {
  userName: string;
  salt: string;
  hash: string;
  /**
   * Who the client is from now on, to all services. It cannot be guessed, and is told only for the right password: the
   * client has nothing else to show when it chooses a server.
   */
  openId: string;
  /** The account's role on each server. */
  players: { serverId: number; playerId: number }[];
}

const data = accountsFeature.worldData({ list: [] as Account[] });

const longestName = 32;
const refusal = (desc: string) => ({ code: -100, desc });
const welcome = ({ openId, userName }: Account) => ({ code: 1, desc: '', openId, userName });

export const accountOf = (world: World, openId: string): Account | undefined =>
  data(world).list.find(account => account.openId === openId);

/** The roles of the account that this one belongs to. */
export const playersOf = (world: World, playerId: number): Account['players'] | undefined =>
  data(world).list.find(({ players }) => players.some(role => role.playerId === playerId))?.players;

const named = (world: World, userName: string) => data(world).list.find(account => account.userName === userName);

accountsFeature.serve('/account/register', async ({ form }: HttpCall, world) => {
  const { userName = '', password = '' } = form;
  if (!userName.trim() || !password) return refusal('请输入账号和密码');
  if (userName.length > longestName) return refusal('账号太长了');
  const salt = newKey();
  const hash = await hashOf(password, salt);
  if (named(world, userName)) return refusal('这个账号已经有人用了');
  const account: Account = { userName, salt, hash, openId: newKey(), players: [] };
  try {
    world.transact(() => {
      data(world).list.push(account);
      world.save(); // it is his from now on, whatever happens to this process
    });
  } catch (error) {
    world.report(error);
    return refusal('账号没有存下来，请稍后再试');
  }
  return welcome(account);
});

accountsFeature.serve('/account/login', async ({ form }: HttpCall, world) => {
  const { userName = '', password = '' } = form;
  const account = named(world, userName);
  // An unknown name takes as long as a wrong password.
  const hash = await hashOf(password, account?.salt ?? '');
  return account && hash === account.hash ? welcome(account) : refusal('账号或密码不对');
});

/** The hash under way. Each takes so much memory and time that only one is made at once. */
let under: Promise<unknown> = Promise.resolve();

function hashOf(password: string, salt: string): Promise<string> {
  const hash = under.then(() => scryptAsync(password, salt, { N: 2 ** 14, r: 8, p: 1, dkLen: 32 }));
  under = hash.catch(() => {});
  return hash.then(bytesToHex);
}
