import { BaseProxy } from '#frame/BaseProxy';
import { Dictionary } from '#frame/containers/Dictionary';
import { ItemFactory } from '#items/item/ItemFactory';
import type { ItemVO } from '#items/item/ItemVO';
import { showGains } from '#items/item/showGains';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import type { net } from '#protocol';
import { RareInfoVO } from './RareInfoVO';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    [CmdCode.RareInfo]: undefined;
    /** What has been drawn. */
    [CmdCode.RareDigs]: { rareType: net.CmdRareType; buyType: net.CmdBuyType; reward: ItemVO[] };
    [CmdCode.RareCountReward]: { rareType: net.CmdRareType };
  }
}

/**
 * The draws of pets and mounts, by `CmdRareType`. They are no part of the first data: the red points ask for them when
 * the player has entered the game.
 */
export class RareProxy extends BaseProxy {
  static readonly NAME = 'RareProxy';

  private readonly infos = new Dictionary<RareInfoVO>();

  static get re(): RareProxy {
    return proxyOf(this);
  }

  /** Nothing has been drawn of a kind without a record. */
  getVO(rareType: number): RareInfoVO | null {
    return this.infos.get(rareType);
  }

  private store(info: net.CmdRareInfo) {
    let vo = this.infos.get(info.type);
    if (!vo) this.infos.set(info.type, (vo = new RareInfoVO()));
    vo.setDate(info);
  }

  async sendRareInfo(): Promise<void> {
    const { rareInfos } = await NetMgr.it.send(CmdCode.RareInfo);
    for (const info of rareInfos) this.store(info);
    this.sendNotification(CmdCode.RareInfo);
  }

  async sendRareDigs(buyType: net.CmdBuyType, rareType: net.CmdRareType): Promise<void> {
    const { rareInfo, reward } = await NetMgr.it.send(CmdCode.RareDigs, { buyType, rareType });
    this.store(rareInfo);
    this.sendNotification(CmdCode.RareDigs, { rareType, buyType, reward: ItemFactory.it.data2Items(reward) });
  }

  async sendRareCountReward(rareType: net.CmdRareType, refId: number): Promise<void> {
    const { rareInfo, reward } = await NetMgr.it.send(CmdCode.RareCountReward, { rareType, refId });
    this.store(rareInfo);
    showGains(reward);
    this.sendNotification(CmdCode.RareCountReward, { rareType });
  }

  /** A new day brings new free draws. */
  override dealOClock() {
    return this.sendRareInfo();
  }

  clear() {
    this.infos.clear();
  }
}
