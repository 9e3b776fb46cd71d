import { host } from '#engine/host';

/** Loose truth for settings and start parameters: numbers above 0, and texts but "", "0", "false" and "NaN". */
export function toBoolean(value: unknown): boolean {
  if (typeof value === 'object' && value !== null) return true;
  if (typeof value === 'function') return true;
  if (typeof value === 'number') return value > 0;
  if (typeof value === 'string') return !['', '0', 'false', 'NaN'].includes(value);
  return value === true;
}

/** Whether a start parameter is given and true. */
export const hasQueryStr = (key: string): boolean => toBoolean(host.query.get(key));
