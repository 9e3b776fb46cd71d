import type { Node } from '#engine/Node';
import type { PointerEvent } from '#engine/Pointer';
import { AppFacade } from '#frame/AppFacade';
import { EApplyOpera, EFriendOpera } from '#frame/enums/shared';
import { NotifyName } from '#frame/names/NotifyName';
import { tran } from '#frame/texts/translate';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { ServersVO } from '#login/account/ServersVO';
import { mui } from '#mui';
import { spend } from '#net/spend';
import { RPMgr } from '#player/redpoint/RPMgr';
import type { net } from '#protocol';
import { FriendProxy } from '#social/friend/FriendProxy';
import { FriendUtil } from '#social/friend/FriendUtil';
import { EFriendPage } from './EFriendPage';

export const giftsFull = '已达到领取上限，提升船团等级可提高收礼上限';

/** To look and to talk: of somebody who only asks for friendship. */
const menu = 1;

/** Somebody in the friends' window, with what can be done about him on its present page. */
export class FriendItem extends mui.ui.friend.item.FriendItemUI {
  private friend!: net.CmdFriendBaseVO;

  constructor() {
    super();
    this.does(this.btnSendGift, id => FriendProxy.re.sendFriendSendGift(id));
    this.does(this.btnGetGift, async id => {
      if (FriendProxy.re.checkCanGift()) await FriendProxy.re.sendFriendRewardGift(1, id);
      else UIUtil.showTips(giftsFull);
    });
    this.does(this.btnAccept, id => FriendProxy.re.sendFriendApplyOpera(EApplyOpera.Accept, id));
    this.does(this.btnReject, async id => {
      await FriendProxy.re.sendFriendApplyOpera(EApplyOpera.Reject, id);
      UIUtil.showTips('你拒绝了对方的好友申请');
    });
    this.does(this.btnApply, () => FriendProxy.re.sendFriendApply([this.who]));
    this.does(this.btnRemove, () => FriendProxy.re.sendFriendOpera(EFriendOpera.Unblock, [this.who]));
    this.btnSet.on('click', ({ stageX, stageY }: PointerEvent) =>
      AppFacade.it.sendNotification(NotifyName.FriendBtns, [this.friend.baseInfo, stageX, stageY]),
    );
  }

  private get who(): net.CmdPlayerServerVO {
    return FriendUtil.toPlayerServer(this.friend.baseInfo);
  }

  private does(button: Node, act: (playerId: number) => Promise<void>) {
    button.on('click', (event: PointerEvent) => {
      event.stopPropagation();
      void spend(button, () => act(this.friend.baseInfo.playerId));
    });
  }

  update(friend: net.CmdFriendBaseVO, page: EFriendPage) {
    this.friend = friend;
    const { baseInfo, canSendGift, canRewardGift } = friend;
    const { playerId, serverId, nickname, personality, guildName, power, online } = baseInfo;
    this.uiHead.setPersonality(personality);
    this.uiHead.removeClickEvent();
    if (page === EFriendPage.Apply) this.uiHead.addClickEvent(playerId, serverId, menu);
    this.lblName.text = nickname;
    const isFar = !!serverId && serverId !== ServersVO.curServer?.getId();
    this.lblServer.text = isFar ? ServersVO.getServerName2(serverId) : '';
    this.lblGuild.text = guildName || tran('暂无');
    this.lblPower.text = StrUtil.brief(power);
    this.imgOnline.visible = online;

    const isFriend = page === EFriendPage.List;
    this.show(this.btnGetGift, isFriend && canRewardGift);
    this.show(this.btnSendGift, isFriend && canSendGift && !canRewardGift);
    this.imgSend.visible = isFriend && !canSendGift && !canRewardGift;
    this.btnSet.visible = isFriend;
    this.btnAccept.visible = this.btnReject.visible = page === EFriendPage.Apply;
    this.btnRemove.visible = page === EFriendPage.Black;
    this.btnApply.visible = page === EFriendPage.Friend;
    this.showApplied(friend.hadApplied);
  }

  /** Gifts call as long as they can be sent or taken. */
  private show(button: Node, isShown: boolean) {
    button.visible = isShown;
    RPMgr.setIcon(isShown, button);
  }

  private showApplied(isDone: boolean) {
    this.btnApply.disabled = isDone;
    this.imgApply.skin = `ui/friend/hy_tb_${isDone ? 'ysq' : 'sqhy'}.png`;
    this.lbApply.text = isDone ? '已申请' : '申请好友';
  }
}
