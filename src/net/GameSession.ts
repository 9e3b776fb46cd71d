import type { Replies } from '#protocol';
import type { CmdCode } from './CmdCode';

/** What the connection asks of whoever keeps the player's session, to bring it back after an outage. */
export interface GameSession {
  /** Null without a session. */
  readonly sessionId: string | null;
  /** Why the server has thrown the player out; empty as long as it has not. */
  readonly beKickedDesc: string;
  connectSocket(): Promise<void>;
  sendPlayerReconnect(serverIndex: number): Promise<Replies[typeof CmdCode.PlayerReconnect]>;
  clearSessionId(): void;
}
