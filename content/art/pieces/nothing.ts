// What a list shows while nothing is in it: a sandbank in the sea, and what will lie there one day.
import { at, type Drawing, type Drawings, inFolder, repeat, round, sign, vertical } from '../drawing';

const [width, height] = [300, 210];

const bank = (things: [name: string, x: number, y: number, size: number][], more = ''): Drawing => ({
  width,
  height,
  body: `<ellipse cx="150" cy="156" rx="150" ry="50" fill="url(#sea)"/>
    ${repeat(7, index => `<rect x="${20 + ((index * 83) % 230)}" y="${140 + ((index * 29) % 46)}" width="${18 + (index % 3) * 10}" height="4" rx="2" fill="#fff" fill-opacity=".6"/>`)}
    <ellipse cx="150" cy="160" rx="102" ry="29" fill="#fff" fill-opacity=".9"/><ellipse cx="150" cy="157" rx="94" ry="25" fill="#d9a45c"/><ellipse cx="150" cy="153" rx="94" ry="25" fill="url(#sand)"/>
    <ellipse cx="150" cy="156" rx="52" ry="11" fill="#7a4a1a" fill-opacity=".28"/>${more}${things.map(([name, x, y, size]) => sign(name, x, y, size)).join('')}`,
  defs:
    round('sea', ['#6fd8ea', '#6fd8ea', '#8fe2ee/.85', '#a8ecf4/0'], 0.5, 0.5) + vertical('sand', '#ffeec0', '#f3cf8e'),
});

const gull = (x: number, y: number, scale: number) =>
  at(
    x,
    y,
    '<path d="M-34 -6Q-18 -24 0 -2Q18 -24 34 -6" fill="none" stroke="#fff" stroke-width="10" stroke-linecap="round" stroke-linejoin="round"/><path d="M-34 -6Q-18 -24 0 -2Q18 -24 34 -6" fill="none" stroke="#6f86a8" stroke-width="4.500" stroke-linecap="round" stroke-linejoin="round"/>',
    scale,
  );
const gulls = gull(52, 52, 0.8) + gull(244, 34, 0.62);

export const nothing: Drawings = inFolder('ui/nothing', {
  mail: bank(
    [
      ['📭', 92, 22, 122],
      ['🐚', 206, 132, 36],
    ],
    gulls,
  ),
  friends: bank(
    [
      ['🌴', 66, 4, 150],
      ['🔭', 158, 84, 74],
    ],
    gulls,
  ),
  talk: bank(
    [
      ['🦜', 96, 34, 114],
      ['🥥', 204, 128, 38],
    ],
    gulls,
  ),
  cup: bank(
    [
      ['🏆', 92, 26, 118],
      ['🐚', 206, 130, 36],
    ],
    gulls,
  ),
  bids: bank(
    [
      ['🔔', 94, 34, 112],
      ['🪙', 202, 126, 40],
    ],
    gulls,
  ),
  goods: bank(
    [
      ['🧺', 92, 44, 112],
      ['🦀', 204, 124, 44],
    ],
    gulls,
  ),
});
