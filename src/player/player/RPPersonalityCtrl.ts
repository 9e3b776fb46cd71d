import { EFnId } from '#frame/enums/EFnId';
import type { EPersonalityType } from '#frame/enums/shared';
import { EItemFnType } from '#frame/enums/shared';
import { PersonalityRefMgr } from '#frame/tables/PersonalityRefMgr';
import { CommonName } from '#frame/values/CommonName';
import { CommonProxy } from '#frame/values/CommonProxy';
import { isHeld } from '#items/item/isHeld';
import { CmdCode } from '#net/CmdCode';
import type { Checks } from '#player/redpoint/Checks';
import { RPBaseCtrl } from '../redpoint/RPBaseCtrl';
import { RPBaseFn } from '../redpoint/RPBaseFn';
import { RPPathMgr } from '../redpoint/RPPathMgr';
import { PlayerProxy } from './PlayerProxy';

/** Where a kind of looks shines, or one of them. */
export function looksOf(type: EPersonalityType, refId?: number): string {
  const path = RPPathMgr.p2(RPPathMgr.fnId2(EFnId.Player, EFnId.Personality), type);
  return refId === undefined ? path : RPPathMgr.p2(path, refId);
}

/** Looks that are new, and those that the bag can open. */
class NewLooks extends RPBaseFn {
  protected onCheck(): boolean {
    const marked = CommonProxy.re.getJson<number[]>(CommonName.PersonalityActive, []);
    const { re } = PlayerProxy;
    for (const { refId, type, cost } of PersonalityRefMgr.it.getPersonalityRefs()) {
      const isActive = re.isAction(refId);
      const canOpen = !isActive && !marked.includes(refId) && isHeld(cost);
      this.toggle((isActive && marked.includes(refId)) || canOpen, looksOf(type, refId));
    }
    if (marked.some(refId => !re.isAction(refId))) re.dropEndedMarksSoon();
    return true;
  }
}

/** Red points of what the player shows of himself. */
export class RPPersonalityCtrl extends RPBaseCtrl {
  static readonly NAME = 'RPPersonalityCtrl';
  static readonly checks: Checks<RPPersonalityCtrl> = {
    throttle: {
      news: [CmdCode.PersonalityActive],
      uses: [EItemFnType.Personality],
      keys: [CommonName.PersonalityActive],
    },
  };
  readonly rpFn = new NewLooks(this, EFnId.Personality);
}
