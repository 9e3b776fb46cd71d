/*
 * Holds the values picked for each kind of filter and turns them into the ids of equipment to take
 * apart. The choice is kept in `chosen`, which `toggle` changes and `getServerDecEquipIds`
 * compares with the table row of each piece. Values of one kind widen the result and further kinds
 * narrow it: steps 3 and 4 with part 1 give the pieces of step 3 or 4 that are also of part 1.
 */
import { EEquipDecType } from '#frame/enums/client';
import { EquipProxy } from '#hero/equip/EquipProxy';
import type { EquipRef } from '#hero/equip/EquipRefMgr';

const columns = {
  [EEquipDecType.Steps]: 'steps',
  [EEquipDecType.Order]: 'order',
  [EEquipDecType.GeneralType]: 'generalType',
  [EEquipDecType.Area]: 'part',
} as const satisfies Record<EEquipDecType, keyof EquipRef>;

const kinds = Object.keys(columns).map(Number) as EEquipDecType[];

/** Which spare equipment is to be taken apart. A kind of which nothing is chosen does not matter. */
export class EquipDecVO {
  private readonly chosen: Record<EEquipDecType, number[]> = [[], [], [], []];

  get selectSteps(): readonly number[] {
    return this.chosen[EEquipDecType.Steps];
  }

  get selectOrders(): readonly number[] {
    return this.chosen[EEquipDecType.Order];
  }

  get selectGeneralType(): readonly number[] {
    return this.chosen[EEquipDecType.GeneralType];
  }

  get selectArea(): readonly number[] {
    return this.chosen[EEquipDecType.Area];
  }

  has(kind: EEquipDecType, value: number): boolean {
    return this.chosen[kind].includes(value);
  }

  toggle(kind: EEquipDecType, value: number) {
    const values = this.chosen[kind];
    // Puts a new array in place, so a list handed out by a getter before does not change.
    this.chosen[kind] = values.includes(value) ? values.filter(each => each !== value) : [...values, value];
  }

  /** What is worn or locked stays whole. */
  getServerDecEquipIds(): string[] {
    const asked = kinds.filter(kind => this.chosen[kind].length);
    // `every` is true for an empty list, so without this line all unlocked pieces would be taken
    // apart.
    if (!asked.length) return [];
    return EquipProxy.re
      .getNotGenEquips()
      .filter(piece => {
        const ref = piece.getRef();
        return !piece.lock && !!ref && asked.every(kind => this.has(kind, ref[columns[kind]]));
      })
      .map(({ equipId }) => equipId);
  }
}
