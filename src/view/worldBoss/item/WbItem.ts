import { StrUtil } from '#frame/util/StrUtil';
import { mui } from '#mui';
import { C_Player } from '#player/player/PlayerVO';
import type { WorldBossVO } from '#pvp/worldBoss/WorldBossVO';
import { countDown } from '../../common/countDown';

const colours = { free: '#1d7a2c', full: '#c93a2a', any: '#4d4e4f' };

/** A boss on the list: alive, dead until he is back, or still too strong. */
export class WbItem extends mui.ui.worldBoss.WbItemUI {
  private boss: WorldBossVO | null = null;

  constructor() {
    super();
    this.cbFollow.on('click', event => {
      event.stopPropagation();
      if (this.boss) this.boss.follow = this.cbFollow.selected;
    });
  }

  setData(boss: WorldBossVO, isChosen: boolean) {
    this.boss = boss;
    const { isLock, isDead } = boss;
    this.lblName.text = boss.bossName;
    this.lblLevel.text = StrUtil.format('{0}阶', boss.bossOrder);
    this.imgHead.skin = boss.bossHead;
    this.imgSelect.visible = isChosen;
    this.cbFollow.selected = boss.follow;
    this.cbFollow.visible = !isLock;
    this.img.gray = this.imgHead.gray = isLock;
    this.boxLock.visible = isLock;
    this.boxDead.visible = !isLock && isDead;
    this.boxBoss.visible = !isLock && !isDead;
    countDown(this.lblTime, this.boxDead.visible ? boss.nextRefreshTime : null, { ended: '00:00:00' });
    if (isLock) this.lblLock.text = whyLocked(boss);
    else this.showLife(boss);
  }

  private showLife({ wbSubRef, innerCount, hpRateDecimal, showHpRate }: WorldBossVO) {
    const most = wbSubRef?.maxJoinCount ?? 0;
    this.lblNum.text = most > 0 ? `${innerCount}/${most}` : innerCount;
    this.lblNum.color = most > 0 ? (innerCount >= most ? colours.full : colours.free) : colours.any;
    this.panelHp.width = this.imgMaxHp.width * hpRateDecimal;
    this.lblHp.text = showHpRate;
  }
}

function whyLocked({ wbSubRef }: WorldBossVO): string {
  const { lv = 0, vip = 0 } = wbSubRef ?? {};
  const [isWeak, isPoor] = [C_Player.level < lv, C_Player.vipLevel < vip];
  if (isWeak && isPoor) return StrUtil.format('{0}级且\nVIP{1}解锁', lv, vip);
  return isWeak ? StrUtil.format('{0}级解锁', lv) : StrUtil.format('VIP{0}解锁', vip);
}
