import { Names } from './ids';
import { keyOf, sortedTables, type Table } from './table';

/** Names with a row but without a kept number, by table. A name without a row is a slip and gets none. */
export function newNames(): [table: string, entries: [name: string, id: number][]][] {
  const tables = new Map<string, Table>(sortedTables());
  return Names.all
    .map((names): [string, [string, number][]] => {
      const { rows = [], rules = {} } = tables.get(names.table) ?? {};
      const [key] = keyOf(rules);
      const there = new Set(rows.map(row => row[key]));
      return [names.table, names.entries.filter(([name, id]) => there.has(id) && !names.isKept(name))];
    })
    .filter(([, entries]) => entries.length);
}
