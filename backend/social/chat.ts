import { ConditionType } from '#frame/enums/ConditionType';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import type { Context } from '../Context';
import { answerAloud, answerPrivately } from '../captains/company';
import { describeAnybody } from '../captains/describe';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';
import { serverName } from '../login/servers';
import type { Player } from '../Player';
import { legible } from '../player/people';
import { profile } from '../player/player';
import { progress } from '../progress';
import type { World } from '../World';
import { isBlocked } from './friends';

/** What is said on the channels, and in private. */
export const chatFeature = new Feature('chat');

const { ChatChannel, ChatType } = net;

interface Talk {
  infos: net.CmdPrivateChatInfo[];
  notRead: number;
}

const spoken = chatFeature.worldData({ count: 0, lines: {} as Record<string, net.CmdChatVO[]> });
const data = chatFeature.data({
  /** Until when each channel has been read. */
  read: {} as Record<number, number>,
  spokeAt: 0,
  /** By partner. */
  talks: {} as Record<number, Talk>,
});

/** What is kept of a channel or talk. */
const most = 50;

/** A channel for those who belong together, such as a guild or a team. */
export interface Room {
  /** The number of the guild or team that somebody is in. */
  of(world: World, memberId: number): number | undefined;
  /** Players and captains. */
  members(world: World, room: number): readonly number[];
  /** Said to whoever is in none. */
  refusal: string;
  /** When somebody came: what was said before is no news to him. */
  since?(world: World, memberId: number): number;
  /** A player has said something there, beside what the captains answer. */
  heard?(context: Context, text: string): void;
}

const rooms: Partial<Record<net.ChatChannel, Room>> = {};

/** A feature brings its own: `opensRoom(net.ChatChannel.Team, { ... })`. */
export const opensRoom = (channel: net.ChatChannel, room: Room) => void Object.assign(rooms, { [channel]: room });

/** Of the channel's captains and players in the speaker's own room; undefined for a channel that is everybody's. */
export function membersOf(world: World, channel: net.ChatChannel, memberId: number): readonly number[] | undefined {
  const room = rooms[channel];
  const number = room?.of(world, memberId);
  return room && (number === undefined ? [] : room.members(world, number));
}

const isCrossServer = (channel: net.ChatChannel) => channel === ChatChannel.KuaFuChat;

/** What somebody hears on a channel is kept under this name. */
function keyOf(world: World, channel: net.ChatChannel, listener: { id: number; serverId: number }): string {
  if (isCrossServer(channel)) return `${channel}`;
  const room = rooms[channel];
  return `${channel}_${room ? (room.of(world, listener.id) ?? 0) : listener.serverId}`;
}

/** The game itself tells those who belong together, whoever has caused it. */
export function tellRoom(
  context: Context,
  channel: net.ChatChannel,
  room: number,
  refId: number,
  ...params: (string | number)[]
) {
  const { world } = context;
  const chat = message(context, channel, { refId, content: '', params: params.map(String) });
  keep((spoken(world).lines[`${channel}_${room}`] ??= []), chat);
  const members = rooms[channel]?.members(world, room) ?? [];
  for (const player of world.online())
    if (members.includes(player.id)) context.for(player).push(CmdCode.ChatBc, { chat });
}

const listenerOf = (player: Player) => ({ id: player.id, serverId: profile(player).serverId });
const linesOf = (world: World, channel: net.ChatChannel, player: Player): net.CmdChatVO[] =>
  spoken(world).lines[keyOf(world, channel, listenerOf(player))] ?? [];

function keep<T>(list: T[], item: T) {
  list.push(item);
  if (list.length > most) list.shift();
}

const keepLine = (world: World, chat: net.CmdChatVO, speaker: { id: number; serverId: number }) =>
  keep((spoken(world).lines[keyOf(world, chat.channel, speaker)] ??= []), chat);

export const plain = (content: string): net.CmdI18nVO => ({ refId: 0, content, params: [] });
const asMessage = (text: string | net.CmdI18nVO) => (typeof text === 'string' ? plain(text) : text);

function newUuid(world: World): string {
  const kept = spoken(world);
  return `c${++kept.count}`;
}

/** Whoever writes, player or captain. */
function writerOf(world: World, id: number): net.CmdChatPlayer {
  const { playerId, nickname, vipLevel, level, personality, serverId, gender } = describeAnybody(world, id)!;
  const playerName = nickname;
  return { playerId, playerName, vipLevel, level, personality, serverId, serverName: serverName(serverId), gender };
}

function message(
  { world }: Context,
  channel: net.ChatChannel,
  i18nMsg: net.CmdI18nVO,
  sender?: net.CmdChatPlayer,
): net.CmdChatVO {
  return {
    ...(sender && { sender }),
    channel,
    type: sender ? ChatType.NormalMsg : ChatType.GameServerMsg,
    sendTime: world.now(),
    data: '',
    isRead: false,
    jsonString: '',
    uuid: newUuid(world),
    i18nMsg,
    revocation: false,
  };
}

