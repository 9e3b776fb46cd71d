// Buttons and tabs. A piece's other looks are named after it: "-on" when chosen, "-pressed", "-disabled".
import { type ButtonColour, buttonColour, buttonSize } from '../../theme/tokens';
import { type Drawing, type Drawings, inFolder, vertical } from '../drawing';

const button = (colour: ButtonColour, height: number): Drawing => {
  const { light, middle, dark, rim } = buttonColour[colour];
  const width = Math.round(height * 1.6);
  const corner = height * 0.36;
  const face = height - 9;
  return {
    width,
    height,
    body: `<rect x="2" y="6" width="${width - 4}" height="${height - 6}" rx="${corner}" fill="#2b1407" fill-opacity=".4"/>
      <rect x="1" y="1" width="${width - 2}" height="${height - 4}" rx="${corner}" fill="${rim}"/>
      <rect x="3.5" y="3.5" width="${width - 7}" height="${face - 1}" rx="${corner - 2}" fill="url(#face)"/>
      <rect x="5" y="5" width="${width - 10}" height="${face - 4}" rx="${corner - 3.5}" fill="none" stroke="#fff" stroke-opacity=".55" stroke-width="2"/>
      <rect x="10" y="8" width="${width - 20}" height="${face * 0.4}" rx="${Math.min(corner - 6, face * 0.2)}" fill="#fff" fill-opacity=".34"/>`,
    defs: vertical('face', light, middle, dark),
    slice: [Math.ceil(corner) + 4, 0, Math.ceil(corner) + 4, 0],
  };
};

const buttons: Drawings = {};
for (const colour of Object.keys(buttonColour) as ButtonColour[])
  for (const [size, { height }] of Object.entries(buttonSize))
    buttons[`button-${colour}-${size}`] = button(colour, height);

