import { films, writeFilm } from './effects/frames';
import { writeFigure, writeParts } from './figure/Figure';
import { figures, sheets } from './figures';
import { writeProps } from './ground/props';
import { writeGround } from './ground/tiles';

/** So many figures are painted side by side; their pictures share the machine's cores anyway. */
const together = 6;

export async function makeWorld(out: string): Promise<void> {
  for (const sheet of sheets) await writeParts(out, await sheet());
  for (const [name, film] of Object.entries(films)) await writeFilm(out, name, film);
  await writeProps(out);
  await writeGround(out);
  const waiting = Object.values(figures);
  const work = async () => {
    for (let make = waiting.pop(); make; make = waiting.pop()) await writeFigure(out, await make());
  };
  await Promise.all(Array.from({ length: together }, work));
}
