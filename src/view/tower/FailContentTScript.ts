import { EInsType } from '#combat/enums';
import type { Node } from '#engine/Node';
import { StrUtil } from '#frame/util/StrUtil';
import { SMediator } from '#frame/window/SMediator';
import { ViewMgr } from '#frame/window/ViewMgr';
import { InsProxy } from '#instance/ins/InsProxy';
import type { mui } from '#mui';
import type { TowerLevelRef } from '#pvp/tower/TowerRefMgr';
import { towerTicket } from '#pvp/tower/towerTicket';
import type { BattleResult } from '../instance/FightMode';

/** A floor is lost. It can be tried again at once. */
export class FailContentTScript extends SMediator<Node & mui.ui.result.FailContentTUI> {
  static override readonly NAME = '#FailContentTScript';

  flush({ ext }: BattleResult) {
    const { btnOK, btnAgain, lblValue } = this.view;
    const floor = ext as TowerLevelRef | undefined;
    const close = () => ViewMgr.it.popByName('BattleResultFail');
    btnOK.on('click', close);
    btnAgain.visible = !!floor && towerTicket().isEnough();
    if (floor) lblValue.text = StrUtil.format('第{0}层', floor.refId);
    if (!btnAgain.visible) btnOK.x = (this.view.width - btnOK.width) / 2;
    btnAgain.on('click', () => {
      InsProxy.re.insJumpIns = { type: EInsType.Tower, ext: floor! };
      close();
    });
  }
}
