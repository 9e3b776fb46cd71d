// The places to go to on a festival's ground: wishes, sign-in, pass, letters, tasks. Each festival has them in its colours.

import { at, type Drawing, type Drawings, inFolder, sign, words } from '../drawing';
import { type Cloth, canopy, cloths, counter, fairDefs, parasol, shade, tent, thing, timber } from './fair';
import { lettering } from './lettering';

const place = (body: string): Drawing => ({ width: 220, height: 190, body: at(110, 176, body), defs: fairDefs });

/** The dark inside of a stall, so that its goods stand out. */
const inside = (width: number, top: number, bottom: number) =>
  `<path d="M${-width / 2} ${top}h${width}V${bottom}h${-width}Z" fill="#5a2f10"/><path d="M${-width / 2} ${top}h${width}v26h${-width}Z" fill="#2b1407" fill-opacity=".45"/>`;

/** A round pavilion for what is wished for. */
const wishes = (cloth: Cloth, wonder: string) =>
  place(
    `${shade(210)}${timber(-82, -104, 12, 100)}${timber(70, -104, 12, 100)}${at(0, -98, tent(cloth, 206, 58))}
    <ellipse cy="-12" rx="78" ry="20" fill="#4a2308"/><ellipse cy="-15" rx="75" ry="18" fill="url(#timber)"/><ellipse cy="-18" rx="60" ry="13" fill="#fff0b8"/><circle cy="-58" r="62" fill="url(#lamp-light)"/>${sign(wonder, -46, -108, 92)}`,
  );

/** A look-out with a calendar. */
const days = (cloth: Cloth, guest: string) =>
  place(
    `${shade(170)}<path d="M-52 0L-40 -76M52 0L40 -76" stroke="#4a2308" stroke-width="13" stroke-linecap="round"/><path d="M-52 0L-40 -76M52 0L40 -76" stroke="#c98345" stroke-width="8" stroke-linecap="round"/>
    <path d="M-48 -24H48M-45 -48H45" stroke="#4a2308" stroke-width="9" stroke-linecap="round"/><path d="M-48 -24H48M-45 -48H45" stroke="#d9985a" stroke-width="5" stroke-linecap="round"/>
    ${inside(104, -150, -70)}${timber(-58, -150, 10, 74)}${timber(48, -150, 10, 74)}${sign('📅', -34, -142, 68)}${timber(-68, -80, 136, 14, 7)}${at(0, -164, canopy(cloth, 110, 152, 18, 6))}${sign(guest, 38, -58, 60)}`,
  );

/** A stall with a chest, for the pass. */
const pass = (cloth: Cloth, drink: string) =>
  place(
    `${inside(168, -130, -40)}${timber(-92, -134, 12, 130)}${timber(80, -134, 12, 130)}${thing('chest-gold', -46, -128, 92)}${counter(200, 48)}${sign('📜', -82, -98, 54)}${sign(drink, 34, -102, 58)}${at(0, -146, canopy(cloth, 176, 216, 26))}`,
  );

/** Letters lie in the shade of a parasol. */
const letters = (cloth: Cloth, thing: string) => {
  const tile = (letter: string, x: number, turn: number) =>
    at(
      x,
      -66,
      `<rect x="-21" y="-23" width="42" height="46" rx="9" fill="${cloth.rim}"/><rect x="-18" y="-20" width="36" height="37" rx="7" fill="#fffaea"/>${at(0, 10, words(letter, 29, `fill="${cloth.rim}"`))}`,
      1,
      turn,
    );
  return place(
    `${at(-12, -20, parasol(cloth, 196, 148))}${counter(164, 42, 4)}${tile('集', -52, -7)}${tile('字', -6, 5)}${sign(thing, 22, -100, 62)}`,
  );
};

/** A notice board for the tasks. */
const tasks = (cloth: Cloth, guest: string) => {
  const note = (x: number, paper: string, turn: number) =>
    at(
      x,
      -78,
      `<rect x="-21" y="-30" width="42" height="58" rx="4" fill="${paper}" stroke="#b98442" stroke-width="1.500"/><path d="M-13 -14h26M-13 -4h20M-13 6h24" stroke="#b98442" stroke-width="3.500" stroke-linecap="round"/><circle cy="-25" r="4.500" fill="#e0403c"/>`,
      1,
      turn,
    );
  return place(
    `${shade(180)}${timber(-70, -128, 14, 128)}${timber(56, -128, 14, 128)}${timber(-88, -122, 176, 88, 9)}${note(-52, '#fff6dc', -4)}${note(0, '#ffe9a0', 2)}${note(52, '#fff6dc', -2)}${at(0, -142, canopy(cloth, 156, 194, 18, 8))}${sign(guest, 44, -52, 56)}`,
  );
};

const festivals: Record<string, { title: Drawing; wish: Drawing; cloth: Cloth; second: Cloth; things: string[] }> = {
  beach: {
    title: lettering('夏日海滩'),
    wish: lettering('海滩许愿', { size: 66 }),
    cloth: cloths.orange,
    second: cloths.blue,
    things: ['🦪', '🦩', '🍹', '🐚', '🦀'],
  },
  flowers: {
    title: lettering('花岛庆典', { colours: ['#fff0f6', '#ff9ec6', '#e2487f'], rim: '#6a1440' }),
    wish: lettering('花岛许愿', { size: 66, colours: ['#fff0f6', '#ff9ec6', '#e2487f'], rim: '#6a1440' }),
    cloth: cloths.pink,
    second: cloths.green,
    things: ['🪷', '🐝', '🌺', '🌸', '🦋'],
  },
  surf: {
    title: lettering('冲浪大赛', { colours: ['#f0fcff', '#6ad0fa', '#1f78d0'], rim: '#0c2f60' }),
    wish: lettering('冲浪许愿', { size: 66, colours: ['#f0fcff', '#6ad0fa', '#1f78d0'], rim: '#0c2f60' }),
    cloth: cloths.blue,
    second: cloths.red,
    things: ['🌊', '🐬', '🏆', '⭐', '🐳'],
  },
};

export const festival: Drawings = inFolder(
  'ui/moduleActivity',
  Object.fromEntries(
    Object.entries(festivals).flatMap(([name, { title, wish, cloth, second, things }]) => [
      [`${name}-title`, title],
      [`${name}-wish-title`, wish],
      [`${name}-wishes`, wishes(cloth, things[0])],
      [`${name}-days`, days(second, things[1])],
      [`${name}-pass`, pass(cloth, things[2])],
      [`${name}-letters`, letters(second, things[3])],
      [`${name}-tasks`, tasks(cloth, things[4])],
    ]),
  ),
);
