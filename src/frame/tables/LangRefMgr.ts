import { single } from '#mvc/instances';
import { RefLoader } from './RefLoader';

export interface MailRef {
  refId: number;
  title: string;
  desc: string;
  mailHead: string;
  signature: string;
  /** 0 of people, else of the game itself. */
  type: number;
}

declare module './TableRows' {
  interface TableRows {
    MailRef: MailRef;
    GameServerMsgRef: { refId: number; msg: string };
    ErrorCodeRef: { code: number; desc: string };
  }
}

/** Texts that the server names by number. */
export class LangRefMgr {
  private readonly mails = RefLoader.it.gainDict('MailRef');
  private readonly messages = RefLoader.it.gainDict('GameServerMsgRef');
  private readonly errors = RefLoader.it.gainDict('ErrorCodeRef', '${ code }');

  static get it(): LangRefMgr {
    return single(LangRefMgr);
  }

  getMailRef(refId: number): MailRef | null {
    return this.mails.get(refId);
  }

  getServerMsgRef(refId: number): { msg: string } | null {
    return this.messages.get(refId);
  }

  getErrorRef(code: number): { desc: string } | null {
    return this.errors.get(code);
  }
}
