import { Script } from '#engine/Script';
import { AppFacade } from '#frame/AppFacade';

/** Makes any part of a scene the button of a function. */
export class FnOpenScript extends Script {
  fnId = 0;

  protected override onAwake() {
    this.node.on('mouseup', this.open, this);
  }

  protected override onDestroy() {
    this.node.off('mouseup', this.open, this);
  }

  private open() {
    AppFacade.it.sendJumpByFnId(this.fnId);
  }
}
