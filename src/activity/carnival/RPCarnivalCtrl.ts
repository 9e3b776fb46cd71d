import { EFnId } from '#frame/enums/EFnId';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { TimeUtil } from '#frame/util/TimeUtil';
import { isHeld } from '#items/item/isHeld';
import { CmdCode } from '#net/CmdCode';
import { C_Player } from '#player/player/PlayerVO';
import type { Checks } from '#player/redpoint/Checks';
import { RPBaseCtrl } from '#player/redpoint/RPBaseCtrl';
import { RPCheckFn } from '#player/redpoint/RPCheckFn';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { net } from '#protocol';
import { TaskProxy } from '../task/TaskProxy';
import { CarnivalRefMgr } from './CarnivalRefMgr';

const { Carnival_Type: Carnival } = net.CmdTaskType;
const days = [1, 2, 3, 4, 5, 6, 7];

/** A task of the carnival is done, or one of its great gifts can be had. */
export class RPCarnivalCtrl extends RPBaseCtrl {
  static readonly NAME = 'RPCarnivalCtrl';
  static readonly checks: Checks<RPCarnivalCtrl> = {
    throttle: { news: [CmdCode.TaskInfoList] },
    throttleTask: { news: [CmdCode.TaskInfoList], tasks: [net.CmdTaskType.Carnival_Type] },
    throttleActive: {
      news: [CmdCode.TaskInfoList],
      items: [EItemRefId.CarnivalScore],
      tasks: [net.CmdTaskType.Carnival_Type],
    },
  };

  private readonly rpFn = new RPCheckFn(this, EFnId.Carnival, () => {
    this.throttleTask();
    this.throttleActive();
  });

  /** At once, and also when the carnival is over: its points go out then. */
  throttleTask() {
    const isOn = this.rpFn.isUse();
    const today = TimeUtil.getStartDay(C_Player.createTime);
    for (const day of days) {
      const tasks = TaskProxy.re.getTasks(Carnival)?.getDayTask(day)?.values.flat() ?? [];
      const waits = isOn && today >= day && tasks.some(({ state }) => state === net.TaskState.Achieved);
      this.rpFn.toggle(waits, RPPathMgr.p2(this.rpFn.prePath, day));
    }
  }

  throttleActive() {
    const waits = CarnivalRefMgr.it
      .getCarnivalActiveRefs()
      .some(({ refId, needActive }) => isHeld(needActive) && !TaskProxy.re.isActiveReward(Carnival, refId));
    this.rpFn.toggle(this.rpFn.isUse() && waits, RPPathMgr.p2(this.rpFn.prePath, RPPathMgr.Other));
  }
}