function hearers(world: World, channel: net.ChatChannel, speaker: { id: number; serverId: number }): Player[] {
  const members = membersOf(world, channel, speaker.id);
  const isHere = (player: Player) => isCrossServer(channel) || profile(player).serverId === speaker.serverId;
  return world.online().filter(player => (members ? members.includes(player.id) : isHere(player)));
}

/** Somebody speaks on a channel, where all hear it who have not blocked him. */
export function say(context: Context, writerId: number, channel: net.ChatChannel, text: string) {
  const { world } = context;
  const sender = writerOf(world, writerId);
  const chat = message(context, channel, plain(text), sender);
  const speaker = { id: writerId, serverId: sender.serverId };
  keepLine(world, chat, speaker);
  for (const player of hearers(world, channel, speaker))
    if (!isBlocked(player, writerId)) context.for(player).push(CmdCode.ChatBc, { chat });
}

/** The game itself tells everybody on the player's server: a row of `GameServerMsgRef`. */
export const tellNews = (context: Context, refId: number, ...params: (string | number)[]) =>
  tell(context, ChatChannel.System, refId, ...params);

/** The same among what players say: it does not cross the screen. */
export function tell(context: Context, channel: net.ChatChannel, refId: number, ...params: (string | number)[]) {
  const own = listenerOf(context.player);
  const chat = message(context, channel, { refId, content: '', params: params.map(String) });
  keepLine(context.world, chat, own);
  for (const player of hearers(context.world, channel, own)) context.for(player).push(CmdCode.ChatBc, { chat });
}

/** Somebody writes to the player alone. Who is blocked writes in vain. */
export function write(context: Context, writerId: number, text: string | net.CmdI18nVO) {
  const { player, world } = context;
  if (isBlocked(player, writerId)) return;
  const chat = message(context, ChatChannel.Private, asMessage(text), writerOf(world, writerId));
  const talk = talkOf(player, writerId);
  keep(talk.infos, infoOf(chat));
  talk.notRead++;
  context.push(CmdCode.ChatBc, { chat });
}

const talkOf = (player: Player, partner: number): Talk => (data(player).talks[partner] ??= { infos: [], notRead: 0 });

const infoOf = ({ sender, sendTime, uuid, i18nMsg, revocation }: net.CmdChatVO): net.CmdPrivateChatInfo => ({
  playerId: sender!.playerId,
  sendTime,
  uuid,
  i18nMsg: i18nMsg!,
  revocation,
});

// ---- speaking

/** Newcomers listen for a while. */
export const maySpeak = (player: Player, { tables }: World): boolean =>
  profile(player).level >= (tables.GlobalRef?.[0].chatLevelLimit ?? 0);

/** What the player may say, on one line, however it was typed. */
export function wordsOf(context: Context, msg: string): string {
  const text = msg.replace(/[\s\p{Cc}]+/gu, ' ').trim();
  const rules = context.world.tables.GlobalRef?.[0];
  if (!legible(text) || [...text].length > (rules?.chatMaxLength ?? 100)) return context.fail(ErrorCode.BadRequest);
  if (!maySpeak(context.player, context.world)) return context.refuse(`达到${rules!.chatLevelLimit}级可发言`);
  return text;
}

/** For a feature that keeps a channel of its own: what a player or captain has said there. */
export const lineBy = (context: Context, writerId: number, channel: net.ChatChannel, text: string): net.CmdChatVO =>
  message(context, channel, plain(text), writerOf(context.world, writerId));

chatFeature.handle(CmdCode.SendChat, (_player, { channel, type, msg, targetPlayerId = 0 }, context) => {
  if (type !== ChatType.NormalMsg) return context.fail(ErrorCode.BadRequest);
  const text = wordsOf(context, msg);
  if (channel === ChatChannel.Private) {
    if (writeTo(context, targetPlayerId, text)) answerPrivately(context, targetPlayerId, text);
  } else if (channel === ChatChannel.World || isCrossServer(channel) || rooms[channel]) sayOwn(context, channel, text);
  else return context.fail(ErrorCode.NotAllowed);
  progress(context, ConditionType.ChatLine, channel);
});

/** The clients' clocks may be a little ahead. */
const grace = 500;

function sayOwn(context: Context, channel: net.ChatChannel, text: string) {
  const room = rooms[channel];
  if (membersOf(context.world, channel, context.player.id)?.length === 0) return context.refuse(room!.refusal);
  const kept = data(context.player);
  const pause = (context.world.tables.GlobalRef?.[0].chatCD ?? 0) * 1000 - grace;
  const silence = Math.abs(context.now() - kept.spokeAt); // somebody may have put the clock back
  if (!room && silence < pause) return context.refuse('发言过于频繁，请稍后再次发言');
  kept.spokeAt = context.now();
  say(context, context.player.id, channel, text);
  answerAloud(context, channel, text);
  room?.heard?.(context, text);
}

