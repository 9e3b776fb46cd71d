import { monster as balance, dodgeFor, type sharedBoss } from '../../balance/balance';
import { item, monster, skill, style } from '../ids';
import { skillsOfBesieged, skillsOfBoss } from '../skills/bosses';
import { skillsOfMonster } from '../skills/monsters';
import { table } from '../table';
import { attrs, reward, round } from '../values';
import { bestiary, bosses, guards, type Monster, seaBeasts } from './bestiary';

export const common = 0;
export const boss = 3;

/** For a boss who guards somebody on an island. */
export const guardReward = reward(['chest-gold', 1], ['star-stone', 10], ['bound-diamond', 50]);

const [usual, strong] = [balance(50), balance(50, 'elite')];
/** What sets one apart from his fellows. */
export const eliteRow = { hp: strong.hp / usual.hp, attack: strong.attack / usual.attack };

const modelOf = (name: string, type: number) => style(`${type === boss ? 'boss' : 'monster'}/${name}`);

/** The same kinds may also be met where `folder` says, at other levels: `monster('ins/xie/12')`. */
export function rowsOf(
  name: string,
  { levels, hp = 1, attack = 1, dodge = 0, first = 1, firstHp = 1, still, ...about }: Monster,
  type: number,
  folder = type === boss ? 'boss' : '',
) {
  const isBoss = type === boss;
  const isOnIslands = folder === (isBoss ? 'boss' : '');
  const height = about.height ?? (isBoss ? 210 : 94);
  return levels.map(level => {
    const usual = balance(level, isBoss ? 'boss' : 'minion');
    const isFirst = isOnIslands && level === levels[0];
    const life = round(usual.hp * hp * (isFirst ? firstHp : 1));
    const strength = Math.max(1, Math.round(usual.attack * attack * (isFirst ? first : 1)));
    return {
      refId: monster(`${folder && `${folder}/`}${name}/${level}`),
      name: about.name,
      level,
      type,
      model: folder === 'elite' ? style(`leader/${name}`) : modelOf(name, type),
      collisionSize: isBoss ? `-90#-${height}#180#${height}` : `-40#-${height}#80#${height}`,
      keepDis: isBoss ? 60 : 32,
      atkDis: isBoss ? 350 : 300,
      pursue: isBoss ? 640 : 420,
      walkDis: still || isBoss ? 0 : 120,
      escapeDis: isBoss ? 0 : 600,
      escapeHpRate: isBoss ? 0 : 15,
      atkSpeed: usual.atkSpeed,
      rebirth: isBoss ? 600 : guards.includes(`${name}/${level}`) ? 120 : 15,
      bhvId: 'bhv_tree1',
      skill: (isBoss ? skillsOfBoss : skillsOfMonster)(name).map(skill).join('#'),
      attrs: attrs({
        attack: strength,
        hp: life,
        speed: still ? 0 : 200,
        ...(dodge && { dodge: dodgeFor(dodge, life) }),
      }),
      power: strength * 10 + life,
      displayReward: isBoss ? guardReward : '',
      ...dropsOf(level, isBoss),
    };
  });
}

/** The other captains stand around the place where he lies: he does not leave it. */
export const rooted = (kind: string, { attack, hp }: { attack: number; hp: number }) => ({
  attrs: attrs({ attack, hp, speed: 0 }),
  skill: skillsOfBesieged(kind).map(skill).join('#'),
});

/**
 * A boss whom many crews fight at once, as strong as `sharedBoss` makes him: `monster('world-boss/citun/30')`. What he leaves
 * is said elsewhere.
 */
export function besiegedRow(
  folder: string,
  kind: keyof typeof bosses | keyof typeof seaBeasts,
  level: number,
  { attack, hp, atkSpeed, power }: ReturnType<typeof sharedBoss>,
  name = '',
) {
  const looks: Readonly<Record<string, Monster>> = { ...bosses, ...seaBeasts };
  const look = { ...looks[kind], levels: [level], name: name || looks[kind].name };
  const [row] = rowsOf(kind, look, boss, folder);
  const model = style(`besieged/${kind}`);
  return { ...row, ...rooted(kind, { attack, hp }), atkSpeed, power, model, displayReward: '', reward: '', finds: '' };
}

/** Chances are ten-thousandths. */
function dropsOf(level: number, isBoss: boolean) {
  const { exp, gold, meat } = balance(level, isBoss ? 'boss' : 'minion').gives;
  const finds = isBoss ? `${item('chest-gold')}_1_10000#${item('star-stone')}_2_5000` : `${item('chest-wood')}_1_200`;
  return { reward: reward(['exp', exp], ['gold', gold], ['meat', meat]), finds };
}

const all = [
  ...Object.entries(bestiary).map(([name, each]) => ({ name, each, type: common })),
  ...Object.entries(bosses).map(([name, each]) => ({ name, each, type: boss })),
];

table('MonsterRef', [
  ...all.flatMap(({ name, each, type }) => rowsOf(name, each, type)),
  ...guards.flatMap(guard => {
    const [name, level] = guard.split('/');
    const leader = { ...bestiary[name], ...eliteRow, name: `${bestiary[name].name}头目`, levels: [Number(level)] };
    return rowsOf(name, leader, common, 'elite');
  }),
]);
table(
  'BooksRef',
  all.map(({ name, each, type }, index) => ({
    refId: index + 1,
    type,
    name: each.name,
    model: modelOf(name, type),
    deadSound: '',
    desc: each.about,
  })),
);
