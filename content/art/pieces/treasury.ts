// The chamber in which treasures stand, and the treasures themselves, large enough to be looked at.
import { type Drawing, repeat, round, sign, vertical } from '../drawing';

const shelf = (y: number) =>
  `<rect x="0" y="${y}" width="720" height="22" fill="url(#board)"/><rect x="0" y="${y}" width="720" height="4" fill="#f3c27d"/><rect x="0" y="${y + 22}" width="720" height="16" fill="#1d0b2e" fill-opacity=".35"/>`;

const dust = (height: number) =>
  repeat(
    26,
    index =>
      `<circle cx="${(index * 191) % 720}" cy="${60 + ((index * 89) % (height - 80))}" r="${1.5 + (index % 3)}" fill="#ffe9a8" fill-opacity="${0.25 + (index % 4) * 0.15}"/>`,
  );

/** A wall of velvet, shelf above shelf, by candle light. */
export const chamber: Drawing = {
  width: 720,
  height: 1600,
  body: `<rect width="720" height="1600" fill="url(#velvet)"/>
    ${repeat(12, index => `<rect x="${index * 60}" width="30" height="1600" fill="#ffffff" fill-opacity=".035"/>`)}
    <rect width="720" height="1600" fill="url(#lamp)"/>${repeat(6, index => shelf(354 + index * 260))}${dust(1600)}`,
  defs:
    vertical('velvet', '#5b2a6e', '#3d1d58', '#2a1444') +
    vertical('board', '#b5763c', '#7d4a20') +
    round('lamp', ['#ffdf9a/.5', '#ffb86a/.16', '#ffb86a/0'], 0.18, 0.75),
};

/** Behind one treasure: curtains, and light from above. */
export const alcove: Drawing = {
  width: 720,
  height: 760,
  body: `<rect width="720" height="760" fill="url(#velvet)"/><path d="M360 -60L40 640H680Z" fill="url(#ray)"/>
    <path d="M0 560H720V760H0Z" fill="url(#floor)"/><path d="M0 560H720" stroke="#f3c27d" stroke-opacity=".5" stroke-width="4"/>
    ${[0, 1]
      .map(
        side =>
          `<g transform="${side ? 'translate(720 0) scale(-1 1)' : ''}"><path d="M0 0H210Q196 190 96 330Q50 400 74 600L0 640Z" fill="#a3223a"/><path d="M0 0H150Q140 170 60 310Q26 390 40 610L0 630Z" fill="#c93a4c"/><path d="M0 0H80Q78 160 26 300Q6 380 14 616L0 622Z" fill="#a3223a"/><path d="M58 318Q86 330 104 322" stroke="#ffd23f" stroke-width="12" stroke-linecap="round" fill="none"/></g>`,
      )
      .join('')}${dust(560)}`,
  defs:
    vertical('velvet', '#4a2468', '#6a3a86', '#7f4a94') +
    vertical('floor', '#8a5a34', '#5a3416') +
    vertical('ray', '#fff3c8/.75', '#ffe9a8/.1'),
};

/** What a treasure lies on. */
export const cushion: Drawing = {
  width: 340,
  height: 120,
  body: `<ellipse cx="170" cy="96" rx="166" ry="22" fill="#1d0b2e" fill-opacity=".45"/><path d="M18 52Q4 30 32 34Q170 4 308 34Q336 30 322 52Q334 92 312 94Q170 116 28 94Q6 92 18 52Z" fill="url(#silk)" stroke="#6d1226" stroke-width="4"/>
    <path d="M40 46Q170 20 300 46Q170 66 40 46Z" fill="#ff9aa8" fill-opacity=".55"/>${[22, 318].map(x => `<circle cx="${x}" cy="90" r="11" fill="#ffd23f" stroke="#8f5206" stroke-width="3"/>`).join('')}`,
  defs: vertical('silk', '#f2596c', '#b51f3c'),
};

/** Light behind it. */
export const shine: Drawing = {
  width: 460,
  height: 460,
  body: `${repeat(12, index => `<path d="M230 230L212 6H248Z" fill="#fff3b8" fill-opacity=".28" transform="rotate(${index * 30} 230 230)"/>`)}<circle cx="230" cy="230" r="230" fill="url(#glow)"/>`,
  defs: round('glow', ['#fffbe0/.95', '#ffe9a0/.45', '#ffe9a0/0'], 0.5, 0.5),
};

const signs = {
  'star-compass': '🧭',
  trident: '🔱',
  'moon-mirror': '🪞',
  'wish-lamp': '🪔',
  'storm-horn': '📯',
  'ship-bell': '🔔',
  'laughing-mask': '🎭',
  'endless-chart': '🗺️',
  'tide-glass': '⏳',
  'rain-drum': '🪘',
  fiddle: '🎻',
  dice: '🎲',
};

/** 400 wide; cards show them at about a third. */
export const treasures: Record<string, Drawing> = Object.fromEntries(
  Object.entries(signs).map(([name, each]) => [name, { width: 400, height: 400, body: sign(each, 30, 30, 340) }]),
);
