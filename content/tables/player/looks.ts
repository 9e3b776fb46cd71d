// What players show of themselves: faces, frames round them, and titles.
import { EItemFnType, EPersonalityType, type EQuality } from '#frame/enums/shared';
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
  cook: { name: '大厨', won: '船团建设累计30次', quality: Green },
  grandpa: { name: '老渔夫', won: '七日登录第三天', quality: Green },
  engineer: { name: '工程师', won: '锻造50件装备', quality: Blue },
  admiral: { name: '海军上将', won: '竞技场预赛前十', quality: Purple },
  northman: { name: '北海勇士', won: '云霄塔第50层', quality: Purple },
  magician: { name: '占星师', won: '远航头衔【领航者】', quality: Purple },
  panda: { name: '竹墩', won: '招募到竹墩', quality: Orange },
  fox: { name: '小狐狸', won: '夏日海滩活动', quality: Orange },
  monkey: { name: '偷果猴', won: '击败1000只偷果猴', quality: Blue },
  parrot: { name: '彩羽鹦鹉', won: '激活彩羽鹦鹉', quality: Blue },
});

looks(EPersonalityType.AvatarFrame, name => `icon/head/${name}.png`, {
  'frame-wood': { name: '船木框', won: start, quality: White, first: true },
  'frame-gold': { name: '黄金框', won: 'VIP等级达到3', quality: Blue, attrs: attrs({ hp: 500 }) },
  'frame-shell': { name: '海贝框', won: '收集10个海螺', quality: Blue, attrs: attrs({ hp: 500 }) },
  'frame-flower': { name: '花岛框', won: '花岛庆典', quality: Purple, days: 30 },
  'frame-anchor': { name: '铁锚框', won: '船团试炼第一名', quality: Purple, attrs: attrs({ attack: 100 }) },
  'frame-fire': { name: '烈焰框', won: '火山争夺胜利20场', quality: Orange, attrs: attrs({ attack: 200 }) },
  'frame-crown': {
    name: '王冠框',
    won: '竞技场决赛冠军',
    quality: Red,
    attrs: attrs({ attack: 300, hp: 3000 }),
    days: 30,
  },
  'frame-rainbow': { name: '彩虹框', won: '冲浪大赛', quality: Red },
});

const wonBy: Readonly<Record<keyof typeof titles, [won: string, quality: EQuality, more: Partial<Look>]>> = {
  sailor: [start, Green, { first: true }],
  fisher: ['钓起第一百条鱼', Green, {}],
  helmsman: ['远航航程满一万里', Blue, { attrs: attrs({ hp: 300 }) }],
  hunter: ['完成五十张悬赏令', Blue, { attrs: attrs({ attack: 60 }) }],
  monster: ['讨伐一百只海怪', Purple, { attrs: attrs({ attack: 120 }) }],
  climber: ['登上云霄塔第100层', Purple, { attrs: attrs({ hp: 1500 }) }],
  captain: ['战力榜前十名', Orange, { attrs: attrs({ attack: 200, hp: 2000 }), days: 7 }],
  king: ['竞技场决赛冠军', Red, { attrs: attrs({ attack: 300, hp: 3000 }), days: 30 }],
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
