// All tables of the game. A file that gives rows needs one line here.
import type { Row, TableName } from '#frame/tables/TableRows';
import './player/functions';
import { addAssetRows } from './assets';
import { sortedTables } from './table';

addAssetRows();

/** The rows as the game's features know them, for whoever has no page: the local back end and tests. */
export const allTables = (): { readonly [N in TableName]?: readonly Row<N>[] } =>
  Object.fromEntries([...sortedTables()].map(([name, { rows }]) => [name, rows]));
