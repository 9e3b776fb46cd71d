import { SysLog } from '../log/loggers';
import { hasWindow, windowClass } from '../start/registry';
import { ViewMgr } from './ViewMgr';
import type { ArgsOf, WindowName } from './WindowArgs';

/** Opens a window by its `NAME`, for commands, which must not pull the windows' code into the first chunk. */
export function openWindow<N extends WindowName>(name: N, ...[args]: ArgsOf<N>) {
  if (hasWindow(name)) ViewMgr.it.push(windowClass(name), args);
  else SysLog.error(`No window "${name}" is registered`);
}
