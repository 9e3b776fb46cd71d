import { clock } from '#engine/clock';
import type { PointerEvent } from '#engine/Pointer';
import { tween } from '#engine/tween/Tween';
import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { ScreenAdapter } from '#frame/screen/ScreenAdapter';
import { GlobalRefMgr } from '#frame/tables/GlobalRefMgr';
import { tran } from '#frame/texts/translate';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { openWindow } from '#frame/window/openWindow';
import { type SubClass, TabMediator } from '#frame/window/TabMediator';
import { GuildProxy } from '#guild/guild/GuildProxy';
import { TeamProxy } from '#guild/team/TeamProxy';
import { LoginProxy } from '#login/account/LoginProxy';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { spend } from '#net/spend';
import { C_Player } from '#player/player/PlayerVO';
import { net } from '#protocol';
import { ChatProxy } from '#social/chat/ChatProxy';
import { ChatFace } from './ChatFace';
import { ChatPrivate } from './ChatPrivate';
import { ChatSystem } from './ChatSystem';
import { ChatTabItem } from './ChatTabItem';
import * as pages from './ChatWorld';

const { ChatChannel, ChatType } = net;
type Channel = net.ChatChannel;

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    /** The channels that are offered, the place of the one that is shown first, and with whom to talk there. */
    ChatMain: { tabIndex: number; data: readonly Channel[]; partner?: ChatProxy['curPrivate'] };
  }
}

const pageOf: { readonly [C in Channel]?: SubClass } = {
  [ChatChannel.System]: ChatSystem,
  [ChatChannel.World]: pages.ChatWorld,
  [ChatChannel.KuaFuChat]: pages.ChatWorldKF,
  [ChatChannel.Guild]: pages.ChatGuild,
  [ChatChannel.Private]: ChatPrivate,
  [ChatChannel.Team]: pages.ChatTeam,
  [ChatChannel.Varazizazu]: pages.ChatVarazizazu,
  [ChatChannel.VarazizazuCamp]: pages.ChatVarazizazuCamp,
  [ChatChannel.VuzOzozuz]: pages.ChatVuzOzozuz,
  [ChatChannel.VuzOzozuzCamp]: pages.ChatVuzOzozuzCamp,
};
/** One speaks there as often as one likes. */
const unhurried: readonly Channel[] = [ChatChannel.Private, ChatChannel.Guild, ChatChannel.Team];
const slideTime = 100;
/** What lies below the messages of a channel on which one can speak. */
const inputHeight = 78;

/** The chat: a sheet over the world with a page for each channel, and a line to write in. */
export class ChatMain extends TabMediator<mui.ui.chat.ChatMainUI> {
  static readonly NAME = 'ChatMain';
  static readonly fnId = EFnId.Chat;

  private target: [playerId: number, serverId: number] | null = null;
  /** Server time of the last message that was sent from here. */
  private sentAt = 0;
  private faces: ChatFace | null = null;

  init() {
    this.toDialog(false);
    this.dialogFullScreen = true;
    this.maskAlpha = 0.01; // nothing is darkened, but a tap beside the sheet must be caught
    this.viewComponent = new mui.ui.chat.ChatMainUI();
    const { partner } = this.tabArgs as { partner?: ChatProxy['curPrivate'] };
    if (partner) ChatProxy.re.curPrivate = partner;
  }

  private get channels(): readonly Channel[] {
    return this.tabArgs.data as readonly Channel[];
  }

  private get channel(): Channel {
    return this.channels[this.selectedIndex];
  }

  protected override getSubNameList(): Record<number, SubClass> {
    return Object.fromEntries(this.channels.map((channel, index) => [index, pageOf[channel]!]));
  }

  protected override addTabItems() {
    this.channels.forEach((channel, index) => {
      const item = new ChatTabItem();
      this.addTabItem(item);
      item.init(index, channel);
    });
  }

  /** The bar stands upright. */
  protected override layoutTabs() {}

  protected override reactions(): Reactions {
    return {
      [CmdCode.SendChat]: () => {
        this.write('');
        this.sentAt = TimeUtil.serverTime;
      },
      [NotifyName.ChatEmoji]: code => {
        const text = this.view.input.text + code;
        if (text.length <= this.longest) this.write(text);
      },
      [NotifyName.ChatPrivateSelect]: target => void (this.target = target),
      [CmdCode.ClearPrivateChat]: playerId => {
        if (this.target?.[0] === playerId) this.target = null;
      },
    };
  }

