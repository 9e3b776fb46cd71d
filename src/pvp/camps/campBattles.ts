import { VarazizazuProxy } from '../varazizazu/VarazizazuProxy';
import { VuzOzozuzProxy } from '../vuzOzozuz/VuzOzozuzProxy';
import type { CampBattleProxy } from './CampBattleProxy';

/** Both battles, in the order in which one is asked about them. */
export const campBattles = (): readonly CampBattleProxy[] => [VarazizazuProxy.re, VuzOzozuzProxy.re];

/** The one of a function, or of a kind of instance; the first if it is neither. */
export const campBattleOf = (id: number): CampBattleProxy =>
  campBattles().find(({ mode }) => mode.fnId === id || mode.insType === id) ?? VarazizazuProxy.re;
