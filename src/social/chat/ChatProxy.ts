import { clock } from '#engine/clock';
import { AppFacade } from '#frame/AppFacade';
import { BaseProxy } from '#frame/BaseProxy';
import { EFnId } from '#frame/enums/EFnId';
import { FunctionId } from '#frame/enums/shared';
import { SdkUtil } from '#login/kit/SdkUtil';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import { RemoteProxy } from '#net/RemoteProxy';
import { NoticeProxy } from '#player/notice/NoticeProxy';
import type { PlayerDescVO } from '#player/player/PlayerDescVO';
import { C_Player } from '#player/player/PlayerVO';
import { net } from '#protocol';
import { ShieldWordUtil } from '../shield/ShieldWordUtil';
import type {} from './bodies';
import { ChatVO } from './ChatVO';
import { MessageLog } from './MessageLog';
import { PrivateChatTabVO } from './PrivateChatTabVO';
import { PvpChannel, speakers } from './PvpChannel';

const { ChatChannel } = net;
type Channel = net.ChatChannel;

/** Whoever may be talked with: a full description, or the few fields that a talk shows. */
export type ChatPartner = Pick<
  PlayerDescVO,
  'playerId' | 'nickname' | 'vipLevel' | 'level' | 'personality' | 'serverId'
>;

const channels: readonly Channel[] = [
  ChatChannel.System,
  ChatChannel.World,
  ChatChannel.Guild,
  ChatChannel.Private,
  ChatChannel.Team,
];
const counted: readonly Channel[] = [ChatChannel.World, ChatChannel.Guild, ChatChannel.KuaFuChat, ChatChannel.Team];
const uncounted: readonly Channel[] = [ChatChannel.System, ChatChannel.Rolling, ChatChannel.Horn];
/** They cross the screen and are gone. */
const rolling: readonly Channel[] = [ChatChannel.Rolling, ChatChannel.Horn];

/**
 * What is said on all channels and in private talks, and how much of it has not been read. The server keeps all this: of
 * each list only the newest part is held here. Messages come as pushes, the player's own too.
 */
export class ChatProxy extends BaseProxy {
  static readonly NAME = 'ChatProxy';

  private shownChannel: Channel | null = null;
  curPrivate: Pick<ChatPartner, 'playerId' | 'serverId'> | null = null;

  private readonly logs = new Map<Channel, MessageLog>();
  private readonly tabs = new Map<number, PrivateChatTabVO>();
  private readonly talks = new Map<number, MessageLog>();
  /** Partners whose talk is here as the server has it. */
  private readonly fetched = new Set<number>();
  /** To whom the player has written what has not come back yet, in this order. */
  private readonly writingTo: number[] = [];
  private readonly notRead = new Map<Channel, number>();
  /** Channels whose first messages are here. */
  private readonly known = new Set<Channel>();
  private lastChat: ChatVO | null = null;

  static get re(): ChatProxy {
    return proxyOf(this);
  }

  override onRegister() {
    NetMgr.it.on(CmdCode.ChatBc, this, this.onBC90001);
    NetMgr.it.on(CmdCode.ChatRevocationBc, this, this.onBC90007);
  }

  clear() {
    for (const records of [this.logs, this.tabs, this.talks, this.fetched, this.notRead, this.known]) records.clear();
    this.writingTo.length = 0;
    this.curPrivate = null;
    this.lastChat = null;
    clock.clearAll(this);
  }

  // ---- channels

  get channels(): Channel[] {
    return this.isKFChat ? [channels[0], ChatChannel.KuaFuChat, ...channels.slice(1)] : [...channels];
  }

  get isKFChat(): boolean {
    return RemoteProxy.re.getFuncOpen(FunctionId.KuaFuChat);
  }

  /** By time, the newest last. */
  getChatVOs(channel: Channel): readonly ChatVO[] {
    return this.logs.get(channel)?.list ?? [];
  }

  setChatVOs(records: readonly net.CmdChatVO[]) {
    for (const record of records) {
      const chat = ChatVO.create(record);
      logOf(this.logs, chat.channel).add(chat);
      this.setLastChat(chat);
    }
  }

  /** What was said where nobody speaks any more. */
  forget(channels: readonly Channel[]) {
    for (const channel of channels) this.logs.delete(channel);
    this.updateNotRead(channels.map(channel => ({ channel, notReadCount: 0 })));
  }

  /** The newest message of all. */
  getLastChat(): ChatVO | null {
    return this.lastChat;
  }

  setLastChat(chat: ChatVO) {
    if (rolling.includes(chat.channel)) return;
    if (!this.lastChat || chat.sendTime > this.lastChat.sendTime) this.lastChat = chat;
  }

