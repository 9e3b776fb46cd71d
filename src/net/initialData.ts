import { clock } from '#engine/clock';
import { reportError } from '#engine/errors';
import type { BaseProxy, InitReqFn } from '#frame/BaseProxy';
import { SysLog } from '#frame/log/loggers';
import { CmdProto, type net } from '#protocol';
import { CmdCode } from './CmdCode';
import { NetMgr } from './NetMgr';

const batchSize = 8;
/** Between two batches, in ms: the screen moves on meanwhile. */
const pause = 10;

type Handlers = Map<number, InitReqFn['fn']>;

/** Asks for the first data of all proxies, in their order and a few codes at a time. A refused batch ends it. */
export async function requestInitialData(proxies: readonly BaseProxy[]): Promise<void> {
  const wishes = proxies.flatMap(proxy => proxy.getInitReqFns() ?? []);
  const codes = wishes.map(({ cmdCode }) => Number(cmdCode));
  const handlers: Handlers = new Map(wishes.map(({ cmdCode, fn }) => [Number(cmdCode), fn]));
  const count = handlers.size;
  for (let start = 0; start < codes.length; start += batchSize) {
    const cmdCode = codes.slice(start, start + batchSize);
    const { data } = await NetMgr.it.send(CmdCode.PlayerAllData, { cmdCode, last: start + batchSize >= count });
    for (const item of data) hand(item, handlers);
    await new Promise<void>(resolve => clock.after(pause, resolve));
  }
  for (const code of handlers.keys()) SysLog.error(`服务端未实现初始化请求:${code}`);
}

/** An item that cannot be read, or that nobody asked for, stops no other. */
function hand({ cmdCode, data }: net.CmdPlayerData, handlers: Handlers) {
  const handler = handlers.get(cmdCode);
  const type = CmdProto[cmdCode]?.reply;
  if (!handler || !type) return SysLog.warn(`收到未请求的初始化数据:${cmdCode}`);
  handlers.delete(cmdCode);
  try {
    handler(type.decode(data));
  } catch (error) {
    reportError(error);
  }
}
