const levels = ['trace', 'debug', 'info', 'warn', 'error', 'silent'] as const;
type Level = (typeof levels)[number];
type Words = unknown[];

/** Writes to the console what is at or above its level. `log` is the debug level. */
export class Logger {
  constructor(
    readonly name: string,
    public level: Level,
  ) {}

  private write(level: Exclude<Level, 'silent'>, words: Words) {
    if (levels.indexOf(level) < levels.indexOf(this.level)) return;
    console[level === 'trace' ? 'debug' : level](`[${this.name}]`, ...words);
  }

  trace(...words: Words) {
    this.write('trace', words);
  }

  debug(...words: Words) {
    this.write('debug', words);
  }

  log(...words: Words) {
    this.write('debug', words);
  }

  info(...words: Words) {
    this.write('info', words);
  }

  warn(...words: Words) {
    this.write('warn', words);
  }

  error(...words: Words) {
    this.write('error', words);
  }
}

export const SysLog = new Logger('sys', 'trace');
export const NetLog = new Logger('net', 'trace');
export const FightLog = new Logger('fight', 'silent');
/** Client events and click records. */
export const BgLog = new Logger('bigData', 'silent');
export const MgLog = new Logger('miniGame', 'info');
export const bblog = new Logger('bb', 'error');
export const WxLog = new Logger('wx', 'info');

/** For faults of the program that must stop the operation. */
export function throwErr(message: string): never {
  throw new Error(message);
}
