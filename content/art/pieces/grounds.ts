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

/** Broad beams of light from the middle of a picture. */
const beams = (y: number, fill: string, alpha: number) =>
  repeat(12, index => {
    const [from, to] = [index, index + 0.5].map(turn => (turn * Math.PI) / 6);
    const end = (angle: number) =>
      `${Math.round(360 + 1100 * Math.cos(angle))} ${Math.round(y + 1100 * Math.sin(angle))}`;
    return `<path d="M360 ${y}L${end(from)}L${end(to)}Z" fill="${fill}" fill-opacity="${alpha}"/>`;
  });

/** Where mounts are looked for: an evening in the canyon, with a fence for whoever comes. */
export const canyon: Drawing = {
  width: 720,
  height: 1280,
  body: `<rect width="720" height="1280" fill="url(#sky)"/>${beams(540, '#fff3c0', 0.2)}<circle cx="360" cy="540" r="380" fill="url(#halo)"/>
    ${cloud(-110, 200, 0.8)}${cloud(540, 240, 0.75)}${rock(-60, 700, 2.1, '#e8946c', '#cf7450')}${rock(540, 700, 1.9, '#e8946c', '#cf7450')}${rock(210, 700, 0.7, '#f0ab84', '#df8f68')}
    <path d="M0 690Q360 660 720 690V1280H0Z" fill="url(#sand)"/><path d="M-40 860Q360 690 760 860V960Q360 800 -40 960Z" fill="#c9854a" fill-opacity=".4"/>
    ${repeat(60, index => `<ellipse cx="${(index * 137) % 720}" cy="${710 + ((index * 53) % 540)}" rx="${3 + (index % 4)}" ry="2" fill="#9a5f2c" fill-opacity=".45"/>`)}
    ${repeat(7, index => `<path d="M${index * 120 - 14} 640h20v92h-20Z" fill="#a5622c" stroke="#5a2e0e" stroke-width="4"/>`)}<path d="M-10 658H730V674H-10ZM-10 694H730V710H-10Z" fill="#c98446" stroke="#5a2e0e" stroke-width="4"/>
    ${sign('🌵', -24, 560, 170)}${sign('🌵', 606, 590, 140)}${sign('🪨', 20, 820, 80)}${sign('🪨', 630, 850, 70)}${sign('🌾', 590, 730, 80)}${sign('🌾', 60, 720, 74)}`,
  defs:
    vertical('sky', '#7a4fc0', '#e0679a', '#ffb27a', '#ffe0a0') +
    vertical('sand', '#ffd28a', '#e8a45e', '#b8703a') +
    round('halo', ['#fffdf0/.95', '#ffeab0/.5', '#ffd890/0'], 0.5, 0.5),
};

/** Where pets hatch: a clearing at night, full of eggs. */
export const clearing: Drawing = {
  width: 720,
  height: 1280,
  body: `<rect width="720" height="1280" fill="url(#sky)"/>${beams(540, '#e8fbff', 0.14)}<circle cx="360" cy="540" r="380" fill="url(#halo)"/>
    ${repeat(40, index => `<circle cx="${(index * 173) % 720}" cy="${130 + ((index * 89) % 460)}" r="${1.5 + (index % 3)}" fill="#fff" fill-opacity="${0.4 + (index % 3) * 0.2}"/>`)}
    ${hill(110, 760, 320, 170, '#2f8f8c')}${hill(620, 770, 320, 180, '#2a8386')}${sign('🌲', -60, 470, 230)}${sign('🌳', 540, 450, 260)}${sign('🌲', 120, 560, 120)}${sign('🌲', 500, 570, 110)}
    <path d="M0 720Q360 660 720 720V1280H0Z" fill="url(#near)"/>${blades(760, '#2f8a4c')}
    ${[
      ['🪺', 4, 800, 130],
      ['🥚', 604, 800, 84],
      ['🥚', 650, 846, 64],
      ['🍄', 160, 748, 54],
      ['🌼', 520, 752, 46],
      ['🌷', 590, 736, 46],
      ['🌼', 120, 920, 44],
    ]
      .map(([name, x, y, size]) => sign(String(name), Number(x), Number(y), Number(size)))
      .join('')}`,
  defs:
    vertical('sky', '#20347e', '#3a6fc4', '#6fc6d8', '#b8f0d8') +
    vertical('near', '#6fcf7a', '#3f9e5c', '#23704a') +
    round('halo', ['#ffffff/.9', '#e0fbff/.45', '#c8f4ff/0'], 0.5, 0.5),
};
