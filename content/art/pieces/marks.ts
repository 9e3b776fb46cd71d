// Small signs that sit on other pieces: dots, tags, stars, locks, arrows; and the ribbons that announce.
import { qualities, quality } from '../../theme/tokens';
import { at, blur, box, type Drawing, type Drawings, inFolder, repeat, sign, vertical } from '../drawing';

const starShape =
  'M32 4Q35 4 37 8L43 21L57 23Q62 24 61 28Q61 30 58 33L48 43L50 57Q51 62 47 62Q45 62 43 61L32 55L21 61Q17 63 15 61Q13 60 14 57L16 43L6 33Q2 29 3 26Q4 24 7 23L21 21L27 8Q29 4 32 4Z';

const star = (light: string, middle: string, dark: string, rim: string): Drawing => ({
  width: 64,
  height: 68,
  body: `<path d="${starShape}" transform="translate(0 3)" fill="#6b2c02" fill-opacity=".6"/><path d="${starShape}" fill="url(#sun)" stroke="${rim}" stroke-width="3"/>
    <path d="M32 10L38 24L52 26Q42 34 32 33Q22 34 12 26L26 24Z" fill="#fff" fill-opacity=".55"/>`,
  defs: vertical('sun', light, middle, dark),
});

/** A stroke with a darker one round it. */
const outlined = (path: string, fill: string, edge: string, width: number, more = 4) =>
  [edge, fill]
    .map(
      (stroke, index) =>
        `<path d="${path}" fill="none" stroke="${stroke}" stroke-width="${index ? width : width + more}" stroke-linecap="round" stroke-linejoin="round"/>`,
    )
    .join('');

const bead = (size: number, rim: string, light: string, dark: string): Drawing => {
  const middle = size / 2;
  return {
    width: size,
    height: size,
    body: `<circle cx="${middle}" cy="${middle}" r="${middle - 1}" fill="${rim}"/><circle cx="${middle}" cy="${middle}" r="${middle - 3.5}" fill="url(#lit)"/>
      <ellipse cx="${middle - size * 0.08}" cy="${middle - size * 0.13}" rx="${size * 0.15}" ry="${size * 0.1}" fill="#fff" fill-opacity=".7"/>`,
    defs: vertical('lit', light, dark),
  };
};

const footShape = 'M0 0H60V54A12 12 0 0 1 48 66H12A12 12 0 0 1 0 54Z';

/** With a colour, the shadow takes on something of it. */
const cardFoot = (colour = '#1d0d04'): Drawing => ({
  width: 60,
  height: 66,
  body: `<path d="${footShape}" fill="url(#tint)"/><path d="${footShape}" fill="url(#fade)"/>`,
  defs:
    vertical('tint', `${colour}/0`, `${colour}/.5`, `${colour}/.9`) +
    vertical('fade', '#1d0d04/0', '#1d0d04/.4', '#1d0d04/.5'),
  slice: [20, 0, 20, 0],
});

const redDot = (inner: string): Drawing => ({
  width: 28,
  height: 28,
  body: `<circle cx="14" cy="15" r="12.5" fill="#5c0808" fill-opacity=".6"/><circle cx="14" cy="13.5" r="12.5" fill="#fff"/><circle cx="14" cy="13.5" r="9.5" fill="url(#hot)"/>
    <ellipse cx="12" cy="9.500" rx="5" ry="2.800" fill="#fff" fill-opacity=".45"/>${inner}`,
  defs: vertical('hot', '#ff7a5c', '#e01f2d'),
});

/** A tag that sticks out of a corner; its text is set by the screen. */
const tag = (rim: string, light: string, dark: string): Drawing => ({
  width: 74,
  height: 34,
  body: `<path d="M2 2H72L64 17L72 32H2Z" fill="${rim}"/><path d="M2 2H69L61.5 16L69 29H2Z" fill="url(#hot)"/><path d="M2 2H69L67 7H2Z" fill="#fff" fill-opacity=".35"/>`,
  defs: vertical('hot', light, dark),
  slice: [8, 0, 20, 0],
});

