import { lateProxy } from '#frame/start/lateProxy';
import { UIUtil } from '#frame/ui/UIUtil';
import type { LoginProxy } from '#login/account/LoginProxy';
import { ShieldWordRefMgr } from './ShieldWordRefMgr';

export interface CheckedText {
  /** No blocked word was in it. */
  result: boolean;
  /** With a star for each letter of one. */
  msg: string;
}

/** Blocked words are masked in what players say, and refused in names. */
export class ShieldWordUtil {
  static async msgSecCheck(text: string): Promise<CheckedText> {
    return ShieldWordUtil.replaceShieldWord(true, text.trim());
  }

  static isHaveShieldWord(text: string): boolean {
    return !ShieldWordUtil.replaceShieldWord(true, text.trim()).result;
  }

  /** For names: asks the platform as well, and tells the player when one may not be used. */
  static async isHaveShieldWordAndTips(text: string): Promise<boolean> {
    const passes =
      !ShieldWordUtil.isHaveShieldWord(text) && (await lateProxy<LoginProxy>('LoginProxy')!.reqMsgCheck(text, false));
    if (!passes) UIUtil.showTips('输入含有敏感字眼，请重新输入');
    return !passes;
  }

  /** Words stand as they are, also those with signs that patterns know. The last rows come first. */
  static replaceShieldWord(result: boolean, text: string): CheckedText {
    let msg = text;
    let lower = msg.toLocaleLowerCase();
    let isClean = result;
    for (const { refId } of [...ShieldWordRefMgr.it.shieldWordRefs].reverse()) {
      const word = refId.toLocaleLowerCase();
      if (!word || word === '?' || !lower.includes(word)) continue;
      isClean = false;
      msg = mask(msg, word);
      lower = msg.toLocaleLowerCase();
    }
    return { result: isClean, msg };
  }
}

/** Letter by letter, since some letters change their length with their case. */
function mask(text: string, word: string): string {
  const letters = [...text];
  const lower = letters.map(letter => letter.toLocaleLowerCase());
  const stars = [...word].fill('*');
  for (let from = 0; from < letters.length; from++) {
    let to = from;
    for (let found = ''; to < letters.length && found.length < word.length; ) {
      found += lower[to++];
      if (found !== word) continue;
      letters.splice(from, to - from, ...stars);
      lower.splice(from, to - from, ...stars);
      break;
    }
  }
  return letters.join('');
}
