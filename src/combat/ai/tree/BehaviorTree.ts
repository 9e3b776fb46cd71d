import type { BaseBlackboard } from '../BaseBlackboard';
import type { Param } from '../params';
import type { Behavior } from './Behavior';

/** More events than this do not wait; the oldest are forgotten. */
const DefaultMaxSize = 10;

/** What steers one sprite. Events that reach it are handed out one a tick, whether anybody reads them or not. */
export class BehaviorTree {
  private inputParamQueue: Param[] = [];

  constructor(
    readonly refId: string,
    private readonly root: Behavior,
  ) {}

  addInputParam(param: Param) {
    if (this.inputParamQueue.length >= DefaultMaxSize) this.inputParamQueue.shift();
    this.inputParamQueue.push(param);
  }

  getRoot(): Behavior {
    return this.root;
  }

  tick(board: BaseBlackboard) {
    this.root.tick(this.inputParamQueue.shift() ?? null, board);
  }

  reset() {
    this.inputParamQueue = [];
    this.root.abort();
  }

  clearData() {
    this.root.clearData();
  }
}
