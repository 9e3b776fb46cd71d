// Bounty posters: the paper, the ribbon of their quality, and the banners of the camps they belong to.
import { quality } from '../../theme/tokens';
import { at, type Drawing, type Drawings, inFolder, repeat, round, sign, vertical, words } from '../drawing';

/** Torn at its edges, and nailed up. */
const edge = (width: number, height: number) => {
  const notch = (index: number) => ((index * 7) % 5) - 2;
  const along = (length: number, place: (at: number, depth: number) => string) =>
    Array.from({ length: Math.floor(length / 14) }, (_, index) => place(7 + index * 14, 5 + notch(index))).join('');
  return `M5 5${along(width - 10, (x, depth) => `L${x} ${depth}`)}L${width - 5} 5${along(height - 10, (y, depth) => `L${width - depth} ${y}`)}L${width - 5} ${height - 5}${along(width - 10, (x, depth) => `L${width - x} ${height - depth}`)}L5 ${height - 5}${along(height - 10, (y, depth) => `L${depth} ${height - y}`)}Z`;
};

const paper: Drawing = {
  width: 212,
  height: 296,
  body: `<path d="${edge(212, 296)}" fill="#2b1407" fill-opacity=".4" transform="translate(0 4)"/><path d="${edge(212, 296)}" fill="url(#old)" stroke="#8a5a28" stroke-width="3"/>
    <rect x="18" y="50" width="176" height="178" fill="#c99a5a"/><rect x="21" y="53" width="170" height="172" fill="url(#wall)"/>
    ${at(106, 39, words('悬赏', 30, 'fill="#7a2313"'))}<path d="M24 29H60M152 29H188" stroke="#7a2313" stroke-width="3.500" stroke-linecap="round"/>
    <circle cx="106" cy="9" r="7" fill="#5f574c"/><circle cx="104.500" cy="7.500" r="3" fill="#eee8dc"/>`,
  defs: vertical('old', '#fff1cc', '#f6dba4', '#e7bf7e') + round('wall', ['#fdf3d6', '#e9c98e', '#cfa061'], 0.45, 0.7),
};

const ranks = (['green', 'blue', 'purple', 'orange', 'red'] as const).map(name => quality[name]);

/** The name stands on it. */
const ribbon = ({ light, middle, dark }: (typeof ranks)[number]): Drawing => ({
  width: 220,
  height: 50,
  body: `<path d="M2 14H34V48H2L12 31ZM218 14H186V48H218L208 31Z" fill="${dark}"/><rect x="18" y="3" width="184" height="38" rx="4" fill="${dark}"/>
    <rect x="20.500" y="5" width="179" height="32" rx="2.500" fill="url(#cloth)"/><path d="M20.500 8.500H199.500" stroke="#fff" stroke-opacity=".6" stroke-width="2"/>`,
  defs: vertical('cloth', light, middle),
});

export const posters: Drawings = inFolder('ui/pirateReport', {
  paper,
  ...Object.fromEntries(ranks.map((rank, index) => [`hzrb_pz_0${index + 1}_3`, ribbon(rank)])),
});

const bannerSize = { width: 720, height: 240 };

/** A camp's waters at their best hour. */
function banner(sky: string[], sea: string[], emblem: string, things: [string, number, number, number][]): Drawing {
  return {
    ...bannerSize,
    body: `<rect width="720" height="240" fill="url(#sky)"/><circle cx="520" cy="120" r="230" fill="url(#halo)"/>
      <path d="M0 168Q120 156 240 168T480 168T720 168V240H0Z" fill="url(#sea)"/>${repeat(9, index => `<rect x="${(index * 149) % 700}" y="${182 + ((index * 23) % 48)}" width="${36 + ((index * 11) % 40)}" height="4" rx="2" fill="#fff" fill-opacity=".4"/>`)}
      ${things.map(([name, x, y, size]) => sign(name, x, y, size)).join('')}
      ${at(540, 118, `<circle r="84" fill="#3a1a08" fill-opacity=".35" cy="4"/><circle r="82" fill="#7a3d06"/><circle r="78" fill="url(#gold)"/><circle r="66" fill="#7a3d06"/><circle r="63" fill="url(#face)"/>`)}${sign(emblem, 492, 70, 96)}`,
    defs:
      vertical('sky', ...sky) +
      vertical('sea', ...sea) +
      round('halo', ['#ffffff/.8', '#fffbe0/.3', '#fffbe0/0'], 0.5, 0.5) +
      round('face', ['#fffbe0', '#ffe9b0', '#e8b868'], 0.4, 0.7),
  };
}

export const campBanners = [
  banner(['#ffb45c', '#ffd9a0', '#fff0d0'], ['#5cc9e6', '#2a8fd0'], '⛵', [
    ['🏝️', 90, 78, 112],
    ['🦜', 330, 30, 62],
  ]),
  banner(['#e0607a', '#ff9f8a', '#ffd8b0'], ['#d0708a', '#7a3f8a'], '⚔️', [
    ['🏴‍☠️', 96, 62, 100],
    ['🪙', 372, 44, 52],
    ['💣', 300, 108, 58],
  ]),
  banner(['#4fb8c8', '#a8ecd8', '#f0fff0'], ['#4fc0a8', '#1f8a8a'], '🧭', [
    ['🏔️', 90, 58, 124],
    ['🎋', 330, 44, 104],
  ]),
  banner(['#27347a', '#5a58b8', '#c098e0'], ['#4a5fc0', '#1f2f78'], '🌟', [
    ['🌙', 100, 24, 74],
    ['🐋', 300, 110, 100],
  ]),
];
