// Goods of all kinds: `icon/item/<name>.png`. To add one, name it here; most need only an emoji.
import { clay, disc, line, mirrored, shape } from '../../figures/figure/clay';
import { colours, darker, lighter } from '../../figures/figure/colours';
import { type Drawing, type Drawings, inFolder } from '../drawing';
import { gear } from './gear';
import { clayThing, emojiThing, marked, tinted } from './thing';

const fromEmoji = (signs: Record<string, string>): Drawings =>
  Object.fromEntries(Object.entries(signs).map(([name, each]) => [name, emojiThing(each)]));

/** Purses and counters. The first words are those of the item table's special rows. */
const currencies: Drawings = {
  ...fromEmoji({
    diamond: '💎',
    gold: '🪙',
    meat: '🍖',
    wood: '🪵',
    exp: '🌟',
    'vip-exp': '👑',
    'daily-active': '🔥',
    honour: '🎖️',
  }),
  'bound-diamond': tinted('💎', 130),
  'week-active': tinted('🔥', 200),
  'achieve-active': tinted('🔥', 255),
  conch: tinted('🐚', 190, 3),
};

const food = fromEmoji({
  coconut: '🥥',
  banana: '🍌',
  pineapple: '🍍',
  mango: '🥭',
  carrot: '🥕',
  apple: '🍎',
  bread: '🍞',
  fish: '🐟',
  lobster: '🦞',
  stew: '🍲',
  honey: '🍯',
  sweet: '🍬',
  tea: '🍵',
  mug: '🍺',
});

const materials = fromEmoji({
  stone: '🪨',
  feather: '🪶',
  shell: '🐚',
  coral: '🪸',
  bone: '🦴',
  thread: '🧵',
  rope: '🪢',
  wool: '🧶',
  herb: '🌿',
  clover: '🍀',
  blossom: '🌸',
  hibiscus: '🌺',
  screw: '🔩',
  cogwheel: '⚙️',
  chain: '⛓️',
  magnet: '🧲',
  bucket: '🪣',
  'drop-of-sea': '💧',
  flame: '🔥',
  ice: '❄️',
  lightning: '⚡',
  whirlwind: '🌪️',
  moon: '🌙',
  sun: '☀️',
  comet: '☄️',
});

const treasures = fromEmoji({
  compass: '🧭',
  spyglass: '🔭',
  hourglass: '⌛',
  'crystal-ball': '🔮',
  amphora: '🏺',
  idol: '🗿',
  bell: '🔔',
  amulet: '🧿',
  doll: '🪆',
  fiddle: '🎻',
  horn: '📯',
  drum: '🪘',
  trident: '🔱',
  crown: '👑',
  beads: '📿',
  ring: '💍',
  glove: '🧤',
  cup: '🏆',
  map: '🗺️',
  scales: '⚖️',
  mask: '🎭',
  lantern: '🏮',
  kite: '🪁',
  anchor: '⚓',
  lifebelt: '🛟',
});

const tools = fromEmoji({
  key: '🗝️',
  hook: '🪝',
  pickaxe: '⛏️',
  axe: '🪓',
  hammer: '🔨',
  bomb: '💣',
  firecracker: '🧨',
  rod: '🎣',
  logbook: '📔',
  share: '🧧',
  pencil: '✏️',
  megaphone: '📢',
  label: '🏷️',
  puzzle: '🧩',
  'bounty-scrap': '📜',
  balloon: '🎈',
  badge: '📛',
  flag: '🏴‍☠️',
});

/** One thing in several colours, its hue turned by so many degrees. */
const range = (name: string, each: string, hues: Record<string, number>): Drawings =>
  Object.fromEntries(
    Object.entries(hues).map(([colour, hue]) => [`${name}-${colour}`, hue ? tinted(each, hue) : emojiThing(each)]),
  );

const ranges: Drawings = {
  ...range('potion', '🧪', { green: 0, blue: 110, purple: 170, red: 240, orange: 285 }),
  ...range('pass', '🎫', { yellow: 0, pink: 285, violet: 190, sky: 150 }),

  ...range('pouch', '💰', { gold: 0, green: 60, blue: 170, red: 320 }),
};

