import type { Feature } from '#frame/Feature';
import { provide } from '#frame/services';
import { LogEventMgr } from './LogEventMgr';

export const eventsFeature: Feature = {
  install() {
    provide('events', {
      sendClientEvent: LogEventMgr.sendClientEvent,
      generateSessionId: LogEventMgr.generateSessionId,
      getSessionId: LogEventMgr.getSessionId,
      setOpenFlag: LogEventMgr.setOpenFlag,
    });
  },
};
