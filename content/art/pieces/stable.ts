// Where mounts stand and are fed, and other places behind lists of what one owns.
import { at, type Drawing, repeat, round, sign, vertical } from '../drawing';
import { barrel, coins, fairDefs, shade, timber } from './fair';
import { cloud, halo } from './fleet';

const bale = (width: number, height: number) =>
  `<rect x="${-width / 2}" y="${-height}" width="${width}" height="${height}" rx="12" fill="url(#hay)" stroke="#8a5a10" stroke-width="4"/>
  ${repeat(16, index => `<path d="M${((index * 61) % (width - 34)) - width / 2 + 12} ${14 - height + ((index * 37) % (height - 24))}l${10 + (index % 3) * 5} ${(index % 3) * 4 - 4}" stroke="${index % 2 ? '#fff0a8' : '#b97c1c'}" stroke-width="3.500" stroke-linecap="round"/>`)}
  ${[-0.24, 0.24].map(share => `<path d="M${share * width} ${2 - height}V-2" stroke="#a5432a" stroke-width="6"/>`).join('')}`;

/** A trough full of carrots; its foot at (0, 0). */
const trough = `${shade(236)}<path d="M-88 -12L-100 8M88 -12L100 8" stroke="#4a2308" stroke-width="14" stroke-linecap="round"/>
  ${[-78, -46, -14, 18, 50].map((x, index) => sign('🥕', x - 18, -116 - (index % 2) * 12, 68)).join('')}${sign('🍎', -44, -102, 46)}${sign('🍎', 26, -104, 46)}
  <path d="M-112 -66H112L94 -4H-94Z" fill="url(#timber)" stroke="#4a2308" stroke-width="5" stroke-linejoin="round"/><path d="M-104 -36H104" stroke="#5a2f10" stroke-width="3"/>${timber(-118, -76, 236, 18, 8)}`;

const hay = vertical('hay', '#ffe27a', '#f2bd45', '#d1932a');

/** Hay and carrots, where a place for a mount is still free. */
export const manger: Drawing = {
  width: 424,
  height: 240,
  body: `${at(104, 214, `${shade(190)}${bale(168, 84)}`)}${at(92, 132, bale(132, 72))}${at(306, 212, trough)}`,
  defs: fairDefs + hay,
};

/** A fence in front of a bright day; all below it is grass. */
export const paddock: Drawing = {
  width: 720,
  height: 1090,
  body: `<rect width="720" height="240" fill="url(#sky)"/>${cloud(-60, 16, 0.5)}${cloud(560, 4, 0.55)}
    <ellipse cx="130" cy="190" rx="300" ry="90" fill="#b4e294"/><ellipse cx="600" cy="196" rx="300" ry="106" fill="#a2d985"/>
    <rect y="168" width="720" height="922" fill="url(#grass)"/>
    ${repeat(7, index => timber(index * 118 - 12, 96, 22, 118, 7))}${timber(-10, 116, 740, 20, 6)}${timber(-10, 160, 740, 20, 6)}
    ${repeat(64, index => {
      const [x, y] = [(index * 211) % 720, 236 + ((index * 131) % 840)];
      return `<path d="M${x} ${y}q-3 -13 -8 -16M${x} ${y}q0 -14 1 -20M${x} ${y}q3 -12 9 -15" stroke="#4c9a34" stroke-width="3.500" fill="none" stroke-linecap="round"/>`;
    })}
    ${sign('🌼', 262, 706, 40)}${sign('🌼', 640, 700, 44)}${sign('🌷', 440, 694, 44)}
    ${at(356, 960, `${shade(190)}${bale(168, 88)}`)}${at(346, 874, bale(132, 74))}${at(574, 964, trough)}
    ${sign('🌼', 470, 1010, 44)}${sign('🌼', 60, 1030, 40)}${sign('🌷', 656, 1012, 44)}`,
  defs: fairDefs + hay + vertical('sky', '#4fb0ee', '#b4e6fa') + vertical('grass', '#9fe06a', '#78c84a', '#63b53c'),
};

