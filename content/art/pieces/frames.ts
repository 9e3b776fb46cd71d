// What windows are made of: wood that carries, parchment that is read, a blue plaque that names. All can be stretched.
import { blur, box, type Drawing, type Drawings, even, horizontal, inFolder, vertical } from '../drawing';

/** Dark edge of all woodwork. */
const bark = '#351705';

/** A ring between two rounded squares, inside 160 x 160. */
function ring(inset: number, corner: number, hole: number, holeCorner: number): string {
  const path = (edge: number, round: number) => {
    const side = 160 - edge;
    return `M${edge + round} ${edge}H${side - round}a${round} ${round} 0 0 1 ${round} ${round}V${side - round}a${round} ${round} 0 0 1 ${-round} ${round}H${edge + round}a${round} ${round} 0 0 1 ${-round} ${-round}V${edge + round}a${round} ${round} 0 0 1 ${round} ${-round}Z`;
  };
  return path(inset, corner) + path(hole, holeCorner);
}

/** An open frame with golden caps; planks are tiled behind it. */
function windowFrame(): Drawing {
  const cap = (
    x: number,
    y: number,
  ) => `<g transform="translate(${x < 0 ? 160 : 0} ${y < 0 ? 160 : 0}) scale(${x} ${y})">
    <path d="M1 56V33A32 32 0 0 1 33 1H56Q60 12 52 21H36A15 15 0 0 0 21 36V52Q12 60 1 56Z" fill="url(#${y > 0 ? 'gold' : 'goldTurned'})" stroke="#7a3d06" stroke-width="2.5"/>
    <circle cx="17" cy="17" r="6" fill="#fff3b0" stroke="#a55f0b" stroke-width="2"/></g>`;
  const layer = (path: string, fill: string) => `<path fill-rule="evenodd" d="${path}" fill="${fill}"/>`;
  return {
    width: 160,
    height: 160,
    body:
      layer(ring(1, 33, 20, 16), bark) +
      layer(ring(3.5, 30, 18, 17), 'url(#beam)') +
      layer(ring(5.5, 28, 7.5, 26), '#f6bf80') +
      layer(ring(14, 21, 18.5, 17), 'url(#gold)') +
      cap(1, 1) +
      cap(-1, 1) +
      cap(1, -1) +
      cap(-1, -1),
    defs: vertical('beam', '#c98345', '#9c5a28', '#7c431b'),
    slice: even(64),
  };
}

/** Planks repeat in both directions; the grain is stretched noise. */
function planks(): Drawing {
  const plank = (
    top: number,
    shade: number,
  ) => `<g transform="translate(0 ${top})"><rect width="256" height="64" fill="#8f5427"/>
    <rect width="256" height="64" fill="#5a2f10" fill-opacity="${shade}"/><rect y="2" width="256" height="2.5" fill="#e3a763" fill-opacity=".6"/>
    <rect y="61" width="256" height="3" fill="#45220c"/></g>`;
  return {
    width: 256,
    height: 256,
    body: `${plank(0, 0.1)}${plank(64, 0)}${plank(128, 0.16)}${plank(192, 0.05)}<rect width="256" height="256" filter="url(#grain)" opacity=".55"/>`,
    defs: `<filter id="grain" x="0" y="0" width="100%" height="100%">
      <feTurbulence type="fractalNoise" baseFrequency=".0078 .14" numOctaves="3" seed="4" stitchTiles="stitch"/>
      <feColorMatrix values="0 0 0 0 .25 0 0 0 0 .11 0 0 0 0 .03 2.2 0 0 0 -.85"/></filter>`,
  };
}

