// What players show of themselves: faces, frames round them, and titles.
import { EItemFnType, EPersonalityType, type EQuality } from '#frame/enums/shared';
import { deeds, ofChampion } from '../../balance/looks';
import { titlePath, titles } from '../../portraits/titleTexts';
import { asset, item, style } from '../ids';
import { Blue, Green, items, Orange, Purple, Red, White } from '../items/items';
import { table } from '../table';
import { attrs, reward } from '../values';

interface Look {
  name: string;
  won: string;
  quality: EQuality;
  /** New players may choose it. */
  first?: true;
  attrs?: string;
  days?: number;
}

/** Each is an item too: having it opens the look. */
function looks(type: EPersonalityType, pictureOf: (name: string) => string, rows: Readonly<Record<string, Look>>) {
  const all = Object.entries(rows);
  items(
    Object.fromEntries(
      all.map(([name, { name: title, won, quality }]) => [
        `look/${name}`,
        {
          name: title,
          desc: won,
          quality,
          kind: 'look',
          icon: pictureOf(name).replace('.png', ''),
          opens: 'Personality',
          feature: EItemFnType.Personality,
        },
      ]),
    ),
  );
  table(
    'PersonalityRef',
    all.map(([name, each]) => ({
      refId: item(`look/${name}`),
      type,
      name: each.name,
      desc: each.won,
      cost: each.first ? '' : reward([`look/${name}`, 1]),
      attrs: each.attrs ?? '',
      effectSecond: (each.days ?? 0) * 86400,
      icon: asset(pictureOf(name)),
      spine: 0,
      init: Number(each.first ?? 0),
    })),
  );
}

const start = '开始航海就能使用';

looks(EPersonalityType.Avatar, name => `icon/head/${name}.png`, {
  captain: { name: '大胡子', won: start, quality: White, first: true },
  rosa: { name: '红头巾', won: start, quality: White, first: true },
  boatswain: { name: '水手长', won: start, quality: White, first: true },
  goldie: { name: '紫羽帽', won: start, quality: White, first: true },
  boy: { name: '小水手', won: start, quality: White, first: true },
  girl: { name: '花头带', won: start, quality: White, first: true },
  cook: { name: '大厨', won: deeds.cook.won, quality: Green },
  grandpa: { name: '老渔夫', won: deeds.grandpa.won, quality: Green },
  engineer: { name: '工程师', won: deeds.engineer.won, quality: Blue },
  admiral: { name: '海军上将', won: deeds.admiral.won, quality: Purple },
  northman: { name: '北海勇士', won: deeds.northman.won, quality: Purple },
  magician: { name: '占星师', won: deeds.magician.won, quality: Purple },
  panda: { name: '竹墩', won: deeds.panda.won, quality: Orange },
  fox: { name: '小狐狸', won: '夏日海滩活动', quality: Orange },
  monkey: { name: '偷果猴', won: deeds.monkey.won, quality: Blue },
  parrot: { name: '彩羽鹦鹉', won: deeds.parrot.won, quality: Blue },
});

looks(EPersonalityType.AvatarFrame, name => `icon/head/${name}.png`, {
  'frame-wood': { name: '船木框', won: start, quality: White, first: true },
  'frame-gold': { name: '黄金框', won: deeds['frame-gold'].won, quality: Blue, attrs: attrs({ hp: 500 }) },
  'frame-shell': { name: '海贝框', won: deeds['frame-shell'].won, quality: Blue, attrs: attrs({ hp: 500 }) },
  'frame-flower': { name: '花岛框', won: '花岛庆典', quality: Purple, days: 30 },
  'frame-anchor': { name: '铁锚框', won: deeds['frame-anchor'].won, quality: Purple, attrs: attrs({ attack: 100 }) },
  'frame-fire': { name: '烈焰框', won: deeds['frame-fire'].won, quality: Orange, attrs: attrs({ attack: 200 }) },
  'frame-crown': {
    name: '王冠框',
    won: ofChampion.won,
    quality: Red,
    attrs: attrs({ attack: 300, hp: 3000 }),
    days: 30,
  },
  'frame-rainbow': { name: '彩虹框', won: '冲浪大赛', quality: Red },
});

const wonBy: Readonly<Record<keyof typeof titles, [won: string, quality: EQuality, more: Partial<Look>]>> = {
  sailor: [start, Green, { first: true }],
  fisher: [deeds['title-fisher'].won, Green, {}],
  helmsman: [deeds['title-helmsman'].won, Blue, { attrs: attrs({ hp: 300 }) }],
  hunter: [deeds['title-hunter'].won, Blue, { attrs: attrs({ attack: 60 }) }],
  monster: [deeds['title-monster'].won, Purple, { attrs: attrs({ attack: 120 }) }],
  climber: [deeds['title-climber'].won, Purple, { attrs: attrs({ hp: 1500 }) }],
  captain: [deeds['title-captain'].won, Orange, { attrs: attrs({ attack: 200, hp: 2000 }) }],
  king: [ofChampion.won, Red, { attrs: attrs({ attack: 300, hp: 3000 }), days: 30 }],
};

looks(
  EPersonalityType.Title,
  name => titlePath(name.replace('title-', '')),
  Object.fromEntries(
    Object.entries(wonBy).map(([name, [won, quality, more]]) => [
      `title-${name}`,
      { name: titles[name as keyof typeof titles][0], won, quality, ...more },
    ]),
  ),
);

table(
  'CreateRoleRef',
  [
    { gender: 1, name: '男船长', desc: '从父亲手里接过旧船的舵。', ani: style('hero/beilu') },
    { gender: 2, name: '女船长', desc: '用一场决斗赢来了自己的船。', ani: style('hero/luosha') },
  ],
  { key: ['gender'] },
);
