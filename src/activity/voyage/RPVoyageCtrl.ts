import { EFnId } from '#frame/enums/EFnId';
import { CmdCode } from '#net/CmdCode';
import type { Checks } from '#player/redpoint/Checks';
import { RPBaseCtrl } from '#player/redpoint/RPBaseCtrl';
import { RPCheckFn } from '#player/redpoint/RPCheckFn';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { net } from '#protocol';
import { VoyageProxy } from './VoyageProxy';

/** A voyage's task is done, or the next title can be had. */
export class RPVoyageCtrl extends RPBaseCtrl {
  static readonly NAME = 'RPVoyageCtrl';
  static readonly checks: Checks<RPVoyageCtrl> = {
    throttle: { news: [CmdCode.VoyageLevelUp, CmdCode.VoyageTaskReward, CmdCode.VoyageTaskBc] },
  };

  readonly rpFn = new RPCheckFn(this, EFnId.Voyage, check => {
    const isDone = VoyageProxy.re.getTasks().some(({ state }) => state === net.TaskState.Achieved);
    check.toggle(isDone || VoyageProxy.re.isCanUp(), RPPathMgr.p2(check.prePath, RPPathMgr.ComBtn));
  });

  override init() {
    void VoyageProxy.re.sendVoyageInfo().then(() => this.throttle());
  }
}
