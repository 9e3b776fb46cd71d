import { LineupPlace } from '../../tower/item/LineupPlace';

/** A place of a mode's own line-up. */
export class ArenaLineupItem extends LineupPlace {
  setData(index: number, _row: unknown, lineup: readonly number[]) {
    this.show(index, lineup[index] ?? 0, 'ArenaMain');
  }
}
