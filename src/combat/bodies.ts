import type { Param } from './ai/params';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    /** What a player's heroes are told. */
    BehaviorChange: readonly [playerId: number, input: Param];
    /** His own number: at the end of the frame he will be somebody else. */
    MapActorDead: number;
  }
}
