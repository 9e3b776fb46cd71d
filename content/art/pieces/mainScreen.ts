// What frames the world on the main screen: golden signs at the sides, medals on a wooden bar, the task's scroll.
import { box, type Drawing, type Drawings, even, inFolder, repeat, round, sign, vertical } from '../drawing';
import { shipDefs, shipShapes } from './ship';

const studs = (middle: number, reach: number, count: number, radius: number) =>
  repeat(count, index => {
    const angle = ((index + 0.5) * 2 * Math.PI) / count;
    return `<circle cx="${(middle + reach * Math.cos(angle)).toFixed(1)}" cy="${(middle + reach * Math.sin(angle)).toFixed(1)}" r="${radius}" fill="#fff6c4"/>`;
  });

/** A golden ring round a lit ground; an icon lies on it. */
const medal = (size: number, ground: string[], shine: number): Drawing => {
  const middle = size / 2;
  const ring = (less: number, fill: string, y = 0) =>
    `<circle cx="${middle}" cy="${middle + y}" r="${middle - less}" fill="${fill}"/>`;
  const width = size * 0.08;
  return {
    width: size,
    height: size,
    body: `${ring(2, '#2b140766', 2)}${ring(1.5, '#7a3d06', -0.5)}${ring(4, 'url(#gold)', -1)}${ring(4 + width, '#7a3d06', -0.5)}${ring(6 + width, 'url(#ground)')}
      <path d="M${size * 0.2} ${size * 0.38}A${size * 0.33} ${size * 0.33} 0 0 1 ${size * 0.8} ${size * 0.38}Q${middle} ${size * 0.27} ${size * 0.2} ${size * 0.38}Z" fill="#fff" fill-opacity="${shine}"/>
      ${studs(middle, middle - 4 - width / 2, 8, size * 0.021)}`,
    defs: round('ground', ground, 0.3, 0.8),
  };
};

const cream = ['#fff5d8', '#e5b873'];
const sea = ['#58c2e8', '#125a9c'];

/** The wooden bar at the foot of the screen, with rivets at its corners. */
const bar: Drawing = {
  width: 140,
  height: 140,
  body: `${box(1, 140, 140, 16, '#351705')}${box(3.5, 140, 140, 13.5, 'url(#beam)')}${box(10, 140, 140, 8, 'none', 'stroke="url(#gold)" stroke-width="3.5"')}
    ${box(13.5, 140, 140, 6, '#7a431b')}${box(15, 140, 140, 5, 'url(#plank)')}
    <path d="M15 61H125M15 97H125" stroke="#45220c" stroke-width="2.5"/><path d="M15 63.500H125M15 99.500H125" stroke="#e3a763" stroke-opacity=".45" stroke-width="1.500"/>
    ${[
      [14, 14],
      [126, 14],
      [14, 126],
      [126, 126],
    ]
      .map(
        ([x, y]) =>
          `<circle cx="${x}" cy="${y}" r="10" fill="url(#gold)" stroke="#8a4d09" stroke-width="2"/><circle cx="${x - 2.5}" cy="${y - 3}" r="3" fill="#fff" fill-opacity=".75"/>`,
      )
      .join('')}`,
  defs: vertical('beam', '#c98345', '#7c431b') + vertical('plank', '#a5662f', '#8a5024', '#71401a'),
  slice: [30, 30, 30, 30],
};

/** A scroll that hangs open, for the main task. */
const scroll: Drawing = {
  width: 140,
  height: 110,
  body: `<rect x="4" y="10" width="132" height="99" rx="10" fill="#000" fill-opacity=".28"/><path d="M8 12H132V98H8Z" fill="url(#paper)" stroke="#b98442" stroke-width="2"/>
    <rect x="2" y="2" width="136" height="18" rx="9" fill="url(#roll)" stroke="#a8712f" stroke-width="2"/><rect x="2" y="88" width="136" height="18" rx="9" fill="url(#roll)" stroke="#a8712f" stroke-width="2"/>`,
  defs: vertical('paper', '#f8e3b4', '#eccf92') + vertical('roll', '#fff0c9', '#d3a35c'),
  slice: [20, 26, 20, 26],
};

/** The frame of a hero in the row at the side of the main screen; bars for life and rage lie below the head. */
const heroPlace: Drawing = {
  width: 84,
  height: 100,
  body: `<rect x="1" y="4" width="82" height="95" rx="18" fill="#2b140773"/><rect x="1" y="1" width="82" height="95" rx="18" fill="#43200a"/><rect x="3.500" y="3.500" width="77" height="89" rx="16" fill="url(#board)"/>`,
  defs: vertical('board', '#b97438', '#82481d'),
  slice: even(24),
};

const joystick = (size: number, fill: string, opacity: number): Drawing => ({
  width: size,
  height: size,
  body: `<circle cx="${size / 2}" cy="${size / 2}" r="${size / 2 - 3}" fill="${fill}" fill-opacity="${opacity}" stroke="#fff" stroke-opacity=".75" stroke-width="4"/>`,
});

export const mainScreen: Drawings = inFolder('ui/main', {
  sign: medal(80, cream, 0.5),
  medal: medal(108, sea, 0.22),
  'medal-large': medal(164, sea, 0.22),
  portrait: medal(128, sea, 0.22),
  bar,
  scroll,
  'hero-place': heroPlace,
  ship: { width: 132, height: 126, body: `<g transform="scale(.55)">${shipShapes}</g>`, defs: shipDefs },
  wake: {
    width: 132,
    height: 30,
    body: '<path d="M4 14Q24 2 44 12Q66 22 84 11Q106 2 128 15Q130 26 112 26H18Q0 25 4 14Z" fill="#f2fdff"/><path d="M16 18Q34 12 52 18Q74 25 92 17Q108 12 120 18" stroke="#7fd0ea" stroke-width="3" fill="none" stroke-linecap="round"/>',
  },
  joystick: joystick(180, '#0b1c33', 0.3),
  'joystick-knob': joystick(80, '#ffffff', 0.55),
  'joystick-way': {
    width: 48,
    height: 24,
    body: '<path d="M6 20L24 5L42 20" fill="none" stroke="#fff" stroke-opacity=".85" stroke-width="6" stroke-linecap="round" stroke-linejoin="round"/>',
  },
  /** Whatever fights there: no animal of its own. */
  boss: { width: 44, height: 44, body: `${sign('💀', 6, 12, 32)}${sign('👑', 9, 0, 26)}` },
  monster: { width: 44, height: 44, body: sign('💀', 4, 4, 36) },
  /** Something waits behind that door. */
  talk: {
    width: 76,
    height: 70,
    body: `<path d="M12 6H64Q74 6 74 17V40Q74 51 64 51H40L22 66V51H12Q2 51 2 40V17Q2 6 12 6Z" fill="#fffaf0" stroke="#8f4706" stroke-width="4" stroke-linejoin="round"/><path d="M38 16V30M38 40V40.100" stroke="#e2402c" stroke-width="8.500" stroke-linecap="round"/>`,
  },
});