  override onInitUI() {
    const { boxSheet, input, btnSend, btnFlod, imgEmoji } = this.view;
    super.onInitUI();
    boxSheet.bottom = -boxSheet.height - 50;
    tween(boxSheet, { bottom: 0 }, slideTime);
    input.maxChars = this.longest;
    input.on('input', this.count, this).on('change', this.count, this).on('enter', this.onSend, this);
    this.count();
    btnSend.on('click', this.onSend, this);
    btnFlod.on('click', this.foldAway, this);
    imgEmoji.on('click', this.turnFaces, this);
    ChatProxy.re.fetchMissing(this.channels);
  }

  // ---- channels

  protected override onTabHandler(index: number) {
    if (index < 0 || index === this.selectedIndex) return;
    const channel = this.channels[index];
    const { re } = ChatProxy;
    (this.getSubMediator(this.selectedIndex) as ChatSystem | undefined)?.rest();
    re.curChannel = channel;
    if (channel !== ChatChannel.Private) re.curPrivate = null;
    const canSpeak = channel !== ChatChannel.System;
    this.view.boxInput.visible = canSpeak;
    this.view.boxView.bottom = canSpeak ? inputHeight : 0;
    if (this.faces) this.faces.visible = false;
    super.onTabHandler(index);
    if (channel !== ChatChannel.Private) re.readNewest(channel);
  }

  // ---- writing

  private get longest(): number {
    return GlobalRefMgr.it.ref.chatMaxLength;
  }

  private write(text: string) {
    this.view.input.text = text;
    this.count();
  }

  private count() {
    this.view.lblNum.text = `${this.view.input.text.length}/${this.longest}`;
  }

  private turnFaces(event: PointerEvent) {
    event.stopPropagation();
    if (this.faces) this.faces.visible = !this.faces.visible;
    else {
      this.faces = this.view.boxSheet.addChild(new ChatFace());
      this.faces.position.set(58, 170);
    }
  }

  // ---- sending

  private onSend() {
    const { btnSend, input } = this.view;
    void spend(btnSend, () => this.send(input.text));
    // At a computer one writes on. A phone's keyboard gives way to what has been said.
    if (ScreenAdapter.isOnPc()) clock.callLater(input, input.focus);
  }

  /** The first rule that stops a message says why. */
  private async send(text: string) {
    const phrase = LoginProxy.re.extConfig?.openGMChat;
    if (phrase && text && text.trim() === phrase) return openWindow('GMTest');
    const reason = this.refusal(text);
    if (reason) return UIUtil.showTips(reason);
    if (!(await LoginProxy.re.reqMsgCheck(text, true))) return UIUtil.showTips('输入含有敏感字眼，请重新输入');
    const [playerId, serverId] = this.channel === ChatChannel.Private ? this.target! : [];
    await ChatProxy.re.sendSendChat(this.channel, ChatType.NormalMsg, text, playerId, '', serverId);
  }

  private refusal(text: string): string {
    const { channel } = this;
    const { chatLevelLimit, chatCD } = GlobalRefMgr.it.ref;
    if (C_Player.level < chatLevelLimit) return StrUtil.format('达到{0}级可发言', chatLevelLimit);
    if (channel === ChatChannel.Private && !this.target) return tran('请选择聊天对象');
    if (channel === ChatChannel.Guild && !GuildProxy.re.isHaveGuild()) return tran('请先加入大船团');
    if (channel === ChatChannel.Team && !TeamProxy.re.team) return tran('请先加入战队');
    if (!text.trim()) return tran('发言不能为空');
    const passed = (TimeUtil.serverTime - this.sentAt) / TimeUtil.oneSecondMs;
    if (unhurried.includes(channel) || !this.sentAt || passed >= chatCD) return '';
    return StrUtil.format('发言过于频繁，请{0}秒后再次发言', Math.floor(chatCD - passed));
  }

  // ---- closing

  private foldAway() {
    const { boxSheet } = this.view;
    tween(boxSheet, { bottom: -boxSheet.height }, slideTime, { replace: true, done: () => this.destroy() });
  }

  override onClose() {
    super.onClose();
    ChatProxy.re.curChannel = null;
    ChatProxy.re.curPrivate = null;
    this.sendNotification(NotifyName.ChatViewClose);
  }
}
