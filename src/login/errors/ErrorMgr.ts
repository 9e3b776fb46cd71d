import { clock } from '#engine/clock';
import { host } from '#engine/host';
import { SysLog } from '#frame/log/loggers';
import { isNative, Minute } from '#frame/settings/ClientConst';
import { single } from '#mvc/instances';
import { LogEventMgr } from '../events/LogEventMgr';
import { nativeShell } from '../kit/native/NativeShell';

const quiet = 30 * Minute;
/** Failures of a host's own making, which tell us nothing. */
const ignored = '兼容问题无法获取值';

/** Where errors end up that nobody has caught. */
interface Page {
  onerror: unknown;
  addEventListener?(name: string, listen: (event: never) => void): void;
}

/** Reports what nobody has caught, and what features tell of: each text once, and again after half an hour at the earliest. */
export class ErrorMgr {
  private readonly reported = new Map<string, number>();

  static get it(): ErrorMgr {
    return single(ErrorMgr);
  }

  init() {
    clock.every(quiet, () => this.clearError());
    if (isNative) nativeShell()?.onError?.((...details) => this.setLog(String(details[4] ?? '')));
    else this.listen(host.globals as unknown as Page);
  }

  private listen(page: Page) {
    page.onerror = (message: unknown, source = '', line = 0, column?: number, error?: Error) => {
      const text = describe(String(message), line, column, error?.stack);
      if (!text.includes(ignored)) this.setLog(text, source, line);
    };
    page.addEventListener?.('error', ({ error, lineno }: ErrorEvent) => {
      if (error?.stack) this.setLog(error.stack, '', lineno);
    });
    page.addEventListener?.('unhandledrejection', ({ reason }: PromiseRejectionEvent) => this.onRejection(reason));
  }

  private onRejection(reason: unknown) {
    if (!reason || (typeof DOMException !== 'undefined' && reason instanceof DOMException)) return;
    if (reason instanceof Error) this.setLog(reason.stack ?? reason.message);
    else if (typeof reason === 'string') this.setLog(reason);
    else SysLog.log('reject:', reason);
  }

  setLog(message: string, source = '', line = 0) {
    if (!message || this.reported.has(message)) return;
    this.reported.set(message, clock.date());
    this.sentError(message, source, line);
  }

  private sentError(message: string, source: string, line: number) {
    LogEventMgr.sendClientEventException(message, source, line);
  }

  private clearError() {
    for (const [message, time] of this.reported) if (clock.date() - time >= quiet) this.reported.delete(message);
  }
}

/** The failing function, and who has called it. */
function describe(message: string, line: number, column?: number, stack = ''): string {
  const [, first = '', ...callers] = stack.split('at ');
  const chain = callers.map(caller => caller.split('/').at(-1)).join('');
  return [
    `错误信息：${message}`,
    `出错位置：${line}行${column === undefined ? '' : `${column}列`}`,
    `出错函数：${first.split(' ')[0]}`,
    `函数调用：${chain}`,
  ].join('\n');
}
