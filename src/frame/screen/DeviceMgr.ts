import { host } from '#engine/host';
import { isNative } from '../settings/ClientConst';
import { newUuid } from '../util/uuid';
import { DeviceInfo } from './DeviceInfo';
import { isIphoneLingDong, isIphoneLiuHai } from './phones';

const idKey = 'vekt_app_uuid';

/** Holds the record of this device. */
export class DeviceMgr {
  static readonly dev = new DeviceInfo();

  static get topHeight(): number {
    return DeviceMgr.dev.topHeight || 0;
  }

  static get totalTopHeight(): number {
    return DeviceMgr.dev.totalTopHeight || 0;
  }

  static get bottomHeight(): number {
    return DeviceMgr.dev.bottomHeight || 0;
  }

  static get ctrlBtnHeight(): number {
    return DeviceMgr.dev.ctrlBtnHeight || 0;
  }

  /** Gives the device an id when it has none; once made, it stays on the device. */
  static initUUID() {
    const { dev } = DeviceMgr;
    if (dev.device_id) return;
    let id = host.storage.get(idKey);
    if (!id) host.storage.set(idKey, (id = newUuid()));
    dev.device_id = id;
  }

  /** In the native shell, phones with a cut-out keep their known distances. */
  static fixNativeTopHeight() {
    if (!isNative || !host.ios) return;
    const top = isIphoneLingDong() ? 80 : isIphoneLiuHai() ? 70 : 0;
    if (top) Object.assign(DeviceMgr.dev, { totalTopHeight: top, topHeight: 0, bottomHeight: 25 });
  }
}
