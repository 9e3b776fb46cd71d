import { StrUtil } from '#frame/util/StrUtil';
import type { Sprite } from '../actor/Sprite';
import { EConditionType } from '../enums';
import { senderOf } from '../fighters';
import type { Skill } from './Skill';
import type { TriggerData } from './triggers';

/** What must hold before an effect works. */
export interface ConditionVO {
  type: EConditionType;
  /** A share in ten-thousandths, or the number of a buff, a group, an element, a skill. */
  target: number;
}

/** What a condition looks at. */
interface Situation {
  skill: Skill;
  self: Sprite;
  other: Sprite | null;
  data: TriggerData | null;
}

type Checker = (target: number, situation: Situation) => boolean;

/** The share of his hit points against one in ten-thousandths; what was sent off stands for its sender. */
function compareHp(who: Sprite | null, share: number): number {
  const hp = who && senderOf(who)?.hpInfo;
  return hp ? hp.getHp() - (hp.getMaxHp() * share) / 10_000 : Number.NaN;
}

const has = (who: Sprite | null, buffId: number) => !!who?.buffComponent.getSameBuff(buffId);
const triggeredBy: Checker = (target, { data }) => data?.[3] === target;

const checkers: Partial<Record<EConditionType, Checker>> = {
  [EConditionType.BuffGroup]: (target, { other }) => !!other?.buffComponent.getSameGroupBuff(target).length,
  [EConditionType.AtkType]: triggeredBy,
  [EConditionType.BuffId]: (target, { other }) => has(other, target),
  [EConditionType.NoBuffId]: (target, { other }) => !has(other, target),
  [EConditionType.HpLow]: (target, { self }) => compareHp(self, target) <= 0,
  [EConditionType.TriggerSkill]: (target, { data }) => data?.[1] === target,
  [EConditionType.HpHigh]: (target, { self }) => compareHp(self, target) >= 0,
  [EConditionType.TargetHpLow]: (target, { other }) => compareHp(other, target) <= 0,
  [EConditionType.TargetHpHigh]: (target, { other }) => compareHp(other, target) >= 0,
  [EConditionType.TriggerSkillSelf]: (_, { skill, data }) => data?.[1] === skill.ref.skillId,
  [EConditionType.TriggerBuff]: triggeredBy,
  [EConditionType.TriggerSkillEffect]: (target, { data }) => data?.[2] === target,
  [EConditionType.SelfBuffId]: (target, { self }) => has(self, target),
};

/** Reads and judges the conditions of skill effects. */
export class ConditionMgr {
  /** "type_value" joined by "#". */
  static parserConditions(text: string | number): ConditionVO[] {
    return String(text ?? '')
      .split('#')
      .filter(Boolean)
      .map(ConditionMgr.parserCondition);
  }

  static parserCondition(text: string): ConditionVO {
    const [type, target = Number.NaN] = StrUtil.split2Int(text, '_');
    return { type, target };
  }

  /** Whether all hold; one of a kind that nobody knows never does. */
  static checkConditon(
    conditions: readonly ConditionVO[],
    skill: Skill,
    self: Sprite,
    other: Sprite | null,
    data: TriggerData | null,
  ): boolean {
    const situation = { skill, self, other, data };
    return conditions.every(({ type, target }) => checkers[type]?.(target, situation) ?? false);
  }
}