const arrow = (light: string, dark: string, rim: string, angle = 0): Drawing => ({
  width: 30,
  height: 34,
  body: `<g transform="rotate(${angle} 15 17)"><path d="M15 2L28 17H20V32H10V17H2Z" fill="url(#grow)" stroke="${rim}" stroke-width="3" stroke-linejoin="round"/></g>`,
  defs: vertical('grow', light, dark),
});

/** A gilded arrow that says: there is more this way. */
const golden = (path: string, width: number, height: number): Drawing => ({
  width,
  height,
  body: `${outlined(path, '#ffd23f', '#4a2308', 8, 6)}<path d="${path}" fill="none" stroke="#fff3a8" stroke-width="2.5" stroke-linecap="round" stroke-linejoin="round" transform="translate(-.500 -2)"/>`,
});

const padlock = (shackle: string): Drawing => ({
  width: 48,
  height: 56,
  body: `<path d="${shackle}" fill="none" stroke="#4d5564" stroke-width="10"/><path d="${shackle}" fill="none" stroke="#dfe6f2" stroke-width="5.5"/>
    <rect x="4" y="25" width="40" height="30" rx="9" fill="#7a3d06"/><rect x="6.5" y="27" width="35" height="25" rx="7" fill="url(#gold)"/>
    <circle cx="24" cy="37" r="4" fill="#6b3406"/><path d="M22.5 37H25.5L27 46H21Z" fill="#6b3406"/>`,
});

/** A ribbon for headlines, bent upwards. */
const ribbon = (light: string, middle: string, dark: string, rim: string): Drawing => ({
  width: 620,
  height: 150,
  body: `<path d="M6 44H150V138H6L38 91ZM614 44H470V138H614L582 91Z" fill="url(#tail)" stroke="${rim}" stroke-width="3"/>
    <path d="M82 118L150 138V118ZM538 118L470 138V118Z" fill="${rim}"/>
    <path d="M82 20Q310 -8 538 20V118Q310 90 82 118Z" fill="url(#cloth)" stroke="${rim}" stroke-width="3"/>
    <path d="M85 29Q310 1 535 29V36Q310 8 85 36ZM85 102Q310 74 535 102V109Q310 81 85 109Z" fill="url(#gold)"/>
    <path d="M87 40Q310 12 533 40V62Q310 34 87 62Z" fill="#fff" fill-opacity=".16"/>`,
  defs: vertical('cloth', light, middle, dark) + vertical('tail', dark, rim),
});

/** The same, straight and small; it can be stretched. */
const band = (light: string, dark: string, rim: string): Drawing => ({
  width: 160,
  height: 52,
  body: `<path d="M2 12H34V50H2L13 31ZM158 12H126V50H158L147 31Z" fill="${dark}" stroke="${rim}" stroke-width="2"/><path d="M22 42L34 50V42ZM138 42L126 50V42Z" fill="${rim}"/>
    <rect x="22" y="2" width="116" height="40" rx="3" fill="url(#cloth)" stroke="${rim}" stroke-width="2"/><path d="M23 7H137V9.500H23ZM23 35H137V37.500H23Z" fill="#ffd56b"/>`,
  defs: vertical('cloth', light, dark),
  slice: [42, 0, 42, 0],
});

/** An ink stamp: sold out, done, won. Its text is set by the screen. */
const stamp = (ink: string): Drawing => ({
  width: 140,
  height: 54,
  body: `<rect x="3" y="3" width="134" height="48" rx="10" fill="#fff4dc" fill-opacity=".85" stroke="${ink}" stroke-width="4"/>
    <rect x="9" y="9" width="122" height="36" rx="6" fill="none" stroke="${ink}" stroke-width="1.5"/>`,
  slice: [16, 16, 16, 16],
});

/** A wax seal with a sign. */
const seal = (light: string, dark: string, rim: string, mark: string): Drawing => ({
  width: 72,
  height: 72,
  body: `<g transform="translate(36 36)">${repeat(12, index => `<circle cx="${(28 * Math.cos((index * Math.PI) / 6)).toFixed(1)}" cy="${(28 * Math.sin((index * Math.PI) / 6)).toFixed(1)}" r="${7 + (index % 3)}" fill="${rim}"/>`)}
    <circle r="30" fill="url(#wax)"/><circle r="22" fill="none" stroke="${rim}" stroke-opacity=".5" stroke-width="3"/>${mark}</g>`,
  defs: vertical('wax', light, dark),
});

