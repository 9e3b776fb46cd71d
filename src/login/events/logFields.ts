import { DeviceMgr } from '#frame/screen/DeviceMgr';
import { services } from '#frame/services';
import { ClientVerCode, ClientVerName } from '#frame/settings/ClientConst';
import { GameSetting } from '#frame/settings/GameSetting';
import { TimeUtil } from '#frame/util/TimeUtil';
import { ENetStatus } from '#net/ENetStatus';
import { LoginGameProxy } from '#net/LoginGameProxy';
import { NetMgr } from '#net/NetMgr';
import { LoginProxy } from '../account/LoginProxy';
import { ServersVO } from '../account/ServersVO';
import { UrlConfig } from '../account/UrlConfig';
import { LogEventMgr } from './LogEventMgr';
import type { LogVO } from './LogVO';

const dayAndTime = (time = 0) => (time ? TimeUtil.timeFormat(time) : '');
const whole = (text: string) => Number.parseInt(text, 10) || 0;
const megabytes = (bytes: string) => Math.floor((Number(bytes) || 0) / 1_048_576);

/** What records tell of the player, his device and this client. Whatever is not known yet is empty, 0 or "0". */
const known = {
  account_id: () => `${LoginProxy.re?.gameConfig?.userType ?? 0}__${LoginProxy.re?.getOpenId() ?? '0'}`,
  app_account_id: () => LoginProxy.re?.getAppAccountId() ?? '',
  player_id: () => String(services.player.playerId()),
  reg_time: () => dayAndTime(services.player.createTime()),
  session_id: () => LogEventMgr.getSessionId(),
  open_flag: () => LogEventMgr.getOpenFlag(false),

  channel: () => LoginProxy.re?.gameConfig?.channelPackCode ?? UrlConfig.url.channelId,
  server_id: () => ServersVO.curServer?.getId() ?? 0,
  server_name: () => ServersVO.curServer?.getName() ?? '',
  ls_open_time: () => dayAndTime(ServersVO.curServer?.openTime),
  server_ver: () => LoginGameProxy.re?.serverVersion ?? '',
  server_ver_num: () => LoginGameProxy.re?.serverSvnVersion ?? '',
  network_status: () => (NetMgr.it.netStatus === ENetStatus.Connected ? 1 : 0),

  client_res_ver: () => ClientVerName,
  client_res_ver_num: () => ClientVerCode,
  client_pkg_ver: () => DeviceMgr.dev.versionName,
  client_pkg_ver_num: (): string | number => String(DeviceMgr.dev.versionCode),
  client_time: () => LogEventMgr.clientTimeYmd,
  platform: () => GameSetting.platformName,
  app_type: () => GameSetting.appType,

  device_id: () => DeviceMgr.dev.device_id,
  game_name: () => DeviceMgr.dev.appName,
  package_name: () => DeviceMgr.dev.packageName,
  simulator: () => (DeviceMgr.dev.isSimulator ? '1' : '0'),
  model: () => DeviceMgr.dev.model,
  manufacturer: () => DeviceMgr.dev.manufacturer,
  os_version: () => DeviceMgr.dev.os_version,
  provider: () => DeviceMgr.dev.provider,
  network_type: () => DeviceMgr.dev.network_type,
  mac: () => DeviceMgr.dev.mac,
  imei: () => DeviceMgr.dev.imei,
  serial_num: () => DeviceMgr.dev.serial_num,
  android_id: () => DeviceMgr.dev.android_id,
  resolution: () => DeviceMgr.dev.resolution,
  total_mem: () => whole(DeviceMgr.dev.total_mem),
  available_mem: () => whole(DeviceMgr.dev.available_mem),
  total_sd_space: () => megabytes(DeviceMgr.dev.total_sd_space),
  available_sd_space: () => megabytes(DeviceMgr.dev.available_sd_space),
  sdcard: () => (known.total_sd_space() > 0 ? 1 : 0),
  total_space: () => known.total_mem() + known.total_sd_space(),
  available_space: () => known.available_mem() + known.available_sd_space(),
  ip: () => '',
  user_agent: () => '',
  idfa: () => '',
};

export type KnownField = keyof typeof known;

/** Sets fields in the order of the layout, which is the order on the wire: the given ones, and what is known. */
export function fillRecord<R extends LogVO>(record: R, layout: string, given: Record<string, unknown> = {}): R {
  const target: Record<string, unknown> = record;
  for (const name of layout.trim().split(/\s+/))
    target[name] = Object.hasOwn(given, name) ? given[name] : known[name as KnownField]();
  return record;
}
