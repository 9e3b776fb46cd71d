import type { EChatFaceType } from '#frame/enums/shared';
import { RefLoader } from '#frame/tables/RefLoader';
import { single } from '#mvc/instances';

export interface ChatFaceRef {
  /** How it is written: "#12#". */
  refId: string;
  type: EChatFaceType;
  /** A picture's file, or the name of a skeleton. */
  faceIcon: string;
  text: string;
}

declare module '#frame/tables/TableRows' {
  interface TableRows {
    ChatFaceRef: ChatFaceRef;
  }
}

/** The faces that players put into their messages. */
export class ChatRefMgr {
  private readonly faces = RefLoader.it.gain('ChatFaceRef') ?? [];

  static get it(): ChatRefMgr {
    return single(ChatRefMgr);
  }

  getChatFaceRefs(): readonly ChatFaceRef[] {
    return this.faces;
  }

  getChatFaceRef(code: string): ChatFaceRef | undefined {
    return this.faces.findLast(({ refId }) => refId === code);
  }
}
