import { DActivityProxy } from '#activity/delivery/DActivityProxy';
import { ModuleSignProxy } from '#activity/moduleSign/ModuleSignProxy';
import type { ModuleSignRef } from '#activity/moduleSign/ModuleSignRefMgr';
import type { Label } from '#engine/text/Label';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { mui } from '#mui';
import { spend } from '#net/spend';
import { RPMgr } from '#player/redpoint/RPMgr';
import { net } from '#protocol';
import { showRewards } from '../common/showRewards';

/** A gift for having come on so many days of a festival. */
export class ModuleSignItem extends mui.ui.moduleActivity.ModuleSignItemUI {
  private activityId = '';

  constructor() {
    super();
    this.btn.on('click', this.take, this);
  }

  private get info() {
    return ModuleSignProxy.re.getInfo(this.activityId);
  }

  /** After today, until it ends. */
  private get daysToCome(): number {
    const activity = DActivityProxy.re.getActivityVO(net.CmdEnumActivityType.ModuleSign, this.activityId);
    const midnight = TimeUtil.formatTimeHourly(TimeUtil.serverTime) + TimeUtil.oneDayMs;
    return activity ? Math.ceil((activity.endTime - midnight) / TimeUtil.oneDayMs) : 0;
  }

  update(activityId: string) {
    this.activityId = activityId;
    const row = this.dataSource as ModuleSignRef;
    const loginDays = this.info?.loginDays ?? 0;
    const isTaken = !!this.info?.isReceive(row.refId);
    const isReached = loginDays >= row.days;
    const isReady = isReached && !isTaken;
    this.lblDesc.text = StrUtil.format('活动期间累计登录{0}天', row.days);
    this.lblProg.text = `(${loginDays}/${row.days})`;
    this.lblProg.color = isReached ? '#23fc19' : '#ff4848';
    this.lblProg.strokeColor = isReached ? '#494949' : '#661313';
    this.imgReward.visible = isTaken;
    this.lblNone.visible = !isReached;
    const isInTime = row.days - loginDays <= this.daysToCome;
    (this.lblNone.getNodeByName('label') as Label).text = isInTime ? '再来几天' : '下回请早';
    this.btn.visible = isReady;
    RPMgr.setIcon(isReady, this.btn);
    showRewards(this.list, row.reward, isTaken ? 'taken' : isReady ? 'ready' : 'plain');
  }

  private take() {
    const { refId, days } = this.dataSource as ModuleSignRef;
    if (this.info?.isReceive(refId)) return;
    if ((this.info?.loginDays ?? 0) < days) UIUtil.showTips('登录天数不足');
    else void spend(this.btn, () => ModuleSignProxy.re.sendModuleSignReward(this.activityId, refId));
  }
}
