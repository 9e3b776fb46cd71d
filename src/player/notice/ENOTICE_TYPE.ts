/** What a notice is for. */
export enum ENOTICE_TYPE {
  GAME = 1,
  LOGIN = 2,
  ROLL_SYSTEM = 3,
  CHANNEL = 4,
  GROUP_CHANNEL = 6,
  ROLL_CUSTOM = 100,
}