const jigsaw = (x: number, y: number, size: number, angle: number) =>
  at(x, y, sign('🧩', -size / 2, -size / 2, size), 1, angle);

/** Pieces that become a companion once they are all there. */
export const fragments: Drawing = {
  width: 720,
  height: 216,
  body: `<rect width="720" height="216" fill="url(#sky)"/>${cloud(20, 10, 0.42)}${cloud(590, 16, 0.4)}
    <ellipse cx="120" cy="170" rx="280" ry="72" fill="#b4e294"/><ellipse cx="610" cy="172" rx="280" ry="84" fill="#a2d985"/><path d="M0 158Q360 118 720 158V216H0Z" fill="url(#grass)"/>
    <circle cx="360" cy="104" r="170" fill="url(#halo)"/>
    ${sign('🦜', 34, 66, 112)}${sign('🐧', 142, 84, 104)}${sign('🐢', 470, 92, 106)}${sign('🐅', 574, 58, 130)}
    ${jigsaw(316, 112, 104, -8)}${jigsaw(400, 94, 104, 10)}${jigsaw(362, 168, 76, 24)}
    ${sign('✨', 262, 28, 44)}${sign('✨', 430, 18, 44)}`,
  defs: vertical('sky', '#45a8ee', '#c4ecfb') + vertical('grass', '#8fdc5c', '#5db336') + halo('halo'),
};

/** Below deck: an open chest among barrels and sacks, a porthole with the sea behind it. */
export const hold: Drawing = {
  width: 720,
  height: 230,
  body: `<rect width="720" height="230" fill="url(#wall)"/>${repeat(5, index => `<path d="M0 ${index * 40 + 36}H720" stroke="#3a1a08" stroke-opacity=".5" stroke-width="4"/>`)}
    ${[120, 600].map(x => `<circle cx="${x}" cy="74" r="50" fill="#4a2308"/><circle cx="${x}" cy="74" r="46" fill="url(#gold)"/><circle cx="${x}" cy="74" r="35" fill="url(#sky)"/><path d="M${x - 34} 84Q${x} 74 ${x + 34} 84A35 35 0 0 1 ${x - 34} 84Z" fill="#2f97d6"/>`).join('')}
    ${timber(0, 0, 720, 20, 4)}${timber(222, 0, 20, 200, 4)}${timber(478, 0, 20, 200, 4)}
    <rect y="184" width="720" height="46" fill="url(#floor)"/><path d="M0 185H720" stroke="#f3c27d" stroke-opacity=".55" stroke-width="4"/>
    <circle cx="360" cy="110" r="180" fill="url(#light)"/>
    ${at(42, 214, barrel(1.15))}${at(672, 214, barrel(1.2))}${at(594, 216, barrel(0.86))}${sign('🧭', 96, 146, 66)}${sign('🗺️', 166, 138, 78)}${sign('🔭', 500, 140, 74)}
    ${at(360, 212, `${shade(250)}${coins(196, 116)}`)}${sign('💎', 314, 96, 50)}${sign('👑', 352, 66, 74)}${sign('🏺', 282, 114, 58)}
    <path d="M258 158H462L448 214H272Z" fill="url(#timber)" stroke="#4a2308" stroke-width="5" stroke-linejoin="round"/><path d="M252 150H468V168H252Z" fill="url(#gold)" stroke="#7a3d06" stroke-width="4" stroke-linejoin="round"/><rect x="338" y="154" width="44" height="38" rx="8" fill="url(#gold)" stroke="#7a3d06" stroke-width="4"/><circle cx="360" cy="172" r="6" fill="#7a3d06"/>`,
  defs:
    fairDefs +
    round('light', ['#fff0a8/.85', '#ffca60/.4', '#ffb040/0'], 0.5, 0.5) +
    vertical('wall', '#7a4522', '#9a5c2f') +
    vertical('floor', '#b4733e', '#7a451f') +
    vertical('sky', '#6cc3f5', '#d6f3ff'),
};
