// The tavern's stage: new heroes are presented here, behind a curtain and under a lamp.
import { type Quality, quality } from '../../theme/tokens';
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
  stops,
  vertical,
} from '../drawing';

/** Velvet in folds, each as wide as `width`. */
const velvet = (id: string, width: number, colours = ['#7a0f22', '#c02437', '#ec5256', '#c02437', '#7a0f22']) =>
  `<linearGradient id="${id}" gradientUnits="userSpaceOnUse" x1="0" y1="0" x2="${width}" y2="0" spreadMethod="repeat">${stops(colours)}</linearGradient>`;

const fringe = (path: string, width: number) =>
  `<path d="${path}" fill="none" stroke="#7a3d06" stroke-width="${width + 5}"/><path d="${path}" fill="none" stroke="#ffce45" stroke-width="${width}"/><path d="${path}" fill="none" stroke="#b56a12" stroke-width="${width - 3}" stroke-dasharray="2.500 5"/>`;

const tassel = (x: number, y: number) =>
  at(
    x,
    y,
    '<path d="M-9 10L-13 46Q0 54 13 46L9 10Z" fill="#e79a1c" stroke="#7a3d06" stroke-width="2.500"/><path d="M-5 14L-7 46M0 14V48M5 14L7 46" stroke="#a55f0b" stroke-width="2"/><circle cy="4" r="11" fill="url(#gold)" stroke="#7a3d06" stroke-width="2.500"/>',
  );

const swags = 4;
const hem = (y: number, depth: number, width = 720) =>
  repeat(swags, index => {
    const [right, left] = [width - (index * width) / swags, width - ((index + 1) * width) / swags];
    return `Q${(right + left) / 2} ${y + depth} ${left} ${y}`;
  });

/** What is left of the raised curtain, from edge to edge. */
const valance: Drawing = {
  width: 720,
  height: 190,
  body: `<path d="M0 0H720V104${hem(104, 92)}Z" fill="#16061d" fill-opacity=".45" transform="translate(0 12)"/><path d="M0 0H720V96${hem(96, 92)}Z" fill="url(#folds)"/>
    <path d="M0 0H720V96${hem(96, 92)}Z" fill="url(#shade)"/>${fringe(`M720 96${hem(96, 92)}`, 11)}${repeat(5, index => tassel(index * 180, 92))}`,
  defs: velvet('folds', 45) + vertical('shade', '#3a0512/.7', '#3a0512/.1', '#3a0512/0'),
};

/** The whole curtain. Raised by 833 it shows what the valance does. */
const curtain: Drawing = {
  width: 720,
  height: 1023,
  body: `<path d="M0 0H720V929${hem(929, 92)}Z" fill="url(#folds)"/><path d="M0 0H720V929${hem(929, 92)}Z" fill="url(#shade)"/>
    ${fringe(`M720 929${hem(929, 92)}`, 11)}${repeat(5, index => tassel(index * 180, 925))}
    <circle cx="360" cy="470" r="120" fill="none" stroke="#ffce45" stroke-width="7"/><circle cx="360" cy="470" r="104" fill="#5a0a1a" fill-opacity=".55"/>${sign('☠️', 290, 400, 140)}`,
  defs: velvet('folds', 45) + vertical('shade', '#3a0512/.35', '#3a0512/0', '#3a0512/.25'),
};

/** It is pulled before the curtain moves. */
const cord: Drawing = {
  width: 44,
  height: 186,
  body: `<path d="M22 0V126" stroke="#7a3d06" stroke-width="9"/><path d="M22 0V126" stroke="#ffce45" stroke-width="5" stroke-dasharray="7 4"/>${tassel(22, 130)}`,
};

