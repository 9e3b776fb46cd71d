import { SysLog } from '../log/loggers';
import { hasWindow, windowClass } from '../start/registry';
import { ViewMgr } from './ViewMgr';

/** Opens a window by its `NAME`, for commands, which must not pull the windows' code into the first chunk. */
export function openWindow(name: string, args?: unknown) {
  if (hasWindow(name)) ViewMgr.it.push(windowClass(name), args);
  else SysLog.error(`No window "${name}" is registered`);
}
