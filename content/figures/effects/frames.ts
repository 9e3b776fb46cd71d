// Effects that are played as pictures, one after another: `ani/<name>.ani` with `res/atlas/ani/<name>.atlas`.
import { mkdir, writeFile } from 'node:fs/promises';
import { dirname } from 'node:path';
import type { FrameAnimationFile } from '../../../src/engine/load/formats';
import { paint, repeat, svg, writeAtlas } from '../drawing';

export interface Film {
  width: number;
  height: number;
  frames: number;
  /** Milliseconds that each picture stands. */
  interval: number;
  /** What is seen at a moment from 0 to 1; a loop comes round to its beginning at 1. */
  draw(moment: number): string;
}

const star = (x: number, y: number, size: number, colour = '#fffbe0') =>
  size > 0.05
    ? `<path transform="translate(${x} ${y}) scale(${size})" d="M0 -14Q1.500 -1.500 14 0Q1.500 1.500 0 14Q-1.500 1.500 -14 0Q-1.500 -1.500 0 -14Z" fill="${colour}"/>`
    : '';

const soft =
  '<filter id="soft" x="-30%" y="-30%" width="160%" height="160%"><feGaussianBlur stdDeviation="3.5"/></filter>';

/** Light that runs round a goods cell of 108, which lies in the middle of 140. Rare things have two, and sparks. */
const cellLight = (colour: string, rare: boolean): Film => ({
  width: 140,
  height: 140,
  frames: 10,
  interval: 90,
  draw(moment) {
    const run = (start: number, length: number) =>
      `<rect x="17" y="17" width="106" height="106" rx="19" fill="none" pathLength="100" stroke-dasharray="${length} ${100 - length}" stroke-dashoffset="${-100 * ((moment + start) % 1)}" stroke-linecap="round"`;
    const lights = (rare ? [0, 0.5] : [0]).map(
      start =>
        `${run(start, 30)} stroke="${colour}" stroke-width="9" filter="url(#soft)"/>${run(start + 0.08, 20)} stroke="${colour}" stroke-width="5"/>${run(start + 0.16, 11)} stroke="#fff" stroke-width="3"/>`,
    );
    const sparks = rare
      ? repeat(4, index =>
          star(
            [22, 118, 112, 30][index],
            [34, 24, 112, 108][index],
            Math.max(0, Math.sin(2 * Math.PI * (moment + index / 4))) * 0.8,
          ),
        )
      : '';
    return lights.join('') + sparks;
  },
});

const qualities = { 3: '#b06bff', 4: '#ff9d2b', 5: '#ff4a4a', 6: '#ff7fd8' };

export const films: Record<string, Film> = {
  ...Object.fromEntries(
    Object.entries(qualities).flatMap(([quality, colour]) => [
      [`quality_${quality}`, cellLight(colour, false)],
      [`quality_rare${quality}`, cellLight(colour, true)],
    ]),
  ),
  // Round the sign of a function that has just opened.
  'ui/ani3': {
    width: 120,
    height: 120,
    frames: 12,
    interval: 80,
    draw: moment =>
      [0, 0.5]
        .map(start => {
          const share = (moment + start) % 1;
          return `<circle cx="60" cy="60" r="${38 + 18 * share}" fill="none" stroke="#ffd95a" stroke-width="${7 * (1 - share)}" opacity="${1 - share}"/>`;
        })
        .join('') +
      repeat(6, index => {
        const angle = (index * Math.PI) / 3 + (moment * Math.PI) / 3;
        return star(
          60 + 48 * Math.cos(angle),
          60 + 48 * Math.sin(angle),
          0.45 + 0.35 * Math.sin(2 * Math.PI * (moment + index / 2)) ** 2,
        );
      }),
  },
  // Light that runs round the scroll of a main task whose reward waits; shown 1.3 times as large.
  taskFinish: {
    width: 257,
    height: 83,
    frames: 12,
    interval: 80,
    draw(moment) {
      const rim = (start: number, length: number, width: number, colour: string) =>
        `<rect x="10" y="10" width="237" height="63" rx="12" fill="none" pathLength="100" stroke-dasharray="${length} ${100 - length}" stroke-dashoffset="${-100 * ((moment + start) % 1)}" stroke-linecap="round" stroke="${colour}" stroke-width="${width}"/>`;
      const whole =
        '<rect x="10" y="10" width="237" height="63" rx="12" fill="none" stroke="#ffb52e" stroke-width="5" opacity=".6"/>';
      return whole + rim(0, 34, 5, '#ffd24a') + rim(0.1, 22, 5, '#ffe99a') + rim(0.18, 12, 4, '#fff');
    },
  },
  // A gleam that crosses a chosen tab.
  'ui/welfare_tab': {
    width: 160,
    height: 70,
    frames: 14,
    interval: 80,
    draw: moment => {
      const x = -50 + 260 * Math.min(1, moment * 1.6);
      return `<path d="M${x} 0H${x + 26}L${x + 4} 70H${x - 22}Z" fill="#fff" opacity="${0.55 * Math.sin(Math.PI * Math.min(1, moment * 1.6))}"/>`;
    },
  },
  // A lamp that shatters into light; played once.
  lottery: {
    width: 240,
    height: 240,
    frames: 12,
    interval: 60,
    draw: moment =>
      `<circle cx="120" cy="120" r="${20 + 90 * moment}" fill="#fff3a8" opacity="${0.8 * (1 - moment)}" filter="url(#soft)"/><circle cx="120" cy="120" r="${20 + 92 * moment}" fill="none" stroke="#ffc93a" stroke-width="${12 * (1 - moment)}"/>` +
      repeat(10, index => {
        const angle = (index * Math.PI) / 5;
        return star(120 + 104 * moment * Math.cos(angle), 120 + 104 * moment * Math.sin(angle), 1.5 * (1 - moment));
      }),
  },
};

export async function writeFilm(out: string, name: string, { width, height, frames, interval, draw }: Film) {
  const paths = Array.from({ length: frames }, (_, index) => `world/ani/${name}/${String(index).padStart(2, '0')}.png`);
  const pictures = paths.map(async (path, index) => ({
    path,
    data: await paint(svg(width, height, draw(index / frames), soft)),
  }));
  await writeAtlas(out, `ani/${name}`, await Promise.all(pictures), { resolution: 1, quality: 75 });
  const file: FrameAnimationFile = { atlases: [`res/atlas/ani/${name}.atlas`], interval, actions: { play: paths } };
  await mkdir(dirname(`${out}/ani/${name}`), { recursive: true });
  await writeFile(`${out}/ani/${name}.ani`, JSON.stringify(file));
}
