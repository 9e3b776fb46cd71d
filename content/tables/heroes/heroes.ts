import { asset, item, skill, style } from '../ids';
import { items, Orange } from '../items/items';
import { table } from '../table';
import { attrs, place, reward, round, rowsFor } from '../values';
import { crew, type Hero, type Skill, tagOf, typeOf } from './crew';

const topLevel = 100;
const topStar = 10;
/** A new stage of every skill opens at these levels. */
const skillLevels = [
  [1, 30, 60],
  [10, 40, 70],
  [20, 50, 80],
];

/** Strength and life of each role beside the others. */
const build: Readonly<Record<Hero['role'], readonly [attack: number, hp: number]>> = {
  shield: [0.8, 1.5],
  warrior: [1, 1.15],
  support: [0.8, 1],
  mage: [1.25, 0.8],
  assassin: [1.3, 0.85],
  archer: [1.2, 0.8],
};
const fromAfar: readonly Hero['role'][] = ['mage', 'archer', 'support'];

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
        from: ['Recruit'],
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
    transform1: place(1, 0, 0),
    speciality: hero.says.join('#'),
    getDesc: hero.won,
    ani: style(`hero/${name}`),
    devilFruit: Number(hero.color >= Orange),
    devilFruitStar: 5,
    collisionSize: '-45#-190#90#190',
    speed: 270,
    pursue: 600,
    atkDis: fromAfar.includes(hero.role) ? 280 : 90,
    keepDis: 72,
    atkSpeed: hero.role === 'assassin' ? 900 : 1200,
    rebirth: 15,
    skill: hero.skills.map((_, index) => skill(`${name}/${index + 1}`)).join('#'),
  })),
);

table(
  'GeneralLvRef',
  heroes.flatMap(({ hero, id }) => {
    const [attack, hp] = build[hero.role];
    const grade = 1 + hero.color * 0.12;
    return rowsFor(1, topLevel, lv => ({
      generalId: id,
      lv,
      star: 1 + Math.max(0, Math.ceil((lv - 20) / 10)),
      cost: reward(['meat', round(20 * lv ** 1.6)], ['gold', round(10 * lv ** 1.7)]),
      attack: Math.round(grade * attack * (14 + 6 * lv + 0.5 * lv ** 2)),
      hp: Math.round(grade * hp * (260 + 70 * lv + 6 * lv ** 2)),
      desc: milestone(hero, lv),
    }));
  }),
  { key: ['generalId', 'lv'], filled: ['cost'] },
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
    rowsFor(1, topStar, star => ({
      generalId: id,
      star,
      attrs: attrs({ attackPer: 500 * (star - 1), hpPer: 500 * (star - 1) }),
      cost: reward([`hero/${name}`, 10 * star], ['star-stone', 2 * star ** 2]),
      desc: star === 5 && hero.color >= Orange ? '可以佩戴灵果' : '',
    })),
  ),
  { key: ['generalId', 'star'], filled: ['cost'] },
);

table(
  'GeneralSkillGroupRef',
  heroes.flatMap(({ hero, id }) =>
    hero.skills.flatMap((each, index) =>
      skillLevels[index].map((lock, stage) => ({
        generalId: id,
        type: index + 1,
        order: stage + 1,
        lock,
        ...stageOf(each, index, stage),
      })),
    ),
  ),
  { key: ['generalId', 'type', 'order'] },
);

function stageOf([name, icon, text]: Skill, index: number, stage: number) {
  const strength = `${[100, 180, 150][index] + 40 * stage}%`;
  return {
    name,
    icon: asset(`icon/item/${icon}.png`),
    desc: text.replaceAll('{0}', `<font color="#2f8a1d">${strength}</font>`),
  };
}
