// What players show of themselves: avatars, 96 by 96, in `icon/head/`, and frames to lay over them, 128 by 128.
import { disc } from '../../figures/figure/clay';
import { colours } from '../../figures/figure/colours';
import { hats } from '../../figures/person/hats';
import { at, type Drawing, type Drawings, face, inFolder, repeat, round, sign, stops, vertical } from '../drawing';

type Hat = Exclude<keyof typeof hats, 'crown'>;

/** A head with a hat, on a round ground; it is drawn around the neck, as the figures are. */
const avatar = (head: string, ground: string, hat?: Hat, cloth: string = colours.red): Drawing => ({
  width: 96,
  height: 96,
  body: `<g clip-path="url(#round)"><rect width="96" height="96" fill="url(#ground)"/><circle cx="48" cy="116" r="46" fill="${cloth}"/>
    ${at(48, 76, `<g filter="url(#under)">${face(head, -53.5, -84, 107)}${hat ? hats[hat](cloth) : ''}</g>`, hat === 'chef' || hat === 'wizard' ? 0.58 : hat ? 0.66 : 0.74)}</g>`,
  defs: `${round('ground', ['#ffffff', ground], 0.4, 0.9)}<clipPath id="round"><circle cx="48" cy="48" r="47"/></clipPath>
    <filter id="under" x="-20%" y="-20%" width="140%" height="140%"><feDropShadow dx="0" dy="3" stdDeviation="2" flood-color="#1d0d04" flood-opacity=".35"/></filter>`,
});

const avatars: Drawings = {
  captain: avatar('🧔🏻‍♂️', '#46b3f2', 'tricorn', colours.black),
  rosa: avatar('👩🏻‍🦰', '#7fd8c0', 'bandana', colours.red),
  boatswain: avatar('👨🏿', '#ffc83d', 'bandana', colours.blue),
  goldie: avatar('👱🏻‍♀️', '#b98bff', 'plumed', colours.purple),
  grandpa: avatar('👴🏻', '#ff9c7a', 'sou', colours.yellow),
  cook: avatar('👩🏻‍🦱', '#9be08a', 'chef', colours.orange),
  boy: avatar('👦🏻', '#7fd0ff', 'straw', colours.red),
  admiral: avatar('👨🏻', '#c5cbd8', 'peaked', colours.navy),
  northman: avatar('🧔🏽‍♂️', '#b9c6db', 'viking', colours.gold),
  magician: avatar('👩🏻‍🦳', '#d7a3ff', 'wizard', colours.purple),
  girl: avatar('👧🏻', '#ffb0d0', 'headband', colours.pink),
  engineer: avatar('👨🏻‍🦰', '#ffd98a', 'goggles', colours.teal),
  panda: avatar('🐼', '#9be08a'),
  fox: avatar('🦊', '#ffd98a'),
  monkey: avatar('🐵', '#ffc83d'),
  parrot: avatar('🦜', '#7fd8c0'),
};

/** A ring in which the avatar's circle, 96 across, lies in the middle. */
const frame = (dark: string, metal: string[], ornament = ''): Drawing => ({
  width: 128,
  height: 128,
  body: `<circle cx="64" cy="64" r="51" fill="none" stroke="${dark}" stroke-width="13"/><circle cx="64" cy="64" r="51" fill="none" stroke="url(#metal)" stroke-width="9"/>
    <path d="M20 50A46 46 0 0 1 108 50" fill="none" stroke="#fff" stroke-opacity=".55" stroke-width="2.500" stroke-linecap="round"/>${ornament}`,
  defs: vertical('metal', ...metal),
});

const studs = (count: number, colour: string, radius = 3) =>
  repeat(count, index => {
    const angle = ((index + 0.5) * 2 * Math.PI) / count;
    return disc(+(64 + 51 * Math.cos(angle)).toFixed(1), +(64 + 51 * Math.sin(angle)).toFixed(1), radius, colour);
  });

const goldMetal = ['#fff3a8', '#ffce45', '#e28f16'];

const avatarFrames: Drawings = {
  'frame-wood': frame('#43200a', ['#d08a4c', '#a9683a', '#7a431b'], studs(8, '#ffd98a')),
  'frame-gold': frame('#7a3d06', goldMetal, studs(8, '#fff6c4')),
  'frame-shell': frame('#0f4178', ['#e2f8ff', '#7fd0ff', '#3fa5ea'], sign('🐚', 48, 96, 32) + studs(6, '#ffffff', 2.5)),
  'frame-flower': frame(
    '#1c5a10',
    ['#d2ff8e', '#7be03c', '#3f9e1f'],
    sign('🌺', 6, 84, 34) + sign('🌺', 90, 84, 34) + sign('🌸', 50, 98, 28),
  ),
  'frame-fire': frame('#7a1313', ['#ffe07a', '#ff9a26', '#e0402a'], sign('🔥', 47, 92, 34)),
  'frame-crown': frame(
    '#6127ad',
    ['#e6c2ff', '#b06cf2', '#7333bd'],
    sign('👑', 42, -3, 44) + studs(10, '#ffe49a', 2.5),
  ),
  'frame-anchor': frame('#123f70', ['#8fe0ff', '#3fb0f5', '#1f7fd6'], sign('⚓', 46, 90, 36)),
};
avatarFrames['frame-rainbow'] = {
  ...frame('#4b2c9a', goldMetal, sign('🌟', 46, -2, 36)),
  defs: `<linearGradient id="metal" x1="0" y1="0" x2="1" y2="1">${stops(['#ff6b6b', '#ffb13d', '#fff06a', '#6ff08a', '#56c8ff', '#a983ff', '#ff7fd8'])}</linearGradient>`,
};

export const headPictures: Drawings = inFolder('icon/head', { ...avatars, ...avatarFrames });
