import { EBhvStatus } from '../../enums';
import type { BaseBlackboard } from '../BaseBlackboard';
import type { Param } from '../params';
import { Behavior } from '../tree/Behavior';

/** One question or deed: done or not, or still at it. */
export type Decide = (board: BaseBlackboard, input: Param | null) => boolean | EBhvStatus.BH_RUNNING;

export class Leaf extends Behavior {
  constructor(
    id: string,
    private readonly decide: Decide,
  ) {
    super(id);
  }

  protected update(input: Param | null, board: BaseBlackboard): EBhvStatus {
    const answer = this.decide(board, input);
    if (typeof answer !== 'boolean') return answer;
    return answer ? EBhvStatus.BH_SUCCESS : EBhvStatus.BH_FAILURE;
  }
}