/** The title hangs over the frame's upper edge. */
const plaque = (top: string, middle: string, bottom: string, dark: string): Drawing => ({
  width: 300,
  height: 92,
  body: `<path d="M4 24H60V84H4L20 54ZM296 24H240V84H296L280 54Z" fill="${dark}" stroke="#0a1c30" stroke-width="2"/>
    <path d="M4 24H60V32H9ZM296 24H240V32H291Z" fill="${middle}"/>
    <rect x="28" y="4" width="244" height="86" rx="26" fill="#0a1c30" fill-opacity=".45"/>
    <rect x="28" y="1" width="244" height="84" rx="26" fill="#7a3d06"/>
    <rect x="30" y="3" width="240" height="79" rx="24" fill="url(#gold)"/>
    <rect x="37" y="9" width="226" height="66" rx="18" fill="${dark}"/>
    <rect x="38.5" y="11" width="223" height="63" rx="17" fill="url(#sea)"/>
    <path d="M42 27Q42 14 56 14H244Q258 14 258 27Q258 33 250 34Q150 42 50 34Q42 33 42 27Z" fill="#fff" fill-opacity=".24"/>
    ${[50, 250].map(x => `<path d="M${x} 34L${x + 8} 43L${x} 52L${x - 8} 43Z" fill="url(#gold)" stroke="${dark}" stroke-width="1.5"/>`).join('')}`,
  defs: vertical('sea', top, middle, bottom),
  slice: [76, 0, 76, 0],
});

/** Parchment, with a little shade under its upper edge as if let into the wood. */
const parchment: Drawing = {
  width: 140,
  height: 140,
  body: `${box(0, 140, 140, 22, '#43200a')}${box(3, 140, 140, 19, '#e9bd78')}${box(5, 140, 140, 17, 'url(#paper)')}
    <path d="M5 24A17 17 0 0 1 22 5H118A17 17 0 0 1 135 24Q135 13 118 12H22Q5 13 5 24Z" fill="#a86a2c" fill-opacity=".35"/>`,
  defs: vertical('paper', '#fbe9c0', '#f8e2b2', '#f3d7a0'),
  slice: even(32),
};

/** A sunk area on parchment, for groups of facts and empty places. */
const well: Drawing = {
  width: 80,
  height: 80,
  body: `${box(0, 80, 80, 16, '#d3a565')}${box(2, 80, 80, 14, 'url(#sunk)')}
    <path d="M2 17A14 14 0 0 1 16 2H64A14 14 0 0 1 78 17Q76 8 64 7H16Q4 8 2 17Z" fill="#a86a2c" fill-opacity=".35"/>`,
  defs: vertical('sunk', '#e8c78d', '#efd3a0'),
  slice: even(24),
};

/** A raised card, for one row of a list. */
export const card = (rim: string, lip: string, top: string, bottom: string): Drawing => ({
  width: 96,
  height: 96,
  body: `<rect x="1" y="4" width="94" height="92" rx="20" fill="${lip}"/><rect x="1" y="1" width="94" height="90" rx="20" fill="${rim}"/>
    <rect x="4" y="4" width="88" height="84" rx="17" fill="url(#card)"/>
    <rect x="5.5" y="5.5" width="85" height="81" rx="15.5" fill="none" stroke="#fff" stroke-opacity=".8" stroke-width="2"/>`,
  defs: vertical('card', top, bottom),
  slice: even(28),
});

/** A flat row on parchment; two shades take turns in a list. */
const stripe = (fill: string, rim: string): Drawing => ({
  width: 48,
  height: 48,
  body: box(0, 48, 48, 12, rim) + box(1.5, 48, 48, 10.5, fill),
  slice: even(16),
});

const shadow: Drawing = {
  width: 200,
  height: 200,
  body: '<rect x="26" y="34" width="148" height="148" rx="36" fill="#04101f" fill-opacity=".6" filter="url(#soft)"/>',
  defs: blur('soft', 9),
  slice: even(80),
};

/** The bar at the head of a full screen window. */
const header: Drawing = {
  width: 80,
  height: 92,
  body: `<rect width="80" height="92" fill="url(#beam)"/><rect y="80" width="80" height="3" fill="${bark}"/>
    <rect y="83" width="80" height="6" fill="url(#gold)"/><rect y="89" width="80" height="3" fill="${bark}"/>`,
  defs: vertical('beam', '#a9683a', '#7a431b'),
  slice: [10, 10, 10, 20],
};

/** The bar at its foot, from which the tabs hang. */
const dock: Drawing = {
  width: 80,
  height: 120,
  body: `<rect width="80" height="120" fill="url(#beam)"/><rect width="80" height="3" fill="${bark}"/>
    <rect y="3" width="80" height="6" fill="url(#gold)"/><rect y="9" width="80" height="3" fill="${bark}" fill-opacity=".8"/>`,
  defs: vertical('beam', '#9c5a28', '#6d3a16'),
  slice: [10, 20, 10, 10],
};

