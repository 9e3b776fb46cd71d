import { EFnId } from '#frame/enums/EFnId';
import { CmdCode } from '#net/CmdCode';
import type { Checks } from '#player/redpoint/Checks';
import { RPBaseCtrl } from '#player/redpoint/RPBaseCtrl';
import { RPCheckFn } from '#player/redpoint/RPCheckFn';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { ZhanLingProxy } from './ZhanLingProxy';

/** A level of a pass can be taken: a point for each pass, also for those in a festival. */
export class RPZhanLingCtrl extends RPBaseCtrl {
  static readonly NAME = 'RPZhanLingCtrl';
  static readonly checks: Checks<RPZhanLingCtrl> = {
    throttle: {
      news: [
        CmdCode.ZhanLingGetReward,
        CmdCode.ZhanLingGetAllReward,
        CmdCode.ZhanLingInfo,
        CmdCode.ZhanLingActiveSuperBc,
        CmdCode.ZhanLingProcessBc,
      ],
    },
  };

  readonly fnRP = new RPCheckFn(this, EFnId.ZhanLing, () => this.checkZhanLing());

  override init() {
    void ZhanLingProxy.re.sendZhanLingInfo(); // its news bring the check
  }

  /** Festivals have passes too, so this one does not ask whether the window of the others is open. */
  override throttle() {
    this.fnRP.delayFrameMethod(this.check);
  }

  private readonly check = () => this.checkZhanLing();

  /** Of passes that were there at the last check. */
  private paths = new Set<string>();

  private checkZhanLing() {
    const { re } = ZhanLingProxy;
    const gone = this.paths;
    this.paths = new Set();
    for (const activity of re.activities) {
      const { fnId } = re.getConfig(activity)!;
      const path = RPPathMgr.p2(RPPathMgr.prePath(fnId), activity.activityId);
      this.toggle(re.isOpen(fnId) && re.showRedAll(activity.activityId), path);
      this.paths.add(path);
      gone.delete(path);
    }
    for (const path of gone) this.toggle(false, path);
  }
}
