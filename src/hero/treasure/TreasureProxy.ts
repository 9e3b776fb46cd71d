/*
 * Holds the player's treasures by number and keeps them in step with the server. The initial data
 * and the answer to each request go through set, which updates the records; requests then send a
 * notification without a body, so listeners read the new state through getVO.
 */
import { BaseProxy, type InitReqFn } from '#frame/BaseProxy';
import { Dictionary } from '#frame/containers/Dictionary';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { initData } from '#net/initData';
import { NetMgr } from '#net/NetMgr';
import type { net } from '#protocol';
import { TreasureVO } from './TreasureVO';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    [CmdCode.TreasureInfo]: undefined;
    [CmdCode.TreasureStarUp]: undefined;
    [CmdCode.TreasureMaterial]: undefined;
    /** The window of a treasure has closed: another one may be the player's now. */
    TreasureListRefresh: undefined;
    /** That window shows this treasure now. */
    TreasureSwitch: number;
  }
}

/** The player's treasures; one without a record is not his. */
export class TreasureProxy extends BaseProxy {
  static readonly NAME = 'TreasureProxy';

  private readonly treasures = new Dictionary<TreasureVO>();

  static get re(): TreasureProxy {
    return proxyOf(this);
  }

  override getInitReqFns(): InitReqFn {
    return initData(CmdCode.TreasureInfo, ({ infos }) => this.set(infos));
  }

  /**
   * An existing TreasureVO is refilled rather than replaced, so whoever holds one from getVO sees
   * the new star and materials. Treasures absent from the records stay as they are, which lets a
   * single changed record be passed in.
   */
  private set(records: readonly net.CmdTreasureInfo[]) {
    for (const record of records) {
      let treasure = this.treasures.get(record.refId);
      if (!treasure) this.treasures.set(record.refId, (treasure = new TreasureVO()));
      treasure.copySrc(record);
    }
  }

  clear() {
    this.treasures.clear();
  }

  /**
   * Null means that the player does not have the treasure, and the red points then look at its
   * first star.
   */
  getVO(refId: number): TreasureVO | null {
    return this.treasures.get(refId);
  }

  async sendTreasureInfo(): Promise<void> {
    const { infos } = await NetMgr.it.send(CmdCode.TreasureInfo);
    this.set(infos);
    this.sendNotification(CmdCode.TreasureInfo);
  }

  /** The next star; the first one makes it the player's. */
  async sendTreasureStarUp(refId: number): Promise<void> {
    const { info } = await NetMgr.it.send(CmdCode.TreasureStarUp, { refId });
    this.set([info]);
    this.sendNotification(CmdCode.TreasureStarUp);
  }

  /**
   * Here addNum is a pair of material number and count, not a bare number.
   */
  async sendTreasureMaterial(refId: number, addNum: net.CmdTreasureMaterial): Promise<void> {
    const { info } = await NetMgr.it.send(CmdCode.TreasureMaterial, { refId, addNum });
    this.set([info]);
    this.sendNotification(CmdCode.TreasureMaterial);
  }
}
