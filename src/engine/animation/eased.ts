import type { Key } from '../load/formats';

/** How far a value has come between two keys, when so much of the time has passed; both from 0 to 1. */
export function eased(share: number, ease: Key[2] = 'soft'): number {
  switch (ease) {
    case 'linear':
      return share;
    case 'hold':
      return 0;
    case 'in':
      return share * share;
    case 'out':
      return share * (2 - share);
    default:
      return share * share * (3 - 2 * share);
  }
}
