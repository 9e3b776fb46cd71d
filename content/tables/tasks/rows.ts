import type { TaskRef } from '#activity/task/taskRefs';
import { ConditionType } from '#frame/enums/ConditionType';
import { EFnId } from '#frame/enums/EFnId';
import type { ItemName } from '../ids';
import { reward } from '../values';

/** A task in short: what it is called, what it asks for, what it gives, and the function where it is done. */
export type Short = readonly [
  name: string,
  asks: readonly [type: keyof typeof ConditionType, count: number, ...subjects: number[]],
  gives: readonly (readonly [item: ItemName, count: number])[],
  /** Or a place on the map. */
  where?: keyof typeof EFnId | (string & {}),
];

export function taskRow(
  refId: number,
  order: number,
  [name, [type, count, ...subjects], gives, where = '']: Short,
): TaskRef {
  const fn = EFnId[where as keyof typeof EFnId];
  return {
    refId,
    order,
    name,
    desc: name,
    reward: reward(...gives),
    count,
    eventId: fn ?? (where ? 1 : 0),
    eventData: fn ? '' : where,
    finishCondition: [ConditionType[type], count, ...subjects].join('_'),
  };
}
