// The arena: its stands, the crests of its leagues, and the two sides that meet.
import {
  at,
  blur,
  type Drawing,
  type Drawings,
  horizontal,
  inFolder,
  repeat,
  round,
  sign,
  vertical,
  words,
} from '../drawing';

interface Metal {
  light: string;
  middle: string;
  dark: string;
  rim: string;
  gem: [string, string];
}

/** A shield between wings, with crossed blades and the league's stone. */
function crest({ light, middle, dark, rim, gem }: Metal): Drawing {
  const feathers = ['M86 92Q40 70 8 24Q4 60 26 88Q14 86 10 84Q18 112 42 124Q34 126 30 126Q48 150 88 146Z'];
  const wing = feathers
    .map(path => `<path d="${path}" fill="url(#metal)" stroke="${rim}" stroke-width="5" stroke-linejoin="round"/>`)
    .join('');
  const lines = `<path d="M26 88Q52 104 84 108M42 124Q62 130 86 128" fill="none" stroke="${rim}" stroke-opacity=".6" stroke-width="3.500" stroke-linecap="round"/><path d="M14 36Q40 76 84 96" fill="none" stroke="#fff" stroke-opacity=".6" stroke-width="4" stroke-linecap="round"/>`;
  const shield = 'M130 34Q164 54 198 52Q204 138 130 186Q56 138 62 52Q96 54 130 34Z';
  return {
    width: 260,
    height: 210,
    body: `<g><g>${wing}${lines}</g><g transform="translate(260 0) scale(-1 1)">${wing}${lines}</g></g>
      <path d="${shield}" transform="translate(0 6)" fill="#2b1407" fill-opacity=".4"/><path d="${shield}" fill="url(#metal)" stroke="${rim}" stroke-width="6" stroke-linejoin="round"/>
      ${at(130, 112, `<path d="${shield}" transform="translate(-130 -110)" fill="url(#field)" stroke="${rim}" stroke-width="4" stroke-linejoin="round"/>`, 0.78)}
      ${sign('⚔️', 84, 60, 92)}
      ${at(130, 28, `<path d="M0 -26L24 -6L0 26L-24 -6Z" fill="url(#gem)" stroke="${rim}" stroke-width="5" stroke-linejoin="round"/><path d="M0 -21L18 -6H-18Z" fill="#fff" fill-opacity=".5"/>`)}`,
    defs: vertical('metal', light, middle, dark) + vertical('field', '#3b7fd0', '#17408a') + vertical('gem', ...gem),
  };
}

/** Half of the screen that slides in with one of the two who meet. */
const side = (light: string, middle: string, dark: string, path: string, edge: string): Drawing => ({
  width: 720,
  height: 330,
  body: `<path d="${path}" fill="url(#side)"/><path d="${path}" fill="url(#shine)"/>${repeat(9, index => `<path d="M${index * 96 - 40} 330L${index * 96 + 60} 0h26L${index * 96 - 14} 330Z" fill="#fff" fill-opacity=".05"/>`)}${edge}`,
  defs: vertical('side', light, middle, dark) + horizontal('shine', '#ffffff/.0', '#ffffff/.18', '#ffffff/0'),
});

const goldEdge = (from: string, to: string) =>
  `<path d="M${from}L${to}" stroke="#7a3d06" stroke-width="14"/><path d="M${from}L${to}" stroke="#ffce45" stroke-width="8"/><path d="M${from}L${to}" stroke="#fff3a8" stroke-width="2.500" transform="translate(0 -2)"/>`;

const lettering = (fill: string, stroke: string, width: number) =>
  words(
    'VS',
    150,
    `fill="${fill}" stroke="${stroke}" stroke-width="${width}" stroke-linejoin="round" paint-order="stroke"`,
  );

const versus: Drawing = {
  width: 280,
  height: 200,
  body: `${at(140, 156, lettering('#5c0a10', '#5c0a10', 30), 1, -6)}${at(140, 152, lettering('#fff', '#ffffff', 14), 1, -6)}${at(140, 152, lettering('url(#fire)', '#d2302f', 3), 1, -6)}`,
  defs: vertical('fire', '#fff3a8', '#ffb92e', '#f2621a'),
};

export const arena: Drawings = inFolder('ui/arena', {
  'crest-bronze': crest({
    light: '#ffdcb8',
    middle: '#e09a5c',
    dark: '#a85f28',
    rim: '#5f2f0e',
    gem: ['#c9ff7a', '#3f9e1f'],
  }),
  'crest-silver': crest({
    light: '#ffffff',
    middle: '#cfdbe8',
    dark: '#8ea3ba',
    rim: '#3f5166',
    gem: ['#a9e2ff', '#1b6fc4'],
  }),
  'crest-gold': crest({
    light: '#fff6b0',
    middle: '#ffcf45',
    dark: '#e28f16',
    rim: '#7a3d06',
    gem: ['#ffb199', '#d2302f'],
  }),
  'crest-emerald': crest({
    light: '#c9ffd9',
    middle: '#4fd08a',
    dark: '#1f8a55',
    rim: '#0d4a2c',
    gem: ['#fff3a8', '#e28f16'],
  }),
  'crest-amethyst': crest({
    light: '#f0d4ff',
    middle: '#b56cf0',
    dark: '#7231b0',
    rim: '#3b1466',
    gem: ['#a5e8ff', '#1b6fc4'],
  }),
  'crest-ruby': crest({
    light: '#ffd0c4',
    middle: '#f0523f',
    dark: '#a81f2c',
    rim: '#5c0a10',
    gem: ['#fff3a8', '#ffb92e'],
  }),
  'crest-sea': crest({
    light: '#fffbe0',
    middle: '#7fe3ff',
    dark: '#2a86d4',
    rim: '#7a3d06',
    gem: ['#ffffff', '#ffce45'],
  }),
  'side-own': side('#5cc0f5', '#2a86d4', '#164f98', 'M0 0H720V330H0Z', goldEdge('0 6', '720 6')),
  'side-other': side(
    '#ff8a6c',
    '#d93a3a',
    '#8f1624',
    'M0 88L720 8V330H0Z',
    goldEdge('-10 89', '730 7') + goldEdge('0 323', '720 323'),
  ),
  versus,
});

