import { EFnId } from '#frame/enums/EFnId';
import { single } from '#mvc/instances';
import { RPBaseCtrl } from '#player/redpoint/RPBaseCtrl';
import { RPCheckFn } from '#player/redpoint/RPCheckFn';
import { RPCtrlCollectVO } from '#player/redpoint/RPCtrlCollectVO';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { FriendProxy } from './FriendProxy';

/** Where the tabs shine: friends with their gifts, and who asks for friendship. */
export const giftPath = () => RPPathMgr.p2(RPPathMgr.prePath(EFnId.Friend), 0);
export const applyPath = () => RPPathMgr.p2(RPPathMgr.prePath(EFnId.Friend), 2);

/** Somebody asks for friendship; a gift can be sent, or taken. */
export class RPFriendCtrl extends RPBaseCtrl {
  static readonly NAME = 'RPFriendCtrl';

  private readonly friendFn = new RPCheckFn(this, EFnId.Friend, check => {
    const { re } = FriendProxy;
    check.toggle(re.getApplyList().length > 0, applyPath());
    check.toggle(re.checkCanSend() || (re.checkCanGift() && re.checkHaveAward()), giftPath());
  });

  static get it(): RPFriendCtrl {
    return single(RPFriendCtrl);
  }

  override init() {
    this.throttle();
  }

  override collect(): RPCtrlCollectVO {
    const wiring = new RPCtrlCollectVO(true);
    wiring.uiFnOpen![EFnId.Friend] = () => this.throttle();
    wiring.uiSwitch![EFnId.Friend] = isOpen => this.friendFn.checkByUI(isOpen);
    return wiring;
  }

  throttle() {
    this.friendFn.throttle();
  }
}
