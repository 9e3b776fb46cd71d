import { UIUtil } from '#frame/ui/UIUtil';
import type { FnRef } from './FnRef';

/** What was asked about a function. No rule goes by it. */
export enum EFnJudge {
  IsOpen = 0,
  IsUse = 1,
  IsShow = 2,
}

/** One check of a function: the question, the verdict, and why it is closed. It is used again after the check. */
export class FnCheckArg {
  fnId = 0;
  type = EFnJudge.IsOpen;
  showTip = false;
  logData: unknown = null;
  isOpen = true;
  /** While the verdict may still change. */
  isDeciding = false;
  text = '';
  ref: FnRef | null = null;

  /** Once, however often he taps. */
  popTip() {
    if (this.showTip && this.text) UIUtil.showTips(this.text, false);
  }

  clear() {
    this.fnId = 0;
    this.type = EFnJudge.IsOpen;
    this.showTip = false;
    this.logData = null;
    this.isOpen = true;
    this.isDeciding = false;
    this.text = '';
    this.ref = null;
  }
}
