import { BaseProxy, type InitReqFn } from '#frame/BaseProxy';
import { Lang } from '#frame/texts/Lang';
import { UIUtil } from '#frame/ui/UIUtil';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { initData } from '#net/initData';
import { NetMgr } from '#net/NetMgr';
import type { net } from '#protocol';
import { TalentVO } from './TalentVO';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    [CmdCode.TalentInfo]: undefined;
    /** The node that was lit. */
    [CmdCode.TalentActive]: number;
    [CmdCode.TalentAdvanceActive]: number;
  }
}

/** The captain's talents. The server lights the next node of a chain, whichever the client has in mind. */
export class TalentProxy extends BaseProxy {
  static readonly NAME = 'TalentProxy';

  private talents: TalentVO | null = null;

  static get re(): TalentProxy {
    return proxyOf(this);
  }

  override getInitReqFns(): InitReqFn {
    return initData(CmdCode.TalentInfo, reply => this.onInfo(reply));
  }

  clear() {
    this.talents = null;
  }

  private onInfo({ info }: { info: net.CmdTalentInfo }) {
    this.talents = TalentVO.create(info);
    this.sendNotification(CmdCode.TalentInfo);
  }

  getTalentVO(): TalentVO | null {
    return this.talents;
  }

  async sendTalentInfo(): Promise<void> {
    this.onInfo(await NetMgr.it.send(CmdCode.TalentInfo));
  }

  async sendTalentActive(refId: number): Promise<void> {
    this.talents = TalentVO.create((await NetMgr.it.send(CmdCode.TalentActive)).info);
    this.sendNotification(CmdCode.TalentActive, refId);
    UIUtil.showTips(Lang.a23, false);
  }

  async sendTalentAdvanceActive(refId: number): Promise<void> {
    this.talents = TalentVO.create((await NetMgr.it.send(CmdCode.TalentAdvanceActive)).info);
    this.sendNotification(CmdCode.TalentAdvanceActive, refId);
    UIUtil.showTips(Lang.a23, false);
  }
}
