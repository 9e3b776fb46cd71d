import { EBhvStatus } from '../../enums';
import type { BaseBlackboard } from '../BaseBlackboard';
import type { Param } from '../params';

/** A node of a behaviour tree. One that is running goes on at the next tick; all others begin anew. */
export abstract class Behavior {
  private state = EBhvStatus.BH_INVALID;

  constructor(readonly id: string) {}

  getState(): EBhvStatus {
    return this.state;
  }

  get isRunning(): boolean {
    return this.state === EBhvStatus.BH_RUNNING;
  }

  /** The only way to run it. `input` is an event, of which there is at most one a tick. */
  tick(input: Param | null, board: BaseBlackboard): EBhvStatus {
    if (!this.isRunning) this.initialize();
    this.state = this.update(input, board);
    if (!this.isRunning) this.terminate();
    return this.state;
  }

  abort() {
    this.state = EBhvStatus.BH_ABORTED;
    this.terminate();
  }

  reset() {
    this.state = EBhvStatus.BH_INVALID;
  }

  /** A branch that is running begins at its first child again. */
  clearData() {}

  protected initialize() {}

  protected abstract update(input: Param | null, board: BaseBlackboard): EBhvStatus;

  protected terminate() {}
}
