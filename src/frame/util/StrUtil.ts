import { host } from '#engine/host';
import { services } from '../services';
import { isMiniGame, isNative } from '../settings/ClientConst';
import { GameSetting } from '../settings/GameSetting';
import { PlatformType } from '../settings/PlatformType';
import { NumCN, NumCNBigUnit, NumCNUnit } from '../texts/captions';
import { Lang } from '../texts/Lang';
import { tran } from '../texts/translate';
import { textWidth } from './textWidth';

type Value = string | number;

const emojis = /[\u{1F600}-\u{1F64F}\u{1F300}-\u{1F5FF}\u{1F680}-\u{1F6FF}\u{2600}-\u{27FF}]/gu;

/** Texts and numbers as the player reads them, and the text forms that tables and links use. */
export class StrUtil {
  // ---- placeholders

  static format(text: string, ...values: Value[]): string {
    return StrUtil.formats(text, values);
  }

  /** Translates the text, then puts the translated values in place of "{0}" to "{9}". */
  static formats(text: string, values: readonly Value[]): string {
    const translated = tran(text);
    if (!values.length) return translated;
    return translated.replace(/\{(\d)\}/g, (placeholder, index) => {
      const value = values[Number(index)];
      return value === undefined ? placeholder : tran(String(value));
    });
  }

  // ---- numbers

  /** Short: from 100,000 in ten thousands, then in hundred millions and so on; cut, never rounded up. */
  static brief(value: number, decimals = 1): string {
    const fine = decimals === 1 ? 2 : decimals;
    if (value >= 1e12) return StrUtil.cut(value / 1e12, fine) + tran(NumCNBigUnit[4]);
    if (value >= 1e8) return StrUtil.cut(value / 1e8, fine) + tran(NumCNBigUnit[2]);
    if (value >= 1e5) return StrUtil.cut(value / 1e4, decimals) + tran(NumCNBigUnit[1]);
    return String(value);
  }

  private static cut(value: number, decimals: number): string {
    return String(Number(StrUtil.formatDecimal(value, decimals)));
  }

  /** Cut after so many decimals, and always written with all of them. */
  static formatDecimal(value: number, decimals: number): string {
    const text = String(value);
    const point = text.indexOf('.');
    return Number(point < 0 ? text : text.slice(0, point + 1 + decimals)).toFixed(decimals);
  }

  /** Rounded, halves away from zero; as a number, so that trailing zeros disappear. */
  static toFixed(value: number, decimals = 0): number {
    return Number.isInteger(value) ? value : Number(value.toFixed(decimals));
  }

  static toFixedNum(value: number, plain = true, decimals = 0): number {
    return StrUtil.toFixed(value, plain ? decimals : decimals + 2);
  }

  static toFixedStr(value: number, plain = true, decimals = 0): string {
    return plain ? String(StrUtil.toFixed(value, decimals)) : `${StrUtil.toFixed(value * 100, decimals)}%`;
  }

  static toRoundStr(value: number, plain = true, decimals = 0): string {
    return plain ? String(Math.round(value)) : `${StrUtil.toFixed(value * 100, decimals)}%`;
  }

  /** Of a rate in ten-thousandths. */
  static toPercentage(value: number): string {
    return `${StrUtil.toFixed(value / 100, 2)}%`;
  }

  static preFillZero(value: Value, width = 1): string {
    return String(value).padStart(width, '0');
  }

  // ---- lists of numbers, as tables write them

  static split2Int(text: string, separator = '#'): number[] {
    return StrUtil.toNumbers(text.split(separator));
  }

  static split2Float(text: string, separator = '#'): number[] {
    return StrUtil.toFloats(text.split(separator));
  }

  static toNumbers(texts: readonly string[]): number[] {
    return texts.map(text => Number.parseInt(text, 10));
  }

  static toFloats(texts: readonly string[]): number[] {
    return texts.map(text => Number.parseFloat(text));
  }

  // ---- numbers in Chinese

  static toSmallCnNum(value: number): string {
    const [tens, ones] = [Math.floor(value / 10), value % 10];
    if (tens > 9) return '';
    if (!tens) return NumCN[ones];
    return (tens === 1 ? '' : NumCN[tens]) + NumCNUnit[1] + (ones ? NumCN[ones] : '');
  }

  static toCnNum(value: number): string {
    if (value < 100) return StrUtil.toSmallCnNum(value);
    let text = '';
    let below = 0;
    for (let group = 0, rest = value; rest > 0; group++, rest = Math.floor(rest / 1e4)) {
      const part = rest % 1e4;
      if (below > 0 && below < 1000) text = NumCN[0] + text;
      text = StrUtil.toCNUnit(part) + (part ? NumCNBigUnit[group] : '') + text;
      below = part;
    }
    return text;
  }

  /** Four digits, from the lowest up. A run of zeros is read once, those at the end not at all. */
  static toCNUnit(value: number): string {
    let text = '';
    let zeroBelow = true;
    for (let place = 0, rest = value; rest > 0; place++, rest = Math.floor(rest / 10)) {
      const digit = rest % 10;
      if (digit) text = NumCN[digit] + NumCNUnit[place] + text;
      else if (!zeroBelow) text = NumCN[0] + text;
      zeroBelow = !digit;
    }
    return text;
  }

  // ---- texts

  static restrict(text: string, length: number): string {
    return text.length > length ? `${text.slice(0, length)}...` : text;
  }

  static repeat(text: string, count: number): string {
    return text.repeat(Math.max(0, count));
  }

  static readonly getUtf8len = textWidth;

  static trim(text: string): string {
    return text.replaceAll(' ', '');
  }

  static trim2(text: string): string {
    return text.replace(/\s/g, '');
  }

  static equalsIgnoreCase(one: unknown, other: unknown): boolean {
    return String(one).toLowerCase() === String(other).toLowerCase();
  }

  static removeEmojis(text: string): string {
    return text.replace(emojis, '').replace('\0', ' ');
  }

  /** JSON as links carry it: quotes doubled, perhaps one too many at the end. */
  static decodeJsonStr(text: string): unknown {
    return JSON.parse((text.endsWith('"') ? text.slice(0, -1) : text).replaceAll('""', '"').trim());
  }

  static decodePayJsonStr(text: string): unknown {
    return JSON.parse(text.trim());
  }

  /** Copies by way of the platform kit where there is one, else by the page. */
  static async toClipboard(text: string, showTip = true) {
    if (isNative || isMiniGame) {
      services.kit.copy(text);
      if (GameSetting.getAppType() === PlatformType.WX) return; // that host shows a tip of its own
    } else if (!(await host.copyText(text))) return;
    if (showTip) services.tips.showTextTips(Lang.b25);
  }
}
