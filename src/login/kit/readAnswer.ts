import { SysLog } from '#frame/log/loggers';
import type { KitAnswer } from './SdkCaller';

/** What a kit has answered, as a record or as its JSON; null when there is nothing, or nothing that can be read. */
export function readAnswer<T extends object>(answer: KitAnswer<T>): T | null {
  if (typeof answer !== 'string') return answer ?? null;
  if (!answer) return null;
  try {
    const record = JSON.parse(answer);
    return typeof record === 'object' ? record : null;
  } catch {
    SysLog.error('The kit has answered with something that is no record');
    return null;
  }
}