/** The player writes to somebody. What one of the captains does about it is the caller's to say: then it is true. */
export function writeTo(context: Context, partnerId: number, text: string | net.CmdI18nVO): boolean {
  const { player, world } = context;
  if (partnerId === player.id || !describeAnybody(world, partnerId)) return context.fail(ErrorCode.NotFound);
  if (isBlocked(player, partnerId)) return context.refuse('对方在你的黑名单里');
  const chat = message(context, ChatChannel.Private, asMessage(text), writerOf(world, player.id));
  keep(talkOf(player, partnerId).infos, infoOf(chat));
  context.push(CmdCode.ChatBc, { chat });
  const partner = world.player(partnerId);
  if (partner) write(context.for(partner), player.id, text);
  return !partner;
}

/** What a partner has written to the player. */
export const writtenBy = (player: Player, partnerId: number, uuid: string): net.CmdPrivateChatInfo | undefined =>
  data(player).talks[partnerId]?.infos.find(info => info.uuid === uuid && info.playerId === partnerId);

// ---- reading

chatFeature.handle(CmdCode.GetChat, (player, { channel }, { world }) => {
  // What was said before his time is no news.
  const came = rooms[channel]?.since?.(world, player.id) ?? profile(player).createTime;
  const readUntil = Math.max(data(player).read[channel] ?? 0, came);
  const chats = linesOf(world, channel, player).filter(({ sender }) => !sender || !isBlocked(player, sender.playerId));
  const notRead = chats.filter(({ sender, sendTime }) => sendTime > readUntil && sender?.playerId !== player.id);
  return { chats, lastReadInfos: [{ channel, notReadCount: notRead.length }] };
});

chatFeature.handle(CmdCode.SetChatRead, (player, { channel, sendTime }, context) => {
  if (!(channel in ChatChannel)) return context.fail(ErrorCode.BadRequest);
  const { read } = data(player);
  read[channel] = Math.max(read[channel] ?? 0, sendTime);
});

chatFeature.handle(CmdCode.GetPrivateChatTab, (player, _request, { world }) => ({
  PrivateChatTabs: Object.entries(data(player).talks)
    .flatMap(([id, { infos, notRead: notReadCount }]): net.CmdPrivateChatTab[] => {
      const partner = describeAnybody(world, Number(id));
      const lastMsg = infos.at(-1);
      if (!partner || !lastMsg) return [];
      const { playerId, nickname: playerName, vipLevel, level, personality, gender, serverId } = partner;
      const who = { playerId, playerName, vipLevel, level, personality, gender, serverId };
      return [{ ...who, notReadCount, lastMsg, lastSendTime: lastMsg.sendTime }];
    })
    .sort((one, other) => other.lastSendTime - one.lastSendTime),
}));

chatFeature.handle(CmdCode.GetPrivateChatInfo, (player, { targetPlayerId }, context) => {
  if (!describeAnybody(context.world, targetPlayerId)) return context.fail(ErrorCode.NotFound);
  const targetChatPlayer = writerOf(context.world, targetPlayerId);
  return { privateChatInfos: data(player).talks[targetPlayerId]?.infos ?? [], targetChatPlayer };
});

chatFeature.handle(CmdCode.ReadPrivateChat, (player, { targetPlayerIds }) => {
  const { talks } = data(player);
  for (const id of targetPlayerIds) if (talks[id]) talks[id].notRead = 0;
});

chatFeature.handle(CmdCode.ClearPrivateChat, (player, { targetPlayerId }) => {
  delete data(player).talks[targetPlayerId];
});

// ---- for testers

/** Withdraws the newest message that a player has written on a channel, or of the private talk with somebody. */
chatFeature.command('withdraw', (player, argument, context) => {
  const partner = Number(argument);
  const lines = partner
    ? (data(player).talks[partner]?.infos ?? [])
    : linesOf(context.world, ChatChannel.World, player);
  const last = lines.findLast(({ revocation }) => !revocation);
  if (!last) return context.fail(ErrorCode.NotFound);
  last.revocation = true;
  const sender = 'playerId' in last ? last.playerId : (last.sender?.playerId ?? 0);
  const channel = partner ? ChatChannel.Private : ChatChannel.World;
  last.i18nMsg = plain('该消息已被撤回');
  const readers = partner ? [player] : hearers(context.world, channel, listenerOf(player));
  for (const reader of readers)
    context.for(reader).push(CmdCode.ChatRevocationBc, { channel, target: partner, sender, uuid: last.uuid });
});