const book = (cover: string): Drawing =>
  clayThing(
    clay(4, shape('M-25 -32Q-25 -36 -21 -36H22Q27 -36 27 -31V32H-20Q-25 32 -25 27Z', darker(cover))) +
      clay(1, shape('M-19 20H25V30H-19Q-23 30 -23 25Q-23 20 -19 20Z', '#fff4dc')) +
      clay(4, shape('M-25 -32Q-25 -36 -21 -36H22Q26 -36 26 -32V21H-20Q-25 21 -25 27Z', cover)) +
      clay(1, line('M-15 -35V20', colours.gold, 3) + disc(6, -9, 11, colours.gold)) +
      disc(6, -9, 6, cover),
  );

const scroll = (ribbon: string): Drawing =>
  clayThing(
    clay(4, shape('M-15 -34H15V34H-15Z', '#f8e0ab')) +
      clay(
        2,
        shape('M-20 -40H20V-30H-20ZM-20 30H20V40H-20Z', '#e2b56d') +
          mirrored(disc(22, -35, 4.5, colours.gold) + disc(22, 35, 4.5, colours.gold)),
      ) +
      clay(
        2,
        shape('M-16.500 -6H16.500V6H-16.500Z', ribbon) + shape('M-3 4L-11 22L-3 18L2 24L5 4Z', darker(ribbon, 0.15)),
      ) +
      clay(2, disc(0, 1, 8, lighter(ribbon, 0.2))),
    40,
    40,
    0.84,
    28,
  );

/** Torn off at the right end; its picture tells where it lets one in. */
const ticket = (colour: string, place: string): Drawing => {
  const notched = (width: number, height: number, notch: number) =>
    `M${-width} ${-height}H${width}V${-notch}Q${width - notch} 0 ${width} ${notch}V${height}H${-width}V${notch}Q${notch - width} 0 ${-width} ${-notch}Z`;
  const thing = clayThing(
    clay(4, shape(notched(37, 24, 8), colour)) +
      clay(1, shape('M-24 -17H14V17H-24Z', colours.white)) +
      line('M21 -18V18', colours.white, 3, 'stroke-dasharray="1 7"'),
    40,
    40,
    0.95,
    -14,
  );
  return { ...thing, body: `${thing.body}<image x="20" y="26" width="30" height="30" emoji="${place}"/>` };
};

const gift = (paper: string, ribbon: string): Drawing =>
  clayThing(
    clay(4, shape('M-28 -6H28V30Q28 34 24 34H-24Q-28 34 -28 30Z', paper)) +
      clay(2, shape('M-7 -6H7V34H-7Z', ribbon)) +
      clay(4, shape('M-33 -18Q-33 -21 -30 -21H30Q33 -21 33 -18V-6H-33Z', lighter(paper, 0.15))) +
      clay(2, shape('M-8 -21H8V-6H-8Z', ribbon)) +
      clay(2, mirrored(shape('M0 -20Q6 -38 20 -37Q31 -34 24 -25Q16 -19 0 -20Z', ribbon)) + disc(0, -22, 6, ribbon)),
  );

const chest = (wood: string, metal: string): Drawing =>
  clayThing(
    clay(4, shape('M-36 -4H36V28Q36 33 31 33H-31Q-36 33 -36 28Z', darker(wood, 0.18))) +
      clay(4, shape('M-36 -4Q-36 -32 -14 -32H14Q36 -32 36 -4Z', wood)) +
      line('M-33 9H33M-33 21H33M-31 -18H31', darker(wood, 0.55), 1.5, 'opacity=".5"') +
      clay(
        2,
        mirrored(shape('M18 -31.500Q28 -28 28 -6V33H19V-6Q19 -22 12 -32Z', metal)) + shape('M-38 -8H38V1H-38Z', metal),
      ) +
      clay(2, shape('M-9 -12H9V6Q9 12 0 12Q-9 12 -9 6Z', lighter(metal, 0.25))) +
      disc(0, -3, 3, '#5d3212') +
      shape('M-1.500 -3H1.500L2.500 5H-2.500Z', '#5d3212'),
  );

/** A token of a place or a game: a coin with that sign. */
export const token = (metal: string, face: string, each: string): Drawing => {
  const coin = clayThing(clay(4, disc(0, 0, 37, metal)) + clay(2, disc(0, 0, 29, face)));
  return { ...coin, body: `${coin.body}<image x="19" y="19" width="42" height="42" emoji="${each}"/>` };
};

