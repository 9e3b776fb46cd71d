// Wide views behind those who grow: pets on their meadow, mounts on their track. Their lower part may be covered.
import { at, type Drawing, repeat, round, sign, vertical, within } from '../drawing';
import { loginScreen } from './loginScreen';

const cloud = (x: number, y: number, scale: number) => within(loginScreen['ui/login/cloud'], x, y, scale);

const hill = (x: number, y: number, width: number, height: number, fill: string) =>
  `<ellipse cx="${x}" cy="${y}" rx="${width}" ry="${height}" fill="${fill}"/>`;

const blades = (y: number, colour: string) =>
  repeat(34, index => {
    const [x, drop] = [(index * 211) % 720, (index * 67) % 190];
    return `<path d="M${x} ${y + drop}q-3 -13 -8 -16M${x} ${y + drop}q0 -14 1 -20M${x} ${y + drop}q3 -12 9 -15" stroke="${colour}" stroke-width="3.500" fill="none" stroke-linecap="round"/>`;
  });

export const meadow: Drawing = {
  width: 720,
  height: 700,
  body: `<rect width="720" height="700" fill="url(#sky)"/><circle cx="360" cy="320" r="340" fill="url(#halo)"/>${cloud(-70, 150, 0.8)}${cloud(500, 210, 0.75)}
    ${hill(120, 470, 300, 130, '#a9dc8f')}${hill(600, 480, 300, 150, '#97d27f')}${hill(360, 520, 420, 120, 'url(#far)')}
    ${sign('🌳', -36, 250, 190)}${sign('🌳', 596, 236, 200)}${sign('🌲', 96, 312, 104)}${sign('🌲', 540, 318, 98)}
    <path d="M0 452Q180 404 360 412T720 446V700H0Z" fill="url(#near)"/>${blades(470, '#4fa536')}
    ${[
      ['🌼', 40, 470, 44],
      ['🌷', 118, 520, 46],
      ['🌸', 640, 482, 42],
      ['🌼', 580, 536, 46],
      ['🍄', 668, 560, 42],
      ['🌷', 30, 566, 42],
      ['🌼', 214, 446, 30],
      ['🌸', 486, 448, 30],
    ]
      .map(([name, x, y, size]) => sign(String(name), Number(x), Number(y), Number(size)))
      .join('')}`,
  defs:
    vertical('sky', '#45a8ee', '#9bdcf8', '#e6f9ff', '#e6f9ff') +
    vertical('far', '#8bd06c', '#74c04f') +
    vertical('near', '#8fdc5c', '#62b83c', '#4c9e30') +
    round('halo', ['#ffffff/.95', '#f4fbff/.5', '#e8f8ff/0'], 0.5, 0.5),
};

const rock = (x: number, y: number, scale: number, fill: string, shade: string) =>
  at(
    x,
    y,
    `<path d="M0 0L14 -92Q18 -104 34 -102L104 -106Q122 -106 126 -92L150 0Z" fill="${fill}"/><path d="M78 0L88 -104L104 -106Q122 -106 126 -92L150 0Z" fill="${shade}"/>`,
    scale,
  );

export const track: Drawing = {
  width: 720,
  height: 780,
  body: `<rect width="720" height="780" fill="url(#sky)"/><circle cx="360" cy="330" r="350" fill="url(#halo)"/>${cloud(-90, 120, 0.7)}${cloud(520, 170, 0.7)}
    ${rock(-30, 424, 1.5, '#f2b184', '#e29468')}${rock(556, 424, 1.3, '#f2b184', '#e29468')}${rock(176, 424, 0.6, '#f6c4a0', '#ecab84')}
    <path d="M0 420Q360 396 720 420V780H0Z" fill="url(#sand)"/><path d="M-40 560Q360 430 760 560V640Q360 520 -40 640Z" fill="#d9a05a" fill-opacity=".45"/>
    ${repeat(44, index => `<ellipse cx="${(index * 137) % 720}" cy="${440 + ((index * 53) % 320)}" rx="${3 + (index % 4)}" ry="2" fill="#b57a3a" fill-opacity=".45"/>`)}
    ${sign('🌵', -14, 300, 150)}${sign('🌵', 614, 330, 120)}${sign('🪨', 96, 446, 62)}${sign('🪨', 566, 452, 54)}`,
  defs:
    vertical('sky', '#4fb0ee', '#a8e0f6', '#fff0d0', '#ffe2b0') +
    vertical('sand', '#ffe0a0', '#f2c078', '#e0a458') +
    round('halo', ['#fffdf0/.95', '#fff6d8/.5', '#fff0c8/0'], 0.5, 0.5),
};
