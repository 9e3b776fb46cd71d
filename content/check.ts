// What must hold for the sample game, for `npm run check`.
import './tables/all';
import { checkTables } from './tables/checkTables';
import { gameFiles } from './tables/files';
import { newNames } from './tables/newNames';

export async function checkContent(): Promise<string[]> {
  return [
    ...checkTables(await gameFiles()),
    ...newNames().map(
      ([table, [[name]]]) =>
        `content/tables/ids/${table}.json: no number for "${name}"; build the game and commit the file`,
    ),
  ];
}
