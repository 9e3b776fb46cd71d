import type { Button } from '#engine/controls/Button';
import { stage } from '#engine/Stage';
import { PlayerBtnTypeEnum } from '#frame/enums/client';
import { PlayerBtnName } from '#frame/enums/maps';
import { EFriendOpera } from '#frame/enums/shared';
import { mui } from '#mui';
import { PlayerProxy } from '#player/player/PlayerProxy';
import type { MenuBody } from '#player/player/playerMenu';
import { ChatProxy } from '#social/chat/ChatProxy';
import { FriendProxy } from '#social/friend/FriendProxy';
import { FriendUtil } from '#social/friend/FriendUtil';

const { See, ApplyFriend, RemoveFriend, Private, Block, LiftBlock } = PlayerBtnTypeEnum;

/** What can be done with a friend, with somebody blocked, and with all others: by the kind of menu. */
const actions: readonly (readonly [PlayerBtnTypeEnum[], PlayerBtnTypeEnum[], PlayerBtnTypeEnum[]])[] = [
  [
    [See, Private, RemoveFriend, Block],
    [See, LiftBlock],
    [See, Private, ApplyFriend, Block],
  ],
  [
    [See, Private],
    [See, Private],
    [See, Private],
  ],
  [
    [See, RemoveFriend, Block],
    [See, ApplyFriend, LiftBlock],
    [See, ApplyFriend, Block],
  ],
];

/** The menu on another player. The next tap ends it, wherever it goes. */
export class PlayerBtns extends mui.ui.player.PlayerBtnsUI {
  constructor() {
    super();
    this.on('click', () => this.destroy());
  }

  setData([playerId, serverId, x, y, mode = 0]: MenuBody) {
    const { re } = FriendProxy;
    const relation = re.checkIsMyFriends(playerId) ? 0 : re.checkIsBlacklist(playerId) ? 1 : 2;
    const types = (actions[mode] ?? actions[0])[relation];
    const { list } = this;
    list.height = 62 * types.length;
    list.renderHandler = (cell, index) => {
      const button = cell.getNodeByName('btn') as Button;
      const type = types[index];
      button.label = PlayerBtnName[type];
      button.off('click').on('click', () => void act(type, playerId, serverId));
    };
    list.array = types;
    this.putAt(x, y, 62 * types.length + 30);
  }

  /** Where the finger was; lower down it stands beside it, on the lower edge. */
  private putAt(x: number, y: number, height: number) {
    const { img } = this;
    img.height = height;
    const lowest = stage.height - height;
    const [left, top] = y > lowest ? [x + 150, lowest] : [x, y];
    img.position.set(Math.min(left, stage.width - img.width), top);
  }
}

function act(type: PlayerBtnTypeEnum, playerId: number, serverId: number): Promise<unknown> | undefined {
  const who = [FriendUtil.toPlayerServerVO(playerId, serverId)];
  if (type === See) return PlayerProxy.re.sendOtherPlayerInfo(playerId, serverId);
  if (type === Private) return talk(playerId, serverId);
  if (type === ApplyFriend) return FriendProxy.re.sendFriendApply(who);
  const operas = {
    [RemoveFriend]: EFriendOpera.Remove,
    [Block]: EFriendOpera.Block,
    [LiftBlock]: EFriendOpera.Unblock,
  };
  return FriendProxy.re.sendFriendOpera(operas[type], who);
}

/** With what is known of him now: his name, his level and his face stand beside the talk. */
async function talk(playerId: number, serverId: number) {
  await PlayerProxy.re.sendOtherPlayerInfo(playerId, serverId, false);
  const who = PlayerProxy.re.getOtherPlayerDescVO();
  if (who) ChatProxy.re.openPrivateChat(who);
}
