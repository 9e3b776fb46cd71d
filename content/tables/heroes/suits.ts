// Suits in the wardrobe: four of them with six parts each, worked on stage by stage.
import '#hero/suit/SuitRefMgr';
import { EItemFnType } from '#frame/enums/shared';
import { bonus, critFor, hero, step, topLevel } from '../../balance/balance';
import { asset } from '../ids';
import { Blue, Green, items, Orange, Purple, Red, White } from '../items/items';
import { table } from '../table';
import { attrs, reward, rowsFor } from '../values';

/** Who shows it, its ground, its tab, and the word before the names of its parts. */
const suits = [
  {
    name: '船长礼服',
    word: '船长',
    character: 'beilu',
    ground: 'red',
    icon: 'hat-6',
    pieces: ['hat-6', 'coat-6', 'boots-6', 'belt-6'],
  },
  {
    name: '深海潜装',
    word: '潜海',
    character: 'shenshu',
    ground: 'blue',
    icon: 'hat-3',
    pieces: ['hat-3', 'coat-3', 'boots-3', 'belt-3'],
  },
  {
    name: '星辉法袍',
    word: '星辉',
    character: 'xingzhi',
    ground: 'purple',
    icon: 'coat-4',
    pieces: ['hat-4', 'coat-4', 'boots-4', 'belt-4'],
  },
  {
    name: '银骑士甲',
    word: '银骑',
    character: 'yindun',
    ground: 'green',
    icon: 'hat-5',
    pieces: ['hat-5', 'coat-5', 'boots-5', 'belt-5'],
  },
] as const;

const parts = ['帽', '外衣', '靴', '腰带', '手套', '佩饰'];
const top = 10;
const qualities = [White, Green, Green, Blue, Blue, Purple, Purple, Orange, Orange, Red, Red];

/** The parts by themselves give more than half of it, the rest comes when they are at one stage. */
const shares = { part: 0.6, together: 0.4 };
const whole = bonus('suit', topLevel);
const strength = (share: number) => ({ attack: whole.attack * share, hp: whole.hp * share });

items({
  'gold-thread': {
    name: '金丝线',
    desc: '时装升阶时用。老裁缝说，一针金线，一分气派。',
    quality: Purple,
    icon: 'thread',
    from: ['Ins', 'BindingDiamondShop', 'TeamShop'],
    feature: EItemFnType.Suit,
  },
});

table(
  'SuitTypeRef',
  suits.map(({ name, character, ground, icon }, index) => ({
    refId: index + 1,
    desc: name,
    icon: asset(`icon/item/${icon}.png`),
    bg: asset(`single/suit/${ground}.jpg`),
    character: asset(`icon/generalbig/${character}.png`),
  })),
);

table(
  'SuitStageRef',
  suits.flatMap(({ word, pieces }, index) =>
    parts.flatMap((part, place) =>
      rowsFor(0, top, stageLv => {
        const { cost } = step('suit', Math.max(1, stageLv), top);
        return {
          refId: index + 1,
          part: place + 1,
          stageLv,
          name: word + part,
          icon: asset(`icon/item/${[...pieces, 'glove', 'beads'][place]}.png`),
          quality: qualities[stageLv],
          attrs: attrs(strength((shares.part * stageLv) / top / suits.length / parts.length)),
          cost: stageLv
            ? reward(['gold-thread', stageLv], ['gold', Math.max(1000, cost / suits.length / parts.length)])
            : '',
        };
      }),
    ),
  ),
  { key: ['refId', 'part', 'stageLv'], names: { refId: 'SuitTypeRef' }, filled: ['attrs'] },
);

table(
  'SuitNumRef',
  suits.flatMap((_, index) =>
    rowsFor(1, top, stageLv =>
      [2, 4, 6].map(num => {
        const luck = (critFor(0.02, hero(topLevel).attack) * stageLv) / top;
        return {
          refId: index + 1,
          stageLv,
          num,
          attrs: attrs({
            ...strength((((shares.together * stageLv) / top / suits.length) * num) / 12),
            ...(num === parts.length && { crit: luck, antCrit: luck }),
          }),
        };
      }),
    ).flat(),
  ),
  { key: ['refId', 'stageLv', 'num'], names: { refId: 'SuitTypeRef' }, filled: ['attrs'] },
);
