import type { Sprite } from '../actor/Sprite';
import type { EActorState } from '../enums';

/** Something that a sprite does, or is under for a while. There is one of each kind for a sprite's whole life. */
export abstract class State {
  abstract readonly key: EActorState;

  constructor(protected readonly owner: Sprite) {}

  getStateKey(): EActorState {
    return this.key;
  }

  /** What the figure plays; nothing for what it is only under. */
  getAniName(): string {
    return '';
  }

  onEnter(_argument?: unknown) {}

  /** It was asked for again while it lasted. */
  onReEnter(_argument?: unknown) {}

  onLeave(_next?: EActorState) {}

  /** Each frame. */
  update() {}

  /** On the scene's tick, with the server's time. */
  tick(_now: number) {}

  displayChange() {
    this.owner.display?.play(this.getAniName(), true);
  }
}
