import { EEmailState } from '#frame/enums/shared';
import { LangRefMgr } from '#frame/tables/LangRefMgr';
import type { net } from '#protocol';

export enum EEmailType {
  /** From people. */
  none = 0,
  /** From the game itself. */
  special = 1,
}

export interface EmailVO extends net.CmdEmailVO {}

/** A letter, and what is still to be done with it. */
// biome-ignore lint/suspicious/noUnsafeDeclarationMerging: made from the server's record alone
export class EmailVO {
  static create(record: net.CmdEmailVO): EmailVO {
    return Object.assign(new EmailVO(), record);
  }

  /** Whose text the game doesn't know comes from the game itself. */
  get type(): EEmailType {
    const ref = LangRefMgr.it.getMailRef(this.i18n.title.refId ?? 0);
    return ref?.type === EEmailType.none ? EEmailType.none : EEmailType.special;
  }

  needReward(): boolean {
    return !!this.attachment && this.state !== EEmailState.Received;
  }

  needRP(): boolean {
    return this.state === EEmailState.Unread || this.needReward();
  }
}