const skull =
  '<path d="M-13 9L13 19M13 9L-13 19" stroke="#fff" stroke-width="4" stroke-linecap="round"/><path d="M-10 0A10 10 0 1 1 10 0Q10 5 6 7V11H-6V7Q-10 5 -10 0Z" fill="#fff"/><circle cx="-4" r="3" fill="#2a2238"/><circle cx="4" r="3" fill="#2a2238"/>';

/** First, second, third: a medal on a ribbon, its number drawn as strokes so that it fits every language. */
const medal = (place: 1 | 2 | 3): Drawing => {
  const [light, middle, dark, rim] = [
    ['#fff6b0', '#ffcf45', '#e28f16', '#8f4706'],
    ['#ffffff', '#cfdbe8', '#8ea3ba', '#4d6178'],
    ['#ffdcb8', '#e09a5c', '#a85f28', '#6b3410'],
  ][place - 1];
  const digit = [
    'M-5 -9L1 -13V12',
    'M-7 -7Q-6 -13 0 -13Q7 -13 7 -6Q7 -1 -7 12H8',
    'M-7 -11Q-3 -14 1 -13Q7 -12 6 -6Q5 -1 -1 -1Q7 0 7 6Q6 13 -1 12Q-6 12 -8 9',
  ][place - 1];
  return {
    width: 64,
    height: 72,
    body: `<path d="M14 2H30L36 30H22ZM50 2H34L28 30H42Z" fill="#d2302f" stroke="#7a1313" stroke-width="2"/>
      <circle cx="32" cy="45" r="25" fill="${rim}"/><circle cx="32" cy="44" r="23" fill="url(#metal)"/><circle cx="32" cy="44" r="17" fill="${middle}" stroke="${dark}" stroke-width="2"/>
      ${at(32, 44.5, outlined(digit, '#fff', rim, 5, 5))}`,
    defs: vertical('metal', light, middle, dark),
  };
};

