// Treasures: what they are, whom they help, how they are woken and what they like.
import '#hero/treasure/TreasureRefMgr';
import { EItemFnType } from '#frame/enums/shared';
import { bonus, critFor, grade, hero, topLevel } from '../../balance/balance';
import { asset, item } from '../ids';
import { Blue, Green, items, Orange, Purple, Red } from '../items/items';
import { table } from '../table';
import { attrs, reward, rowsFor } from '../values';

const stars = 5;
/** Each hero belongs to about so many treasures, which share what this way of growing gives him. */
const perHero = 3;
/** What is fed makes up so much of a treasure at its last star. */
const food = 0.3;
const portions = 4;

interface Treasure {
  name: string;
  color: number;
  /** How much of its strength is attack; the rest is life. */
  strikes: number;
  heroes: readonly string[];
}

/** By the names of their pictures. */
const treasures: Readonly<Record<string, Treasure>> = {
  'star-compass': {
    name: '星辰罗盘',
    color: Red,
    strikes: 0.7,
    heroes: ['beilu', 'xingzhi', 'luosha', 'langhua', 'xiaodouzi'],
  },
  trident: {
    name: '海王三叉戟',
    color: Red,
    strikes: 0.9,
    heroes: ['tiemao', 'honglong', 'shenshu', 'beilu', 'feiyu'],
  },
  'moon-mirror': { name: '月影镜', color: Orange, strikes: 0.4, heroes: ['yeya', 'xueli', 'hupo', 'qinge', 'luosha'] },
  'wish-lamp': { name: '许愿灯', color: Orange, strikes: 0.5, heroes: ['xiaojin', 'jinzhanggui', 'xingzhi', 'guoguo'] },
  'storm-horn': { name: '唤风号角', color: Orange, strikes: 0.8, heroes: ['laohai', 'langhua', 'yindun', 'tiemao'] },
  'ship-bell': {
    name: '沉船铜钟',
    color: Purple,
    strikes: 0.2,
    heroes: ['laohai', 'pangda', 'shenshu', 'amu', 'yindun'],
  },
  'laughing-mask': { name: '笑面具', color: Purple, strikes: 0.6, heroes: ['yeya', 'xiaodouzi', 'qinge', 'feiyu'] },
  'endless-chart': {
    name: '无尽海图',
    color: Purple,
    strikes: 0.5,
    heroes: ['hupo', 'beilu', 'langhua', 'jinzhanggui', 'xiaojin'],
  },
  'tide-glass': {
    name: '倒流沙漏',
    color: Purple,
    strikes: 0.3,
    heroes: ['xingzhi', 'xueli', 'amu', 'honglong', 'shenshu'],
  },
  'rain-drum': { name: '求雨鼓', color: Blue, strikes: 0.6, heroes: ['pangda', 'honglong', 'guoguo', 'tiemao'] },
  fiddle: { name: '不走调的琴', color: Blue, strikes: 0.4, heroes: ['qinge', 'luosha', 'guoguo', 'yindun', 'xueli'] },
  dice: { name: '六点骰子', color: Blue, strikes: 0.7, heroes: ['jinzhanggui', 'xiaojin', 'feiyu', 'yeya', 'hupo'] },
};

const idOf = (name: string) => item(`treasure/${name}`);
const entries = Object.entries(treasures);

table(
  'TreasureRef',
  entries.map(([name, treasure]) => ({
    refId: idOf(name),
    name: treasure.name,
    icon: asset(`single/treasure/${name}.png`),
    color: treasure.color,
    generals: treasure.heroes.map(each => item(`hero/${each}`)).join('#'),
  })),
  { names: { generals: 'GeneralRef' } },
);

items({
  'time-shell': {
    name: '时光贝',
    desc: '贴着珍宝放一夜，它就想起从前的事。激活珍宝和升星时用。',
    quality: Purple,
    icon: 'shell',
    from: ['Ins', 'BindingDiamondShop', 'ArenaShop', 'DiamondShop'],
    feature: EItemFnType.Treasure,
  },
  'treasure-wax': {
    name: '老蜂蜡',
    desc: '擦一擦，珍宝又亮了起来。',
    quality: Green,
    icon: 'honey',
    from: ['Ins', 'BindingDiamondShop'],
    feature: EItemFnType.TreasureMaterial,
  },
  'treasure-wool': {
    name: '软绒布',
    desc: '再贵重的东西，也喜欢被人轻轻包着。',
    quality: Green,
    icon: 'wool',
    from: ['Ins', 'BindingDiamondShop'],
    feature: EItemFnType.TreasureMaterial,
  },
  'treasure-tea': {
    name: '陈年茶',
    desc: '倒给珍宝一杯，它会讲一段往事。',
    quality: Blue,
    icon: 'tea',
    from: ['BindingDiamondShop'],
    feature: EItemFnType.TreasureMaterial,
  },
});

/** What all treasures like, the first two from their first star on. */
const materials = ['treasure-wax', 'treasure-wool', 'treasure-tea'] as const;
const most = stars * portions;
const top = bonus('treasure', topLevel);
const unit = (value: number) => Math.max(1, (value * food) / perHero / most);
const gains = {
  'treasure-wax': { attack: unit(top.attack) },
  'treasure-wool': { hp: unit(top.hp) },
  'treasure-tea': { crit: critFor(0.04, hero(topLevel).attack) / most },
};

table(
  'TreasureMaterialRef',
  materials.map(name => ({ refId: item(name), attrs: attrs(gains[name]) })),
  { filled: ['attrs'] },
);

const shells = [2, 4, 6, 9, 12];

table(
  'TreasureStarRef',
  entries.flatMap(([name, { color, strikes }]) =>
    rowsFor(1, stars, star => {
      const level = 50 + ((topLevel - 50) * (star - 1)) / (stars - 1);
      const { attack, hp } = bonus('treasure', level);
      const share = (2 * (1 - food) * grade(color)) / perHero;
      const liked = materials.slice(0, star > 2 ? 3 : 2);
      return {
        refId: idOf(name),
        star,
        attrs: attrs({ attack: attack * share * strikes, hp: hp * share * (1 - strikes) }),
        cost: reward(['time-shell', shells[star - 1] + 2 * (color - Blue)]),
        materialLimit: liked.map(each => `${item(each)}_${star * portions}`).join('#'),
      };
    }),
  ),
  { key: ['refId', 'star'], names: { refId: 'TreasureRef' }, filled: ['attrs', 'cost', 'materialLimit'] },
);
