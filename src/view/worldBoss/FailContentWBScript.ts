import type { Node } from '#engine/Node';
import type { Label } from '#engine/text/Label';
import { UIUtil } from '#frame/ui/UIUtil';
import { SMediator } from '#frame/window/SMediator';
import type { mui } from '#mui';
import { BoxRebirthScript } from '../instance/BoxRebirthScript';
import type { BattleResult } from '../instance/FightMode';

type Page = Node & { lblName: Label; uiRebirth?: mui.ui.result.BoxRebirthUI };

/** Who has beaten the crew, and how it gets up again; or who has won the boss instead. */
export class FailContentWBScript extends SMediator<Page> {
  static override readonly NAME = '#FailContentWBScript';

  flush({ ext, sceneId = 0, showRevive }: BattleResult) {
    const { lblName, uiRebirth } = this.view;
    lblName.text = String(ext);
    if (uiRebirth) UIUtil.regScript(uiRebirth, BoxRebirthScript)?.flush(sceneId, showRevive);
  }
}
