import { EFnId } from '#frame/enums/EFnId';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { GeneralRefMgr } from '#frame/tables/GeneralRefMgr';
import { GeneralProxy } from '#hero/general/GeneralProxy';
import { isHeld } from '#items/item/isHeld';
import { CmdCode } from '#net/CmdCode';
import type { Checks } from '#player/redpoint/Checks';
import { RPBaseCtrl } from '#player/redpoint/RPBaseCtrl';
import { RPCheckFn } from '#player/redpoint/RPCheckFn';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { net } from '#protocol';
import { SceneRefMgr } from '#world/scene/SceneRefMgr';
import { TaskProxy } from './TaskProxy';
import { TaskRefMgr } from './TaskRefMgr';
import type { TaskVO } from './TaskVO';

const { Daily, Weekly, Achievement, MapSmall } = net.CmdTaskType;
const field = 1;

const isDone = ({ state }: TaskVO) => state === net.TaskState.Achieved;
const hasReward = (type: typeof Daily | typeof Weekly): boolean =>
  !!TaskProxy.re.getTasks(type)?.getTasks().some(isDone) ||
  TaskRefMgr.it
    .getActiveRewardRefs(type)
    .some(({ refId, active }) => isHeld(active) && !TaskProxy.re.isActiveReward(type, refId));

const hasAchievement = (): boolean =>
  !!TaskProxy.re.getTasks(Achievement)?.getTasks().some(isDone) ||
  GeneralRefMgr.it
    .getGeneralAllFightRefs()
    .some(({ refId, need }) => !!need && isHeld(need) && !GeneralProxy.re.isUnlockFight(refId));

/** A task of the island, or all of it. */
function hasIslandReward(sceneId: number): boolean {
  const tasks = TaskProxy.re.getTasks(MapSmall);
  if (!tasks) return false;
  const whole = TaskRefMgr.it.getTaskMapBigRef(sceneId);
  const isWholeOpen = !!whole && tasks.isCanMapBigReward(sceneId) && !TaskProxy.re.isFinishMapBig(whole.refId);
  return isWholeOpen || tasks.getTasks(sceneId).some(isDone);
}

/** Rewards of tasks that wait: of the day, the week, achievements and islands. */
export class RPTaskCtrl extends RPBaseCtrl {
  static readonly NAME = 'RPTaskCtrl';
  static readonly checks: Checks<RPTaskCtrl> = {
    throttle: { news: [CmdCode.TaskInfoList] },
    throttleDailyTask: { items: [EItemRefId.DailyActive], tasks: [net.CmdTaskType.Daily] },
    throttleWeekTask: { items: [EItemRefId.WeekActive], tasks: [net.CmdTaskType.Weekly] },
    throttleAchieveTask: { news: [CmdCode.GeneralActiveFight], tasks: [net.CmdTaskType.Achievement] },
    throttleMapTask: { news: [CmdCode.TaskMapBigReward], tasks: [net.CmdTaskType.MapSmall] },
  };

  private readonly daily = new RPCheckFn(this, EFnId.DailyTask, check => check.toggle(hasReward(Daily), check.prePath));
  private readonly weekly = new RPCheckFn(this, EFnId.WeekTask, check =>
    check.toggle(hasReward(Weekly), check.prePath),
  );
  private readonly achievements = new RPCheckFn(this, EFnId.AchieveTask, check =>
    check.toggle(hasAchievement(), check.prePath),
  );
  private readonly maps = new RPCheckFn(this, EFnId.MiniMap, check => {
    let any = false;
    for (const { refId } of SceneRefMgr.it.getSceneRefByType(field)) {
      const waits = hasIslandReward(refId);
      check.toggle(waits, RPPathMgr.p3(check.prePath, refId, 'Task'));
      any ||= waits;
    }
    check.toggle(any, RPPathMgr.p2(check.prePath, RPPathMgr.Other));
  });

  throttleDailyTask() {
    this.daily.throttle();
  }

  throttleWeekTask() {
    this.weekly.throttle();
  }

  throttleAchieveTask() {
    this.achievements.throttle();
  }

  throttleMapTask() {
    this.maps.throttle();
  }
}
