import { StrUtil } from '#frame/util/StrUtil';
import type { EConditionType } from '../enums';

/** What must hold before an effect works. */
export interface ConditionVO {
  type: EConditionType;
  /** A share in ten-thousandths, or the number of a buff, a group, an element, a skill. */
  target: number;
}

/** "type_value" joined by "#". */
export function parserConditions(text: string): ConditionVO[] {
  return String(text ?? '')
    .split('#')
    .filter(Boolean)
    .map(parserCondition);
}

export function parserCondition(text: string): ConditionVO {
  const [type, target = Number.NaN] = StrUtil.split2Int(text, '_');
  return { type, target };
}
