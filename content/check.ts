// What must hold for the sample game, for `npm run check`.
import { lettersWithoutFont } from './fonts/check';
import './tables/all';
import { checkTables } from './tables/checkTables';
import { mounts } from './tables/companions/mounts';
import { gameFiles } from './tables/files';

export async function checkContent(): Promise<string[]> {
  return [
    ...checkTables(await gameFiles()),
    ...(await misplacedRiders()),
    ...lettersWithoutFont().map(letter => `no font of the game has the letter ${letter}`),
  ];
}

async function misplacedRiders(): Promise<string[]> {
  const [{ mounts: figures }, { ridePosition }] = await Promise.all([
    import('./figures/companions'),
    import('./figures/creature/mount'),
  ]);
  return Object.entries(figures)
    .filter(([name, figure]) => mounts[name]?.ridePos !== ridePosition(figure))
    .map(
      ([name, figure]) => `content/tables/companions/mounts.ts: the rider of "${name}" sits at ${ridePosition(figure)}`,
    );
}
