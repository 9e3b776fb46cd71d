import { toBoolean } from '../settings/toBoolean';

/** Facts about the phone and the app, as shell or host tell them. The log records carry it as it stands. */
export class DeviceInfo {
  platform = 'unknown';
  device_id = '';
  model = '';
  manufacturer = '';
  os_version = '';
  resolution = '';
  screenWidth = 0;
  screenHeight = 0;
  network_type = '';
  total_mem = '';
  available_mem = '';
  versionName = '';
  versionCode = 0;
  packageName = '';
  appName = 'HW';
  total_sd_space = '';
  available_sd_space = '';
  provider = '';
  mac = '';
  imei = '';
  serial_num = '';
  android_id = '';
  language = '';
  country = '';
  isSimulator = false;
  /** The status bar: in the native shell in the units of `screenHeight`, on mini-game hosts in stage pixels. */
  topHeight = 0;
  /** Stage pixels to keep free above the lower edge, and below the mini-game host's menu button. */
  bottomHeight = 0;
  ctrlBtnHeight = 0;
  SDKVersion = '';
  runtimeVersion = '';
  /** All that the native shell takes at the top, in stage pixels. */
  totalTopHeight = 0;

  /** Takes the fields that this record has, each in its own kind: shells write some numbers as texts. */
  copy(source: Record<string, unknown>) {
    for (const [key, old] of Object.entries(this)) {
      const value = Object.hasOwn(source, key) ? source[key] : null;
      if (value === null || typeof value === 'object') continue;
      const kinds = { number: Number(value) || 0, boolean: toBoolean(value), string: String(value) };
      Object.assign(this, { [key]: kinds[typeof old as keyof typeof kinds] });
    }
  }

  toString(): string {
    return JSON.stringify(this);
  }
}
