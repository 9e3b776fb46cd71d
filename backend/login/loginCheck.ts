import { dayLength } from '../calendar';
import { Feature } from '../Feature';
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
  return {
    resultCode: 1,
    serverSign: signatureOf(world, account.openId, loginCheckTime),
    loginCheckTime,
    other: '{}',
    serverData: { serverList: listServers(world, origin) },
    playerData: { players: rolesOf(world, account) },
    noticeData: { noticeList: noticesOf(world, loginNotices) },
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
function rolesOf(world: World, account: Account) {
  const roles = account.players.flatMap(({ playerId }) => world.player(playerId) ?? []);
  return roles
    .map(player => ({ player, ...profile(player) }))
    .sort((one, other) => other.lastLoginTime - one.lastLoginTime)
    .map(({ player, serverId, nickname, level, vipLevel }, index) => ({
      serverId,
      playerId: player.id,
      playerName: nickname,
      level,
      vipLevel,
      isMain: index === 0,
    }));
}
