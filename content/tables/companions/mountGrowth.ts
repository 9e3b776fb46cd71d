// How mounts grow: levels by tier, stars and skills of their own, and what all of them share: reins and the book.
import type { EAttrType } from '#frame/enums/EAttrType';
import { bonus, critFor, hero, type Strength, step, topLevel } from '../../balance/balance';
import { asset, type ItemName, item } from '../ids';
import { table } from '../table';
import { attrs, reward, rowsFor } from '../values';
import { mounts, skillIds } from './mounts';

// The way's whole bonus is one for each hero of the crew. About half of the crew rides: a rider gets more than his part
// from levels and stars, and everybody gets the rest from reins and book.
const shares = { level: 0.45, star: 0.3, rein: 0.2, book: 0.1 };

const tiers = [3, 4, 5] as const;
/** Beside a mount of the lowest tier, in strength and in what a step costs. */
const grade = (order: number) => 1 + 0.25 * (order - 3);

const part = ({ attack, hp }: Strength, share: number) => ({ attack: attack * share, hp: hp * share });

/** So that each of many small steps can be seen. */
const steady = ({ attack, hp }: Strength, steps: number) => ({ attack: attack + steps, hp: hp + 12 * steps });

// ---- levels

const levels = 200;
table(
  'MountLevelRef',
  tiers.flatMap(order =>
    rowsFor(1, levels, level => {
      const { attrs: whole, cost, level: reached } = step('mount', level, levels);
      const sharp = critFor(0.02 * grade(order), hero(reached).attack);
      return {
        refId: order,
        level,
        // A captain raises two of them at once.
        cost: reward(['mount-feed', Math.max(order - 1, (cost * grade(order)) / 2)]),
        attrs: attrs({ ...steady(part(whole, shares.level * grade(order)), level), crit: sharp, antCrit: sharp }),
      };
    }),
  ),
  { key: ['refId', 'level'], names: { refId: undefined }, filled: ['cost', 'attrs'] },
);

// ---- stars: each takes more of the same mount

const stars = 5;
table(
  'MountStarRef',
  Object.entries(mounts).flatMap(([name, { order }]) =>
    rowsFor(1, stars, star => ({
      refId: item(`mount/${name}`),
      star,
      cost: reward([`mount/${name}`, Math.max(1, star - 1)]),
      attrs: attrs(
        part(bonus('mount', (topLevel * (star + 3)) / (stars + 3)), (shares.star * grade(order) * star) / stars),
      ),
    })),
  ),
  { key: ['refId', 'star'], names: { refId: 'MountRef' }, filled: ['cost', 'attrs'] },
);

// ---- skills

type Gift = readonly [name: string, icon: string, gives: keyof typeof EAttrType, value: number, wink: string];

const gifts: Readonly<Record<string, readonly [Gift, Gift, Gift]>> = {
  daogui: [
    ['椰子树荫', 'coconut', 'hpPer', 200, '饿了就地取材。'],
    ['背后有岛', 'map', 'deDmgPer', 150, '敌人以为踩到了陆地。'],
    ['百年慢跑', 'hourglass', 'hpPer', 400, '它说不急，就真的不急。'],
  ],
  dudu: [
    ['假装不在', 'feather', 'dodge', 60, '书上说它绝迹了，谁也不好意思打。'],
    ['歪头一看', 'spyglass', 'hit', 80, '换一只眼睛，再看一遍。'],
    ['绝不绝迹', 'egg', 'hpPer', 400, '它打算再活一万年。'],
  ],
  haibao: [
    ['肚皮滑行', 'ice', 'dodge', 60, '刹车还没学会。'],
    ['圆滚滚', 'fish', 'block', 200, '打上去会弹回来。'],
    ['冰上冠军', 'cup', 'attackPer', 400, '评委全是企鹅。'],
  ],
  tiezhu: [
    ['直线冲锋', 'lightning', 'attackPer', 250, '前面的墙，早晚会让开。'],
    ['铁蹄', 'screw', 'crit', 120, '四只脚，没有一只轻的。'],
    ['撞开大门', 'bomb', 'extDmgPer', 400, '门其实没锁。'],
  ],
  xijiao: [
    ['老兵的皮', 'stone', 'deDmgPer', 250, '疤比勋章多。'],
    ['立正', 'drum', 'hpPer', 300, '它一喊，浪都停了。'],
    ['退而不休', 'badge', 'block', 500, '退役报告又被它吃了。'],
  ],
  liehu: [
    ['火尾巴', 'flame', 'attackPer', 300, '晚上不用点灯。'],
    ['热沙', 'sun', 'crit', 200, '跑过的地方能烤鱼。'],
    ['虎啸', 'comet', 'extDmgPer', 600, '隔壁岛也以为在喊自己。'],
  ],
  balong: [
    ['短短的拥抱', 'doll', 'hpPer', 300, '抱不到，就用头蹭。'],
    ['大嗓门', 'megaphone', 'attackPer', 350, '它只是在打招呼。'],
    ['霸王步', 'whirlwind', 'extDmgPer', 600, '地震局打来过电话。'],
  ],
};

