/** Hosts and systems by the names that records and reports carry. */
export const PlatformType = {
  UNKNOWN: 'unknown',
  APP: 'app',
  WEB: 'web',
  WX: 'wc_game',
  TT: 'tt_game',
  ALI: 'ali_game',
  VV: 'vivo_game',
  OP: 'oppo_game',
  MT: 'mt_game',
  TB: 'tb_game',
  HW: 'hw_game',
  MI: 'mi_game',
  RY: 'honor_game',
  ANDROID: 'android',
  IOS: 'ios',
  PC: 'pc',
  MAC: 'mac',
  WIN: 'windows',
} as const;

export type PlatformTypeValue = (typeof PlatformType)[keyof typeof PlatformType];
