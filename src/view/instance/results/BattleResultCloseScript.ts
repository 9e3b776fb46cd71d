import { clock } from '#engine/clock';
import { Script } from '#engine/Script';
import { ViewMgr } from '#frame/window/ViewMgr';

/** Whoever was steering when the result came up must not close it unseen; ms. */
const pause = 500;

/** A tap on its node closes the result. */
export class BattleResultCloseScript extends Script {
  private readonly begun = clock.now;

  protected override onAwake() {
    this.node.on('click', () => {
      if (clock.now - this.begun < pause) return;
      for (const name of ['BattleResultWin', 'BattleResultFail']) ViewMgr.it.popByName(name);
    });
  }
}
