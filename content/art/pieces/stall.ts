// The shop's stall: a striped awning above, shelves below, a tag for each price.
import { type Drawing, type Drawings, inFolder, repeat, vertical } from '../drawing';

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

export const stall: Drawings = inFolder('ui/stall', { awning, shelf });
