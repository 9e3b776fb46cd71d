// Contact sheets, to judge figures without the game:
//   npx tsx content/figures/sheet.ts            all figures at rest, at the size that they have on the map
//   npx tsx content/figures/sheet.ts hero/beilu npc    all animations of the figures whose paths begin so
//   npx tsx content/figures/sheet.ts props      everything that stands on the map
//   npx tsx content/figures/sheet.ts island     ground, props and figures together, as on a phone
import { mkdir, writeFile } from 'node:fs/promises';
import { paint, svg } from './drawing';
import type { Figure } from './figure/Figure';
import { still } from './figure/still';
import { figures } from './figures';
import { drawIsland, drawProps } from './ground/island';

const folder = 'generated/sheets';
const width = 1500;
const mapScale = 0.9;

interface Cell {
  name: string;
  figure: Figure;
  animation?: string;
  moment?: number;
  /** Begins a new row. */
  first?: boolean;
}

/** Lays figures in rows, each as wide as it is, standing on one line. */
async function layOut(cells: Cell[], largest: number): Promise<string> {
  const shapes: string[] = [];
  let [left, top, height, row] = [0, 0, 0, [] as string[]];
  const endRow = () => {
    if (row.length) shapes.push(`<g transform="translate(0 ${top + height + 6})">${row.join('')}</g>`);
    top += row.length ? height + 34 : 0;
    [left, height, row] = [0, 0, []];
  };
  for (const { name, figure, animation, moment, first } of cells) {
    const { x, y, width: across, height: up } = figure.bounds;
    const scale = Math.min(mapScale, largest / Math.max(across, up));
    const room = Math.max(58, across * scale + 44);
    if (first || left + room > width) endRow();
    row.push(
      `<g transform="translate(${left + room / 2 - (x + across / 2) * scale} ${-(y + up) * scale}) scale(${scale})">${await still(figure, animation ?? 0, moment)}</g>` +
        `<text x="${left + room / 2}" y="18" text-anchor="middle" font-size="11" font-family="sans-serif">${name}</text>`,
    );
    left += room;
    height = Math.max(height, up * scale + 26);
  }
  endRow();
  return svg(width, top, `<rect width="${width}" height="${top}" fill="#7cc24a"/>${shapes.join('')}`);
}

const moments = [0, 0.2, 0.4, 0.5, 0.6, 0.8];

async function strips(path: string): Promise<Cell[]> {
  const figure = await figures[path]();
  return figure.animations.flatMap(({ name }, index) =>
    moments.map(
      (moment): Cell => ({ name: moment ? '' : name, figure, animation: name, moment, first: !index && !moment }),
    ),
  );
}

async function drawFigures(starts: string[]): Promise<string> {
  const paths = Object.keys(figures).filter(path => !starts.length || starts.some(start => path.startsWith(start)));
  if (starts.length) return layOut((await Promise.all(paths.map(strips))).flat(), 130);
  const cells = paths.map(
    async (path): Promise<Cell> => ({ name: path.split('/').pop()!, figure: await figures[path](), moment: 0.3 }),
  );
  return layOut(await Promise.all(cells), 400);
}

const wanted = process.argv.slice(2);
const drawings: Record<string, () => Promise<string>> = { props: drawProps, island: drawIsland };
const file = `${folder}/${wanted.join('-').replaceAll('/', '-') || 'figures'}.png`;
await mkdir(folder, { recursive: true });
await writeFile(file, await paint(await (drawings[wanted[0]]?.() ?? drawFigures(wanted)), 1));
console.log(file);
