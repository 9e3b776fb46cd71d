import type { PointerEvent } from '#engine/Pointer';
import { UIUtil } from '#frame/ui/UIUtil';
import { mui } from '#mui';
import { spend } from '#net/spend';
import { net } from '#protocol';
import { ChatProxy } from '#social/chat/ChatProxy';
import type { PrivateChatTabVO } from '#social/chat/PrivateChatTabVO';
import { fitText } from '../common/fitText';
import { ChatNotReadScript } from './ChatNotReadScript';

/** To look, befriend and block; to talk one is here already. */
const menu = 2;

/** A talk that is closed is gone, so the cross takes no tap that is meant for the face: its room lies above and beside it. */
const crossArea = { contains: (x: number, y: number) => x >= 0 && x < 50 && y >= -16 && y < 34 };

/** Somebody with whom the player talks. */
export class PrivateItem extends mui.ui.chat.item.PrivateItemUI {
  private partner: PrivateChatTabVO | null = null;

  constructor() {
    super();
    this.btnClose.hitArea = crossArea;
    this.btnClose.on('click', (event: PointerEvent) => {
      event.stopPropagation();
      const { partner } = this;
      if (partner) void spend(partner, () => ChatProxy.re.sendClearPrivateChat(partner.playerId));
    });
  }

  update(partner: PrivateChatTabVO, isSelected: boolean) {
    this.partner = partner;
    if (partner.personality) this.uiHead.setPersonality(partner.personality);
    fitText(this.lblName, partner.playerName, this.width);
    const badge = UIUtil.regScript(this.notRead, ChatNotReadScript)!;
    badge.channel = net.ChatChannel.Private;
    badge.playerId = partner.playerId;
    badge.flush();
    this.select(isSelected);
  }

  select(isSelected: boolean) {
    const { uiHead, partner } = this;
    uiHead.setSelected(isSelected);
    uiHead.removeClickEvent();
    if (isSelected && partner) uiHead.addClickEvent(partner.playerId, partner.serverId, menu);
  }
}
