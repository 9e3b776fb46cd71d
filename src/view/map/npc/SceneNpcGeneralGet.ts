import { SceneNpc } from './SceneNpc';

/** Somebody who needs something, and has no more to say once he has it. */
export class SceneNpcGeneralGet extends SceneNpc {
  protected override get hasDetail(): boolean {
    return !!this.ref.activeTips;
  }
}
