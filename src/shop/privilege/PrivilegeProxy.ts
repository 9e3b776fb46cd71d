import { BaseProxy, type InitReqFn } from '#frame/BaseProxy';
import { Dictionary } from '#frame/containers/Dictionary';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { initData } from '#net/initData';
import { NetMgr } from '#net/NetMgr';
import type { net } from '#protocol';
import { PrivilegeInfoVO } from './PrivilegeInfoVO';
import { PrivilegeRefMgr } from './PrivilegeRefMgr';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    [CmdCode.PrivilegeInfo]: undefined;
    [CmdCode.PrivilegeAutoChange]: undefined;
    [CmdCode.PrivilegeInfoBc]: undefined;
    [CmdCode.PrivilegeFuncBc]: undefined;
  }
}

/** The player's privilege cards: what they add, and which instances may fight by themselves. */
export class PrivilegeProxy extends BaseProxy {
  static readonly NAME = 'PrivilegeProxy';

  private readonly cards = new Dictionary<PrivilegeInfoVO>();

  static get re(): PrivilegeProxy {
    return proxyOf(this);
  }

  override onRegister() {
    NetMgr.it.on(CmdCode.PrivilegeInfoBc, this, ({ info }) => {
      this.cards.set(info.refId, new PrivilegeInfoVO(info));
      this.sendNotification(CmdCode.PrivilegeInfoBc);
    });
    NetMgr.it.on(CmdCode.PrivilegeFuncBc, this, ({ funcInfo }) => {
      this.file(funcInfo);
      this.sendNotification(CmdCode.PrivilegeFuncBc);
    });
  }

  override getInitReqFns(): InitReqFn {
    return initData(CmdCode.PrivilegeInfo, ({ infos }) => this.fill(infos));
  }

  clear() {
    this.cards.clear();
  }

  private fill(infos: readonly net.CmdPrivilegeInfo[]) {
    for (const info of infos) this.cards.set(info.refId, new PrivilegeInfoVO(info));
    this.sendNotification(CmdCode.PrivilegeInfo);
  }

  private file(info: net.CmdPrivilegeFuncInfo) {
    this.cards.get(PrivilegeRefMgr.it.getFuncRefPrivilegeRefRefId(info.funcId))?.setPrivilegeFuncInfoVO(info);
  }

  getPrivilegeInfoVO(refId: number): PrivilegeInfoVO | null {
    return this.cards.get(refId);
  }

  /** What all active cards add together. */
  getPrivilegeNum(type: number, subType = 0): number {
    const rows = PrivilegeRefMgr.it.getTypePrivilegeFuncRefs(type, subType);
    return rows.reduce((sum, row) => sum + (this.cards.get(row.privilegeRefId)?.isOpen() ? row.effect : 0), 0);
  }

  /** Whether a kind of instance may fight by itself, and does; `refId` 0 when no card offers it. */
  getPrivilegeByFbFnId(fnId?: number): { open: boolean; auto: boolean; refId: number } {
    const row = fnId ? PrivilegeRefMgr.it.getFuncRefPrivilegeRefs().find(each => each.fnId === fnId) : undefined;
    if (!row?.auto) return { open: false, auto: false, refId: 0 };
    const card = this.cards.get(row.privilegeRefId);
    const open = !!card?.isOpen();
    return { open, auto: open && !!card?.funcInfoDict.get(row.refId)?.auto, refId: row.refId };
  }

  async sendPrivilegeInfo(): Promise<void> {
    this.fill((await NetMgr.it.send(CmdCode.PrivilegeInfo)).infos);
  }

  async sendPrivilegeAutoChange(funcId: number): Promise<void> {
    this.file((await NetMgr.it.send(CmdCode.PrivilegeAutoChange, { funcId })).funcInfo);
    this.sendNotification(CmdCode.PrivilegeAutoChange);
  }
}
