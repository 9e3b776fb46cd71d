// Where wishes are made at the festivals, as high as their window. The wonder stands at (360, 470), goods float around it.
import { clay, line, shape } from '../../figures/figure/clay';
import { at, type Drawing, repeat, round, sign, vertical } from '../drawing';
import { fairDefs } from './fair';

const [width, height] = [720, 1180];
const whole = (fill: string) => `<rect width="${width}" height="${height}" fill="${fill}"/>`;

/** Light from above, through water or leaves. */
const beams = (x: number, fill: string) =>
  repeat(7, index => {
    const angle = (index - 3) * 13;
    return `<path d="M-16 0L-60 900H60L16 0Z" transform="translate(${x} -60) rotate(${angle})" fill="${fill}" fill-opacity="${index % 2 ? 0.16 : 0.26}"/>`;
  });

const bubbles = (count: number) =>
  repeat(count, index => {
    const [x, y, radius] = [(index * 233) % width, 60 + ((index * 167) % 900), 5 + ((index * 5) % 11)];
    return `<circle cx="${x}" cy="${y}" r="${radius}" fill="#fff" fill-opacity=".14" stroke="#fff" stroke-opacity=".6" stroke-width="2"/><circle cx="${x - radius * 0.35}" cy="${y - radius * 0.35}" r="${radius * 0.25}" fill="#fff" fill-opacity=".9"/>`;
  });

/** Branches of coral; (0, 0) is their foot. */
const coral = (colour: string) =>
  clay(
    4,
    line(
      'M0 0Q-4 -60 0 -120M0 -40Q-40 -60 -44 -110M0 -62Q38 -76 42 -134M-30 -74Q-56 -84 -66 -112M32 -92Q60 -96 70 -120',
      colour,
      22,
    ),
  );

const weed = (x: number, y: number, tall: number, colour: string) =>
  `<path d="M${x} ${y}q-22 ${-tall * 0.25} 0 ${-tall * 0.5}t0 ${-tall * 0.5}q26 ${tall * 0.25} 10 ${tall * 0.5}t10 ${tall * 0.5}Z" fill="${colour}"/>`;

/** A giant clam on the sea's ground. */
const beach: Drawing = {
  width,
  height,
  body: `${whole('url(#water)')}<circle cx="360" cy="420" r="420" fill="url(#halo)"/>${beams(360, '#e6fffb')}
    <path d="M0 620Q120 560 220 640T480 620T${width} 600V${height}H0Z" fill="#1f86b8" fill-opacity=".55"/>
    ${weed(40, 760, 260, '#2f9e6e')}${weed(92, 780, 190, '#46b97e')}${weed(660, 770, 280, '#2f9e6e')}${weed(610, 790, 180, '#46b97e')}
    <path d="M0 720Q170 650 360 672T${width} 712V${height}H0Z" fill="url(#sand)"/>${repeat(40, index => `<circle cx="${(index * 277) % width}" cy="${716 + ((index * 97) % 450)}" r="${2 + (index % 3)}" fill="#c99a55" fill-opacity=".5"/>`)}
    ${at(62, 800, coral('#ff7a8a'), 0.9)}${at(664, 812, coral('#ffa04a'), 0.95)}${at(130, 838, coral('#c58bff'), 0.5)}
    <ellipse cx="360" cy="640" rx="200" ry="46" fill="#7a5530" fill-opacity=".35"/>${clay(8, shape('M190 640Q190 590 360 584Q530 590 530 640Q480 676 360 678Q240 676 190 640Z', '#a9b7c9'))}
    ${sign('🦪', 204, 316, 312)}${sign('🐠', 54, 560, 74)}${sign('🐡', 606, 540, 70)}${sign('🐚', 560, 690, 54)}${bubbles(26)}`,
  defs:
    fairDefs +
    vertical('water', '#7fe9ee', '#3fc0e2', '#1f8cc8', '#1a6fae') +
    vertical('sand', '#ffeec2', '#eec98a', '#d9a762') +
    round('halo', ['#ffffff/.85', '#dffcff/.35', '#dffcff/0'], 0.5, 0.5),
};

/** A leaf on the water, with the notch that lilies have. */
const pad = (x: number, y: number, size: number) =>
  at(
    x,
    y,
    `<ellipse cy="7" rx="${size}" ry="${size * 0.34}" fill="#1f5a6a" fill-opacity=".35"/><ellipse rx="${size}" ry="${size * 0.34}" fill="url(#pad)" stroke="#3f8a34" stroke-width="3"/><path d="M0 0L${size * 0.9} ${-size * 0.19}L${size * 1.04} ${size * 0.03}Z" fill="#62b4cc"/><path d="M0 0L${-size * 0.8} ${-size * 0.1}M0 0L${-size * 0.3} ${size * 0.26}M0 0L${size * 0.36} ${size * 0.25}M0 0L${-size * 0.1} ${-size * 0.3}" stroke="#e2ffb0" stroke-opacity=".5" stroke-width="3"/>`,
  );

/** Blossoms that hang in from above. */
const blossoms = [
  [-20, 50, 112],
  [96, 14, 92],
  [196, -26, 72],
  [742, 60, 122],
  [628, 10, 92],
  [528, -30, 72],
];

