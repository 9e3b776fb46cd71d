import { EInsType } from '#combat/enums';
import { clock } from '#engine/clock';
import { NotifyName } from '#frame/names/NotifyName';
import { Second } from '#frame/settings/ClientConst';
import { StrUtil } from '#frame/util/StrUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { ViewMgr } from '#frame/window/ViewMgr';
import { InsProxy } from '#instance/ins/InsProxy';
import type { mui } from '#mui';
import { type TowerLevelRef, TowerRefMgr } from '#pvp/tower/TowerRefMgr';
import { towerTicket } from '#pvp/tower/towerTicket';
import type { BattleResult } from '../instance/FightMode';
import { WinRewardScript } from '../instance/results/WinRewardScript';

const patience = 5;

/** A floor is won. Whoever has a ticket left goes on to the next one by himself, unless he is stopped. */
export class WinContentTScript extends WinRewardScript<mui.ui.result.WinContentTUI> {
  static override readonly NAME = '#WinContentTScript';
  private next: TowerLevelRef | null = null;
  private left = patience;

  override flush({ ext, battleTime = -1 }: BattleResult) {
    const { btnOK, btnNext, lbTime, lblValue, lblTime, imgItem, lbNum } = this.view;
    const floor = ext as TowerLevelRef | undefined;
    const ticket = towerTicket();
    btnOK.on('click', () => this.close(true));
    btnNext.on('click', () => this.goOn());
    if (floor) lblValue.text = StrUtil.format('第{0}层', floor.refId);
    if (battleTime > -1) lblTime.text = TimeUtil.leftTime(Math.ceil(battleTime / Second) * Second, 'mm:ss');
    imgItem.skin = ticket.getIcon();
    lbNum.text = `${ticket.getBagCount()}/1`;
    this.next = floor && ticket.isEnough() ? TowerRefMgr.it.getTowerLevelRef(floor.refId + 1) : null;
    btnNext.visible = lbTime.visible = !!this.next;
    if (!this.next) {
      btnOK.x = (this.view.width - btnOK.width) / 2;
      return;
    }
    this.showLeft();
    clock.loop(Second, this, this.tick);
  }

  override onRemove() {
    super.onRemove();
    clock.clear(this, this.tick);
  }

  private showLeft() {
    this.view.lbTime.text = StrUtil.format('{0}s后自动下一关', this.left);
  }

  private tick() {
    this.left--;
    if (this.left > 0) this.showLeft();
    else this.goOn();
  }

  private goOn() {
    const { next } = this;
    if (!next) return;
    this.next = null;
    this.close(false);
    InsProxy.re.insJumpIns = { type: EInsType.Tower, ext: next };
  }

  /** `isBack`: to the tower, not to another floor. */
  private close(isBack: boolean) {
    clock.clear(this, this.tick);
    this.next = null;
    this.sendNotification(NotifyName.TowerClose, isBack);
    ViewMgr.it.popByName('BattleResultWin');
  }
}
