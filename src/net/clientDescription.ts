/*
 * Gathers the record from the device data, the client constants and the services at the moment of
 * the call, and keeps nothing between calls.
 */
import { host } from '#engine/host';
import { DeviceMgr } from '#frame/screen/DeviceMgr';
import { services } from '#frame/services';
import { ClientVerCode, ClientVerName } from '#frame/settings/ClientConst';
import type { net } from '#protocol';

/** Who wants to play, from where, and with what: every login and reconnect brings it anew. */
export function clientDescription(): net.CmdClientVO {
  const { dev } = DeviceMgr;
  // Only null leaves extInfo at '{}'; an id 'x' gives '{"wxOpenId":"x"}'.
  const wxOpenId = services.kit.wxOpenId();
  // The login service's fields are spread last, so they replace those of the same name above. What
  // stands there as '', '0' or 0 is sent as it is when the service does not bring that field.
  return {
    serverId: services.login.curServer()?.id ?? 0,
    userType: 0,
    openId: '0',
    sign: '',
    loginCheckTime: 0,
    curVersion: '',
    mac: '',
    bigChannel: '',
    smallChannel: '',
    smallChannelPack: '',
    clientSystemVersion: dev.os_version,
    networkType: dev.network_type,
    browserType: host.userAgent,
    phoneModel: dev.model,
    phoneImei: '',
    phoneNumber: '',
    sourcetype: '',
    phonePlatform: dev.platform,
    deviceId: dev.device_id,
    appName: dev.appName,
    clientResVer: ClientVerName,
    clientResVerNum: ClientVerCode,
    clientPkgVer: dev.versionName,
    clientPkgVerNum: String(dev.versionCode),
    packageName: dev.packageName,
    sessionId: services.events.getSessionId(),
    extInfo: wxOpenId === null ? '{}' : JSON.stringify({ wxOpenId }),
    ...services.login.clientFields(),
  };
}
