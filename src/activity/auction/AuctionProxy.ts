import { ActivityVO } from '#activity/delivery/ActivityVO';
import { DActivityProxy } from '#activity/delivery/DActivityProxy';
import { DActivityRef } from '#activity/delivery/DActivityRef';
import type { DActivityVO } from '#activity/delivery/DActivityVO';
import { AppFacade } from '#frame/AppFacade';
import { BaseProxy } from '#frame/BaseProxy';
import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { UIUtil } from '#frame/ui/UIUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import { FnProxy } from '#player/fn/FnProxy';
import { net } from '#protocol';
import { AuctionItemVO } from './AuctionItemVO';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    [CmdCode.AuctionInfo]: undefined;
    [CmdCode.AuctionBid]: undefined;
    [CmdCode.AuctionRedemption]: undefined;
    [CmdCode.AuctionItemUpdateBc]: undefined;
  }
}

/** The auction: its lots, and the player's bids. */
export class AuctionProxy extends BaseProxy {
  static readonly NAME = 'AuctionProxy';
  private readonly lots = new Map<number, AuctionItemVO>();
  /** Quick bids are sent without a question; for this run. */
  biddingConfirm = false;

  static get re(): AuctionProxy {
    return proxyOf(this);
  }

  override onRegister() {
    for (const name of [CmdCode.GetDynamicActivityInfo, NotifyName.DActivityUpdate] as const)
      AppFacade.dsp.on(name, this, this.setInfo);
    NetMgr.it.on(CmdCode.AuctionItemUpdateBc, this, ({ info }) => {
      if (!this.lots.has(info.refId)) return;
      this.take(info);
      this.showCountDown();
      this.sendNotification(CmdCode.AuctionItemUpdateBc);
    });
  }

  clear() {
    this.lots.clear();
  }

  get vo(): DActivityVO | null {
    return DActivityProxy.re.getFirstActivityVO(net.CmdEnumActivityType.Auction);
  }

  /** As the table says, then as the server knows better. */
  setInfo() {
    const activity = this.vo;
    if (!activity) return;
    this.lots.clear();
    for (const { refId } of activity.safeGetRef(DActivityRef.auction) ?? [])
      this.lots.set(refId, Object.assign(new AuctionItemVO(), { refId }));
    void this.sendAuctionInfo(activity.activityId);
  }

  getAcutionItemVOs(): AuctionItemVO[] {
    return [...this.lots.values()];
  }

  getAuctionItemVO(refId: number): AuctionItemVO | undefined {
    return this.lots.get(refId);
  }

  private take(info: net.CmdAuctionItemVO) {
    const lot = this.lots.get(info.refId) ?? new AuctionItemVO();
    this.lots.set(info.refId, Object.assign(lot, info));
  }

  /** On the sign of the function, until the hammer falls. */
  private showCountDown() {
    const lot = this.getAcutionItemVOs().find(each => each.ref && each.isOn);
    if (lot) FnProxy.re.addActivity(ActivityVO.create(EFnId.Auction, TimeUtil.serverTime, lot.endTime, 1));
  }

  async sendAuctionInfo(activityId: string): Promise<void> {
    const { infos } = await NetMgr.it.send(CmdCode.AuctionInfo, { activityId });
    for (const info of infos) this.take(info);
    this.showCountDown();
    this.sendNotification(CmdCode.AuctionInfo);
  }

  async sendAuctionBid(activityId: string, refId: number, bidValue: number): Promise<void> {
    const { info } = await NetMgr.it.send(CmdCode.AuctionBid, { activityId, refId, bidValue });
    if (this.lots.has(info.refId)) this.take(info);
    UIUtil.showTips('竞价成功');
    this.sendNotification(CmdCode.AuctionBid);
  }

  async sendAuctionRedemption(activityId: string, refId: number): Promise<void> {
    await NetMgr.it.send(CmdCode.AuctionRedemption, { activityId, refId });
    UIUtil.showTips('已取回竞价金');
    this.sendNotification(CmdCode.AuctionRedemption);
    if (this.vo) await this.sendAuctionInfo(this.vo.activityId);
  }
}
