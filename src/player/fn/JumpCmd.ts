import type { JumpFnVO } from '#frame/JumpFnVO';
import { SysLog } from '#frame/log/loggers';
import { Lang } from '#frame/texts/Lang';
import { SimpleCommand } from '#mvc/Command';
import type { Reactions } from '#mvc/Reactions';
import { FnMgr } from './FnMgr';

/** Opens the screen of a function, or closes it, if the player may use it now. */
export class JumpCmd extends SimpleCommand {
  static readonly hears: Reactions = { JumpEvent: jumpWin };
}

function jumpWin(jump: JumpFnVO) {
  const fnId = jump.getFnId();
  if (fnId >= 0) FnMgr.it.dealWin(fnId, jump);
  else SysLog.warn(Lang.s104, fnId);
}
