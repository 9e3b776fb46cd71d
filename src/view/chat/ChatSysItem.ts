import { ChatTypeName } from '#frame/texts/captions';
import { StrUtil } from '#frame/util/StrUtil';
import { mui } from '#mui';
import { ChatMsgUtil } from '#social/chat/ChatMsgUtil';
import type { ChatVO } from '#social/chat/ChatVO';

/** A message in a line of its own, behind the name of its channel. */
export class ChatSysItem extends mui.ui.chat.item.ChatSysItemUI {
  constructor() {
    super();
    this.html.on('link', ChatMsgUtil.handleLinkEvent);
  }

  update(chat: ChatVO) {
    const caption = StrUtil.format("<font color='#69cbd7'>[{0}]:</font>", ChatTypeName[chat.channel]);
    this.html.innerHTML = caption + ChatMsgUtil.getHtml(chat, 0.5);
  }

  /** The height that a message needs. */
  measure(chat: ChatVO): number {
    this.update(chat);
    return this.html.contentHeight + 16;
  }
}
