type Level = 'trace' | 'debug' | 'info' | 'warn' | 'error';

/** Where the engine's own remarks go. The game puts its logger here. */
export const logger: Record<Level, (...words: unknown[]) => void> = {
  trace: () => {},
  debug: () => {},
  info: (...words) => console.info(...words),
  warn: (...words) => console.warn(...words),
  error: (...words) => console.error(...words),
};
