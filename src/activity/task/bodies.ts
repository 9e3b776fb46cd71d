import type { CmdCode } from '#net/CmdCode';
import type { net } from '#protocol';
import type { TaskVO } from './TaskVO';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    /** The main task has just been done; its reward waits. */
    TaskAchieved: TaskVO;
    /** The reward of the task with this `refId` has been fetched. */
    TasksFinish: number;
    /** The map shows the way: to "scene#x#y", to the monster if one is named, or to the nearest of what is looked for. */
    MapGuideStart: [place: string, monsterId: number, seeks?: 'chest' | 'loot'] | undefined;

    [CmdCode.TaskInfoList]: undefined;
    /** Those that have changed. */
    [CmdCode.TaskInfoVobc]: readonly net.CmdTaskInfoVO[];
    [CmdCode.TaskAutoReward]: readonly net.CmdTaskInfoVO[];
    /** The task whose reward has been fetched. */
    [CmdCode.TaskReward]: TaskVO;
    /** The chest that has been opened. */
    [CmdCode.TaskActiveReward]: { type: number; refId: number };
    [CmdCode.TaskMapBigReward]: undefined;
    [CmdCode.TaskAddCount]: undefined;
  }
}
