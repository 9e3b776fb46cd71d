export enum ENetStatus {
  /** No usable connection: before the first one, after a logout, after giving up. */
  Idle = 0,
  Connected = 1,
  /** An attempt is under way or about to be. Requests wait. */
  Reconnecting = 2,
}
