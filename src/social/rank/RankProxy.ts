import { BaseProxy } from '#frame/BaseProxy';
import { showGains } from '#items/item/showGains';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import type { net } from '#protocol';
import { RankVO } from './RankVO';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    [CmdCode.RankInfo]: undefined;
    [CmdCode.RankFirstPassInfo]: undefined;
    [CmdCode.RankFirstPassReward]: undefined;
    [CmdCode.RankFirstPassBc]: undefined;
    /** The type that has changed. */
    [CmdCode.RankChangeBc]: number;
    [CmdCode.RemoteSystemRankInfo]: undefined;
    /** The function whose list has come. */
    [CmdCode.FuncRankInfo]: number;
  }
}

function of<T>(map: Map<number, T>, key: number, make: () => T): T {
  if (!map.has(key)) map.set(key, make());
  return map.get(key)!;
}

/** The lists of ranks, each as far as it was asked for, and who was the first to get somewhere. */
export class RankProxy extends BaseProxy {
  static readonly NAME = 'RankProxy';

  private readonly local = new Map<number, RankVO>();
  private readonly remote = new Map<number, RankVO>();
  private readonly byFunction = new Map<number, RankVO>();
  private readonly firstPasses = new Map<number, readonly net.CmdRankFirstPass[]>();
  private readonly claimed = new Map<number, Set<number>>();

  static get re(): RankProxy {
    return proxyOf(this);
  }

  override onRegister() {
    NetMgr.it.on(CmdCode.RankFirstPassBc, this, ({ rankType, firstPasses }) => {
      this.firstPasses.set(rankType, firstPasses);
      this.sendNotification(CmdCode.RankFirstPassBc);
    });
    NetMgr.it.on(CmdCode.RankChangeBc, this, ({ rankType }) => this.sendNotification(CmdCode.RankChangeBc, rankType));
  }

  clear() {
    for (const lists of [this.local, this.remote, this.byFunction]) {
      for (const list of lists.values()) list.clear();
      lists.clear();
    }
    this.firstPasses.clear();
    this.claimed.clear();
  }

  // ---- what is known

  getRankVo(type: number): RankVO;
  getRankVo(type: number, remote: boolean, create?: boolean): RankVO | null;
  getRankVo(type: number, remote = false, create = true): RankVO | null {
    const lists = remote ? this.remote : this.local;
    return remote || create ? of(lists, type, () => RankVO.create(type)) : (lists.get(type) ?? null);
  }

  getKFActRankVo(functionId: number): RankVO {
    return of(this.byFunction, functionId, () => RankVO.createKFAct(functionId));
  }

  clearInfoByType(type: number, remote = false) {
    (remote ? this.remote : this.local).get(type)?.clearInfo();
  }

  clearInfoByFunctionId(functionId: number) {
    this.byFunction.get(functionId)?.clearInfo();
  }

  getFirstPass(type: number, refId: number): net.CmdRankFirstPass | undefined {
    return this.firstPasses.get(type)?.find(each => each.refId === refId);
  }

  isRewardId(type: number, refId: number): boolean {
    return !!this.claimed.get(type)?.has(refId);
  }

  /** Somebody was the first, and the player has not taken what there is for all. */
  isFirstPassDue(type: number, refId: number): boolean {
    return (this.getFirstPass(type, refId)?.playerId ?? 0) > 0 && !this.isRewardId(type, refId);
  }

  /** The segment of a list in the paths of red points: "1r0". */
  static getRpPath(type: number, remote = false): string {
    return `${type}r${Number(remote)}`;
  }

  // ---- requests; pages are counted from 1

  async sendRankInfo(type: number, page: number): Promise<void> {
    const { myRank, totalSize, rankInfos } = await NetMgr.it.send(CmdCode.RankInfo, { type, index: page });
    const list = this.getRankVo(type);
    Object.assign(list, { type, myRank: myRank ?? null, totalSize, isKF: false });
    list.setDate(rankInfos, page);
    this.sendNotification(CmdCode.RankInfo);
  }

  async sendRemoteSystemRankInfo(type: number, page: number): Promise<void> {
    const reply = await NetMgr.it.send(CmdCode.RemoteSystemRankInfo, { type, index: page });
    const list = this.getRankVo(type, true)!;
    Object.assign(list, { type, myRank: reply.myRank ?? null, totalSize: reply.totalSize, isKF: true });
    list.setKfDate(reply.rankInfos, page);
    this.sendNotification(CmdCode.RemoteSystemRankInfo);
  }

  async sendFuncRankInfo(functionId: number, page: number): Promise<void> {
    const reply = await NetMgr.it.send(CmdCode.FuncRankInfo, { functionId, index: page });
    const { myRank = null, totalSize, serverIds, rankInfos } = reply;
    const list = this.getKFActRankVo(functionId);
    Object.assign(list, { myRank, totalSize, serverIds, isKF: serverIds.length > 0 });
    list.setKfDate(rankInfos, page);
    this.sendNotification(CmdCode.FuncRankInfo, functionId);
  }

  async sendRankFirstPassInfo(type: number): Promise<void> {
    const { firstPasses, rewardIds } = await NetMgr.it.send(CmdCode.RankFirstPassInfo, { type }, true);
    this.firstPasses.set(type, firstPasses);
    this.markClaimed(type, rewardIds);
    this.sendNotification(CmdCode.RankFirstPassInfo);
  }

  /** Takes all that can be had. */
  async sendRankFirstPassReward(type: number): Promise<void> {
    const { rewardIds, reward } = await NetMgr.it.send(CmdCode.RankFirstPassReward, { type });
    this.markClaimed(type, rewardIds);
    showGains(reward);
    this.sendNotification(CmdCode.RankFirstPassReward);
  }

  private markClaimed(type: number, ids: readonly number[]) {
    const claimed = of(this.claimed, type, () => new Set<number>());
    for (const id of ids) claimed.add(id);
  }
}