/** A round golden button with a sign. */
const disc = (size: number, face: [string, string], rim: string, path: string, line: number): Drawing => {
  const middle = size / 2;
  const circle = (y: number, less: number, fill: string) =>
    `<circle cx="${middle}" cy="${middle + y}" r="${middle - less}" fill="${fill}"/>`;
  const stroke = (colour: string, width: number) =>
    `<path d="${path}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;
  return {
    width: size,
    height: size,
    body: `${circle(2, 2, '#2b140773')}${circle(-1, 2, rim)}${circle(-1.5, 4, 'url(#gold)')}${circle(-1, 9, rim)}${circle(-1, 10.5, 'url(#face)')}
      <path d="M${size * 0.24} ${size * 0.38}A${size * 0.29} ${size * 0.29} 0 0 1 ${size * 0.76} ${size * 0.38}Q${middle} ${size * 0.28} ${size * 0.24} ${size * 0.38}Z" fill="#fff" fill-opacity=".3"/>
      <g transform="translate(${middle} ${middle - 1})">${stroke(rim, line + 5)}${stroke('#fff', line)}</g>`,
    defs: vertical('face', ...face),
  };
};

/** A small square button with a sign, beside fields and in empty cells. */
const square = (face: [string, string], rim: string, path: string): Drawing => ({
  width: 50,
  height: 50,
  body: `<rect x="1" y="3" width="48" height="47" rx="15" fill="#2b1407" fill-opacity=".4"/><rect x="1" y="1" width="48" height="46" rx="15" fill="${rim}"/>
    <rect x="3.5" y="3.5" width="43" height="40" rx="12.5" fill="url(#face)"/><rect x="7" y="6" width="36" height="15" rx="7.5" fill="#fff" fill-opacity=".35"/>
    <path d="${path}" fill="none" stroke="${rim}" stroke-width="10" stroke-linecap="round" stroke-linejoin="round"/><path d="${path}" fill="none" stroke="#fff" stroke-width="6" stroke-linecap="round" stroke-linejoin="round"/>`,
  defs: vertical('face', ...face),
});

const amber: [string, string] = ['#ffd76a', '#f0921a'];
const amberRim = '#8f4706';

/** A tab that stands on a window's page. */
const tab = (rim: string, face: string, defs: string, shine: string): Drawing => ({
  width: 100,
  height: 70,
  body: `<path d="M2 70V24A22 22 0 0 1 24 2H76A22 22 0 0 1 98 24V70Z" fill="#43200a"/>
    <path d="M4.5 70V24A19 19 0 0 1 24 4.5H76A19 19 0 0 1 95.5 24V70Z" fill="${rim}"/>
    <path d="M9 70V26A16 16 0 0 1 25 10H75A16 16 0 0 1 91 26V70Z" fill="${face}"/>
    <path d="M8.500 28A17 17 0 0 1 25 8.500H75A17 17 0 0 1 91.500 28" fill="none" stroke="${shine}" stroke-width="2.5"/>`,
  defs,
  slice: [30, 30, 30, 10],
});

const woodTab = (top: string, bottom: string, shine: string) =>
  tab('url(#board)', 'url(#board)', vertical('board', top, bottom), shine);

/** A tab of a full screen window hangs from the bar at its foot. */
const hanging = (rim: string, top: string, bottom: string): Drawing => ({
  width: 100,
  height: 92,
  body: `<path d="M2 0H98V66A24 24 0 0 1 74 90H26A24 24 0 0 1 2 66Z" fill="#351705"/>
    <path d="M5 0H95V64A21 21 0 0 1 74 85H26A21 21 0 0 1 5 64Z" fill="${rim}"/><path d="M9 0H91V62A17 17 0 0 1 74 79H26A17 17 0 0 1 9 62Z" fill="url(#face)"/>`,
  defs: vertical('face', top, bottom),
  slice: [30, 10, 30, 34],
});

/** A tab in a column at a window's side. */
const sideTab = (rim: string, top: string, bottom: string): Drawing => ({
  width: 100,
  height: 76,
  body: `<rect x="1" y="4" width="98" height="71" rx="18" fill="#2b1407" fill-opacity=".45"/><rect x="1" y="1" width="98" height="70" rx="18" fill="#43200a"/>
    <rect x="3.5" y="3.5" width="93" height="63" rx="16" fill="${rim}"/><rect x="7" y="7" width="86" height="56" rx="13" fill="url(#face)"/>`,
  defs: vertical('face', top, bottom),
  slice: [26, 26, 26, 30],
});

export const buttonPieces: Drawings = inFolder('ui/gg', {
  ...buttons,
  close: disc(64, ['#ff9a82', '#d42c2c'], '#7a1313', 'M-8 -8L8 8M8 -8L-8 8', 6),
  back: disc(72, ['#7fd3fa', '#1f74c4'], '#0f3f73', 'M5 -12L-8 0L5 12', 7),
  help: disc(56, ['#7fd3fa', '#1f74c4'], '#0f3f73', 'M-6 -6Q-6 -12 0 -12Q7 -12 7 -6Q7 -2 0 1V3M0 10V10.100', 5),
  minus: square(amber, amberRim, 'M16 24H34'),
  plus: square(amber, amberRim, 'M16 24H34M25 15V33'),
  least: square(amber, amberRim, 'M31 15L22 24L31 33M16 15V33'),
  most: square(amber, amberRim, 'M19 15L28 24L19 33M34 15V33'),
  'plus-green': square(['#c9ff7a', '#4fb526'], '#1c5a10', 'M16 24H34M25 15V33'),
  tab: woodTab('#b97438', '#82481d', '#f3bd7d'),
  'tab-on': tab('url(#gold)', 'url(#page)', vertical('page', '#fffbe8', '#fbe9c0'), '#ffffff'),
  'tab-pressed': woodTab('#8d5226', '#6d3a16', '#b97a42'),
  'tab-disabled': woodTab('#8c7a68', '#6b5b4c', '#b5a48f'),
  // Those of functions, whose names are dark until they are chosen.
  'dock-sign': hanging('#c79a5c', '#fff6df', '#f2dcae'),
  'dock-sign-on': hanging('#fff3b8', '#ffdf6b', '#f79a22'),
  'dock-sign-pressed': hanging('#b58545', '#f2dcae', '#e0c48c'),
  'dock-sign-disabled': hanging('#8d8378', '#d8d2ca', '#bdb5aa'),
  'side-tab': sideTab('#6d3a16', '#b97438', '#82481d'),
  'side-tab-on': sideTab('url(#gold)', '#fffbe8', '#fbe9c0'),
  'side-tab-pressed': sideTab('#5a2f10', '#8d5226', '#6d3a16'),
  'side-tab-disabled': sideTab('#5c4f42', '#8c7a68', '#6b5b4c'),
});
