import { random } from '#engine/random';
import { SysLog } from '#frame/log/loggers';
import { DeviceMgr } from '#frame/screen/DeviceMgr';
import { ScreenAdapter } from '#frame/screen/ScreenAdapter';
import { toBoolean } from '#frame/settings/toBoolean';
import { visitQuery } from './visitQuery';

/** The launch query: what the address, the shell or the mini-game host says about this start. */
export class UrlQueryVO {
  channelId = 'veruvada01';
  /** "1" test build, "2" release build, anything else a local build. */
  verType = '';
  /** The native shell's kit is there. */
  native: boolean | string = '';
  /** "qv": the web channel's kit is there. */
  web = '';
  lang = '';
  game_id = '';
  debug = false;
  testRef = '';
  guide = '';
  wxGame = '';
  overseas = false;
  /** Keys that nobody here knows. They come from outside, so they get no place among our own. */
  readonly others = new Map<string, string>();

  parse(text: string) {
    visitQuery(text, (value, key) => this.take(key, value ?? ''));
    DeviceMgr.fixNativeTopHeight();
  }

  private take(key: string, value: string) {
    if (key === 'deviceInfo') return takeDeviceInfo(value);
    const isKnown = Object.hasOwn(this, key) && key !== 'others';
    if (!isKnown) return void this.others.set(key, value);
    SysLog.log(`SDK :${key}|${value}`);
    const own = this as unknown as Record<string, unknown>;
    if (typeof own[key] === 'boolean') own[key] = toBoolean(value);
    else if (key === 'native' && /^(true|false)$/.test(value)) this.native = value === 'true';
    else own[key] = value === 'false' ? '' : value;
  }

  /** Tables under test lie beside the real ones under other names. */
  testRefUrl(path: string): string {
    return this.testRef ? `test_${path}?${random()}` : path;
  }

  delTestRefUrl(path: string): string {
    return this.testRef ? path.replaceAll('test_', '').replace(/\?[\d.]+/g, '') : path;
  }
}

/** What the shell tells of the phone. Browsers escape it, shells do not. */
function takeDeviceInfo(text: string) {
  const record = readRecord(text) ?? readRecord(decode(text));
  if (!record) return SysLog.warn('The launch query brings no readable deviceInfo');
  const { dev } = DeviceMgr;
  dev.copy(record);
  if (dev.topHeight && dev.screenHeight > 0)
    dev.totalTopHeight = (dev.topHeight / dev.screenHeight) * ScreenAdapter.renderH;
}

function readRecord(text: string): Record<string, unknown> | null {
  try {
    const record = JSON.parse(text);
    return typeof record === 'object' ? record : null;
  } catch {
    return null;
  }
}

function decode(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return '';
  }
}
