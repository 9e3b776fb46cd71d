import type { Cell, Row, TableName } from '#frame/tables/TableRows';

/** What holds for all rows of a table. Said once, in whichever file gives rows of it. */
export interface Rules<N extends TableName = TableName> {
  /** Columns by which rows are found and sorted; `refId` if nothing is said, none to keep the rows as they are written. */
  key?: readonly (keyof Row<N> & string)[];
  /** Columns that name rows of another table, beside those that are known by their names; undefined if they don't here. */
  names?: { readonly [C in keyof Row<N> & string]?: TableName | undefined };
  /** Columns that no row may leave empty, such as the cost of every step of a growth. */
  filled?: readonly (keyof Row<N> & string)[];
}

export interface Table {
  rows: Record<string, Cell>[];
  rules: Rules;
}

const tables = new Map<TableName, Table>();

/** A row that may leave out what is the same for most. */
type Source<N extends TableName, D> = Omit<Row<N>, keyof D> & Partial<Pick<Row<N>, keyof D & keyof Row<N>>>;

/** Adds rows to a table of the game. Several files may give rows of one table. */
export function table<N extends TableName, D extends Partial<Row<N>> = Record<never, never>>(
  name: N,
  rows: readonly Source<N, NoInfer<D>>[],
  { defaults, ...rules }: Rules<N> & { defaults?: D } = {},
): readonly Row<N>[] {
  const whole = rows.map(row => ({ ...defaults, ...row }) as Row<N>);
  let known = tables.get(name);
  if (!known) tables.set(name, (known = { rows: [], rules: {} }));
  known.rows.push(...(whole as Table['rows']));
  Object.assign(known.rules, rules);
  return whole;
}

/** All tables by name, their rows in order. */
export function sortedTables(): ReadonlyMap<TableName, Table> {
  for (const { rows, rules } of tables.values()) {
    const key = keyOf(rules);
    rows.sort((one, other) => {
      const column = key.find(each => one[each] !== other[each]);
      return column ? Number(one[column]) - Number(other[column]) || 0 : 0;
    });
  }
  return new Map([...tables].sort(([one], [other]) => (one < other ? -1 : 1)));
}

export const keyOf = ({ key = ['refId' as never] }: Rules): readonly string[] => key;
