import { clock } from '#engine/clock';
import { DeviceMgr } from '#frame/screen/DeviceMgr';
import { ClientVerCode, ClientVerName } from '#frame/settings/ClientConst';
import { TimeUtil } from '#frame/util/TimeUtil';
import { newUuid } from '#frame/util/uuid';
import { LoginProxy } from '../account/LoginProxy';
import { UrlConfig } from '../account/UrlConfig';
import { ELogEventStatusType, ELogEventType } from './ELogEventType';
import { FlumeClient } from './FlumeClient';
import { ClientEventOpenVO, ClientEventVO, ClientExceptionVO, ClientPushVO, LogVO } from './LogVO';
import { fillRecord } from './logFields';

const layouts = {
  event: `event_type server_id channel device_id account_id app_account_id player_id ip client_res_ver client_res_ver_num
    client_pkg_ver client_pkg_ver_num server_ver server_ver_num session_id platform network_status status client_time
    game_name package_name extra app_type simulator open_flag reg_time ls_open_time`,
  open: `event_type channel device_id account_id client_res_ver client_res_ver_num client_pkg_ver client_pkg_ver_num
    open_flag session_id platform network_status client_time user_agent model manufacturer os_version provider
    network_type mac imei serial_num android_id idfa resolution total_mem available_mem total_sd_space
    available_sd_space sdcard total_space available_space game_name package_name app_type simulator reg_time
    ls_open_time extra`,
  exception: `product_code product_version version client_version server_id server_name server_type class_name
    line_number message device_id account_id app_account_id player_id cur_channel_name`,
  push: `channel device_id account_id app_type app_account_id player_id session_id from_type transaction_id f1 f2 f3 f4
    f6 f8`,
  behaviour: `device_id channel client_pkg_ver client_pkg_ver_num client_res_ver client_res_ver_num server_ver
    server_ver_num server_id player_id ip network_status client_time platform session_id account_id reg_time
    ls_open_time`,
};

/** Tells the log service how far each start gets, on which device, and what goes wrong. No call ever throws. */
export class LogEventMgr {
  private static sessionId: string | null = null;
  private static sessionIdNum = 1;
  private static openFlag = 1;

  /** A record becomes JSON with the game's id in it; a text stays as it is. */
  static sendClientEvent(
    type: string,
    extra: string | Record<string, unknown> | null = null,
    status: number = ELogEventStatusType.Success,
    immediate = true,
  ) {
    const { game_id } = UrlConfig.url;
    const text = typeof extra === 'string' ? extra : JSON.stringify({ ...extra, game_id });
    FlumeClient.append(
      fillRecord(new ClientEventVO(), layouts.event, { event_type: type, status, extra: text }),
      immediate,
    );
  }

  /** With every start, logout and server switch; each opens a log session of its own. */
  static sendClientEventAppStart() {
    const record = fillRecord(new ClientEventOpenVO(), layouts.open, {
      event_type: ELogEventType.OpenApp,
      get open_flag() {
        return LogEventMgr.getOpenFlag();
      },
      network_status: 1,
      extra: JSON.stringify({ game_id: UrlConfig.url.game_id }),
    });
    FlumeClient.append(record);
    LogEventMgr.sendClientEvent(ELogEventType.OpenApp);
  }

  static sendClientEventException(message: string, className: string, line: number) {
    const record = fillRecord(new ClientExceptionVO(), layouts.exception, {
      product_code: UrlConfig.productCode,
      product_version: ClientVerName,
      version: ClientVerCode,
      client_version: ClientVerCode,
      server_type: 'client',
      class_name: className,
      line_number: line,
      message,
      cur_channel_name: UrlConfig.url.channelId,
    });
    FlumeClient.append(record, true);
  }

  static sendClientPush(f1: unknown, f3: string, f8: string, transactionId = '', f2 = '', f4 = '') {
    const type = LoginProxy.re?.gameConfig?.userType ?? 0;
    const openId = LoginProxy.re?.getOpenId();
    const record = fillRecord(new ClientPushVO(), layouts.push, {
      channel: DeviceMgr.dev.packageName,
      account_id: openId ? `${type}__${openId}` : String(type),
      from_type: '91',
      transaction_id: transactionId || newUuid(),
      f1: String(f1),
      f2,
      f3: f3 ?? '',
      f4,
      f6: '1',
      f8: f8 ?? '',
    });
    FlumeClient.append(record);
  }

  /** The beginning of a click record. */
  static genTemplateLogVo(logName: string): LogVO {
    return fillRecord(new LogVO(logName), layouts.behaviour, { client_pkg_ver_num: DeviceMgr.dev.versionCode });
  }

  static get clientTimeYmd(): string {
    return TimeUtil.formatDateForLog('yyyy-MM-dd hh:mm:ss.S');
  }

  // ---- the log session

  static generateSessionId(): string {
    LogEventMgr.sessionId = `${DeviceMgr.dev.device_id}_${clock.date()}_${LogEventMgr.sessionIdNum++}`;
    return LogEventMgr.sessionId;
  }

  static getSessionId(): string {
    return LogEventMgr.sessionId ?? LogEventMgr.generateSessionId();
  }

  /** Why the client was opened. Asking for it ends the session, unless told otherwise. */
  static getOpenFlag(endSession = true): string {
    if (endSession) LogEventMgr.sessionId = null;
    return String(LogEventMgr.openFlag);
  }

  /** 1 started, 2 account deleted, 3 logged out or changed servers, 4 connection lost. */
  static setOpenFlag(flag: number) {
    LogEventMgr.openFlag = flag;
  }
}
