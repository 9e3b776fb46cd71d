import { dayLength } from '../calendar';
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { noticesOf } from '../player/notices';
import { profile } from '../player/player';
import type { World } from '../World';
import { type Account, accountOf } from './accounts';
import { sign } from './secrets';
import { listServers } from './servers';

/** Between account and game server: whoever the account is gets a signature, the servers to choose from, and his roles. */
export const loginCheckFeature = new Feature('loginCheck');

/** A client may stand at the login screen for so long. */
const longestWait = dayLength;
const loginNotices = [2, 6];

loginCheckFeature.serve('/login/check', ({ form, origin }, world) => {
  const account = accountOf(world, form.openId);
  if (!account) return { resultCode: 0 };
  const loginCheckTime = world.realTime();
  const players = playersOf(world, account);
  return {
    resultCode: 1,
    serverSign: signatureOf(world, account.openId, loginCheckTime),
    loginCheckTime,
    other: '{}',
    serverData: { serverList: listServers(world, origin) },
    playerData: { players: players.map(describeRole) },
    noticeData: { noticeList: noticesOf(world, loginNotices, players[0]) },
  };
});

/** The account of a client that comes to a game server with what the check gave it. */
export function checkedAccount(world: World, openId: string, signature: string, time: number): Account | undefined {
  const age = world.realTime() - time;
  const isKnown = age >= 0 && age < longestWait && signature === signatureOf(world, openId, time);
  return isKnown ? accountOf(world, openId) : undefined;
}

const signatureOf = (world: World, openId: string, time: number) => sign(world, `${openId}&${time}`);

/** The role that was played last stands first; the client suggests its server. */
const playersOf = (world: World, account: Account): Player[] =>
  account.players
    .flatMap(({ playerId }) => world.player(playerId) ?? [])
    .sort((one, other) => profile(other).lastLoginTime - profile(one).lastLoginTime);

function describeRole(player: Player, index: number) {
  const { serverId, nickname, level, vipLevel } = profile(player);
  return { serverId, playerId: player.id, playerName: nickname, level, vipLevel, isMain: index === 0 };
}
