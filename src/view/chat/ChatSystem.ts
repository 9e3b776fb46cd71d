import { callSeldom } from '#engine/callSeldom';
import { clock } from '#engine/clock';
import type { List } from '#engine/controls/List';
import type { Node } from '#engine/Node';
import type { NodeClass } from '#engine/scene/registry';
import type { View } from '#engine/scene/View';
import type { Label } from '#engine/text/Label';
import { GlobalRefMgr } from '#frame/tables/GlobalRefMgr';
import { tran } from '#frame/texts/translate';
import { SubMediator } from '#frame/window/SubMediator';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import { ChatProxy } from '#social/chat/ChatProxy';
import type { ChatVO } from '#social/chat/ChatVO';
import { ChatSysItem } from './ChatSysItem';

/** Nobody can follow a list that changes more often. */
const updatePause = 400;

/** A cell that shows a message, and tells the height that one needs. */
export interface MessageCell extends Node {
  update(chat: ChatVO): void;
  measure(chat: ChatVO): number;
}

/** A page with messages, and a line for where there are none. */
export type TalkView = View & { listChat: List; lblNone: Label };

/**
 * What was said on a channel, the newest at the foot. The list follows the newest while one reads there; whoever reads
 * further up keeps his line, also when older ones are dropped.
 */
export class ChatSystem<V extends TalkView = mui.ui.chat.ChatSystemUI> extends SubMediator<V> {
  static readonly NAME: string = 'ChatSystem';

  protected readonly channel: net.ChatChannel = net.ChatChannel.System;
  protected readonly cell: NodeClass<MessageCell> = ChatSysItem;
  /** Never shown: it measures. */
  private ruler: MessageCell | null = null;
  private heights = new WeakMap<ChatVO, { of: unknown; height: number }>();
  /** The end was in view, and will be again. */
  private isFollowing = true;

  init() {
    this.viewComponent = new mui.ui.chat.ChatSystemUI();
  }

  protected override reactions(): Reactions {
    const onNews = ({ channel }: { channel: net.ChatChannel }) => {
      if (channel === this.channel) this.updateSoon();
    };
    return {
      [CmdCode.ChatBc]: onNews,
      [CmdCode.ChatRevocationBc]: onNews,
      [CmdCode.GetChat]: channel => onNews({ channel }),
    };
  }

  onInitUI() {
    const { listChat } = this.view;
    this.ruler = new this.cell();
    listChat.itemRender = this.cell;
    listChat.itemSize = (chat: ChatVO) => this.heightOf(chat);
    listChat.renderHandler = (cell: MessageCell, index) => cell.update(listChat.getItem(index));
    this.update();
  }

  /** Only a withdrawal changes a text that is there. */
  protected heightOf(chat: ChatVO): number {
    const known = this.heights.get(chat);
    if (known?.of === chat.i18nMsg) return known.height;
    const height = this.ruler!.measure(chat);
    this.heights.set(chat, { of: chat.i18nMsg, height });
    return height;
  }

  protected get chats(): readonly ChatVO[] {
    return ChatProxy.re.getChatVOs(this.channel);
  }

  /** Many may come at once. */
  protected updateSoon() {
    callSeldom(updatePause, this, this.update);
  }

  protected update() {
    const { listChat } = this.view;
    const bar = listChat.scrollBar!;
    this.isFollowing ||= bar.value >= bar.max - 1;
    const first = listChat.getItem(listChat.startIndex) as ChatVO | null;
    const above = bar.value - listChat.getScrollValAt(listChat.startIndex);
    const chats = this.chats.slice(-GlobalRefMgr.it.ref.chatWorldMaxCount);
    listChat.updateArray(chats);
    this.showSilence(!chats.length);
    if (this.isFollowing) clock.frameOnce(2, this, this.scrollToEnd);
    else if (first && chats.includes(first)) bar.value = listChat.getScrollValAt(chats.indexOf(first)) + above;
  }

  protected showSilence(isSilent: boolean) {
    const { lblNone } = this.view;
    lblNone.visible = isSilent;
    if (isSilent) lblNone.text = this.silence;
  }

  protected get silence(): string {
    return tran('今天还没有新鲜事');
  }

  protected scrollToEnd() {
    const { scrollBar } = this.view.listChat;
    scrollBar!.stopScroll();
    scrollBar!.value = scrollBar!.max;
    this.isFollowing = !this.isVisible(); // there may be less room when it is shown again
  }

  protected follow() {
    this.isFollowing = true;
  }

  /** Another channel will be shown, on which there may be more room: the end shall be in view again afterwards. */
  rest() {
    const { scrollBar } = this.view.listChat;
    this.isFollowing ||= scrollBar!.value >= scrollBar!.max - 1;
  }

  override byTabChanged(_index: number) {
    if (this.isFollowing) clock.frameOnce(2, this, this.scrollToEnd);
  }

  override onClose() {
    this.ruler?.destroy();
    this.ruler = null;
  }
}
