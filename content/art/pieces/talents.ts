// The tree of talents: leaves on a branch that winds upwards, blossoms beside it.
import { at, box, type Drawing, type Drawings, inFolder, repeat, round, sign, vertical } from '../drawing';

const leafShape = 'M56 3C88 12 110 44 102 76C96 100 74 109 56 109C38 109 16 100 10 76C2 44 24 12 56 3Z';

/** An attribute on a leaf. */
const leaf = (light: string, dark: string, rim: string, mark: string): Drawing => ({
  width: 112,
  height: 112,
  body: `<path d="${leafShape}" fill="#12301c" fill-opacity=".45" transform="translate(0 3)"/><path d="${leafShape}" fill="${rim}"/>
    <path d="${leafShape}" fill="url(#blade)" transform="translate(4.500 4.500) scale(.92)"/>
    <path d="M56 16V100M56 40L26 30M56 40L86 30M56 86L24 78M56 86L88 78" stroke="${rim}" stroke-opacity=".4" stroke-width="4" stroke-linecap="round"/>
    <path d="M54 13C32 20 18 42 18 62C26 40 38 24 58 17Z" fill="#fff" fill-opacity=".45"/>
    <circle cx="56" cy="62" r="30" fill="${rim}" fill-opacity=".55"/><circle cx="56" cy="61" r="27" fill="url(#drop)"/>${sign(mark, 36, 41, 40)}`,
  defs: vertical('blade', light, dark) + round('drop', ['#ffffff', '#fffbe0', '#f2e2b0']),
});

const petal = 'M0 -10C-34 -18 -34 -62 0 -62C34 -62 34 -18 0 -10Z';

const blossom: Drawing = {
  width: 128,
  height: 128,
  body: `${at(
    64,
    67,
    repeat(5, index => `<path d="${petal}" transform="rotate(${index * 72})" fill="#3c0f2c" fill-opacity=".4"/>`),
  )}
    ${at(
      64,
      64,
      repeat(
        5,
        index =>
          `<path d="${petal}" transform="rotate(${index * 72})" fill="url(#petal)" stroke="#9c2b6b" stroke-width="3.500"/>`,
      ),
    )}
    <circle cx="64" cy="64" r="27" fill="#7a3d06"/><circle cx="64" cy="63" r="24" fill="url(#gold)"/>${sign('✨', 45, 44, 38)}`,
  defs: vertical('petal', '#fff0fa', '#ffb3dc', '#f26fb4'),
};

const green = (x: number, y: number, angle: number, size: number, fill: string) =>
  at(
    x,
    y,
    `<path d="M0 0C-17 -14 -17 -44 0 -62C17 -44 17 -14 0 0Z" fill="${fill}" stroke="#17512c" stroke-width="3.500"/><path d="M0 -6V-46" stroke="#17512c" stroke-opacity=".5" stroke-width="3"/>`,
    size,
    angle,
  );

/** Leaves around a talent. They stay green while it is still closed. */
const tuft: Drawing = {
  width: 158,
  height: 158,
  body: `${[-64, -104, 64, 104].map(angle => green(79, 79, angle, 1.24, 'url(#shadow)')).join('')}${[-46, -84, -124, 46, 84, 124].map(angle => green(79, 79, angle, 1.16, 'url(#leaf)')).join('')}`,
  defs: vertical('leaf', '#b6f07a', '#58b83c') + vertical('shadow', '#5fb04a', '#2c7a3c'),
};

/** Leaves at both sides of an upright branch, which covers their middle. */
const twigs: Drawing = {
  width: 112,
  height: 60,
  body: `${green(56, 52, -62, 0.9, 'url(#leaf)')}${green(56, 52, 62, 0.9, 'url(#leaf)')}`,
  defs: vertical('leaf', '#b6f07a', '#58b83c'),
};

export const talents: Drawings = inFolder('ui/talent', {
  tuft,
  twigs,
  attack: leaf('#ffe07a', '#f08a2c', '#7a3406', '⚔️'),
  hp: leaf('#c9ff7a', '#43a92c', '#1c5a10', '❤️'),
  blossom,
  /** Below the bubble that tells about a node. */
  tail: {
    width: 40,
    height: 24,
    body: '<path d="M0 0H40L22 22Q20 24 18 22Z" fill="#c8975a"/><path d="M3.500 0H36.500L20 19.500Z" fill="#fffaf0"/>',
  },
  branch: {
    width: 140,
    height: 30,
    body: `${box(0, 140, 30, 15, '#2e1a0a')}${box(3, 140, 30, 12, 'url(#bark)')}
      <path d="M14 9H62M76 8H124M20 15H44M58 16H98M112 15H126M16 22H76M90 22H122" stroke="#4a2a10" stroke-opacity=".65" stroke-width="2.500" stroke-linecap="round"/>`,
    defs: vertical('bark', '#b98450', '#8a5a2e', '#6a4220'),
    slice: [14, 14, 14, 14],
  },
  'branch-fill': {
    width: 64,
    height: 16,
    body: `${box(0, 64, 16, 8, 'url(#sap)')}<rect x="6" y="3" width="52" height="3.500" rx="1.700" fill="#fff" fill-opacity=".7"/>`,
    defs: vertical('sap', '#f4ffb0', '#b4f04a', '#6fc32a'),
    slice: [7, 7, 7, 7],
  },
});

const twig = (x: number, y: number, scale: number, angle: number, opacity: number) =>
  at(
    x,
    y,
    `<g fill="#0f4a3a" fill-opacity="${opacity}">${repeat(7, index => `<ellipse cx="${index * 46}" cy="${index % 2 ? -26 : 26}" rx="34" ry="16" transform="rotate(${index % 2 ? -28 : 28} ${index * 46} ${index % 2 ? -26 : 26})"/>`)}<rect x="-30" y="-4" width="340" height="8" rx="4"/></g>`,
    scale,
    angle,
  );

/** High in the crown, where the light comes through. It may be stretched. */
export const treeCrown: Drawing = {
  width: 720,
  height: 1280,
  body: `<rect width="720" height="1280" fill="url(#green)"/><circle cx="360" cy="240" r="620" fill="url(#sun)"/>
    ${repeat(5, index => `<path d="M${300 + index * 30} -20L${-160 + index * 230} 1300H${-40 + index * 250}L${330 + index * 30} -20Z" fill="#fffbd0" fill-opacity=".07"/>`)}
    ${twig(-60, 180, 1.1, 24, 0.3)}${twig(800, 330, 1.2, 158, 0.28)}${twig(-80, 690, 1.3, -16, 0.3)}${twig(820, 880, 1.2, 196, 0.3)}${twig(-60, 1180, 1.5, -8, 0.42)}${twig(790, 1240, 1.4, 186, 0.42)}
    ${repeat(34, index => `<circle cx="${(index * 197) % 720}" cy="${(index * 331) % 1280}" r="${3 + (index % 5) * 2.4}" fill="#f4ffb8" fill-opacity="${(0.1 + (index % 4) * 0.06).toFixed(2)}"/>`)}`,
  defs:
    vertical('green', '#7fd07a', '#3fa566', '#23806a', '#175a5c') +
    round('sun', ['#fffbd0/.75', '#f4ffb8/.3', '#f4ffb8/0'], 0.5, 0.5),
};
