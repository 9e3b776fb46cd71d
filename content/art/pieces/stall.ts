// The shop's stall: a striped awning above, shelves below, a tag for each price.
import { at, type Drawing, type Drawings, inFolder, repeat, sign, vertical } from '../drawing';
import { barrel, coins, fairDefs, thing } from './fair';

const [count, each] = [12, 62];

/** Hangs over the head of the shop, as wide as the screen and a little more. */
const awning: Drawing = {
  width: count * each,
  height: 96,
  body: `${repeat(count, index => `<path d="M${index * each} 8V62a31 31 0 0 0 62 0V8Z" fill="#3c1f0b" fill-opacity=".4"/>`)}
    ${repeat(count, index => `<path d="M${index * each} 0V56a31 31 0 0 0 62 0V0Z" fill="url(#${index % 2 ? 'white' : 'red'})" stroke="#7a1313" stroke-opacity=".55" stroke-width="2.500"/><path d="M${index * each + 5} 58a26 26 0 0 0 52 0" fill="none" stroke="#fff" stroke-opacity=".4" stroke-width="3"/>`)}
    <rect width="${count * each}" height="14" fill="#3c1f0b" fill-opacity=".28"/>`,
  defs: vertical('red', '#d2302f', '#f04d45', '#ff7a5e') + vertical('white', '#e4cda4', '#fff6e4', '#ffffff'),
};

/** A board on which a row of goods stands; it can be made wider. */
const shelf: Drawing = {
  width: 120,
  height: 34,
  body: `<rect x="3" y="14" width="114" height="20" fill="#1d0d04" fill-opacity=".4"/><rect y="1" width="120" height="24" rx="6" fill="#351705"/><rect x="2.500" y="3" width="115" height="18" rx="4.500" fill="url(#board)"/><rect x="4" y="4" width="112" height="3.500" rx="1.700" fill="#f6c88c"/>`,
  defs: vertical('board', '#dc9a5a', '#9c5a28'),
  slice: [14, 0, 14, 0],
};

/** What is still to be put on the shelves, at the foot of the shop's wall. */
const stock: Drawing = {
  width: 720,
  height: 260,
  body: `<rect y="216" width="720" height="44" fill="url(#floor)"/><rect y="214" width="720" height="4" fill="#2b1407" fill-opacity=".6"/>
    ${at(64, 236, barrel(1.5))}${at(150, 246, barrel(1.15))}${sign('🦜', 24, 28, 92)}${sign('🍊', 124, 112, 44)}${sign('🧺', 196, 150, 104)}${sign('🥥', 282, 206, 42)}
    ${at(400, 252, coins(170, 30))}${sign('📦', 560, 122, 132)}${sign('📦', 600, 44, 92)}${thing('chest-gold', 462, 148, 108)}${sign('⚓', 668, 186, 62)}`,
  defs: `${fairDefs}${vertical('floor', '#8a5024', '#5a2f10')}`,
};

export const stall: Drawings = inFolder('ui/stall', { awning, shelf, stock });
