import { Script } from '#engine/Script';
import { ViewMgr } from '#frame/window/ViewMgr';

/** A tap anywhere on its node closes the result. */
export class BattleResultCloseScript extends Script {
  protected override onAwake() {
    this.node.on('mouseup', () => {
      for (const name of ['BattleResultWin', 'BattleResultFail']) ViewMgr.it.popByName(name);
    });
  }
}
