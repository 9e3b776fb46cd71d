import type { Cell } from './TableRows';

/** A table as its file holds it: column count, column names, then the cells row by row. */
export type PackedTable = Cell[];

export function unpackTable(table: PackedTable): Record<string, Cell>[] {
  const [count, ...cells] = table as [number, ...Cell[]];
  if (!Number.isInteger(count) || count < 1 || cells.length < count || cells.length % count)
    throw new Error('a packed table is cut short or has no columns');
  const rows: Record<string, Cell>[] = [];
  for (let start = count; start < cells.length; start += count) {
    const row: Record<string, Cell> = {};
    for (let column = 0; column < count; column++) row[cells[column] as string] = cells[start + column];
    rows.push(row);
  }
  return rows;
}

export function packTable(names: readonly string[], rows: readonly object[]): PackedTable {
  const cells = rows.flatMap(row => names.map(name => (row as Record<string, Cell>)[name]));
  return [names.length, ...names, ...cells];
}