export const marks: Drawings = inFolder('ui/gg', {
  /** Sits on dialogs that ask something. */
  parrot: { width: 104, height: 104, body: sign('🦜', 2, 2, 100) },
  star: star('#fff6a0', '#ffcb2e', '#f5901a', '#9c4a05'),
  'star-off': {
    width: 64,
    height: 68,
    body: `<path d="${starShape}" fill="#5e3a1e" fill-opacity=".55" stroke="#3c1f0b" stroke-opacity=".6" stroke-width="3"/>`,
  },
  dot: redDot(''),
  'dot-call': redDot(
    '<rect x="12" y="6.500" width="4" height="9" rx="2" fill="#fff"/><circle cx="14" cy="18.500" r="2.200" fill="#fff"/>',
  ),
  online: bead(24, '#123f10', '#c9ff7a', '#4fc226'),
  busy: bead(24, '#6b2c02', '#ffe08a', '#f5901a'),
  full: bead(24, '#5c0808', '#ffa08a', '#e01f2d'),
  offline: bead(24, '#3b3f47', '#d5d9e0', '#858c99'),
  'page-dot': bead(18, '#8a5320', '#e8c78d', '#b98a4c'),
  'page-dot-on': bead(18, '#8f4706', '#fff3a0', '#ffb92e'),
  more: { width: 20, height: 28, body: outlined('M5 5L14 14L5 23', '#ffd23f', '#4a2308', 5) },
  'arrow-right': golden('M12 10L26 26L12 42', 38, 52),
  'arrow-left': golden('M26 10L12 26L26 42', 38, 52),
  'arrow-down': golden('M10 12L26 26L42 12', 52, 38),
  up: arrow('#c9ff7a', '#4fb526', '#1c5a10'),
  down: arrow('#d2302f', '#ff9a82', '#7a1313', 180),
  pointer: {
    width: 44,
    height: 26,
    body: '<path d="M2 26L20 4Q22 2 24 4L42 26Z" fill="#ff9d1c"/><path d="M7 26L22 8L37 26Z" fill="#fffbe0"/>',
  },
  'bubble-pointer': {
    width: 22,
    height: 26,
    body: '<path d="M22 0L2 22Q1 24 4 24Q14 23 22 18Z" fill="#c8975a"/><path d="M22 4L6 21Q15 20 22 15.500Z" fill="#fffaf0"/>',
  },
  /** Below the bubble, over the head of who speaks. */
  'bubble-tail': {
    width: 40,
    height: 30,
    body: '<path d="M2 0H38L21 28Q20 30 19 28Z" fill="#c8975a"/><path d="M7 0H33L20 23Z" fill="#fffaf0"/>',
  },
  film: { width: 48, height: 48, body: sign('🎬', 0, 0, 48) },
  lock: padlock('M13 28V17A11 11 0 0 1 35 17V28'),
  unlocked: padlock('M13 28V15A11 11 0 0 1 33 10'),
  tag: tag('#7a1313', '#ff8c6a', '#d92a2d'),
  'tag-new': tag('#1c5a10', '#a6ec5c', '#3f9e1f'),
  'tag-hot': tag('#8f4706', '#ffd76a', '#f0841a'),
  'tag-blue': tag('#0f4178', '#7fd3fa', '#1f74c4'),
  ribbon: ribbon('#ff7a5e', '#e83a3c', '#b81d2b', '#5c0a10'),
  'ribbon-blue': ribbon('#7fd3fa', '#2f8fe0', '#1a5fae', '#0c2f55'),
  'ribbon-grey': ribbon('#c9d0da', '#8b95a5', '#5d6878', '#2c333d'),
  band: band('#f4584f', '#b51f2c', '#5c0a10'),
  'band-blue': band('#5cc0f5', '#1d6ec0', '#0c2f55'),
  'band-green': band('#9ce05a', '#3f9420', '#1c5a10'),
  'band-gold': band('#ffe07a', '#ee9a1c', '#8f4706'),
  stamp: stamp('#b5361f'),
  'stamp-green': stamp('#2c8a1c'),
  seal: seal('#ff6a55', '#b51f2c', '#8a1220', at(0, 1, skull, 0.95)),
  'seal-green': seal('#9ce05a', '#3f9420', '#256b12', outlined('M-11 1L-3 9L12 -8', '#fff', '#256b12', 6, 4)),
  /** In a medal that waits for a skill, and around one whose skill is in use. */
  'skill-place': {
    width: 74,
    height: 74,
    body: `<circle cx="37" cy="37" r="36" fill="#0b2a4a" fill-opacity=".55"/>`,
  },
  'skill-ring': {
    width: 112,
    height: 112,
    body: `<circle cx="56" cy="56" r="50" fill="none" stroke="#fff3a8" stroke-width="10" stroke-opacity=".55"/><circle cx="56" cy="56" r="50" fill="none" stroke="#ffce45" stroke-width="5"/>`,
  },
  'medal-1': medal(1),
  'medal-2': medal(2),
  'medal-3': medal(3),
  /** The dark foot of a hero's card, on which his numbers stand; it fades into the picture. */
  'card-foot': cardFoot(),
  ...Object.fromEntries(qualities.map((name, index) => [`foot-0${index + 1}`, cardFoot(quality[name].dark)])),
  hand: {
    width: 92,
    height: 92,
    body: `<g filter="url(#drop)">${sign('👆', 8, 4, 78, 'transform="rotate(-24 46 46)"')}</g>`,
    defs:
      blur('none', 0.01) +
      '<filter id="drop"><feDropShadow dx="0" dy="3" stdDeviation="2" flood-color="#2b1407" flood-opacity=".6"/></filter>',
  },
  frame: {
    width: 96,
    height: 96,
    body: `${box(2, 96, 96, 18, 'none', 'stroke="#7a3d06" stroke-width="4"')}${box(4, 96, 96, 16, 'none', 'stroke="url(#gold)" stroke-width="4"')}`,
    slice: [28, 28, 28, 28],
  },
});
