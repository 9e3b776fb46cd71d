import { BaseProxy, type InitReqFn } from '#frame/BaseProxy';
import { EEmailState } from '#frame/enums/shared';
import { NotifyName } from '#frame/names/NotifyName';
import { showGains } from '#items/item/showGains';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { initData } from '#net/initData';
import { NetMgr } from '#net/NetMgr';
import type { net } from '#protocol';
import { type EEmailType, EmailVO } from './EmailVO';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    [CmdCode.EmailList]: undefined;
    [CmdCode.EmailRead]: undefined;
    [CmdCode.EmailReceive]: undefined;
    /** Ids of the letters that are gone. */
    [CmdCode.EmailDelete]: string[];
    [CmdCode.EmailAddBc]: undefined;
    /** Letters have come, gone or been dealt with. */
    EmailListUpdate: undefined;
  }
}

/** The player's letters, the latest arrival first. The server decides what may be taken and thrown away. */
export class EmailProxy extends BaseProxy {
  static readonly NAME = 'EmailProxy';

  private emails: EmailVO[] = [];

  static get re(): EmailProxy {
    return proxyOf(this);
  }

  override onRegister() {
    NetMgr.it.on(CmdCode.EmailAddBc, this, ({ email }) => {
      this.emails.unshift(EmailVO.create(email));
      this.sendNotification(CmdCode.EmailAddBc);
      this.sendNotification(NotifyName.EmailListUpdate);
    });
  }

  override getInitReqFns(): InitReqFn {
    return initData(CmdCode.EmailList, reply => this.setEmails(reply));
  }

  /** What has expired is gone. */
  override async dealOClock(): Promise<void> {
    await this.sendEmailList();
    this.sendNotification(NotifyName.EmailListUpdate);
  }

  clear() {
    this.emails = [];
  }

  private setEmails({ email }: net.CmdEmailListRspMsg) {
    this.emails = email.map(EmailVO.create);
  }

  // ---- questions

  /** First what is still to be done, then the newest. */
  getEmails(type: EEmailType): EmailVO[] {
    return this.emails
      .filter(email => email.type === type)
      .sort((one, other) => Number(other.needRP()) - Number(one.needRP()) || other.sendTime - one.sendTime);
  }

  getEmailIndex(emailId: string): number {
    return this.emails.findIndex(email => email.emailId === emailId);
  }

  // ---- requests: records change with the reply

  async sendEmailList(): Promise<void> {
    this.setEmails(await NetMgr.it.send(CmdCode.EmailList));
    this.sendNotification(CmdCode.EmailList);
  }

  async sendEmailRead(emailId: string): Promise<void> {
    await NetMgr.it.send(CmdCode.EmailRead, { emailId });
    this.setState([emailId], EEmailState.Read);
    this.sendNotification(CmdCode.EmailRead);
    this.sendNotification(NotifyName.EmailListUpdate);
  }

  /** Takes what came with a letter, or with all of them. */
  async sendEmailReceive(emailId?: string): Promise<void> {
    const { receiveIds, reward } = await NetMgr.it.send(CmdCode.EmailReceive, { emailId });
    this.setState(receiveIds, EEmailState.Received);
    showGains(reward);
    this.sendNotification(CmdCode.EmailReceive);
    this.sendNotification(NotifyName.EmailListUpdate);
  }

  /** Throws a letter away, or all that nothing came with. */
  async sendEmailDelete(emailId?: string): Promise<void> {
    const { deleteIds } = await NetMgr.it.send(CmdCode.EmailDelete, { emailId });
    this.setState(deleteIds, EEmailState.Delete);
    this.sendNotification(CmdCode.EmailDelete, deleteIds);
    this.sendNotification(NotifyName.EmailListUpdate);
  }

  private setState(ids: readonly string[], state: EEmailState) {
    for (const id of ids) {
      const index = this.getEmailIndex(id);
      if (index < 0) continue;
      this.emails[index].state = state;
      if (state === EEmailState.Delete) this.emails.splice(index, 1);
    }
  }
}
