import { AppFacade } from '#frame/AppFacade';
import type { JumpFnVO } from '#frame/JumpFnVO';
import { SysLog } from '#frame/log/loggers';
import { getCloseName, getOpenName } from '#frame/names/openNames';
import { services } from '#frame/services';
import { SimpleCommand } from '#mvc/Command';
import type { AnyNotification } from '#mvc/Notification';

/** Opens the screen of a function, or closes it, if the player may use it now. */
export class JumpCmd extends SimpleCommand {
  static readonly NAME = 'JumpCmd';

  execute({ body }: AnyNotification) {
    const jump = body as JumpFnVO;
    const fnId = jump.getFnId();
    if (fnId < 0) return SysLog.warn('敬请期待', fnId);
    if (!services.functions.isUse(fnId, true)) return;
    if (jump.isClose) AppFacade.it.sendNotification(getCloseName(fnId), jump);
    else if (AppFacade.it.hasCommand(getOpenName(fnId))) AppFacade.it.sendNotification(getOpenName(fnId), jump);
    else SysLog.error('没监听这个fnId的命令', fnId);
  }
}