  /** The player has left those who talk there, such as his guild; what he may hear next is another channel. */
  leaveRoom(channel: Channel) {
    for (const records of [this.logs, this.notRead, this.known]) records.delete(channel);
    if (this.lastChat?.channel === channel) {
      this.lastChat = null;
      for (const { newest } of this.logs.values()) if (newest) this.setLastChat(newest);
    }
    this.sendNotification(CmdCode.GetChat, channel);
  }

  // ---- private talks

  getPrivateChatTabVOs(): PrivateChatTabVO[] {
    return [...this.tabs.values()];
  }

  getPrivateChatTabVO(playerId: number): PrivateChatTabVO | undefined {
    return this.tabs.get(playerId);
  }

  setPrivateChatTabVOs(records: readonly net.CmdPrivateChatTab[]) {
    for (const record of records) {
      const tab = this.tabs.get(record.playerId);
      if (tab) tab.take(record);
      else this.tabs.set(record.playerId, PrivateChatTabVO.create(record));
    }
  }

  getPrivateChatVOs(playerId: number): readonly ChatVO[] {
    return this.talks.get(playerId)?.list ?? [];
  }

  setPrivateChatVOs(chat: ChatVO, playerId: number) {
    logOf(this.talks, playerId).add(chat);
    this.setLastChat(chat);
  }

  /** What was said before the player came is still with the server. */
  isPrivateFetched(playerId: number): boolean {
    return this.fetched.has(playerId);
  }

  /** Shows the chat with somebody, also with one who has never been talked with. */
  openPrivateChat(player: ChatPartner) {
    const { playerId, nickname: playerName, vipLevel, level, personality, serverId } = player;
    if (!this.tabs.has(playerId)) {
      const tab = PrivateChatTabVO.create({ playerId, playerName, vipLevel, level, personality, serverId });
      this.tabs.set(playerId, tab);
    }
    this.curPrivate = player;
    AppFacade.it.sendJumpByFnId(EFnId.Chat, [ChatChannel.Private]);
  }

  async setPrivateChatVO(message: net.CmdChatVO) {
    const writer = message.sender?.playerId ?? 0;
    if (writer === C_Player.playerId) {
      const tab = this.tabs.get(this.writingTo.shift() ?? this.curPrivate?.playerId ?? 0);
      if (tab) tab.setChat(message, true);
      else this.fetched.clear(); // nobody knows whose talk it belongs to: the server does
      return;
    }
    const known = this.tabs.get(writer);
    if (!known) await this.sendGetPrivateChatTab();
    this.tabs.get(writer)?.setChat(message, !known);
  }

  // ---- not read

  /** What the chat's window shows; null without one. */
  get curChannel(): Channel | null {
    return this.shownChannel;
  }

  set curChannel(channel: Channel | null) {
    this.shownChannel = channel;
  }

  /** Of all channels and talks but those of the camp battles. */
  getNotReadCount(): number {
    return [...counted, ChatChannel.Private].reduce((sum, channel) => sum + this.getChannelNotRead(channel), 0);
  }

  getChannelNotRead(channel: Channel): number {
    if (channel !== ChatChannel.Private) return this.notRead.get(channel) ?? 0;
    return this.getPrivateChatTabVOs().reduce((sum, { notReadCount }) => sum + notReadCount, 0);
  }

  getPrivateNotRead(playerId: number): number {
    return this.tabs.get(playerId)?.notReadCount ?? 0;
  }

  /** What comes on the channel that is shown has been read at once. */
  private updateNotRead(infos: readonly net.CmdChatLastReadInfo[]) {
    for (const { channel, notReadCount } of infos) {
      if (uncounted.includes(channel)) continue;
      if (channel !== this.curChannel) this.notRead.set(channel, notReadCount);
      else this.readNewest(channel, false);
    }
  }

  /** Tells the server that all is read. Messages without a sender count only if `always`. */
  readNewest(channel: Channel, always = true) {
    const newest = this.logs.get(channel)?.newest;
    if (!newest || (!newest.sender && !always)) return;
    this.sendSetChatRead(channel, newest.sender?.playerId, newest.sendTime);
  }

  // ---- messages that come

  private onBC90001({ chat }: net.CmdChatBC) {
    this.addChatVO(chat);
  }

  addChatVO(message: net.CmdChatVO) {
    const { channel } = message;
    if (channel === ChatChannel.Private) this.setPrivateChatVO(message);
    else {
      this.setChatVOs([message]);
      this.updateNotRead([{ channel, notReadCount: this.getChannelNotRead(channel) + 1 }]);
    }
    this.sendNotification(CmdCode.ChatBc, message);
    if (uncounted.includes(channel)) NoticeProxy.re.addChatRollNotice(message);
  }