/** Held back at the left; turned over for the right. */
const drape: Drawing = {
  width: 150,
  height: 940,
  body: `<path d="M0 0H138Q132 300 62 560Q54 600 60 640Q104 780 108 920Q54 940 0 926Z" fill="url(#folds)" stroke="#4a0714" stroke-width="3"/><path d="M0 0H138Q132 300 62 560Q54 600 60 640Q104 780 108 920Q54 940 0 926Z" fill="url(#shade)"/>
    ${fringe('M138 0Q132 300 62 560', 8)}${fringe('M60 640Q104 780 108 920', 8)}<path d="M0 586Q40 604 74 572L78 612Q40 646 0 630Z" fill="url(#gold)" stroke="#7a3d06" stroke-width="3"/>${tassel(70, 604)}`,
  defs: velvet('folds', 36) + horizontal('shade', '#2a0410/.55', '#2a0410/.1', '#2a0410/0'),
};

/** A ship's lantern and its light, as wide as one and a third cards. */
const lamp: Drawing = {
  width: 318,
  height: 760,
  body: `<path d="M128 92L14 716Q159 776 304 716L190 92Z" fill="url(#cone)" filter="url(#soft)"/><ellipse cx="159" cy="712" rx="142" ry="34" fill="url(#pool)"/>
    <path d="M159 0V26" stroke="#3a1c08" stroke-width="9"/><path d="M159 0V26" stroke="#d9922d" stroke-width="4"/>
    <circle cx="159" cy="86" r="92" fill="url(#halo)"/>
    <path d="M122 56Q124 22 159 20Q194 22 196 56Z" fill="url(#gold)" stroke="#7a3d06" stroke-width="3.500"/><rect x="116" y="54" width="86" height="12" rx="6" fill="url(#gold)" stroke="#7a3d06" stroke-width="3"/>
    <path d="M124 66H194L188 114H130Z" fill="url(#glass)" stroke="#7a3d06" stroke-width="3.500"/><path d="M147 66L149 114M171 66L169 114" stroke="#7a3d06" stroke-width="3"/>
    <rect x="122" y="112" width="74" height="12" rx="6" fill="url(#gold)" stroke="#7a3d06" stroke-width="3"/>`,
  defs:
    vertical('cone', '#fff6c0/.85', '#ffe79a/.42', '#ffdf80/.16') +
    round('pool', ['#fff3b0/.75', '#ffdf80/.3', '#ffdf80/0'], 0.5, 0.5) +
    round('halo', ['#fff8d0/.95', '#ffd968/.45', '#ffd968/0'], 0.5, 0.5) +
    vertical('glass', '#fffef0', '#fff0a0', '#ffc94a') +
    blur('soft', 7),
};

/** Where a hero of the deal stands. */
const card = (name: Quality): Drawing => {
  const { light, middle, dark } = quality[name];
  const [width, height] = [222, 404];
  const edge = (inset: number, corner: number, fill: string, more = '') =>
    `<rect x="${inset}" y="${inset}" width="${width - 2 * inset}" height="${height - 8 - 2 * inset}" rx="${corner}" fill="${fill}" ${more}/>`;
  return {
    width,
    height,
    body: `<rect x="2" y="8" width="${width - 4}" height="${height - 8}" rx="30" fill="#12061d" fill-opacity=".5"/>${edge(1, 30, '#7a3d06')}${edge(4, 27, 'url(#gold)')}${edge(10, 22, dark)}${edge(12, 20, 'url(#ground)')}
      <g fill="#fff" fill-opacity=".16">${repeat(9, index => `<path d="M111 190L${(111 + 260 * Math.cos((index * 40 - 8) / 57.3)).toFixed(1)} ${(190 + 260 * Math.sin((index * 40 - 8) / 57.3)).toFixed(1)}L${(111 + 260 * Math.cos((index * 40 + 8) / 57.3)).toFixed(1)} ${(190 + 260 * Math.sin((index * 40 + 8) / 57.3)).toFixed(1)}Z" clip-path="url(#inside)"/>`)}</g>
      <ellipse cx="111" cy="288" rx="84" ry="22" fill="${dark}" fill-opacity=".55"/><ellipse cx="111" cy="284" rx="78" ry="18" fill="${light}" fill-opacity=".55"/>
      <path d="M12 318Q111 300 210 318V356a20 20 0 0 1 -20 20H32a20 20 0 0 1 -20 -20Z" fill="${dark}"/><path d="M12 318Q111 300 210 318" fill="none" stroke="url(#gold)" stroke-width="4"/>
      <path d="M16 34Q16 16 34 16H188Q206 16 206 34Q206 42 196 44Q111 58 26 44Q16 42 16 34Z" fill="#fff" fill-opacity=".3"/>
      ${[
        [22, 22],
        [200, 22],
        [22, 374],
        [200, 374],
      ]
        .map(([x, y]) => `<circle cx="${x}" cy="${y}" r="8" fill="url(#gold)" stroke="#7a3d06" stroke-width="2.500"/>`)
        .join('')}`,
    defs: `${round('ground', ['#ffffff', light, middle, dark], 0.45, 0.78)}<clipPath id="inside"><rect x="12" y="12" width="198" height="372" rx="20"/></clipPath>`,
  };
};

