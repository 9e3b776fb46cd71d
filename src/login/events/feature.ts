import type { Feature } from '#frame/Feature';
import { services } from '#frame/services';
import { LogEventMgr } from './LogEventMgr';

export const eventsFeature: Feature = {
  install() {
    Object.assign(services.events, {
      sendClientEvent: LogEventMgr.sendClientEvent,
      generateSessionId: LogEventMgr.generateSessionId,
      getSessionId: LogEventMgr.getSessionId,
      setOpenFlag: LogEventMgr.setOpenFlag,
    });
  },
};
