import type { CmdCode } from '#net/CmdCode';
import type { ENOTICE_TYPE } from './ENOTICE_TYPE';
import type { NoticeVO } from './NoticeVO';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    [CmdCode.PlayerNoticeNewBc]: undefined;
    NoticeOpen: NoticeVO;
    /** There is something to roll over the screen. */
    NoticeRoll: undefined;
    NoticeClose: ENOTICE_TYPE;
    /** The service has none of this type. */
    NoticeNull: ENOTICE_TYPE;
  }
}
