import { CmdCode } from '#net/CmdCode';
import type { net } from '#protocol';
import type { Context } from '../Context';
import { timeZone } from '../calendar';
import { ErrorCode, Refusal } from '../ErrorCode';
import { Feature } from '../Feature';
import { type Line, writeReply } from '../Line';
import { readBody, writeBody } from '../messages';
import type { Player } from '../Player';
import { createPlayer } from '../player/people';
import { describeSelf, profile } from '../player/player';
import { refresh } from '../refresh';
import { Session } from '../Session';
import type { World } from '../World';
import type { Account } from './accounts';
import { checkedAccount } from './loginCheck';
import { isServerOpen } from './servers';

/** The way into the game and back into it: login, first role, first data, reconnect, heartbeat. */
export const loginFeature = new Feature('login');

const otherDevice = 0;
const second = 1000;

/** Whose role it is. The accounts know it too, but an older copy of their file may have to do. */
const data = loginFeature.data({ openId: '' });

/** His account does not have the role any more, and must not find it again. */
export const partFromAccount = (player: Player) => void (data(player).openId = '');

loginFeature.handleGuest(CmdCode.PlayerLogin, (line, { clientVO }, world) => {
  const account = admit(clientVO, world);
  const session = new Session(account.openId, clientVO.serverId);
  endOlder(session, line, world);
  world.sessions.set(session.id, session);
  line.join(session);
  return enter(session, account, world);
});

/** Without a name and a face of the player's own choice he gets some. */
loginFeature.handleGuest(CmdCode.PlayerReg, ({ session }, { clientVO, ...wishes }, world) => {
  const account = admit(clientVO, world);
  if (session?.openId !== account.openId) throw new Refusal(ErrorCode.SessionEnded);
  const { serverId } = session;
  if (!playerOf(account, serverId, world)) {
    const { id: playerId } = createPlayer(world, { ...wishes, serverId });
    account.players = [...account.players.filter(role => role.serverId !== serverId), { serverId, playerId }];
  }
  return enter(session, account, world);
});

function admit({ openId, sign, loginCheckTime, serverId }: net.CmdClientVO, world: World): Account {
  const account = checkedAccount(world, openId, sign, loginCheckTime);
  if (!account) throw new Refusal(ErrorCode.LoginFailed);
  if (!isServerOpen(serverId)) throw new Refusal(ErrorCode.ServerClosed);
  return account;
}

function playerOf(account: Account, serverId: number, world: World): Player | null {
  const role = account.players.find(each => each.serverId === serverId);
  return role ? world.player(role.playerId) : findLost(account, serverId, world);
}

function findLost(account: Account, serverId: number, world: World): Player | null {
  const isHis = (player: Player) => data(player).openId === account.openId && profile(player).serverId === serverId;
  const player = world.everybody().find(isHis);
  if (player) account.players.push({ serverId, playerId: player.id });
  return player ?? null;
}

/** A player has one connection: who is already there is told why he must go. */
function endOlder({ openId, serverId }: Session, line: Line, world: World) {
  for (const older of [...world.sessions.values()]) {
    if (older.openId !== openId || older.serverId !== serverId) continue;
    if (older.line !== line) {
      const data = writeBody(CmdCode.PlayerKickBc, { type: otherDevice });
      older.send({ messageId: Number(CmdCode.PlayerKickBc), result: true, data }, world.realTime());
      older.line?.close();
    }
    world.endSession(older);
  }
}

function enter(session: Session, account: Account, world: World): net.CmdPlayerLoginRspMsg {
  const player = playerOf(account, session.serverId, world);
  if (player) {
    world.act(player, refresh);
    profile(player).lastLoginTime = world.now();
    data(player).openId = account.openId;
    session.player = player;
    player.session = session;
  }
  return {
    sessionId: session.id,
    serverTime: world.now(),
    serverVersion: '1.0.0',
    serverSvnVersion: '1',
    timeZone,
    player: player ? describeSelf(player, world) : undefined,
  };
}

/** The session goes on where the client stopped reading. What has been lost too long ago only a login brings back. */
loginFeature.handleGuest(CmdCode.PlayerReconnect, (line, { sessionId, playerId, serverIndex }, world) => {
  const session = world.sessions.get(sessionId);
  if (session?.player?.id !== playerId) return { result: false, messages: [] };
  session.line?.close();
  const messages = session.missedSince(serverIndex);
  if (messages) {
    line.join(session);
    session.resumedAt = world.realTime();
    world.later(second, session.player, context => world.registry.tell('resumed', context)); // when he has read the rest
  }
  return { result: !!messages, messages: messages ?? [] };
});

loginFeature.handleGuest(CmdCode.HeartBeat, (_line, _request, world) => ({ systemStamp: world.now() }));

/** The replies to several requests at once, each by the feature that knows it. What nobody knows or gives is left out. */
loginFeature.handle(CmdCode.PlayerAllData, (_, { cmdCode, last }, context) => {
  if (last) context.afterwards(later => later.world.registry.tell('entered', later));
  return { data: [...new Set(cmdCode)].flatMap(code => readPart(code, context)) };
});

function readPart(cmdCode: number, context: Context): net.CmdPlayerData[] {
  const code = String(cmdCode);
  try {
    return [{ cmdCode, data: context.byItself(() => writeReply(code, readBody(code), context)) }];
  } catch (error) {
    if (!(error instanceof Refusal)) context.world.report(error);
    return [];
  }
}
