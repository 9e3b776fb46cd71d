import { EFnId } from '#frame/enums/EFnId';
import { EItemFnType } from '#frame/enums/shared';
import type { Checks } from '#player/redpoint/Checks';
import { RPBaseCtrl } from '#player/redpoint/RPBaseCtrl';
import { RPBaseFn } from '#player/redpoint/RPBaseFn';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { SuitProxy } from './SuitProxy';
import { partsOf, SuitRefMgr } from './SuitRefMgr';

class SuitFn extends RPBaseFn {
  protected onCheck(): boolean {
    for (const { refId } of SuitRefMgr.it.getTypeRefs())
      this.toggle(
        partsOf(refId).some(part => SuitProxy.re.isCanUp(refId, part)),
        RPPathMgr.p2(this.prePath, refId),
      );
    return true;
  }
}

/** Suits of which some part can be raised. */
export class RPSuitCtrl extends RPBaseCtrl {
  static readonly NAME = 'RPSuitCtrl';
  static readonly checks: Checks<RPSuitCtrl> = {
    throttle: { uses: [EItemFnType.Suit] },
  };

  readonly rpFn = new SuitFn(this, EFnId.Suit);
}
