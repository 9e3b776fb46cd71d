import { clock } from '#engine/clock';
import type { Node } from '#engine/Node';
import { Script } from '#engine/Script';
import { Lang } from '#frame/texts/Lang';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { TimeUtil } from '#frame/util/TimeUtil';

type Writable = Node & { text: string | number };

export interface CountDownOptions {
  /** What stands around the time, which is "{0}". */
  text?: string;
  /** What stands there afterwards, "已结束" unless it is given. */
  ended?: string;
  /** The time left, in ms, as a text. */
  format?: (left: number) => string;
  /** The time has run out in front of the player. What was over from the beginning is not told. */
  onEnd?: () => void;
}

/** Counts on a label, in step with the server's seconds, and ends with it. */
class CountDownScript extends Script {
  private until = 0;
  private options: CountDownOptions = {};

  start(until: number, options: CountDownOptions): boolean {
    this.until = until;
    this.options = options;
    return this.write();
  }

  stop() {
    clock.clearAll(this);
  }

  private write(): boolean {
    const { text = '{0}', ended = Lang.w17, format = TimeUtil.leftTime } = this.options;
    const left = this.until - TimeUtil.serverTime;
    const isRunning = left > 0;
    (this.node as Writable).text = isRunning ? StrUtil.format(text, format(left)) : StrUtil.format(ended);
    if (isRunning) clock.once((left % 1000) + 1, this, this.tick);
    else this.stop();
    return isRunning;
  }

  private tick() {
    if (!this.write()) this.options.onEnd?.();
  }
}

/**
 * Shows how long it is until a time of the server, second by second, as long as the label lives. Called again it counts
 * anew; without a time it stops and the label is empty. Tells whether there is time left.
 */
export function countDown(label: Writable, until: number | null | undefined, options: CountDownOptions = {}): boolean {
  const script = UIUtil.regScript(label, CountDownScript)!;
  if (until) return script.start(until, options);
  script.stop();
  label.text = '';
  return false;
}

/** For what lasts long: with months and years, and "剩余" before it. */
export function longTimeLeft(left: number): string {
  const days = left / TimeUtil.oneDayMs;
  return TimeUtil.leftTime(left, days < 1 ? Lang.j189 : days < 30 ? Lang.j188 : days < 365 ? Lang.j187 : Lang.j185);
}
