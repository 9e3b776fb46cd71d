import { hmac } from '@noble/hashes/hmac.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, randomBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { Feature } from '../Feature';
import type { Player } from '../Player';
import type { World } from '../World';

/** Keys of this back end, made when they are first needed. */
export const secretsFeature = new Feature('secrets');

const data = secretsFeature.worldData({ login: '', pay: '' });

export const newKey = (): string => bytesToHex(randomBytes(16));

/** Clients sign what they report as paid with it. */
export const payKey = (world: World): string => (data(world).pay ||= newKey());

/** Proves later that a text came from here. */
export const sign = (world: World, text: string): string => {
  const key = (data(world).login ||= newKey());
  return bytesToHex(hmac(sha256, utf8ToBytes(key), utf8ToBytes(text)));
};

/** Tells a page outside the game which player comes, and proves it. */
export const passOf = (world: World, playerId: number): string =>
  `${playerId}-${sign(world, `visitor&${playerId}`).slice(0, 32)}`;

export function visitorOf(world: World, pass: string): Player | null {
  const id = Number.parseInt(pass, 10);
  return pass === passOf(world, id) ? world.player(id) : null;
}
