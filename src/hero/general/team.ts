import { GeneralProxy } from './GeneralProxy';
import type { GeneralVO } from './GeneralVO';

/** The strongest first. */
export const byPower = (one: GeneralVO, other: GeneralVO): number => other.getPower() - one.getPower();

export const powerOfTeam = (ids: readonly number[]): number =>
  ids.reduce((sum, id) => sum + (GeneralProxy.re.getGeneral(id)?.getPower() ?? 0), 0);
