import { turns } from '../../tools/machine';
import { films, writeFilm } from './effects/frames';
import { writeFigure, writeParts } from './figure/Figure';
import { figures, sheets } from './figures';
import { writeProps } from './ground/props';
import { writeGround } from './ground/tiles';

/** So many things are painted side by side; their pictures share the machine's cores anyway. */
const inTurn = turns(8);

export async function makeFigures(out: string): Promise<void> {
  const works = [
    () => writeProps(out),
    () => writeGround(out),
    ...sheets.map(paint => async () => writeParts(out, await paint())),
    ...Object.entries(films).map(
      ([name, film]) =>
        () =>
          writeFilm(out, name, film),
    ),
    ...Object.values(figures).map(make => async () => writeFigure(out, await make())),
  ];
  await Promise.all(works.map(inTurn));
}
