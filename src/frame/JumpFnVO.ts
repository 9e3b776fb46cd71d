import type { JumpArguments, JumpDataOf } from './JumpData';

/** Ids below the main city's name screens that have no row in the function table. */
const firstTableId = 100;

/** A request to open a function's screen, or to close it. */
export class JumpFnVO<Data = unknown> {
  private constructor(
    readonly fnId: number,
    /** What `JumpData` declares for the function; nothing for all others. */
    readonly data: Data,
    readonly isClose: boolean,
    readonly logData: unknown,
  ) {}

  static create<F extends number>(
    fnId: F,
    ...[data, isClose = false, logData]: JumpArguments<F>
  ): JumpFnVO<JumpDataOf<F>> {
    return new JumpFnVO(fnId, data as JumpDataOf<F>, isClose, logData);
  }

  getFnId(): number {
    return this.fnId;
  }

  isCustomFnId(): boolean {
    return this.fnId < firstTableId;
  }
}
