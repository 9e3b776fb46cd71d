import { EItemRefId } from '#frame/enums/EItemRefId';
import { hourLength } from '../calendar';

/** Attempts that come back by themselves: one each time, until there are so many. */
export const regrowth: readonly { refId: number; most: number; time: number }[] = [
  { refId: EItemRefId.TowerNum, most: 5, time: 2 * hourLength },
  { refId: EItemRefId.ArenaNum, most: 5, time: 2 * hourLength },
];