/** Foam along the edge of a round. */
const foam = (radius: number) =>
  repeat(64, index => {
    const angle = (index * Math.PI) / 32;
    const reach = radius + ((index * 7) % 5) * 5 - 8;
    return `<circle cx="${(372 + reach * Math.cos(angle)).toFixed(0)}" cy="${(456 + reach * Math.sin(angle)).toFixed(0)}" r="${15 + ((index * 5) % 4) * 6}" fill="#f6fdff"/>`;
  });

/** A pond with a great water lily, in the evening light of lanterns. */
const flowers: Drawing = {
  width,
  height,
  body: `${whole('url(#sky)')}<circle cx="360" cy="420" r="440" fill="url(#halo)"/>${beams(360, '#fff4d8')}
    ${blossoms.map(([x, y, radius]) => `<circle cx="${x}" cy="${y}" r="${radius}" fill="url(#blossom)"/>`).join('')}
    <path d="M0 520Q180 480 360 496T${width} 510V${height}H0Z" fill="url(#pond)"/><path d="M0 524Q180 484 360 500T${width} 514" stroke="#fff" stroke-opacity=".6" stroke-width="5" fill="none"/>
    ${repeat(12, index => `<path d="M${(index * 157) % 660} ${560 + ((index * 83) % 340)}q18 -8 36 0t36 0" stroke="#fff" stroke-opacity=".4" stroke-width="4" stroke-linecap="round" fill="none"/>`)}
    ${pad(96, 700, 92)}${pad(640, 690, 84)}${pad(360, 640, 220)}${pad(560, 806, 62)}${pad(170, 826, 70)}
    ${sign('🪷', 200, 312, 320)}${sign('🌸', 70, 636, 66)}${sign('🌺', 606, 626, 62)}${sign('🐸', 532, 752, 62)}${sign('🏮', 34, 170, 96)}${sign('🏮', 590, 180, 96)}${sign('🦋', 120, 330, 54)}${sign('🐝', 566, 400, 46)}
    ${repeat(24, index => `<ellipse cx="${(index * 211) % width}" cy="${90 + ((index * 157) % 800)}" rx="9" ry="5.500" fill="#ffb0d0" fill-opacity=".9" transform="rotate(${index * 41} ${(index * 211) % width} ${90 + ((index * 157) % 800)})"/>`)}`,
  defs:
    fairDefs +
    vertical('sky', '#8f86e0', '#d8a6e6', '#ffd0d8', '#ffe6d0') +
    vertical('pond', '#8fd6e0', '#4fa8c8', '#2f7aa6') +
    vertical('pad', '#b8e878', '#5cb04a') +
    round('blossom', ['#ffe0ee', '#ffb4d2', '#f583b2'], 0.35, 0.7) +
    round('halo', ['#fffbe6/.95', '#fff0e0/.5', '#fff0e8/0'], 0.5, 0.5),
};

/** Inside a wave that breaks; the sun stands at its end. */
const surf: Drawing = {
  width,
  height,
  body: `${whole('url(#deep)')}
    ${[0, 1, 2, 3, 4, 5].map(ring => `<ellipse cx="${360 + ring * 4}" cy="${440 + ring * 6}" rx="${610 - ring * 62}" ry="${640 - ring * 70}" fill="url(#ring-${ring % 2})" transform="rotate(-18 360 440)"/>`).join('')}
    <g clip-path="url(#mouth)"><rect x="40" y="120" width="640" height="640" fill="url(#sky)"/><circle cx="360" cy="400" r="300" fill="url(#halo)"/><circle cx="360" cy="390" r="92" fill="url(#sun)"/><rect x="40" y="500" width="640" height="300" fill="url(#sea)"/>
    ${repeat(8, index => `<rect x="${262 + index * 8 - (index % 2) * 22}" y="${510 + index * 13}" width="${196 - index * 14}" height="7" rx="3.500" fill="#fff3c0" fill-opacity="${(0.9 - index * 0.09).toFixed(2)}"/>`)}</g>
    ${foam(302)}
    ${repeat(18, index => `<path d="M${360 + 330 * Math.cos(index * 0.35)} ${460 + 340 * Math.sin(index * 0.35)}Q${360 + 470 * Math.cos(index * 0.35 + 0.12)} ${460 + 500 * Math.sin(index * 0.35 + 0.12)} ${360 + 640 * Math.cos(index * 0.35 + 0.34)} ${460 + 700 * Math.sin(index * 0.35 + 0.34)}" stroke="#d6f8ff" stroke-opacity=".34" stroke-width="${5 + (index % 3) * 3}" fill="none" stroke-linecap="round"/>`)}
    ${sign('🐬', 214, 330, 292)}${bubbles(22)}`,
  defs:
    fairDefs +
    `<clipPath id="mouth"><circle cx="372" cy="456" r="300"/></clipPath>` +
    vertical('deep', '#1f88cc', '#1462a8', '#0f4a8a') +
    vertical('ring-0', '#6fdcf0', '#2a9ad8', '#1a70b6') +
    vertical('ring-1', '#49c2e8', '#1f86ca', '#145ca4') +
    vertical('sky', '#6fb4f6', '#ffd8b0', '#ffc078') +
    vertical('sea', '#5fc8e2', '#2a8fce') +
    round('sun', ['#fffdf0', '#fff3b8', '#ffd968'], 0.4, 0.62) +
    round('halo', ['#fffbe0/.9', '#ffe8b8/.4', '#ffe8b8/0'], 0.5, 0.5),
};

export const wishGrounds: Record<string, Drawing> = { 'beach-wish': beach, 'flowers-wish': flowers, 'surf-wish': surf };
