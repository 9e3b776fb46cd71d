/*
 * Keeps what the server tells about server groups in three tables, which the getters read with a
 * default for what is not known. One group reply fills both serverGroup and funcOpen, whether it
 * was asked for through getInitReqFns or sendServerGroup; actServerIds gains one activity per
 * reply. Each reply is stored before its notification goes out, so a listener that reads the
 * getters finds the new values.
 */
import { BaseProxy, type InitReqFn } from '#frame/BaseProxy';
import { Dictionary } from '#frame/containers/Dictionary';
import { proxyOf } from '#mvc/instances';
import type { net } from '#protocol';
import { CmdCode } from './CmdCode';
import { initData } from './initData';
import { NetMgr } from './NetMgr';

/** Which servers share a cross-server function or activity with the player's, and which of these functions are open. */
export class RemoteProxy extends BaseProxy {
  static readonly NAME = 'RemoteProxy';

  private readonly serverGroup = new Dictionary<number[]>();
  private readonly funcOpen = new Dictionary<boolean>();
  private readonly actServerIds = new Dictionary<number[]>();

  static get re(): RemoteProxy {
    return proxyOf(this);
  }

  /**
   * An unknown type gives a new empty list, which a caller cannot tell from a group without
   * servers.
   */
  getGroupServerIds(funcType: number): number[] {
    return this.serverGroup.get(funcType) ?? [];
  }

  getFuncOpen(funcType: number): boolean {
    return this.funcOpen.get(funcType) ?? false;
  }

  getActServerIds(activityId: string): number[] {
    return this.actServerIds.get(activityId) ?? [];
  }

  override getInitReqFns(): InitReqFn {
    return initData(CmdCode.ServerGroup, reply => this.onServerGroup(reply));
  }

  async sendServerGroup(): Promise<void> {
    this.onServerGroup(await NetMgr.it.send(CmdCode.ServerGroup));
  }

  /** A function that is not named keeps what is known of it. */
  private onServerGroup({ groups }: net.CmdServerGroupRspMsg) {
    for (const { funcType, serverId, isOpen } of groups) {
      this.serverGroup.set(funcType, serverId);
      this.funcOpen.set(funcType, isOpen);
    }
    this.sendNotification(CmdCode.ServerGroup);
  }

  async sendDynamicActivityServerGroup(activityId: string): Promise<void> {
    const reply = await NetMgr.it.send(CmdCode.DynamicActivityServerGroup, { activityId });
    // Filed under the id that the reply names, not the one asked for; the notification carries the
    // same id.
    this.actServerIds.set(reply.activityId, reply.serverId);
    this.sendNotification(CmdCode.DynamicActivityServerGroup, reply.activityId);
  }

  override dealOClock() {
    this.sendServerGroup();
  }

  clear() {
    this.serverGroup.clear();
    this.funcOpen.clear();
  }
}