  private onBC90007(withdrawal: net.CmdChatRevocationBC) {
    const { channel, target, sender, uuid } = withdrawal;
    const isMeant = (chat: ChatVO) => chat.uuid === uuid;
    const chat =
      channel === ChatChannel.Private
        ? this.getPrivateChatVOs(target).find(isMeant)
        : this.getChatVOs(channel).find(each => isMeant(each) && each.sender?.playerId === sender);
    chat?.setRevocation(true);
    if (this.lastChat?.uuid === uuid) this.lastChat.setRevocation(true);
    this.sendNotification(CmdCode.ChatRevocationBc, withdrawal);
  }

  // ---- requests: records change with the reply

  /** Blocked words are masked. The message comes back as a push, like everybody's. */
  async sendSendChat(
    channel: Channel,
    type: net.ChatType,
    text: string,
    targetPlayerId = 0,
    _extParam = '',
    targetServerId = 0,
  ) {
    const { msg } = await ShieldWordUtil.msgSecCheck(text);
    const speak = speakers.get(channel);
    if (speak) await speak(msg, channel);
    else {
      const isPrivate = channel === ChatChannel.Private;
      const target = isPrivate ? { targetPlayerId, targetServerId } : {};
      const { chatExtParam: extParam } = SdkUtil.it;
      if (isPrivate) this.writingTo.push(targetPlayerId);
      try {
        await NetMgr.it.send(CmdCode.SendChat, { channel, type, msg, ...target, extParam });
      } catch (error) {
        const place = isPrivate ? this.writingTo.indexOf(targetPlayerId) : -1; // gone after a logout
        if (place >= 0) this.writingTo.splice(place, 1);
        throw error;
      }
    }
    this.sendNotification(CmdCode.SendChat);
  }

  /** What has not been asked for since the player came. */
  fetchMissing(wanted: readonly Channel[]) {
    for (const channel of wanted)
      if (!PvpChannel.includes(channel) && channel !== ChatChannel.Private && !this.known.has(channel))
        this.sendGetChat(channel);
    if (wanted.includes(ChatChannel.Private) && !this.known.has(ChatChannel.Private)) this.sendGetPrivateChatTab();
  }

  async sendGetChat(channel: Channel) {
    const { chats, lastReadInfos } = await NetMgr.it.send(CmdCode.GetChat, { channel }, true);
    this.known.add(channel);
    this.logs.delete(channel);
    this.setChatVOs(chats);
    this.updateNotRead(lastReadInfos);
    this.sendNotification(CmdCode.GetChat, channel);
  }

  async sendGetPrivateChatTab() {
    const { PrivateChatTabs } = await NetMgr.it.send(CmdCode.GetPrivateChatTab, null, true);
    this.known.add(ChatChannel.Private);
    this.setPrivateChatTabVOs(PrivateChatTabs);
    this.sendNotification(CmdCode.GetPrivateChatTab);
  }

  async sendGetPrivateChatInfo(targetPlayerId: number, targetServerId: number) {
    const reply = await NetMgr.it.send(CmdCode.GetPrivateChatInfo, { targetPlayerId, targetServerId });
    const tab = this.tabs.get(targetPlayerId);
    if (tab) {
      const talk = logOf(this.talks, targetPlayerId);
      talk.merge(tab.setChatVOs(reply));
      if (talk.newest) this.setLastChat(talk.newest);
      this.fetched.add(targetPlayerId);
    }
    this.sendNotification(CmdCode.GetPrivateChatInfo);
  }

  async sendReadPrivateChat(targetPlayerIds: number[]) {
    await NetMgr.it.send(CmdCode.ReadPrivateChat, { targetPlayerIds });
    const tab = this.tabs.get(targetPlayerIds[0]);
    if (tab) tab.notReadCount = 0;
    this.sendNotification(CmdCode.ReadPrivateChat);
  }

  async sendClearPrivateChat(targetPlayerId: number) {
    await NetMgr.it.send(CmdCode.ClearPrivateChat, { targetPlayerId });
    for (const records of [this.tabs, this.talks, this.fetched]) records.delete(targetPlayerId);
    this.sendNotification(CmdCode.ClearPrivateChat, targetPlayerId);
  }

  async sendSetChatRead(channel: Channel, senderId = 0, sendTime = 0) {
    await NetMgr.it.send(CmdCode.SetChatRead, { channel, senderId, sendTime });
    this.notRead.delete(channel);
    this.sendNotification(CmdCode.SetChatRead);
  }
}

function logOf<K>(logs: Map<K, MessageLog>, key: K): MessageLog {
  let log = logs.get(key);
  if (!log) logs.set(key, (log = new MessageLog()));
  return log;
}
