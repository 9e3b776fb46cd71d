import type { EFnId } from '#frame/enums/EFnId';
import {
  builds,
  heroAt,
  heroCost,
  skillRate,
  starBonus,
  starCost,
  starFor,
  topLevel,
  topStar,
} from '../../balance/balance';
import { asset, item, skill, style } from '../ids';
import { items, Orange } from '../items/items';
import { table } from '../table';
import { attrs, place, reward, rowsFor } from '../values';
import { crew, type Hero, type Skill, tagOf, typeOf } from './crew';

/** From this star on heroes wear fruits. */
const fruitStar = 5;
/** A new stage of every skill opens at these levels. */
const skillLevels = [
  [1, 30, 60],
  [10, 40, 70],
  [20, 50, 80],
];

/** Where else than in the tavern one wins a hero, by what his card says. */
const elsewhere: Readonly<Record<string, keyof typeof EFnId>> = {
  远航头衔奖励: 'Voyage',
  竞技场赛季奖励: 'Arena',
  七日登录奖励: 'SevenLogin',
};

const heroes = Object.entries(crew).map(([name, hero]) => ({ name, hero, id: item(`hero/${name}`) }));

items(
  Object.fromEntries(
    heroes.map(({ name, hero }) => [
      `hero/${name}`,
      {
        name: `${hero.name}碎片`,
        desc: `${hero.name}的碎片，升星时用。到酒馆招募可得。`,
        quality: hero.color,
        kind: 'hero',
        icon: `icon/generalIcon/${name}`,
        from: elsewhere[hero.won] ? [elsewhere[hero.won], 'Recruit'] : ['Recruit'],
      },
    ]),
  ),
);

table(
  'GeneralRef',
  heroes.map(({ name, hero, id }) => ({
    refId: id,
    generalName: hero.name,
    color: hero.color,
    type: typeOf(hero),
    tag: tagOf(hero),
    card: asset(`icon/generalCard/${name}.png`),
    icon: asset(`icon/generalbig/${name}.png`),
    transform1: place(0.78, 44, 88),
    speciality: hero.says.join('#'),
    getDesc: hero.won,
    ani: style(`hero/${name}`),
    devilFruit: Number(hero.color >= Orange),
    devilFruitStar: fruitStar,
    collisionSize: '-45#-190#90#190',
    speed: 270,
    pursue: 350, // from the squad's middle: nobody fights out of the picture, or runs to another herd
    atkDis: 330, // how far he looks for somebody to fight; how far he reaches is his skill's
    keepDis: 60,
    atkSpeed: hero.role === 'assassin' ? 900 : 1200,
    rebirth: 30, // who falls before a boss hardly comes back in time
    skill: hero.skills.map((_, index) => skill(`${name}/${index + 1}`)).join('#'),
  })),
);

table(
  'GeneralLvRef',
  heroes.flatMap(({ hero, id }) => {
    const [attack, hp] = builds[hero.role];
    return rowsFor(1, topLevel, lv => {
      const [own, cost] = [heroAt(lv, hero.color), heroCost(lv)];
      return {
        generalId: id,
        lv,
        star: starFor(lv),
        cost: lv < topLevel ? reward(['meat', cost.meat], ['gold', cost.gold]) : '',
        attack: Math.round(attack * own.attack),
        hp: Math.round(hp * own.hp),
        desc: milestone(hero, lv),
      };
    });
  }),
  { key: ['generalId', 'lv'] },
);

function milestone({ skills }: Hero, lv: number): string {
  const index = skillLevels.findIndex(levels => levels.includes(lv));
  if (index < 0 || lv === 1) return '';
  const stage = skillLevels[index].indexOf(lv);
  return `${stage ? '强化' : '解锁'}技能【${skills[index][0]}】`;
}

table(
  'GeneralStarRef',
  heroes.flatMap(({ name, hero, id }) =>
    rowsFor(1, topStar, star => {
      const { shards, stones } = starCost(star);
      return {
        generalId: id,
        star,
        attrs: attrs({ ...starBonus(star, hero.color) }),
        cost: reward([`hero/${name}`, shards], ['star-stone', stones]),
        desc: starNews(hero, star),
      };
    }),
  ),
  { key: ['generalId', 'star'], filled: ['cost'] },
);

/** The highest level that a star allows, and the fruit. */
function starNews({ color }: Hero, star: number): string {
  if (star === 1) return '';
  const highest = rowsFor(1, topLevel, lv => lv).findLast(lv => starFor(lv) <= star);
  const news = starFor(topLevel) >= star ? [`可以升到${highest}级`] : ['攻击和生命大幅提升'];
  if (star === fruitStar && color >= Orange) news.unshift('可以佩戴灵果');
  return news.join('，');
}

table(
  'GeneralSkillGroupRef',
  heroes.flatMap(({ name, hero, id }) =>
    hero.skills.flatMap((each, index) =>
      skillLevels[index].map((lock, stage) => ({
        generalId: id,
        type: index + 1,
        order: stage + 1,
        lock,
        ...stageOf(each, index, stage),
        skillId: skill(`${name}/${index + 1}${stage ? `/${stage + 1}` : ''}`),
      })),
    ),
  ),
  { key: ['generalId', 'type', 'order'] },
);

function stageOf([name, icon, text]: Skill, index: number, stage: number) {
  const strength = `${Math.round(100 * skillRate(kindOf(text, index), stage + 1))}%`;
  return {
    name,
    icon: asset(`icon/item/${icon}.png`),
    desc: text.replaceAll('{0}', `<font color="#2f8a1d">${strength}</font>`),
  };
}

/** What a skill does can be read in its text. */
function kindOf(text: string, index: number): Parameters<typeof skillRate>[0] {
  if (text.includes('恢复生命，')) return 'heal';
  if (/周围|区域|范围|敌人各|一线|身前的?敌人/.test(text)) return 'area';
  return index ? 'strong' : 'blow';
}
