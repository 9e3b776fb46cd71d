import { BaseProxy, type InitReqFn } from '#frame/BaseProxy';
import { Dictionary } from '#frame/containers/Dictionary';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { ItemFactory } from '#items/item/ItemFactory';
import { showGains } from '#items/item/showGains';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { initData } from '#net/initData';
import { NetMgr } from '#net/NetMgr';
import type { net } from '#protocol';
import { SuitRefMgr } from './SuitRefMgr';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    [CmdCode.SuitInfo]: undefined;
    [CmdCode.SuitStageUp]: undefined;
    [CmdCode.SuitReset]: undefined;
  }
}

/** How far the parts of the player's suits have come. A part without a record stands at stage 0. */
export class SuitProxy extends BaseProxy {
  static readonly NAME = 'SuitProxy';

  private readonly suits = new Dictionary<net.CmdSuitStageInfo>();

  static get re(): SuitProxy {
    return proxyOf(this);
  }

  override getInitReqFns(): InitReqFn {
    return initData(CmdCode.SuitInfo, ({ infos }) => this.setSuit(infos));
  }

  clear() {
    this.suits.clear();
  }

  setSuit(records: readonly net.CmdSuitStageInfo[]) {
    for (const record of records) this.suits.set(`${record.refId}_${record.part}`, record);
  }

  // ---- questions

  getSuits(type: number): net.CmdSuitStageInfo[] {
    return this.suits.filter(({ refId }) => refId === type);
  }

  getSuit(type: number, part: number): net.CmdSuitStageInfo | null {
    return this.suits.get(`${type}_${part}`);
  }

  getStage(type: number, part: number): number {
    return this.getSuit(type, part)?.stage ?? 0;
  }

  /** There is a next stage, and the bag holds what it costs. */
  isCanUp(type: number, part: number): boolean {
    const next = SuitRefMgr.it.getStageRef(type, part, this.getStage(type, part) + 1);
    return !!next && GoodsUtils.goodesCheck(ItemFactory.it.key2Items(next.cost), false, true, false);
  }

  // ---- requests: records change with the reply

  async sendSuitInfo(): Promise<void> {
    const { infos } = await NetMgr.it.send(CmdCode.SuitInfo);
    this.setSuit(infos);
    this.sendNotification(CmdCode.SuitInfo);
  }

  async sendSuitStageUp(refId: number, part: number): Promise<void> {
    const { info } = await NetMgr.it.send(CmdCode.SuitStageUp, { refId, part });
    this.setSuit([info]);
    this.sendNotification(CmdCode.SuitStageUp);
  }

  /** Back to stage 0; what the stages have cost comes back. */
  async sendSuitReset(refId: number, part: number): Promise<void> {
    const { reward } = await NetMgr.it.send(CmdCode.SuitReset, { refId, part });
    this.setSuit([{ refId, part, stage: 0 }]);
    showGains(reward);
    this.sendNotification(CmdCode.SuitReset);
  }
}