/** A hero's debris: a small torn card in his colour. */
const shard = (name: Quality): Drawing => {
  const { light, middle, dark } = quality[name];
  return {
    width: 60,
    height: 74,
    body: `<path d="M10 4H50Q56 4 56 10V58L46 66L36 58L26 68L16 60L4 66V10Q4 4 10 4Z" fill="url(#face)" stroke="${dark}" stroke-width="4" stroke-linejoin="round"/>
      <path d="M12 9H48Q51 9 51 12V24Q30 30 9 24V12Q9 9 12 9Z" fill="#fff" fill-opacity=".35"/>${sign('🏴‍☠️', 14, 20, 32)}`,
    defs: vertical('face', light, middle, dark),
  };
};

const shown: Quality[] = ['blue', 'purple', 'orange', 'red'];

/** Those who watch, seen from behind: the lamps on the stage only reach their hats. */
const hats = [
  'M-64 -50Q-42 -72 -32 -96Q0 -126 32 -96Q42 -72 64 -50Q32 -34 0 -40Q-32 -34 -64 -50Z',
  'M-47 -44Q-50 -106 0 -108Q50 -106 47 -44Q0 -32 -47 -44ZM40 -58L76 -76L70 -52L80 -36L42 -46Z',
  'M-78 -46Q-38 -60 -34 -92Q0 -114 34 -92Q38 -60 78 -46Q0 -22 -78 -46Z',
  'M-44 -42Q-48 -100 0 -102Q48 -100 44 -42Q0 -30 -44 -42ZM-44 -66Q-70 -72 -74 -108Q-56 -88 -38 -88ZM44 -66Q70 -72 74 -108Q56 -88 38 -88Z',
];
const cloths = ['red', 'blue', 'gold', 'green'];
const guest = (x: number, y: number, hat: number, cloth: number, scale: number, arm = '') =>
  at(
    x,
    y,
    `${arm}<path d="M-92 140Q-90 12 -34 2H34Q90 12 92 140Z" fill="url(#coat)"/><circle cy="-30" r="46" fill="#3a1f2e"/><path d="${hats[hat]}" fill="url(#${cloths[cloth]})"/>`,
    scale,
  );
const mug =
  '<path d="M50 40Q96 -6 92 -84L62 -86Q64 -30 24 16Z" fill="#5a3140"/><path d="M98 -124H118V-96H98" fill="none" stroke="#8a5a2a" stroke-width="8"/><path d="M52 -138H102V-82H52Z" fill="url(#ale)"/><path d="M46 -132Q44 -152 62 -148Q76 -164 92 -148Q112 -152 108 -132Z" fill="#f3dcb8"/>';
