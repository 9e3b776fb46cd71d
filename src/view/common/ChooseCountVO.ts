/** A number that is chosen between two others, and who hears of it. */
export class ChooseCountVO {
  min = 1;
  max = 1;
  /** The smallest, unless it is set. */
  num = Number.NaN;
  caller: unknown = null;
  /** `event`: what was typed or tapped, if it was that. */
  chooseFn: ((record: ChooseCountVO, event: unknown) => void) | null = null;

  constructor(fields: Partial<ChooseCountVO> = {}) {
    Object.assign(this, fields);
  }

  runWith(event: unknown) {
    this.chooseFn?.call(this.caller, this, event);
  }

  clear() {
    this.caller = null;
    this.chooseFn = null;
  }
}
