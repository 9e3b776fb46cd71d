import { BaseProxy, type InitReqFn } from '#frame/BaseProxy';
import { showGains } from '#items/item/showGains';
import type { BareName } from '#mvc/bodies';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { initData } from '#net/initData';
import { NetMgr } from '#net/NetMgr';
import type { net } from '#protocol';
import './bodies';
import { TowerVO } from './TowerVO';

/** The player's way up the tower. */
export class TowerProxy extends BaseProxy {
  static readonly NAME = 'TowerProxy';

  private record = new TowerVO();

  static get re(): TowerProxy {
    return proxyOf(this);
  }

  override getInitReqFns(): InitReqFn {
    return initData(CmdCode.TowerInfo, ({ info }) => this.take(info, CmdCode.TowerInfo));
  }

  /** The day's reward can be taken again. */
  override dealOClock() {
    void this.sendTowerInfo();
  }

  /** The next login brings another record. */
  clear() {}

  getTowerVO(): TowerVO {
    return this.record;
  }

  private take(info: net.CmdTowerInfo, news?: BareName) {
    this.record = TowerVO.create(info);
    if (news) this.sendNotification(news);
  }

  async sendTowerInfo(): Promise<void> {
    this.take((await NetMgr.it.send(CmdCode.TowerInfo)).info, CmdCode.TowerInfo);
  }

  async sendTowerChangeTeam(generalIds: readonly number[]): Promise<void> {
    const { info } = await NetMgr.it.send(CmdCode.TowerChangeTeam, { generalIds: [...generalIds] });
    this.take(info, CmdCode.TowerChangeTeam);
  }

  /** The fight on a floor has begun. */
  async sendTowerStart(): Promise<void> {
    await NetMgr.it.send(CmdCode.TowerStart, null, true);
    this.sendNotification(CmdCode.TowerStart);
  }

  async sendTowerEnd(isWin: boolean): Promise<void> {
    const { info, reward } = await NetMgr.it.send(CmdCode.TowerEnd, { isWin });
    this.take(info);
    this.sendNotification(CmdCode.TowerEnd, [isWin, reward]);
  }

  /** Opens the chest of a floor. */
  async sendTowerProcessReward(processId: number): Promise<void> {
    const { info, reward } = await NetMgr.it.send(CmdCode.TowerProcessReward, { processId });
    this.take(info);
    showGains(reward);
    this.sendNotification(CmdCode.TowerProcessReward);
  }

  async sendTowerRankReward(): Promise<void> {
    const { info, reward } = await NetMgr.it.send(CmdCode.TowerRankReward);
    this.take(info);
    showGains(reward);
    this.sendNotification(CmdCode.TowerRankReward);
  }
}
