import { EFnId } from '#frame/enums/EFnId';
import { CmdCode } from '#net/CmdCode';
import type { Checks } from '#player/redpoint/Checks';
import { RPBaseCtrl } from '#player/redpoint/RPBaseCtrl';
import { RPCheckFn } from '#player/redpoint/RPCheckFn';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { FriendProxy } from './FriendProxy';

/** Where the tabs shine: friends with their gifts, and who asks for friendship. */
export const giftPath = () => RPPathMgr.p2(RPPathMgr.prePath(EFnId.Friend), 0);
export const applyPath = () => RPPathMgr.p2(RPPathMgr.prePath(EFnId.Friend), 2);

/** Somebody asks for friendship; a gift can be sent, or taken. */
export class RPFriendCtrl extends RPBaseCtrl {
  static readonly NAME = 'RPFriendCtrl';
  static readonly checks: Checks<RPFriendCtrl> = {
    throttle: {
      news: [
        CmdCode.FriendApplyBc,
        CmdCode.FriendApplyOpera,
        CmdCode.FriendRewardGiftBc,
        CmdCode.FriendRewardGift,
        CmdCode.FriendSendGift,
        CmdCode.FriendDeleteBc,
        CmdCode.FriendList,
      ],
    },
  };

  readonly friendFn = new RPCheckFn(this, EFnId.Friend, check => {
    const { re } = FriendProxy;
    check.toggle(re.getApplyList().length > 0, applyPath());
    check.toggle(re.checkCanSend() || (re.checkCanGift() && re.checkHaveAward()), giftPath());
  });
}