/** A cut stone: its facets meet in a bright table. */
const gem = (colour: string, corners: number, turn = 0): Drawing => {
  const corner = (index: number, reach: number) => {
    const angle = ((index + turn) * 2 * Math.PI) / corners - Math.PI / 2;
    return `${(reach * Math.cos(angle)).toFixed(1)} ${(reach * Math.sin(angle)).toFixed(1)}`;
  };
  const facets = Array.from({ length: corners }, (_, index) => {
    const light = (1 + Math.cos(((index + turn + 0.5) * 2 * Math.PI) / corners + 0.6)) / 2;
    const fill = light > 0.5 ? lighter(colour, light * 0.55) : darker(colour, (1 - light) * 0.5);
    return shape(
      `M${corner(index, 36)}L${corner(index + 1, 36)}L${corner(index + 1, 20)}L${corner(index, 20)}Z`,
      fill,
      `stroke="${fill}" stroke-width=".7"`,
    );
  });
  const table = `M${Array.from({ length: corners }, (_, index) => corner(index, 20)).join('L')}Z`;
  const outline = `M${Array.from({ length: corners }, (_, index) => corner(index, 37)).join('L')}Z`;
  return clayThing(
    shape(outline, darker(colour, 0.55), `stroke="${darker(colour, 0.55)}" stroke-width="4" stroke-linejoin="round"`) +
      facets.join('') +
      shape(table, lighter(colour, 0.3)) +
      shape('M-13 -8Q-8 -15 2 -15L-10 4Z', '#fff', 'opacity=".65"'),
  );
};

const gemColours = {
  attack: colours.red,
  life: colours.green,
  critical: colours.orange,
  dodge: colours.sky,
  hit: colours.purple,
  block: colours.yellow,
};

/** Fruits that give strange powers: swirls all over, and a curly stem. */
const strangeFruit = (skin: string, outline: string, leaf: string = colours.green): Drawing => {
  const swirl = (x: number, y: number, size: number) =>
    line(
      `M${x} ${y}q${size * 0.5} ${-size * 0.5} ${size * 0.6} ${size * 0.1}q${-size * 0.1} ${size * 0.7} ${-size * 0.9} ${size * 0.4}q${-size * 0.6} ${-size * 0.7} ${size * 0.2} ${-size * 1.1}`,
      darker(skin, 0.42),
      2.6,
    );
  return clayThing(
    clay(
      2,
      line('M0 -22Q-2 -34 8 -36Q17 -36 14 -29Q10 -26 8 -30', colours.leather, 5) +
        shape('M-2 -24Q-20 -40 -30 -28Q-18 -16 -2 -24Z', leaf),
    ) +
      clay(8, shape(outline, skin)) +
      swirl(-12, 0, 12) +
      swirl(11, -7, 11) +
      swirl(13, 15, 11) +
      swirl(-9, 21, 10),
    40,
    41,
    0.98,
  );
};

const fruitShapes = {
  round: 'M0 -22Q34 -30 34 6Q32 36 0 36Q-32 36 -34 6Q-34 -30 0 -22Z',
  pear: 'M0 -26Q18 -26 18 -8Q34 2 32 18Q28 37 0 37Q-28 37 -32 18Q-34 2 -18 -8Q-18 -26 0 -26Z',
  heart: 'M0 -16Q20 -34 34 -12Q40 12 0 37Q-40 12 -34 -12Q-20 -34 0 -16Z',
} as const;

const fruits: Drawings = {
  'fruit-flame': strangeFruit(colours.orange, fruitShapes.heart),
  'fruit-ice': strangeFruit(colours.sky, fruitShapes.pear, colours.teal),
  'fruit-thunder': strangeFruit(colours.yellow, fruitShapes.round),
  'fruit-earth': strangeFruit('#b9854f', fruitShapes.pear),
  'fruit-light': strangeFruit('#fff0a8', fruitShapes.heart),
  'fruit-dark': strangeFruit('#6a5590', fruitShapes.round, colours.purple),
  'fruit-poison': strangeFruit('#b06cf2', fruitShapes.pear, colours.olive),
  'fruit-rubber': strangeFruit('#8a55dd', fruitShapes.round),
  'fruit-smoke': strangeFruit('#c5cbd8', fruitShapes.round, colours.grey),
  'fruit-sand': strangeFruit('#ecc98a', fruitShapes.heart, colours.olive),
  'fruit-bloom': strangeFruit(colours.pink, fruitShapes.heart),
  'fruit-wave': strangeFruit(colours.blue, fruitShapes.round, colours.teal),
};

