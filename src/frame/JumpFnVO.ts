/** Ids below the main city's name screens that have no row in the function table. */
const firstTableId = 100;

/** A request to open a function's screen, or to close it. */
export class JumpFnVO {
  constructor(
    readonly fnId: number,
    /** Whatever the screen takes. */
    readonly data: unknown = null,
    readonly isClose = false,
    readonly logData: unknown = null,
  ) {}

  static create(fnId: number, data?: unknown, isClose = false, logData?: unknown): JumpFnVO {
    return new JumpFnVO(fnId, data, isClose, logData);
  }

  getFnId(): number {
    return this.fnId;
  }

  isCustomFnId(): boolean {
    return this.fnId < firstTableId;
  }
}
