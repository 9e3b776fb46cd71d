import { EFnId } from '#frame/enums/EFnId';
import { single } from '#mvc/instances';
import { RPBaseCtrl } from '#player/redpoint/RPBaseCtrl';
import { RPCheckFn } from '#player/redpoint/RPCheckFn';
import { RPCtrlCollectVO } from '#player/redpoint/RPCtrlCollectVO';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { net } from '#protocol';
import { VoyageProxy } from './VoyageProxy';

/** A voyage's task is done, or the next title can be had. */
export class RPVoyageCtrl extends RPBaseCtrl {
  static readonly NAME = 'RPVoyageCtrl';

  private readonly rpFn = new RPCheckFn(this, EFnId.Voyage, check => {
    const isDone = VoyageProxy.re.getTasks().some(({ state }) => state === net.TaskState.Achieved);
    check.toggle(isDone || VoyageProxy.re.isCanUp(), RPPathMgr.p2(check.prePath, RPPathMgr.ComBtn));
  });

  static get it(): RPVoyageCtrl {
    return single(RPVoyageCtrl);
  }

  override init() {
    void VoyageProxy.re.sendVoyageInfo().then(() => this.throttle());
  }

  override collect(): RPCtrlCollectVO {
    const wiring = new RPCtrlCollectVO(true);
    wiring.uiFnOpen![EFnId.Voyage] = () => this.throttle();
    wiring.uiSwitch![EFnId.Voyage] = isOpen => this.rpFn.checkByUI(isOpen);
    return wiring;
  }

  throttle() {
    this.rpFn.throttle();
  }
}
