import { EFnId } from '#frame/enums/EFnId';
import type { CmdCode } from '#net/CmdCode';
import { ArenaProxy } from '#pvp/arena/ArenaProxy';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    /** The line-ups of the camp battles are saved. */
    [CmdCode.VarazizazuSetFight]: undefined;
    [CmdCode.VuzOzozuzSetFight]: undefined;
  }
}

/** The line-up that a mode keeps for itself. */
export interface LineupSource {
  read(): readonly number[];
  save(ids: readonly number[]): Promise<void>;
  /** Nothing may be changed while an opponent is being looked for. */
  isMatching?(): boolean;
}

/** By function. The camp battles bring their own: `lineups[EFnId.Varazizazu] = { ... }`. */
export const lineups: Partial<Record<number, LineupSource>> = {
  [EFnId.Arena]: {
    read: () => ArenaProxy.re.arenaVO?.generals ?? [],
    save: ids => ArenaProxy.re.sendArenaSet(ids),
  },
};
