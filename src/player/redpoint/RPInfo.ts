import type { RPIcon } from './icons/RPIcon';

/** What icons are told; screens add fields of their own. */
export interface RPInfo {
  /** Places the icon each time it is shown or hidden. */
  callback?: (icon: RPIcon) => void;
  /** Of icons with a number: `num` if `isShowNum` is set, else `numInfo`. */
  isShowNum?: boolean;
  num?: number;
  numInfo?: number;
  [key: string]: unknown;
}

/** By this name a red point is found among a node's children. */
export const iconName = 'RedPointIcon';
