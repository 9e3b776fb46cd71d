import type { EventStatus } from '#frame/services';
import type { NoticeReply } from '#player/notice/NoticeProxy';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    /** The file that names the present versions of all others. */
    ResVerActiveEnd: string;
    AtlasActiveEnd: string;
    /** How the kit's start has ended. */
    SdkInitBasePathEnd: EventStatus;
    SdkInitEnd: EventStatus;
    /** The notices and their `ENOTICE_TYPE`. */
    LoginNotice: [noticeData: NoticeReply | undefined, type: number];
  }
}