/** How players read it, and whether the value is in ten-thousandths. */
const phrases: { readonly [A in keyof typeof EAttrType]?: readonly [words: string, isShare?: boolean] } = {
  attackPer: ['攻击+', true],
  hpPer: ['生命+', true],
  extDmgPer: ['造成的伤害+', true],
  deDmgPer: ['受到的伤害-', true],
  block: ['格挡+', true],
  crit: ['暴击+'],
  dodge: ['闪避+'],
  hit: ['命中+'],
};

const unlocks = [1, 3, 5];
table(
  'MountSkillRef',
  Object.entries(gifts).flatMap(([mount, each]) =>
    each.map(([name, icon, gives, value, wink], index) => {
      const [words, isShare] = phrases[gives]!;
      return {
        refId: skillIds(mount)[index],
        name,
        desc: `骑手${words}${isShare ? `${value / 100}%` : value}。${wink}`,
        icon: asset(`icon/item/${icon}.png`),
        unlockStar: unlocks[index],
        attrs: attrs({ [gives]: value }),
      };
    }),
  ),
  { filled: ['attrs'] },
);

// ---- reins: ten grades of ten stars

const reinNames = [
  ['草编缰绳', '贝壳缰绳', '绿叶缰绳', '花环缰绳', '铜铃缰绳'],
  ['海蓝缰绳', '月光缰绳', '烈日缰绳', '龙鳞缰绳', '七海缰绳'],
].flat();
const perGrade = 10;
const reinStages = reinNames.length * perGrade;

let startExp = 0;
table(
  'MountStageRef',
  rowsFor(1, reinStages, refId => {
    const stageLv = Math.ceil(refId / perGrade);
    const span = 190 + 10 * refId;
    const row = {
      refId,
      star: refId - perGrade * (stageLv - 1),
      stageLv,
      startExp,
      endExp: startExp + span - 1,
      attrs: attrs(steady(part(step('mount', refId, reinStages).attrs, shares.rein), refId)),
      name: reinNames[stageLv - 1],
      icon: asset(`ui/mount/rein-${stageLv}.png`),
    };
    startExp += span;
    return row;
  }),
  { filled: ['attrs'] },
);

const feeds: readonly (readonly [ItemName, exp: number])[] = [
  ['feed-small', 100],
  ['feed-middle', 500],
  ['feed-large', 2000],
];
table(
  'MountStageItemRef',
  feeds.map(([name, exp]) => ({ refId: item(name), exp })),
  { names: { refId: 'ItemRef' } },
);

// ---- the book

/** Mounts that belong together, and the level at which a captain may have them all. */
const groups: readonly (readonly [level: number, ...names: string[]])[] = [
  [60, 'daogui', 'dudu', 'haibao'],
  [80, 'tiezhu', 'xijiao', 'liehu', 'balong'],
];
table(
  'MountBookGroupRef',
  groups.map(([level, ...names], index) => ({
    refId: index + 1,
    mountRefIds: names.map(name => item(`mount/${name}`)).join('#'),
    attrs: attrs(part(bonus('mount', level), shares.book)),
  })),
  { names: { mountRefIds: 'MountRef' }, filled: ['attrs'] },
);
