import { CollectWordProxy } from '#activity/collectWord/CollectWordProxy';
import { UIUtil } from '#frame/ui/UIUtil';
import { openWindow } from '#frame/window/openWindow';
import { SMediator } from '#frame/window/SMediator';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { ItemFactory } from '#items/item/ItemFactory';
import { mui } from '#mui';
import { spend } from '#net/spend';
import { ChatMsgUtil } from '#social/chat/ChatMsgUtil';
import type { ChatVO } from '#social/chat/ChatVO';
import { letterOf } from '#social/chat/letterMessages';
import type { ChatItem } from '../chat/ChatItem';
import { LetterAct } from './CollectExcItem';

/** Between the bubble and its buttons; pixels. */
const gap = 6;
/** The least room that a letter needs in its bubble. */
const bubble = { width: 260, height: 72 };

/** On a bubble of a private talk, while letters are collected: what the partner sends is taken here. */
export class ChatCollectScript extends SMediator<ChatItem> {
  static override readonly NAME = '#ChatCollectScript';
  private readonly collect = new mui.ui.chat.ext.ChatCollectUI();

  override onRegister() {
    const { collect } = this;
    collect.name = 'chatCollect';
    this.owner.addChild(collect);
    for (const half of [collect.uiLeft, collect.uiRight]) {
      half.btnReq.on('click', () => this.open(LetterAct.Ask));
      half.btnGive.on('click', () => this.open(LetterAct.Give));
      half.btnCollect.on('click', () => this.take(half.btnCollect));
    }
  }

  private get chat(): ChatVO | null {
    return this.owner.chat;
  }

  /** Only what the partner has said can be answered. */
  private get partner() {
    const { chat } = this;
    return chat && !chat.isMy ? chat.sender : null;
  }

  flush() {
    const { collect, chat, partner, owner } = this;
    const { uiLeft, uiRight } = collect;
    uiLeft.visible = owner.uiLeft.visible;
    uiRight.visible = !uiLeft.visible;
    const half = uiLeft.visible ? uiLeft : uiRight;
    const isOpen = !!partner && !!CollectWordProxy.re.getOpenVO();
    const letter = letterOf(chat?.i18nMsg);
    half.btnReq.visible = half.btnGive.visible = isOpen;
    half.btnCollect.visible = isOpen && !!letter?.isGiven;
    half.btnCollect.gray = !letter?.activityId;
    half.boxFoot.y = owner.footY + gap;
    half.boxCollect.visible = !!letter;
    if (!letter || !chat) return;
    const { imgSkin, box } = uiLeft.visible ? owner.uiLeft : owner.uiRight;
    box.visible = false;
    half.itemCollect.visible = letter.itemId > 0;
    if (letter.itemId) GoodsUtils.regVOCtrlScript(half.itemCollect, ItemFactory.it.refId2Item(letter.itemId), true);
    half.html.innerHTML = ChatMsgUtil.getHtml(chat);
    half.html.y = (bubble.height - half.html.contentHeight) / 2 - 2;
    const width = Math.max(bubble.width, half.html.x + half.html.contentWidth + 24);
    imgSkin.size(width, bubble.height);
    half.boxCollect.width = width;
  }

  private open(type: LetterAct) {
    const { partner } = this;
    if (!partner) return;
    if (CollectWordProxy.re.getOpenVO()) openWindow('CollectChatExcDialog', [partner, type]);
    else UIUtil.showTips('活动已结束');
  }

  private take(button: object) {
    const { partner, chat } = this;
    const letter = letterOf(chat?.i18nMsg);
    if (!partner || !chat?.uuid || !letter?.isGiven || !letter.activityId) return;
    const { activityId, itemId } = letter;
    void spend(button, async () => {
      await CollectWordProxy.re.reqReceiveChip(activityId, chat.uuid, partner.playerId);
      chat.i18nMsg!.params = [String(itemId)]; // as the server keeps it from now on
      if (this.chat === chat) this.flush();
    });
  }
}
