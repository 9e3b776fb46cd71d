import { EFnId } from '#frame/enums/EFnId';
import type { JumpFnVO } from '#frame/JumpFnVO';
import { getOpenName } from '#frame/names/openNames';
import { openWindow } from '#frame/window/openWindow';
import { SimpleCommand } from '#mvc/Command';
import type { Reactions } from '#mvc/Reactions';

const open = (jump: JumpFnVO) => openWindow('DailyTaskMain', jump);

/** Opens the window of tasks, on the page that was asked for. */
export class TaskCmd extends SimpleCommand {
  static readonly hears: Reactions = Object.fromEntries(
    [EFnId.Daily, EFnId.DailyTask, EFnId.WeekTask, EFnId.AchieveTask].map(fnId => [getOpenName(fnId), open]),
  );
}
