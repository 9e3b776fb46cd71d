import { EFnId } from '#frame/enums/EFnId';
import { single } from '#mvc/instances';
import { RPBaseCtrl } from '#player/redpoint/RPBaseCtrl';
import { RPCheckFn } from '#player/redpoint/RPCheckFn';
import { RPCtrlCollectVO } from '#player/redpoint/RPCtrlCollectVO';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { SevenLoginProxy } from './SevenLoginProxy';
import { SevenLoginRefMgr } from './SevenLoginRefMgr';

/** A point for each of the seven days whose gift waits. */
export class RPSevenLoginCtrl extends RPBaseCtrl {
  static readonly NAME = 'RPSevenLoginCtrl';

  private readonly rpFn = new RPCheckFn(this, EFnId.SevenLogin, check => {
    for (const { refId } of SevenLoginRefMgr.it.getSevenLoginRefs())
      check.toggle(SevenLoginProxy.re.getCanReceive(refId), RPPathMgr.p2(check.prePath, refId));
  });

  static get it(): RPSevenLoginCtrl {
    return single(RPSevenLoginCtrl);
  }

  override init() {
    this.throttle();
  }

  override collect(): RPCtrlCollectVO {
    const wiring = new RPCtrlCollectVO(true);
    wiring.uiFnOpen![EFnId.SevenLogin] = () => this.throttle();
    wiring.uiSwitch![EFnId.SevenLogin] = isOpen => this.rpFn.checkByUI(isOpen);
    return wiring;
  }

  throttle() {
    this.rpFn.throttle();
  }
}
