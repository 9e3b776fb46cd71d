// What pets teach the heroes. A skill rises with its pet, and all heroes have it while it stands in a place.
import { EConditionType } from '#combat/enums';
import type { pets } from '../companions/pets';
import { asset, buff, skill } from '../ids';
import { table } from '../table';
import { type Effect, skills } from './skills';

interface PetSkill {
  name: string;
  icon: string;
  /** With the chance in place of "{0}". */
  says: string;
  /** In percent, by level. */
  chances: readonly number[];
  does: Effect;
}

/** The pet's stages that bring its levels. */
const stages = [1, 4, 7, 10];

const own: Readonly<Record<keyof typeof pets, PetSkill>> = {
  yingwu: {
    name: '学舌',
    icon: 'megaphone',
    says: '打中敌人时，有{0}的机会再打一下，造成60%攻击的伤害。',
    chances: [6, 8, 10, 12],
    does: { does: 'Atk', with: 6000, on: 'OnHit', shows: 'bolt' },
  },
  qie: {
    name: '冰滑梯',
    icon: 'ice',
    says: '打中敌人时，有{0}的机会把它冻住1秒。',
    chances: [2, 3, 4, 5],
    does: { does: 'AddBuff', with: buff('frozen'), on: 'OnHit', shows: 'freeze' },
  },
  mao: {
    name: '九条命',
    icon: 'fish',
    says: '生命不到一半时被打中，有{0}的机会恢复5%的生命。',
    chances: [10, 13, 16, 20],
    does: { does: 'RecHp', with: [500, 0], on: 'BeHit', if: `${EConditionType.HpLow}_5000`, shows: 'mend' },
  },
  maotouying: {
    name: '哈欠会传染',
    icon: 'moon',
    says: '打中敌人时，有{0}的机会让它犯困：3秒内攻击减少20%。',
    chances: [5, 7, 9, 11],
    does: { does: 'AddBuff', with: buff('weak'), on: 'OnHit' },
  },
  hetun: {
    name: '鼓肚皮',
    icon: 'drum',
    says: '被打中时，有{0}的机会弹回去，造成50%攻击的伤害。',
    chances: [8, 11, 14, 17],
    does: { does: 'Atk', with: 5000, on: 'BeHit', shows: 'water' },
  },
  shuita: {
    name: '手拉手',
    icon: 'lifebelt',
    says: '打中敌人时，有{0}的机会恢复生命，数值是攻击的80%。',
    chances: [8, 11, 14, 17],
    does: { does: 'RecHpAtk', with: 8000, on: 'OnHit', shows: 'mend' },
  },
  haitun: {
    name: '浪花拍拍',
    icon: 'drop-of-sea',
    says: '打中敌人时，有{0}的机会掀起浪花，对周围的敌人造成60%攻击的伤害。',
    chances: [5, 7, 9, 11],
    does: { does: 'AOE', with: [130, 6000], on: 'OnHit', shows: 'water' },
  },
  xiaoling: {
    name: '吓一跳',
    icon: 'mask',
    says: '打中敌人时，有{0}的机会吓它一跳：6秒内受到的伤害增加25%。',
    chances: [6, 8, 10, 12],
    does: { does: 'AddBuff', with: buff('marked'), on: 'OnHit', shows: 'magic' },
  },
};

const levels = Object.entries(own).flatMap(([pet, source]) =>
  source.chances.map((chance, index) => ({ pet, source, chance, level: index + 1 })),
);

/** The first level has the name of the skill itself. */
const nameOf = (pet: string, level: number) => `pet/${pet}${level > 1 ? `/${level}` : ''}`;

skills(
  Object.fromEntries(
    levels.map(({ pet, source: { name, does }, chance, level }) => [
      nameOf(pet, level),
      { name, reach: 0, effects: [{ ...does, chance: chance / 100 }] },
    ]),
  ),
);

table(
  'PetSkillStageRef',
  levels.map(({ pet, source: { name, icon, says }, chance, level }) => ({
    refId: skill(`pet/${pet}`),
    level,
    order: stages[level - 1],
    name,
    icon: asset(`icon/item/${icon}.png`),
    skillDesc: says.replace('{0}', `<font color="#2f8a1d">${chance}%</font>`),
    unlockDesc: level > 1 ? `宠物${stages[level - 1]}阶解锁` : '激活宠物后学会',
    skillId: skill(nameOf(pet, level)),
  })),
  { key: ['refId', 'level'], names: { refId: 'SkillRef' } },
);
