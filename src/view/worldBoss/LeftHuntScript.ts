import type { Node } from '#engine/Node';
import { UIUtil } from '#frame/ui/UIUtil';
import { SMediator } from '#frame/window/SMediator';
import type { mui } from '#mui';
import { BoxRebirthScript } from '../instance/BoxRebirthScript';
import type { BattleResult } from '../instance/FightMode';

/** Nothing is lost yet for whoever leaves: what his crew has done counts when the boss has fallen. */
export class LeftHuntScript extends SMediator<Node & mui.ui.result.FailContentUI> {
  static override readonly NAME = '#LeftHuntScript';

  flush({ sceneId = 0 }: BattleResult) {
    const { lblWhy, lblAdvice, uiRebirth } = this.view;
    lblWhy.text = '先撤一步';
    lblAdvice.text = '打出的伤害照样算数，首领倒下时一起结算。';
    lblAdvice.visible = true;
    UIUtil.regScript(uiRebirth, BoxRebirthScript)?.flush(sceneId, false);
    uiRebirth.btnQuit.label = '返回';
  }
}
