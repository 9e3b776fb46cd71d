import { Dictionary } from '#frame/containers/Dictionary';
import { tran } from '#frame/texts/translate';
import { StrUtil } from '#frame/util/StrUtil';
import { GeneralProxy } from '../general/GeneralProxy';
import type { AttrRef } from './AttrRef';
import { AttrRefMgr } from './AttrRefMgr';
import { type Attributes, attributesOf, readAttributes } from './attributes';
import { GeneralPropUtils } from './GeneralPropUtils';

/** What screens show of an attribute: its name, its value with a sign, its number. */
export type AttrDesc = readonly [name: string, value: string, id: number];

type Values = Readonly<Record<string, number | undefined>>;

/** "+120", "+12.5%", "-5". Percentages are given in ten-thousandths. */
export function attrToVal(value: number, percent = 0): string {
  const whole = Math.floor(value);
  const text = percent ? `${StrUtil.toFixed(whole / 100, 2)}%` : StrUtil.brief(whole);
  return whole >= 0 ? `+${text}` : text;
}

/** Sets of attributes: read from tables and messages, added up, compared, described, and what they are worth. */
export class AttrUtil {
  static readonly getPropByStr = readAttributes;
  static readonly getPropByCmdAttr = attributesOf;

  /** From values by the attributes' names. */
  static getPropIV(values: Values): Attributes {
    return attributesOf(
      Object.entries(values).flatMap(([name, value]) => {
        const ref = AttrRefMgr.it.getAttrRef(name);
        return ref && value !== undefined ? { key: ref.refId, value } : [];
      }),
    );
  }

  static getPropDescById(id: number, value: number): AttrDesc | null {
    const ref = AttrRefMgr.it.getAttrRef(id);
    return ref && [tran(ref.name), attrToVal(value, ref.percent), id];
  }

  static getPropDescArr2(attributes: Attributes, hasValue = false, without: readonly number[] = []): AttrDesc[] {
    return attributes.keys.map(Number).flatMap(id => {
      const value = attributes.get(id)!;
      if ((hasValue && !value) || without.includes(id)) return [];
      return [AttrUtil.getPropDescById(id, value)].filter(desc => desc !== null);
    });
  }

  /** The first less the second, of what both have. */
  static getPropDiff(one: Attributes, other: Attributes, keepsZero = false): Attributes {
    const shared = one.keys.filter(key => other.has(key)).map(Number);
    const rest = shared.map(key => ({ key, value: one.get(key)! - other.get(key)! }));
    return attributesOf(rest.filter(({ value }) => keepsZero || value !== 0));
  }

  static getPropMerge(one: Attributes, other: Attributes): Attributes {
    const sum: Attributes = new Dictionary();
    AttrRefMgr.it.eachIV((_, id) => {
      if (one.has(id) || other.has(id)) sum.set(id, (one.get(id) ?? 0) + (other.get(id) ?? 0));
    });
    return sum;
  }

  static getPropMerge2(one: Values, other: Values): Record<string, number> {
    const sum: Record<string, number> = {};
    AttrRefMgr.it.eachKV((_, name) => {
      const [mine, yours] = [one[name], other[name]];
      if (mine !== undefined || yours !== undefined) sum[name] = (mine ?? 0) + (yours ?? 0);
    });
    return sum;
  }

  /**
   * What a bonus is worth: for each hero of the line-up, or for so many, unless it is given only once. The power of heroes
   * and players themselves is the server's word.
   */
  static getPropPower(attributes: Attributes, perFighter = true, count?: number): number {
    let total = 0;
    attributes.forEach((value, key) => {
      const ref = AttrRefMgr.it.getAttrRef(Number(key));
      if (ref) total += ref.percent && ref.useAttribute ? raised(ref, value) : value * ref.rate;
    });
    return perFighter ? total * (count ?? GeneralProxy.re?.getFightNum() ?? 0) : total;
  }
}

/** What a percentage adds to the attribute that it raises. Those without a rate count for nothing. */
function raised({ rate, useAttribute }: AttrRef, value: number): number {
  if (!rate || AttrRefMgr.it.getAttrRef(useAttribute)?.percent !== 0) return 0;
  return (GeneralPropUtils.getFightGeneralAttr(useAttribute) * value) / 10_000;
}
