import { CollectWordProxy } from '#activity/collectWord/CollectWordProxy';
import { UIUtil } from '#frame/ui/UIUtil';
import { ServersVO } from '#login/account/ServersVO';
import { mui } from '#mui';
import { net } from '#protocol';
import { ChatMsgUtil } from '#social/chat/ChatMsgUtil';
import type { ChatVO } from '#social/chat/ChatVO';
import { ChatCollectScript } from '../collectWord/ChatCollectScript';
import { nameColour } from './nameColour';

const least = 110;
const widest = 448;

/** A message in a bubble: the player's own at the right, all others at the left. */
export class ChatItem extends mui.ui.chat.item.ChatItemUI {
  chat: ChatVO | null = null;
  /** Below the bubble. */
  footY = 0;

  constructor() {
    super();
    for (const half of [this.uiLeft, this.uiRight]) half.html.on('link', ChatMsgUtil.handleLinkEvent);
  }

  private halfOf(chat: ChatVO) {
    const half = chat.isMy ? this.uiRight : this.uiLeft;
    this.uiLeft.visible = half === this.uiLeft;
    this.uiRight.visible = half === this.uiRight;
    return half;
  }

  update(chat: ChatVO) {
    const { uiHead, uiTitle, lblName, lblServer } = this.halfOf(chat);
    const { sender } = chat;
    lblServer.visible = false;
    uiHead.removeClickEvent();
    if (sender) {
      const { playerId, playerName, serverId, level, personality } = sender;
      uiHead.setPersonality(personality);
      uiHead.addClickEvent(playerId, serverId);
      uiTitle.setTitleId(personality.title, 'ChatMain', false);
      lblName.text = `${playerName} Lv.${level}`;
      lblName.color = lblServer.color = nameColour(chat);
      lblServer.visible = chat.channel === net.ChatChannel.KuaFuChat;
      lblServer.text = ServersVO.getServerName(serverId);
    } else {
      uiHead.setIcon('');
      uiHead.setFrame(0);
      uiTitle.setTitleId(0, 'ChatMain', false);
      lblName.text = '系统消息';
      lblName.color = '#ffd23f';
    }
    uiTitle.visible = uiTitle.titleId > 0;
    this.uiLeft.imgNews.visible = !sender;
    this.chat = chat;
    this.footY = this.measure(chat);
    if (chat.channel === net.ChatChannel.Private && CollectWordProxy.re.getOpenVO())
      UIUtil.regScriptFlush(this, ChatCollectScript);
    else UIUtil.destroyComponent(this, ChatCollectScript);
  }

  /** The bubble grows with its text. Returns the height that the whole cell needs. */
  measure(chat: ChatVO): number {
    const { html, imgSkin, box } = this.halfOf(chat);
    html.innerHTML = ChatMsgUtil.getHtml(chat);
    const { imgNewsSkin } = this.uiLeft;
    imgNewsSkin.visible = !chat.sender;
    imgSkin.visible = !imgNewsSkin.visible;
    const width = Math.min(widest, html.contentWidth + 38);
    const height = html.contentHeight + 26;
    for (const part of [imgSkin, imgNewsSkin]) part.size(width, height);
    box.width = width;
    box.visible = true;
    return Math.max(least, html.contentHeight + 70);
  }
}
