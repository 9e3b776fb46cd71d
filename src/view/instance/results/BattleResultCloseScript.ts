import { Script } from '#engine/Script';
import { ViewMgr } from '#frame/window/ViewMgr';

/** A tap on its node closes the result. */
export class BattleResultCloseScript extends Script {
  protected override onAwake() {
    this.node.on('click', () => {
      for (const name of ['BattleResultWin', 'BattleResultFail']) ViewMgr.it.popByName(name);
    });
  }
}
