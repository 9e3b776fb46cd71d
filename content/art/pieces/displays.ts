// Where goods are shown large, and where equipment is made.
import { at, type Drawing, repeat, round, sign, vertical } from '../drawing';
import { barrel, fairDefs, timber } from './fair';
import { beams, cloud, farIsland, glints, halo } from './fleet';

/** Treasure is found on a bright beach: the middle is free for it. */
export const shore: Drawing = {
  width: 720,
  height: 280,
  body: `<rect width="720" height="280" fill="url(#sky)"/>${beams(360, 150, '#ffffff', 0.3, 16)}${cloud(-60, 14, 0.5)}${cloud(566, 26, 0.44)}
    ${farIsland(-50, 176, 0.8)}${farIsland(560, 176, 0.8)}<rect y="174" width="720" height="60" fill="url(#sea)"/>${glints(180, 214, 14)}
    <circle cx="360" cy="140" r="230" fill="url(#halo)"/>
    <path d="M0 226Q200 194 360 192T720 226V280H0Z" fill="#fff" fill-opacity=".9"/><path d="M0 234Q200 202 360 200T720 234V280H0Z" fill="url(#sand)"/>
    ${repeat(30, index => `<circle cx="${(index * 137) % 720}" cy="${236 + ((index * 53) % 40)}" r="${1.5 + (index % 3) * 0.7}" fill="#c99a55" fill-opacity=".5"/>`)}
    ${sign('🌴', -38, 54, 196)}${sign('🌴', 566, 66, 184)}${sign('🐚', 152, 214, 42)}${sign('🪸', 524, 196, 56)}${sign('🪙', 196, 236, 26)}${sign('🪙', 496, 244, 26)}${sign('⭐', 118, 246, 26)}`,
  defs:
    vertical('sky', '#3fa5ea', '#8fd8f8', '#d8f5ff') +
    vertical('sea', '#4fc4e6', '#7fe6df') +
    vertical('sand', '#ffe9ba', '#efc47e') +
    halo('halo'),
};

const brick = (x: number, y: number, width: number) =>
  `<rect x="${x}" y="${y}" width="${width}" height="26" rx="6" fill="${(x + y) % 4 ? '#c06a42' : '#a9552f'}" stroke="#5a2414" stroke-width="3"/>`;

/** A chimney with a broad beam, its foot at (0, 0); the fire in it lights the room. */
const hearth = `<rect x="-186" y="-360" width="372" height="360" rx="10" fill="#5a2414"/>
  ${repeat(12, row => repeat(8, index => brick(-182 + index * 46, -354 + row * 29.5, 42)))}
  <path d="M-112 0V-170Q0 -290 112 -170V0Z" fill="#5a2414"/><path d="M-100 0V-166Q0 -274 100 -166V0Z" fill="url(#ember)"/>
  ${sign('🔥', -104, -142, 128)}${sign('🔥', -16, -148, 128)}${sign('🔥', -76, -196, 152)}
  ${timber(-198, -392, 396, 40, 8)}`;

/** Boards and bricks in the light of the fire; anvil and hammer stand before it. Wall and floor go on for tall screens. */
export const smithy: Drawing = {
  width: 720,
  height: 1340,
  body: `<rect width="720" height="790" fill="url(#wall)"/>${repeat(12, index => `<rect x="${index * 62 + 18}" width="4" height="780" fill="#3a1a08" fill-opacity=".45"/>`)}
    ${timber(0, 346, 720, 24, 4)}${timber(0, 0, 26, 780, 4)}${timber(694, 0, 26, 780, 4)}
    ${at(360, 782, hearth)}<circle cx="360" cy="660" r="350" fill="url(#fire)"/>
    ${sign('⚔️', 38, 396, 112)}${sign('🛡️', 48, 528, 92)}${sign('🪓', 590, 396, 96)}${sign('🔨', 582, 520, 92)}
    ${sign('🏮', 36, 252, 84)}${sign('🏮', 600, 252, 84)}
    <rect y="780" width="720" height="560" fill="url(#floor)"/><path d="M0 780H720" stroke="#f3c27d" stroke-opacity=".55" stroke-width="4"/>${repeat(9, index => `<path d="M${360 + (index - 4) * 100} 780L${360 + (index - 4) * 330} 1340" stroke="#4a2308" stroke-opacity=".5" stroke-width="4"/>`)}
    <ellipse cx="360" cy="846" rx="300" ry="76" fill="url(#fire)"/>
    ${sign('🗡️', 30, 640, 96)}${at(82, 836, barrel(1.3))}${at(646, 838, barrel(1.15))}`,
  defs:
    fairDefs +
    vertical('wall', '#5a2f16', '#6a3a1c', '#8f5429') +
    vertical('floor', '#a2683a', '#6a3a1a', '#4a2610') +
    vertical('ember', '#7a1c0c', '#f06418', '#ffd060') +
    round('fire', ['#fff0a8/.6', '#ffb040/.3', '#ff9030/0'], 0.5, 0.5),
};
