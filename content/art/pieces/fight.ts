// Pieces of the screen in which one fights.
import { at, blur, type Drawing, type Drawings, inFolder, round, sign, vertical, within } from '../drawing';
import { mainScreen } from './mainScreen';

/** Points up; it turns round the sign beside it. */
const way = (light: string, dark: string, rim: string): Drawing => ({
  width: 60,
  height: 44,
  body: `<path d="M30 4L56 36Q58 41 52 40L30 33L8 40Q2 41 4 36Z" fill="url(#face)" stroke="#fff" stroke-width="7" stroke-linejoin="round"/><path d="M30 4L56 36Q58 41 52 40L30 33L8 40Q2 41 4 36Z" fill="url(#face)" stroke="${rim}" stroke-width="2.5" stroke-linejoin="round"/>`,
  defs: vertical('face', light, dark),
});

/** A spiked iron ring round a red ground: who lives in it is dangerous. */
const lair: Drawing = {
  width: 112,
  height: 112,
  body: `${Array.from({ length: 8 }, (_, index) => at(56, 56, '<path d="M-9 -42L0 -55L9 -42Z" fill="#ffd23f" stroke="#5c1206" stroke-width="2.5" stroke-linejoin="round"/>', 1, index * 45 + 22.5)).join('')}
    <circle cx="56" cy="57" r="47" fill="#5c1206"/><circle cx="56" cy="56" r="44.500" fill="url(#gold)"/><circle cx="56" cy="56" r="38" fill="#5c1206"/><circle cx="56" cy="56" r="35.500" fill="url(#ground)"/>`,
  defs: round('ground', ['#ff9a5a', '#a3161f'], 0.3, 0.8),
};

const brow = '<path d="M3 -9L25 -19" stroke="#3d0d4f" stroke-width="6" stroke-linecap="round"/>';
const eye = `<circle cx="14" cy="0" r="10" fill="#fff"/><circle cx="11" cy="2" r="5" fill="#1d0c24"/>${brow}`;

/** The crab king's face. */
const crabKing: Drawing = {
  width: 88,
  height: 88,
  body: `${sign('🦀', 0, 6, 88, 'filter="url(#violet)"')}${sign('👑', 24, 0, 40)}${at(44, 52, `${eye}<g transform="scale(-1 1)">${eye}</g><path d="M-20 17Q0 9 20 17Q18 31 0 31Q-18 31 -20 17Z" fill="#3d0d2f"/><path d="M-17 16L-12 23L-7 15L0 22L7 15L12 23L17 16Z" fill="#fff"/>`)}`,
  defs: '<filter id="violet"><feColorMatrix type="hueRotate" values="-38"/></filter>',
};

/** A golden sign; while it is on, a green light runs round it. */
const toggle = (on: boolean): Drawing => ({
  width: 112,
  height: 112,
  body:
    (on
      ? `<circle cx="56" cy="56" r="46" fill="none" stroke="#7be03c" stroke-width="16" filter="url(#glow)"/><circle cx="56" cy="56" r="48" fill="none" stroke="#9cf25a" stroke-width="7"/>${[0, 120, 240].map(angle => at(56, 56, '<path d="M-9 -55L9 -48L-9 -41Z" fill="#fff" stroke="#2c8a1c" stroke-width="2.5" stroke-linejoin="round"/>', 1, angle)).join('')}`
      : '') + within(mainScreen['ui/main/sign'], 14, 14, 1.05),
  defs: blur('glow', 4),
});

export const fightPieces: Drawings = inFolder('ui/ins', {
  'way-monster': way('#ff9a7a', '#e0282f', '#7a1313'),
  'way-loot': way('#a5e8ff', '#1d7bd2', '#0f4178'),
  lair,
  'head-xiewang': crabKing,
  auto: toggle(false),
  'auto-on': toggle(true),
  skull: { width: 40, height: 40, body: sign('💀', 2, 2, 36) },
  clock: { width: 40, height: 40, body: sign('⏱️', 2, 2, 36) },
});
