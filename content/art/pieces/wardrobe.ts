// The room in which suits are tried on, and the badges on their parts.
import { type Drawing, type Drawings, inFolder, repeat, round, vertical } from '../drawing';

/** Wallpaper, curtains and a tall mirror; the lower part goes on as carpet. */
const room = (light: string, middle: string, dark: string): Drawing => ({
  width: 720,
  height: 1600,
  body: `<rect width="720" height="1600" fill="url(#wall)"/>
    ${repeat(9, index => `<rect x="${index * 80 + 36}" width="8" height="900" fill="#fff" fill-opacity=".07"/>`)}
    ${repeat(40, index => `<path d="M${(index % 8) * 90 + (Math.floor(index / 8) % 2) * 45 + 22} ${Math.floor(index / 8) * 170 + 70}l12 14l-12 14l-12 -14Z" fill="#fff" fill-opacity=".12"/>`)}
    <path d="M0 900H720V1600H0Z" fill="url(#floor)"/><rect y="892" width="720" height="14" fill="#f3c27d"/><rect y="906" width="720" height="8" fill="#3c1f0b" fill-opacity=".5"/>
    <ellipse cx="360" cy="1010" rx="330" ry="92" fill="${dark}"/><ellipse cx="360" cy="1004" rx="318" ry="84" fill="url(#rug)"/><ellipse cx="360" cy="1004" rx="270" ry="66" fill="none" stroke="#ffe9a8" stroke-opacity=".7" stroke-width="5"/>
    <path d="M170 950V420Q170 190 360 190T550 420V950Z" fill="#7a3d06"/><path d="M176 950V420Q176 197 360 197T544 420V950Z" fill="url(#gold)"/>
    <path d="M200 950V424Q200 222 360 222T520 424V950Z" fill="#3a5a78"/><path d="M204 950V424Q204 227 360 227T516 424V950Z" fill="url(#glass)"/>
    <path d="M236 860L396 240L452 262L300 900ZM330 920L478 312L500 350L364 930Z" fill="#fff" fill-opacity=".2"/>
    <circle cx="360" cy="184" r="30" fill="#7a3d06"/><circle cx="360" cy="184" r="25" fill="url(#gold)"/><circle cx="360" cy="184" r="15" fill="${middle}"/>
    ${[0, 1]
      .map(
        side =>
          `<g transform="${side ? 'translate(720 0) scale(-1 1)' : ''}"><path d="M0 0H150Q140 240 70 460Q30 560 46 900H0Z" fill="${dark}"/><path d="M0 0H104Q98 230 44 440Q16 560 26 900H0Z" fill="${middle}"/><path d="M0 0H50Q50 230 20 420Q4 560 8 900H0Z" fill="${dark}"/><path d="M40 446Q66 462 84 450" stroke="#ffd23f" stroke-width="13" stroke-linecap="round" fill="none"/></g>`,
      )
      .join('')}
    <rect width="720" height="1600" fill="url(#lamp)"/>`,
  defs:
    vertical('wall', light, middle) +
    vertical('floor', '#a86a38', '#6a3a18') +
    vertical('rug', middle, dark) +
    vertical('glass', '#dff4ff', '#9fd0ee', '#7fb6dc') +
    round('lamp', ['#fff6d0/.45', '#fff0c0/.1', '#fff0c0/0'], 0.3, 0.6),
});

export const wardrobes: Record<string, Drawing> = {
  red: room('#f3a08c', '#c4463e', '#7f1f2b'),
  blue: room('#9fdcf0', '#2f86c0', '#14477c'),
  purple: room('#d9b8f5', '#8250bc', '#46247c'),
  green: room('#b8e0b0', '#4a9a6a', '#1f5a44'),
};

/** A round badge with a ribbon, on which the stage is written. */
const badge = (top: string, bottom: string, rim: string, ribbon: string): Drawing => ({
  width: 104,
  height: 112,
  body: `<circle cx="52" cy="48" r="47" fill="#1d0d04" fill-opacity=".35"/><circle cx="52" cy="45" r="45" fill="${rim}"/><circle cx="52" cy="45" r="41" fill="url(#edge)"/><circle cx="52" cy="45" r="33" fill="${rim}"/><circle cx="52" cy="45" r="31" fill="url(#face)"/>
    <path d="M26 34Q52 18 78 34Q74 24 52 17Q30 24 26 34Z" fill="#fff" fill-opacity=".45"/>
    <path d="M2 76H102L94 91L102 106H2L10 91Z" fill="${rim}"/><path d="M8 79H96L89 91L96 103H8L15 91Z" fill="${ribbon}"/>`,
  defs: vertical('face', top, bottom) + vertical('edge', '#fff3a8', '#ffce45', '#e28f16'),
});

export const suit: Drawings = inFolder('ui/suit', {
  bqxl_02: badge('#ffd27a', '#e8722a', '#7a2a08', '#b5361f'),
  bqxl_03: badge('#d5dbe4', '#98a4b4', '#3c4653', '#5d6878'),
});
