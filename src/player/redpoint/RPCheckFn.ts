import type { RPBaseCtrl } from './RPBaseCtrl';
import { RPBaseFn } from './RPBaseFn';

/** Decides all points of a function at once, by what it is given. */
export class RPCheckFn extends RPBaseFn {
  constructor(
    owner: RPBaseCtrl,
    fnId: number,
    private readonly decide: (check: RPCheckFn) => void,
  ) {
    super(owner, fnId);
  }

  protected onCheck(): boolean {
    this.decide(this);
    return true;
  }
}
