import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import type { Checks } from '#player/redpoint/Checks';
import { RPBaseCtrl } from '#player/redpoint/RPBaseCtrl';
import { RPBaseFn } from '#player/redpoint/RPBaseFn';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { EmailProxy } from './EmailProxy';
import { EEmailType } from './EmailVO';

/** Where the tab of a kind of letters shines. */
export const lettersOf = (type: EEmailType) => RPPathMgr.p2(RPPathMgr.prePath(EFnId.Email), type);

/** Letters that are unread, or hold something. */
class WaitingLetters extends RPBaseFn {
  protected onCheck(): boolean {
    for (const type of [EEmailType.none, EEmailType.special])
      this.toggle(
        EmailProxy.re.getEmails(type).some(email => email.needRP()),
        lettersOf(type),
      );
    return true;
  }
}

/** Red points of the mailbox. */
export class RPEmailCtrl extends RPBaseCtrl {
  static readonly NAME = 'RPEmailCtrl';
  static readonly checks: Checks<RPEmailCtrl> = {
    throttle: { news: [NotifyName.EmailListUpdate] },
  };
  readonly rpFn = new WaitingLetters(this, EFnId.Email);
}