const wave = '<path d="M-50 40Q-98 0 -98 -96Q-84 -120 -68 -96Q-66 -30 -24 16Z" fill="#5a3140"/>';
const crowd: Drawing = {
  width: 720,
  height: 250,
  body:
    guest(214, 150, 3, 3, 0.8) +
    guest(384, 142, 1, 0, 0.8, wave) +
    guest(566, 150, 0, 1, 0.8, mug) +
    guest(62, 196, 0, 0, 1, mug) +
    guest(298, 216, 2, 2, 1.04) +
    guest(478, 212, 1, 1, 1) +
    guest(664, 200, 2, 3, 1, wave) +
    '<rect y="190" width="720" height="60" fill="url(#dark)"/>',
  defs:
    vertical('red', '#d8566a', '#6a1f3a', '#3a1230') +
    vertical('blue', '#6a86d8', '#2c3a80', '#1c1a48') +
    vertical('gold', '#f0b860', '#8a5430', '#4a2430') +
    vertical('green', '#6ab88a', '#2a5a58', '#1a2a40') +
    vertical('coat', '#4a2844', '#1a0b26') +
    vertical('dark', '#1a0b26/0', '#1a0b26') +
    vertical('ale', '#f0a83a', '#8a4a1a'),
};

export const recruit: Drawings = inFolder('ui/lottery', {
  valance,
  curtain,
  cord,
  drape,
  lamp,
  crowd,
  /** Over the cards that the lamp doesn't light. */
  shade: {
    width: 222,
    height: 404,
    body: '<rect x="1" y="1" width="220" height="394" rx="30" fill="#140a2c" fill-opacity=".62"/>',
  },
  ...Object.fromEntries(shown.map(name => [`card-${name}`, card(name)])),
  ...Object.fromEntries(shown.map(name => [`shard-${name}`, shard(name)])),
});

/** The empty stage. */
export const stage: Drawing = {
  width: 720,
  height: 1280,
  body: `<rect width="720" height="1280" fill="url(#wall)"/>${repeat(9, index => `<path d="M${index * 90} 0V850" stroke="#170a2b" stroke-opacity=".55" stroke-width="4"/><path d="M${index * 90 + 4} 0V850" stroke="#8a6ad0" stroke-opacity=".16" stroke-width="2"/>`)}
    <circle cx="360" cy="520" r="460" fill="url(#warm)"/>
    <path d="M0 850H720V1094H0Z" fill="url(#floor)"/>${repeat(13, index => `<path d="M${360 + (index - 6) * 66} 850L${360 + (index - 6) * 132} 1094" stroke="#4a2308" stroke-opacity=".6" stroke-width="3"/>`)}
    <rect y="846" width="720" height="8" fill="#2a1230"/><ellipse cx="360" cy="940" rx="340" ry="76" fill="url(#pool)"/>
    <rect y="1090" width="720" height="62" fill="url(#beam)"/><rect y="1088" width="720" height="5" fill="#351705"/><rect y="1093" width="720" height="8" fill="url(#gold)"/><rect y="1146" width="720" height="6" fill="#351705"/>
    ${repeat(8, index => `<circle cx="${45 + index * 90}" cy="1124" r="34" fill="url(#bulb)"/><circle cx="${45 + index * 90}" cy="1124" r="10" fill="#fffbe0" stroke="#a55f0b" stroke-width="3"/>`)}
    <rect y="1152" width="720" height="128" fill="url(#hall)"/>`,
  defs:
    vertical('wall', '#241145', '#4a2a80', '#6a3a8c') +
    round('warm', ['#ffcf8a/.75', '#ff9a5a/.3', '#ff9a5a/0'], 0.5, 0.5) +
    vertical('floor', '#8a4c25', '#c98345') +
    round('pool', ['#ffe9a8/.7', '#ffe9a8/0'], 0.5, 0.5) +
    vertical('beam', '#a9683a', '#6d3a16') +
    round('bulb', ['#ffe58a/.95', '#ffc94a/.35', '#ffc94a/0'], 0.5, 0.5) +
    vertical('hall', '#3a1c3e', '#1a0b26'),
};
