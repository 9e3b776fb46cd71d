// Gems for the slots of heroes, what they are won from, and the collection that they make.
import '#hero/gem/GemRefMgr';
import type { EAttrType } from '#frame/enums/EAttrType';
import { EItemUse } from '#frame/enums/shared';
import { bonus, critFor, dodgeFor, hero, step } from '../../balance/balance';
import { type ItemName, item } from '../ids';
import { Blue, Green, items, Orange, Purple, Red } from '../items/items';
import { gift, pieces } from '../items/opening';
import { table } from '../table';
import { attrs, reward, rowsFor } from '../values';

interface GemType {
  name: string;
  colour: string;
  about: string;
  /** How much of it a gem gives that suits a captain's level. */
  attribute: keyof typeof EAttrType;
  amount: (level: number) => number;
}

/** Gems and the collection share what this way of growing gives. */
const shares = { slots: 2 / 3, book: 1 / 3 };
/** How many gems of one kind a hero can carry, more or less. */
const alike = 8;

const part = (value: number) => (value * shares.slots) / alike;
/** Small beside life and attack: eight of them change every sixth blow. */
const chance = 0.02;

/** By the names of their pictures. */
const types: Readonly<Record<string, GemType>> = {
  attack: {
    name: '攻击宝石',
    colour: '#d23030',
    about: '握在手里，像握着一小团火。',
    attribute: 'attack',
    amount: level => part(bonus('gem', level).attack),
  },
  life: {
    name: '生命宝石',
    colour: '#1c9908',
    about: '凑近听，里面有心跳。',
    attribute: 'hp',
    amount: level => part(bonus('gem', level).hp),
  },
  critical: {
    name: '暴击宝石',
    colour: '#d37c01',
    about: '总在最要紧的时候闪一下。',
    attribute: 'crit',
    amount: level => critFor(chance, hero(level).attack),
  },
  hit: {
    name: '命中宝石',
    colour: '#9822ba',
    about: '透过它看，什么都近了一步。',
    attribute: 'hit',
    amount: level => dodgeFor(chance, hero(level).hp),
  },
  dodge: {
    name: '闪避宝石',
    colour: '#0f7acb',
    about: '滑溜溜的，捡它要用两只手。',
    attribute: 'dodge',
    amount: level => dodgeFor(chance, hero(level).hp),
  },
  block: {
    name: '抗暴宝石',
    colour: '#8a6a00',
    about: '锤子敲上去，疼的是锤子。',
    attribute: 'antCrit',
    amount: level => critFor(chance, hero(level).attack),
  },
};

const kinds = Object.keys(types);
const typeId = (kind: string) => kinds.indexOf(kind) + 1;
const qualities = [Green, Green, Blue, Blue, Purple, Purple, Orange, Orange, Red];
/** What a gem of a level leaves behind, and how often it is found. */
const dust = [1, 1, 2, 3, 5, 8, 12, 20, 30];
const finds = [300, 200, 150, 100, 70, 45, 25, 12, 5];

const gems = kinds.flatMap(kind =>
  rowsFor(1, 9, level => {
    const { name, about, attribute, amount } = types[kind];
    // The seventh level suits a captain at the top; the last two are for the lucky.
    const value = Math.round(amount(36 + 9 * level));
    const rate = { attack: 10, hp: 1 }[attribute as string] ?? 25;
    return { kind, level, name: `${level}级${name}`, about, attrs: attrs({ [attribute]: value }), score: value * rate };
  }),
);
const gemName = (kind: string, level: number): ItemName => `gem/${kind}-${level}`;

items(
  Object.fromEntries(
    gems.map(({ kind, level, name, about }) => [
      gemName(kind, level),
      {
        name,
        desc: about,
        quality: qualities[level - 1],
        kind: 'gem',
        icon: `gem-${kind}-${Math.ceil(level / 3)}`,
        from: ['Ins'],
        splits: ['gem-dust', dust[level - 1]],
      },
    ]),
  ),
);

gift(
  'gem-pouch',
  { name: '宝石袋', desc: '打开前先摇一摇：里面有一颗宝石。', quality: Purple, icon: 'pouch-blue', from: ['Ins'] },
  gems.map(({ kind, level }) => [gemName(kind, level), 1, finds[level - 1]]),
);
pieces(
  'gem-dust',
  {
    name: '宝石粉尘',
    desc: '分解宝石时落下的闪光。五份换一只宝石袋，也能升阶宝石图鉴。',
    quality: Purple,
    icon: 'drop-of-sea',
    from: ['Gem', 'Ins'],
    use: EItemUse.None, // nobody is urged: the collection wants it too
  },
  5,
  'gem-pouch',
);

table(
  'GemRef',
  gems.map(({ kind, level, ...gem }) => ({
    refId: item(gemName(kind, level)),
    type: typeId(kind),
    level,
    score: gem.score,
    attrs: gem.attrs,
    name: gem.name,
    quality: qualities[level - 1],
  })),
);
table(
  'GemTypeRef',
  kinds.map(kind => ({ refId: typeId(kind), name: types[kind].name, colour: types[kind].colour })),
);

/** Weapon, second hand, gloves and ring strike; hat, coat, boots and necklace protect. */
const strikes = [1, 2, 5, 7];
const fits = (isStrike: boolean): [star: number, ...kinds: string[]][] =>
  isStrike
    ? [
        [1, 'attack'],
        [4, 'critical', 'hit'],
        [7, 'life', 'attack'],
      ]
    : [
        [1, 'life'],
        [4, 'dodge', 'block'],
        [7, 'attack', 'life'],
      ];

table(
  'GemSlotRef',
  rowsFor(1, 8, equipPart =>
    fits(strikes.includes(equipPart)).map(([star, ...those], place) => ({
      refId: equipPart * 10 + place + 1,
      equipPart,
      index: place + 1,
      star,
      types: those.map(typeId).join('#'),
    })),
  ).flat(),
);

const stages = 20;
table(
  'GemBookStageRef',
  rowsFor(1, stages, order => {
    const { attrs: whole, cost, level } = step('gem', order, stages);
    const luck = critFor(chance, hero(level).attack);
    return {
      order,
      cost: reward(['gem-dust', Math.max(1, cost * shares.book)]),
      attrs: attrs({ attack: whole.attack * shares.book, hp: whole.hp * shares.book, crit: luck, antCrit: luck }),
    };
  }),
  { key: ['order'], filled: ['cost', 'attrs'] },
);