const made: Drawings = {
  'book-blue': book(colours.blue),
  'book-red': book(colours.red),
  'book-green': book(colours.green),
  'book-purple': book(colours.purple),
  'book-orange': book(colours.orange),
  'scroll-red': scroll(colours.red),
  'scroll-blue': scroll(colours.blue),
  'scroll-green': scroll(colours.green),
  'scroll-purple': scroll(colours.purple),
  'ticket-red': ticket(colours.red, '⚔️'),
  'ticket-orange': ticket(colours.orange, '🏰'),
  'ticket-green': ticket(colours.green, '⛏️'),
  'ticket-blue': ticket(colours.blue, '🌟'),
  'ticket-purple': ticket(colours.purple, '🔥'),
  'ticket-wheel': ticket(colours.teal, '🎡'),
  'gift-red': gift(colours.red, colours.gold),
  'gift-orange': gift(colours.orange, colours.white),
  'gift-green': gift(colours.white, colours.green),
  'gift-blue': gift(colours.white, colours.blue),
  'gift-purple': gift(colours.purple, colours.gold),
  'chest-wood': chest('#c47a38', colours.steel),
  'chest-bronze': chest('#a86434', '#e09a5c'),
  'chest-silver': chest('#5b7fb5', '#e8eef6'),
  'chest-gold': chest('#c0392b', colours.gold),
  'chest-purple': chest('#7d4fc4', colours.gold),
  'token-tower': token(colours.steel, colours.blue, '🏯'),
  'token-arena': token(colours.gold, colours.red, '⚔️'),
  'token-boss': token(colours.gold, '#6a5590', '🐙'),
  'token-guild': token(colours.gold, colours.teal, '🤝'),
  'token-team': token(colours.steel, colours.green, '🛡️'),
  'token-city': token(colours.gold, '#b9854f', '🏰'),
  'token-mine': token(colours.steel, '#8a5530', '⛏️'),
  'token-trial': token(colours.steel, colours.purple, '🔥'),
  'token-festival': token(colours.gold, colours.pink, '🎆'),
  'token-capsule': token(colours.gold, colours.purple, '🔮'),
  firework: emojiThing('🧨'),
  'recruit-coin': token(colours.gold, colours.orange, '🏴‍☠️'),
  'star-stone': emojiThing('⭐'),
  egg: emojiThing('🥚'),
  'egg-blue': marked(tinted('🥚', 150, 4), '💙', 30),
  'egg-gold': marked(tinted('🥚', 0, 5), '💛', 30),
  'egg-red': marked(tinted('🥚', 320, 6), '❤️', 30),
  saddle: marked(emojiThing('🐎'), '🧵', 32),
  haul: marked(emojiThing('🧺'), '🐟', 42),
  'recruit-order': marked(scroll(colours.orange), '🏴‍☠️', 36),
};

const gems: Drawings = {};
for (const [name, colour] of Object.entries(gemColours)) {
  gems[`gem-${name}-1`] = gem(colour, 4);
  gems[`gem-${name}-2`] = gem(colour, 6);
  gems[`gem-${name}-3`] = gem(colour, 8, 0.5);
}

const inItems = (drawings: Drawings) => inFolder('icon/item', drawings);

/** By atlas, so that a screen that shows one price does not load all goods of the game. */
export const items = {
  'icon/item': inItems({ ...currencies, ...ranges, ...made }),
  'icon/item-things': inItems({ ...food, ...materials, ...treasures, ...tools }),
  'icon/item-gear': inItems({ ...gear, ...gems, ...fruits }),
};

/** Small ones for prices and purses, which are on many screens: `icon/itemMin/<name>.png`, 40 by 40. */
const small = [
  'diamond',
  'bound-diamond',
  'gold',
  'meat',
  'wood',
  'exp',
  'vip-exp',
  'ticket-red',
  'ticket-blue',
  'ticket-wheel',
  'token-capsule',
  'key',
  'recruit-order',
  'recruit-coin',
  'token-arena',
  'token-guild',
  'token-team',
  'token-boss',
  'token-tower',
  'token-festival',
  'honour',
  'star-stone',
];

export const smallItems: Drawings = inFolder(
  'icon/itemMin',
  Object.fromEntries(
    small.map(name => {
      const { body, defs } = { ...items['icon/item'], ...items['icon/item-things'] }[`icon/item/${name}`];
      return [name, { width: 40, height: 40, body: `<g transform="scale(.5)">${body}</g>`, defs }];
    }),
  ),
);
