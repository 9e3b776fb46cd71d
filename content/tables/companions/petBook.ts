// The handbook of pets: its stages, what pets bring together, and the places for their skills.
import { step } from '../../balance/balance';
import { item } from '../ids';
import { Blue, Orange, Purple, Red } from '../items/items';
import { table } from '../table';
import { attrs, reward, rowsFor } from '../values';
import { pets } from './pets';

const stages = 40;

/** Pets themselves bring the other half. */
table(
  'PetBookStageRef',
  rowsFor(1, stages, refId => {
    const { attrs: brings, thing, cost } = step('pet', refId, stages);
    return {
      refId,
      cost: reward([thing, cost]),
      attrs: attrs({ attack: Math.ceil(brings.attack / 2), hp: Math.ceil(brings.hp / 2) }),
    };
  }),
  { filled: ['cost', 'attrs'] },
);

/** The stages that open a place. */
const opens = [2, 6, 12, 20, 30];

table(
  'PetSkillIndexRef',
  opens.map((order, index) => ({ refId: index + 1, order, unlockDesc: `宠物图鉴${order}阶解锁` })),
);

const groups = [
  { name: '甲板上的吵闹鬼', quality: Blue, pets: ['yingwu', 'qie'], brings: ['hpPer', '生命', 1] },
  { name: '谁也叫不醒', quality: Purple, pets: ['mao', 'maotouying', 'hetun'], brings: ['attackPer', '攻击', 1] },
  { name: '水里长大的', quality: Orange, pets: ['qie', 'hetun', 'shuita', 'haitun'], brings: ['hpPer', '生命', 2] },
  { name: '船上动物园', quality: Red, pets: Object.keys(pets), brings: ['attackPer', '攻击', 3] },
] as const;

table(
  'PetBookGroupRef',
  groups.map(({ name, quality, pets: members, brings: [attribute, title, percent] }, index) => ({
    refId: index + 1,
    desc: `${name}：集齐后全员${title}+${percent}%`,
    petRefIds: members.map(pet => item(`pet/${pet}`)).join('#'),
    quality,
    attrs: attrs({ [attribute]: 100 * percent }),
  })),
);
