/**
 * Every configuration table with the type of its rows. Whoever owns a table adds it in his own folder, with
 * `declare module '#frame/tables/TableRows' { interface TableRows { MountRef: MountRef } }`; the sample tables in
 * `content/tables/` are written against the same types.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled from outside
export interface TableRows {}

export type TableName = keyof TableRows & string;
export type Row<N extends TableName> = TableRows[N];

export type Cell = string | number | readonly string[];
