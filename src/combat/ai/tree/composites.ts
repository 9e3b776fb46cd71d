import { randomOf } from '#engine/random';
import { EBhvContainerType, EBhvStatus } from '../../enums';
import type { BaseBlackboard } from '../BaseBlackboard';
import type { Param } from '../params';
import { Behavior } from './Behavior';

const { BH_INVALID, BH_SUCCESS, BH_FAILURE, BH_RUNNING } = EBhvStatus;

abstract class AbsComposite extends Behavior {
  constructor(
    id: string,
    protected readonly childrens: readonly Behavior[],
  ) {
    super(id);
  }
}

/**
 * Runs its children until one does not succeed. It never succeeds itself: all trees are built on a selector going on to
 * its next branch after a whole sequence.
 */
export class Sequence extends AbsComposite {
  private index = 0;
  /** What lets it go on to the next child. */
  protected readonly goesOnAfter: EBhvStatus = BH_SUCCESS;

  protected override initialize() {
    this.index = 0;
  }

  override clearData() {
    this.index = 0;
  }

  protected update(input: Param | null, board: BaseBlackboard): EBhvStatus {
    for (; this.index < this.childrens.length; this.index++) {
      const status = this.childrens[this.index].tick(input, board);
      if (status !== this.goesOnAfter) return status;
    }
    return BH_FAILURE;
  }
}

/** Runs its children until one does not fail. */
export class Selector extends Sequence {
  protected override readonly goesOnAfter = BH_FAILURE;
}

/** Runs one of them, another one each time. */
export class RandomSelector extends AbsComposite {
  private current: Behavior | null = null;

  protected override initialize() {
    this.current = this.childrens.length ? randomOf(this.childrens) : null;
  }

  protected update(input: Param | null, board: BaseBlackboard): EBhvStatus {
    return this.current?.tick(input, board) ?? BH_FAILURE;
  }

  protected override terminate() {
    this.current = null;
  }
}

/** What a failure of the child means. */
export enum ERepeatPolicy {
  RequireAllSuccess = 0,
  RequireCount = 1,
}

/** Runs its child so many times within one tick. One that is running is asked again at the next. */
export class Repeat extends Behavior {
  constructor(
    id: string,
    private readonly child: Behavior | undefined,
    private readonly requireCount = 1,
    private readonly policy = ERepeatPolicy.RequireAllSuccess,
  ) {
    super(id);
  }

  protected update(input: Param | null, board: BaseBlackboard): EBhvStatus {
    const { child, policy } = this;
    if (!child) return BH_FAILURE;
    for (let count = 1; ; count++) {
      const status = child.tick(input, board);
      if (status === BH_RUNNING) return BH_INVALID;
      if (status === BH_FAILURE && policy === ERepeatPolicy.RequireAllSuccess) return BH_FAILURE;
      if (count >= this.requireCount) return BH_SUCCESS;
      child.reset();
    }
  }
}

/** A branch of a kind (`EBhvContainerType`). Tables give a repetition no count: it runs its first child once. */
export function createContiner(id: string, kind: EBhvContainerType, children: readonly Behavior[]): Behavior | null {
  if (kind === EBhvContainerType.Repeat) return new Repeat(id, children[0]);
  const Branch = {
    [EBhvContainerType.Selector]: Selector,
    [EBhvContainerType.RandomSelector]: RandomSelector,
    [EBhvContainerType.Sequence]: Sequence,
  }[kind];
  return Branch ? new Branch(id, children) : null;
}