/** A dark plate with a golden line, for tips over the world. */
const plate: Drawing = {
  width: 100,
  height: 80,
  body: box(0, 100, 80, 22, '#e5a03a') + box(2.5, 100, 80, 20, 'url(#night)'),
  defs: vertical('night', '#4b2c16', '#27150a'),
  slice: even(28),
};

/** Dark and half transparent: chat lines, names, anything over the world that should not weigh. */
const smoke = (corner: number, opacity: number): Drawing => ({
  width: 2 * corner + 16,
  height: 2 * corner + 16,
  body: box(0, 2 * corner + 16, 2 * corner + 16, corner, '#12233a', `fill-opacity="${opacity}"`),
  slice: even(corner + 2),
});

/** A speech bubble without its pointer. */
const bubble = (rim: string, fill: string): Drawing => ({
  width: 64,
  height: 64,
  body: `<rect y="2" width="64" height="62" rx="20" fill="#2b1407" fill-opacity=".25"/>${box(0, 64, 61, 20, rim)}${box(2.5, 64, 61, 17.5, fill)}`,
  slice: even(26),
});

export const frames: Drawings = inFolder('ui/jgg', {
  window: windowFrame(),
  planks: planks(),
  shadow,
  plaque: plaque('#5cc0f5', '#2a86d4', '#1a5fae', '#0c3a68'),
  parchment,
  well,
  card: card('#dcae6b', '#b47f3f', '#fffaea', '#fdeec9'),
  'card-on': card('#ff9d1c', '#b35407', '#fffbe0', '#ffe9a0'),
  'card-disabled': card('#c9b18c', '#a68d68', '#efe3ca', '#e4d4b4'),
  'row-light': stripe('#fdf3d6', '#e6c890'),
  'row-dark': stripe('#f3dcae', '#ddb87c'),
  'row-own': stripe('#d9f3b4', '#8fc24e'),
  header,
  dock,
  /** Calm water from edge to edge, behind what matters most in a list; rows of it join without a seam. */
  'sea-row': {
    width: 720,
    height: 64,
    body: `<rect width="720" height="64" fill="url(#water)"/>${[
      [60, 12],
      [250, 44],
      [470, 20],
      [640, 50],
      [150, 58],
      [380, 6],
    ]
      .map(
        ([x, y]) =>
          `<path d="M${x} ${y}q14 -7 28 0t28 0" fill="none" stroke="#bfeaff" stroke-opacity=".16" stroke-width="3" stroke-linecap="round"/>`,
      )
      .join('')}`,
    defs: horizontal('water', '#145a9f', '#2684cf', '#3a9de2', '#2684cf', '#145a9f'),
  },
  /** A golden edge between two grounds. */
  'gold-line': {
    width: 40,
    height: 12,
    body: `<rect width="40" height="12" fill="${bark}"/><rect y="3" width="40" height="6" fill="url(#gold)"/>`,
    slice: [4, 0, 4, 0],
  },
  plate,
  smoke: smoke(18, 0.62),
  veil: { width: 8, height: 8, body: '<rect width="8" height="8" fill="#0b1c33"/>', slice: even(3) },
  bubble: bubble('#c8975a', '#fffaf0'),
  'bubble-own': bubble('#6fa83a', '#e6f9c9'),
  /** A floating tip: it fades out at both ends. What lies below must not be read through it. */
  toast: {
    width: 400,
    height: 72,
    body: '<rect width="400" height="72" fill="url(#fade)"/>',
    defs: horizontal('fade', '#12233a/0', '#12233a/.62', '#12233a/.82', '#12233a/.62', '#12233a/0'),
    slice: [110, 10, 110, 10],
  },
  line: {
    width: 80,
    height: 4,
    body: '<rect width="80" height="2" fill="#c8975a" fill-opacity=".7"/><rect y="2" width="80" height="2" fill="#fff" fill-opacity=".5"/>',
    slice: [8, 0, 8, 0],
  },
});
