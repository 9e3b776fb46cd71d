import { Names } from './ids';
import { sortedTables } from './table';

/** Names with a row but without a kept number, by table. A name without a row is a slip and gets none. */
export function newNames(): [table: string, entries: [name: string, id: number][]][] {
  const tables = sortedTables() as ReadonlyMap<string, { rows: { refId?: unknown }[] }>;
  return Names.all
    .map((names): [string, [string, number][]] => {
      const rows = new Set(tables.get(names.table)?.rows.map(({ refId }) => refId));
      return [names.table, names.entries.filter(([name, id]) => rows.has(id) && !names.isKept(name))];
    })
    .filter(([, entries]) => entries.length);
}
