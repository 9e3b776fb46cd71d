import type { Node } from '#engine/Node';
import { UIUtil } from '#frame/ui/UIUtil';
import { SMediator } from '#frame/window/SMediator';
import type { mui } from '#mui';
import { BoxRebirthScript } from '../BoxRebirthScript';
import type { BattleResult } from '../FightMode';

/** The way on from most defeats. */
export class FailContentScript extends SMediator<Node & mui.ui.result.FailContentUI> {
  static override readonly NAME = '#FailContentScript';

  flush({ sceneId = 0, showRevive }: BattleResult) {
    this.view.lblAdvice.visible = !showRevive;
    if (!showRevive) this.view.lblWhy.text = '这次没能打赢';
    UIUtil.regScript(this.view.uiRebirth, BoxRebirthScript)?.flush(sceneId, showRevive);
  }
}
