import { BaseProxy, type InitReqFn } from '#frame/BaseProxy';
import { Dictionary } from '#frame/containers/Dictionary';
import { ItemFactory } from '#items/item/ItemFactory';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { initData } from '#net/initData';
import { NetMgr } from '#net/NetMgr';
import type { net } from '#protocol';
import { PirateReportRefMgr } from './PirateReportRefMgr';
import { PirateReportVO } from './PirateReportVO';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    [CmdCode.PirateReportInfo]: undefined;
    [CmdCode.PirateReportLevelUp]: undefined;
  }
}

/** The bounty posters that the player has hung up. */
export class PirateReportProxy extends BaseProxy {
  static readonly NAME = 'PirateReportProxy';

  private readonly posters = new Dictionary<PirateReportVO>();

  static get re(): PirateReportProxy {
    return proxyOf(this);
  }

  override getInitReqFns(): InitReqFn {
    return initData(CmdCode.PirateReportInfo, ({ infos }) => this.onInfo(infos));
  }

  clear() {
    this.posters.clear();
  }

  private onInfo(infos: readonly net.CmdPirateReportVO[] = []) {
    for (const info of infos) this.keep(info);
    this.sendNotification(CmdCode.PirateReportInfo);
  }

  private keep(info: net.CmdPirateReportVO) {
    this.posters.set(info.refId, PirateReportVO.create(info));
  }

  getPirateReportVO(refId: number): PirateReportVO | null {
    return this.posters.get(refId);
  }

  /** The next step of the poster can be paid. What is bound does not count. */
  isPirateReportRed(refId: number): boolean {
    const next = PirateReportRefMgr.it.getPirateReportLevelRef(refId, (this.getPirateReportVO(refId)?.level ?? 0) + 1);
    return !!next && !!ItemFactory.it.key2Item(next.cost)?.isEnough(false);
  }

  isReportTypeRed(campId: number): boolean {
    return PirateReportRefMgr.it.getTypePirateReportRefs(campId).some(({ refId }) => this.isPirateReportRed(refId));
  }

  async sendPirateReportInfo(): Promise<void> {
    this.onInfo((await NetMgr.it.send(CmdCode.PirateReportInfo)).infos);
  }

  /** Hangs it up, or raises it. */
  async sendPirateReportLevelUp(refId: number): Promise<void> {
    this.keep((await NetMgr.it.send(CmdCode.PirateReportLevelUp, { refId })).info);
    this.sendNotification(CmdCode.PirateReportLevelUp);
  }
}
