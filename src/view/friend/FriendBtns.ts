import type { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { EFriendOpera } from '#frame/enums/shared';
import { mui } from '#mui';
import { PlayerProxy } from '#player/player/PlayerProxy';
import type { net } from '#protocol';
import { ChatProxy } from '#social/chat/ChatProxy';
import { FriendProxy } from '#social/friend/FriendProxy';
import { FriendUtil } from '#social/friend/FriendUtil';

/** The menu on a friend, on the stage itself. The next tap ends it, wherever it goes. */
export class FriendBtns extends mui.ui.friend.FriendBtnsUI {
  constructor() {
    super();
    this.on('click', () => this.destroy());
  }

  update([who, x, y]: [net.CmdPlayerDescVO, number, number]) {
    const { img, btnSee, btnChat, btnBack, btnDel } = this;
    img.position.set(
      Math.min(Math.max(0, x - 100), stage.width - img.width),
      Math.min(Math.max(0, y), stage.height - img.height),
    );
    const change = (type: EFriendOpera) => FriendProxy.re.sendFriendOpera(type, [FriendUtil.toPlayerServer(who)]);
    const on = (button: Node, act: () => unknown) => button.on('click', () => void act());
    on(btnSee, () => PlayerProxy.re.sendOtherPlayerInfo(who.playerId, who.serverId));
    on(btnChat, () => ChatProxy.re.openPrivateChat(who));
    on(btnBack, () => change(EFriendOpera.Block));
    on(btnDel, () => change(EFriendOpera.Remove));
  }
}
