import { EFnId } from '#frame/enums/EFnId';
import type { JumpFnVO } from '#frame/JumpFnVO';
import { getOpenName } from '#frame/names/openNames';
import { openWindow } from '#frame/window/openWindow';
import { SimpleCommand } from '#mvc/Command';
import type { Reactions } from '#mvc/Reactions';

const open = (jump: JumpFnVO) => openWindow('ActivityMainView', jump);

/** Parts that can be asked for by name. The others are reached by their tabs. */
const pages = [
  EFnId.ActivityMain,
  EFnId.DaySignin,
  EFnId.DailySupply,
  EFnId.MonthCard,
  EFnId.DailyRecharge,
  EFnId.AccRecharge,
  EFnId.DailyFirstRecharge,
  EFnId.Privilege,
  EFnId.SaveMoneyRecharge,
];

/** Opens the window of everything that is offered day by day. */
export class ActivityCmd extends SimpleCommand {
  static readonly hears: Reactions = Object.fromEntries(pages.map(fnId => [getOpenName(fnId), open]));
}
