import type { TaskAchieveRef, TaskRef } from '#activity/task/taskRefs';
import { net } from '#protocol';
import type { Tables } from '../../World';

/** `CmdTaskType` */
export type Kind = net.CmdTaskInfoVO['type'];

const tableOf = {
  [net.CmdTaskType.Carnival_Type]: 'CarnivalTaskRef',
  [net.CmdTaskType.Main]: 'TaskMainRef',
  [net.CmdTaskType.Daily]: 'TaskDailyRef',
  [net.CmdTaskType.Weekly]: 'TaskWeekRef',
  [net.CmdTaskType.Achievement]: 'TaskAchieveRef',
  [net.CmdTaskType.MapSmall]: 'TaskMapRef',
} as const;

export const kinds: readonly Kind[] = Object.keys(tableOf).map(Number);

export const rowsOf = (tables: Tables, kind: Kind): readonly TaskRef[] =>
  tables[tableOf[kind as keyof typeof tableOf]] ?? [];

/** Achievements by their chains, each in the order of its steps. */
export function chainsOf(tables: Tables): TaskAchieveRef[][] {
  const chains = new Map<number, TaskAchieveRef[]>();
  for (const row of tables.TaskAchieveRef ?? []) chains.set(row.type, [...(chains.get(row.type) ?? []), row]);
  return [...chains.values()];
}