const flag = (x: number, y: number, colour: string) =>
  `<path d="M${x} ${y}V${y + 92}" stroke="#6b3c14" stroke-width="6"/><path d="M${x + 3} ${y + 4}Q${x + 26} ${y - 8} ${x + 46} ${y + 6}T${x + 84} ${y + 4}L${x + 70} ${y + 24}L${x + 84} ${y + 44}Q${x + 62} ${y + 54} ${x + 46} ${y + 44}T${x + 3} ${y + 44}Z" fill="${colour}" stroke="#3c1f0b" stroke-opacity=".35" stroke-width="2"/>`;

const people = ['#ff8a6c', '#ffd76a', '#7fd3fa', '#a6ec5c', '#d7a3ff', '#fff6dc', '#ff9ec6'];

/** Row upon row of guests, far away and a little blurred. */
const guests = (y: number, size: number, shift: number) =>
  repeat(Math.ceil(760 / (size * 1.7)), index => {
    const x = index * size * 1.7 + shift - 12;
    const lift = Math.round(34 * ((x - 360) / 360) ** 2);
    const top = y - lift + ((index * 7) % 5);
    return `<circle cx="${x.toFixed(0)}" cy="${top + size * 1.15}" r="${size * 0.78}" fill="${people[(index * 5 + shift) % 7]}"/><circle cx="${x.toFixed(0)}" cy="${top}" r="${size * 0.55}" fill="${['#f5c9a0', '#c98a5c', '#8a5a3a', '#ffdcc0'][(index * 3 + shift) % 4]}"/>`;
  });

/** A ring of sand under a bright sky; the lower third is sand and may be covered. */
export const arenaStands: Drawing = {
  width: 720,
  height: 1280,
  body: `<rect width="720" height="1280" fill="url(#sky)"/><circle cx="360" cy="260" r="380" fill="url(#halo)"/>
    ${flag(36, 196, '#e0403c')}${flag(190, 232, '#3fb2f4')}${flag(446, 232, '#ffc935')}${flag(600, 196, '#66c53a')}
    <path d="M0 270Q360 340 720 270V640H0Z" fill="#7c431b"/><path d="M0 276Q360 346 720 276V640H0Z" fill="url(#stand)"/>
    <g filter="url(#far)">${guests(330, 13, 3)}${guests(374, 14, 14)}${guests(420, 15, 5)}${guests(470, 16, 18)}</g><path d="M0 270Q360 340 720 270V480Q360 558 0 480Z" fill="url(#depth)"/>
    <path d="M0 470Q360 548 720 470V640H0Z" fill="#43200a"/><path d="M0 476Q360 554 720 476V640H0Z" fill="url(#wall)"/><path d="M0 482Q360 560 720 482V490Q360 568 0 490Z" fill="url(#gold)"/>
    ${repeat(2, index => {
      const x = 40 + index * 640;
      const y = 566 - 62 * ((x - 360) / 360) ** 2;
      return `<path d="M${x - 22} ${y - 26}h44v40l-22 16l-22 -16Z" fill="#2a86d4" stroke="#ffce45" stroke-width="3"/>`;
    })}
    <path d="M0 580Q360 660 720 580V1280H0Z" fill="#c98f4a"/><path d="M0 590Q360 670 720 590V1280H0Z" fill="url(#sand)"/>
    <ellipse cx="360" cy="880" rx="330" ry="150" fill="none" stroke="#fff6dc" stroke-opacity=".55" stroke-width="9"/>
    ${repeat(50, index => `<circle cx="${(index * 277) % 720}" cy="${670 + ((index * 191) % 587)}" r="${1.5 + (index % 3)}" fill="#b98442" fill-opacity=".45"/>`)}`,
  defs:
    vertical('sky', '#2f8fe0', '#8fd8f8', '#e2f8ff', '#e2f8ff', '#e2f8ff') +
    vertical('stand', '#a5662f', '#6d3a16') +
    vertical('depth', '#2b1407/.5', '#2b1407/.12', '#2b1407/0') +
    blur('far', 0.9) +
    vertical('wall', '#c98345', '#7c431b') +
    vertical('sand', '#ffe9ba', '#f0c884', '#dcab64') +
    round('halo', ['#ffffff/.9', '#f4fbff/.4', '#e8f8ff/0'], 0.5, 0.5),
};
