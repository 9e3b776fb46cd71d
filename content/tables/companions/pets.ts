import { EItemFnType, type EQuality } from '#frame/enums/shared';
import { item, skill, style } from '../ids';
import { Blue, items, Orange, Purple, Red } from '../items/items';
import { pieces } from '../items/opening';
import { table } from '../table';
import { attrs } from '../values';

interface Pet {
  name: string;
  quality: EQuality;
  attrs: string;
  about: string;
}

/** By the names of their figures. */
export const pets: Readonly<Record<string, Pet>> = {
  yingwu: {
    name: '彩羽鹦鹉',
    quality: Blue,
    attrs: attrs({ attack: 30, hit: 20 }),
    about: '会说十二种语言，句句都在要饼干。',
  },
  qie: { name: '小企鹅', quality: Blue, attrs: attrs({ hp: 400, antCrit: 20 }), about: '从冰港一路滑过来找你。' },
  mao: {
    name: '橘子猫',
    quality: Purple,
    attrs: attrs({ attack: 60, dodge: 40 }),
    about: '船上没有老鼠，也没有剩饭。',
  },
  maotouying: {
    name: '瞌睡咕咕',
    quality: Purple,
    attrs: attrs({ hp: 800, hit: 40 }),
    about: '夜里放哨，白天谁也别叫它。',
  },
  hetun: { name: '鼓鼓河豚', quality: Purple, attrs: attrs({ hp: 1000, block: 100 }), about: '生气的时候最可爱。' },
  shuita: { name: '小水獭', quality: Orange, attrs: attrs({ attack: 120, hp: 1000 }), about: '睡觉时要牵着手。' },
  haitun: {
    name: '海豚宝宝',
    quality: Orange,
    attrs: attrs({ hp: 2000, critPer: 300 }),
    about: '它总能找到回港的路。',
  },
  xiaoling: {
    name: '小幽灵',
    quality: Red,
    attrs: attrs({ attack: 240, dodgePer: 500 }),
    about: '系着蝴蝶结，努力地吓人。',
  },
};

table(
  'PetRef',
  Object.entries(pets).map(([name, { about, ...pet }]) => ({
    refId: item(`pet/${name}`),
    ...pet,
    spineId: style(`pet/${name}`),
    skillRefId: skill(`pet/${name}`),
    desc: about,
  })),
);

for (const [name, { name: title, quality, about }] of Object.entries(pets)) {
  const icon = `icon/generalIcon/${name}`;
  items({ [`pet/${name}`]: { name: title, desc: about, quality, icon, from: ['PetRare'], feature: EItemFnType.Pet } });
  pieces(
    `pet-shard/${name}`,
    { name: `${title}碎片`, desc: `二十片，换来${title}。`, quality, kind: 'petShard', icon, from: ['PetRare'] },
    20,
    `pet/${name}`,
    2,
  );
}
