/*
 * Reads a mini-game host's system information and launch parameters into `DeviceMgr.dev`, and
 * builds from them a launch query like that of a web page. All of this happens while the single
 * instance is constructed, so the first access to `it` must come after the host is known. The
 * channel's configuration arrives later and overwrites the measured heights. From then on the
 * instance serves as listener: errors go to `ErrorMgr`, memory warnings to `ResMgr`. Mind the two
 * hosts: `host` is the engine's, `this.host` the mini-game interface, which may be null.
 */
import { clock } from '#engine/clock';
import { host } from '#engine/host';
import { stage } from '#engine/Stage';
import { ResMgr } from '#frame/assets/ResMgr';
import { MgLog } from '#frame/log/loggers';
import { NotifyName } from '#frame/names/NotifyName';
import { DeviceMgr } from '#frame/screen/DeviceMgr';
import { ScreenAdapter } from '#frame/screen/ScreenAdapter';
import { isMiniGame, Second } from '#frame/settings/ClientConst';
import { GameSetting } from '#frame/settings/GameSetting';
import { single } from '#mvc/instances';
import type { ExtConfig } from '../account/GameConfig';
import { ErrorMgr } from '../errors/ErrorMgr';
import { launchParameters, miniGameHost, type SystemInformation } from './miniGame/MiniGameHost';

/**
 * Shortest time between two collections.
 */
const collectPause = 10 * Second;
const megabyte = 1_048_576;
/**
 * In megabytes; a smaller configured limit is ignored.
 */
const smallestCache = 20;
/** Where the menu button ends when the host won't tell. */
const usualMenu = 85;
/**
 * Upper bound for the bottom inset, whatever the safe area leaves free.
 */
const largestBottom = 30;

/** Fits the client to a mini-game host: its launch query, the insets of its screen, its errors and its small memory. */
export class MiniGameMgr {
  private readonly host = miniGameHost();
  private readonly _search: string;
  private _lastGC = 0;

  static get it(): MiniGameMgr {
    return single(MiniGameMgr);
  }

  constructor() {
    stage.on(NotifyName.MiniGameError, this.onError, this);
    stage.on(NotifyName.MemoryWarn, this.onMemoryWarn, this);
    GameSetting.miniGame = GameSetting.miniGameAdpter = this.host;
    // Needs `this.host`, which its field initializer has already set. Outside a mini game
    // `DeviceMgr.dev` stays untouched.
    this._search = isMiniGame ? this.getSearch() : '';
  }

  /** The launch query, in the form of a page's address. */
  get search(): string {
    return this._search;
  }

  /**
   * Has side effects: it measures the phone again and writes to `DeviceMgr.dev`. Called after
   * `fixMiniGameCfg`, it would replace corrected heights with measured ones.
   */
  getSearch(): string {
    const { dev } = DeviceMgr;
    const information = this.host?.systemInformation();
    if (information) this.readDevice(information);
    const launch = launchParameters();
    // Comes before the query is put together, because `deviceInfo` below is the text of the whole
    // `dev`. A missing or non-numeric version code becomes 0.
    dev.copy({
      versionName: launch.versionName,
      versionCode: Number(launch.versionCode) || 0,
      packageName: launch.packageName,
      appName: launch.appName,
    });
    // Missing values leave an empty parameter, except `game_id`, which is then left out
    // altogether.
    const pairs = [
      `channelId=${launch.packageName ?? ''}`,
      `verType=${launch.verType ?? ''}`,
      `deviceInfo=${encodeURIComponent(String(dev))}`,
      ...(launch.game_id ? [`game_id=${launch.game_id}`] : []),
    ];
    const search = `${launch.basePath ?? ''}index.html?${pairs.join('&')}`;
    MgLog.debug(`小游戏启动参数：${search}`);
    return search;
  }

  private readDevice(information: SystemInformation) {
    const { dev } = DeviceMgr;
    const { screenWidth, screenHeight, system = '', model = '', brand = '' } = information;
    const platform = information.platform ?? information.osType ?? '';
    // Must precede `menuBottom()` below, which reads the `host.pc` set here.
    setPlatform(platform.toLowerCase());
    Object.assign(dev, {
      SDKVersion: String(information.SDKVersion ?? information.platformVersionName ?? ''),
      runtimeVersion: String(information.version ?? information.platformVersionCode ?? ''),
      platform,
      model,
      manufacturer: brand,
      os_version: system.split(' ')[1] ?? system,
      resolution: `${screenWidth}*${screenHeight}`,
      screenWidth,
      screenHeight,
      ctrlBtnHeight: this.menuBottom(),
    });
    // A top of 0 counts as unknown and gives way to the status bar. The top is scaled to the
    // render height: 30 of 640 at a `renderH` of 1280 gives 60. The bottom is capped but not
    // scaled: 640 - 590 = 50 becomes 30. Without a usable value the old height stays.
    const { safeArea } = information;
    const top = safeArea?.top || information.statusBarHeight || 0;
    if (safeArea && screenHeight > safeArea.bottom)
      dev.bottomHeight = Math.min(screenHeight - safeArea.bottom, largestBottom);
    if (top) dev.topHeight = (top / screenHeight) * ScreenAdapter.renderH;
  }

  /**
   * 0 means that no menu covers the game. The margin of 10 is added to a measured bottom, not to
   * the fallback.
   */
  private menuBottom(): number {
    if (host.pc || !this.host?.menuButton) return 0;
    try {
      return this.host.menuButton().bottom + 10;
    } catch {
      return usualMenu;
    }
  }

  // ---- corrections by channel

  /** Once the configuration is there, and before anything is loaded by it. */
  fixMiniGameCfg() {
    const config = GameSetting.channelJsonCfg as ExtConfig | undefined;
    if (!isMiniGame || !config) return;
    this.setGameSizeLimit(config.miniGameSizeLimit);
    // Goes before the correction by model, so that a height for this very model wins over the one
    // for all.
    this.fixWxTopHeightAll(config.wxTopHeightAll);
    this.fixWxTopHeight(config.wxTopHeight);
    this.fixWxCtrlBtnHeight(config.wxCtrlBtnHeight);
    this.fixWxBottomHeight(config.wxBottomHeight);
  }

  /** In megabytes. */
  setGameSizeLimit(value?: string) {
    // A missing or non-numeric value becomes NaN, fails the comparison and leaves the limit alone.
    if (this.host && Number(value) >= smallestCache) this.host.cacheLimit = Number(value) * megabyte;
  }

  fixWxTopHeightAll(value?: string) {
    if (value && !host.pc) DeviceMgr.dev.topHeight = Number(value);
  }

  fixWxTopHeight(value?: string) {
    this.fixForModel('topHeight', value);
  }

  /**
   * On `ali` a plain number holds for all models. A "model#height" list is NaN there and falls
   * through to the lookup by model.
   */
  fixWxCtrlBtnHeight(value?: string) {
    if (host.miniGame === 'ali' && !host.pc && Number(value)) DeviceMgr.dev.ctrlBtnHeight = Number(value);
    this.fixForModel('ctrlBtnHeight', value);
  }

  fixWxBottomHeight(value?: string) {
    this.fixForModel('bottomHeight', value);
  }

  /**
   * The model must match exactly. A configured 0 is a valid height, hence the comparison with
   * `undefined`.
   */
  private fixForModel(field: 'topHeight' | 'ctrlBtnHeight' | 'bottomHeight', value?: string) {
    if (!value || host.pc) return;
    const height = this.cfg2obj(value).get(DeviceMgr.dev.model);
    if (height !== undefined) DeviceMgr.dev[field] = height;
  }

  /** "model#height|model#height" */
  cfg2obj(text: string): Map<string, number> {
    // "A#9|B#40" gives A → 9 and B → 40; if a model occurs twice, the later entry wins.
    const entries = text.split('|').map(entry => entry.split('#'));
    return new Map(entries.map(([model, height]) => [model, Number(height)]));
  }

  // ---- what the host tells

  onError(error: unknown, second?: unknown, third?: unknown) {
    // The last argument that is filled wins, then the error's own message: (null, 'two', '') gives
    // 'two'.
    const message = third || second || (error as Error | undefined)?.message || error;
    if (!message) return;
    const text = String(message);
    // On `tt`, bare numbers such as "404" and unhandled rejections are dropped.
    const isNoise = host.miniGame === 'tt' && (!Number.isNaN(Number(text)) || text.includes('unhandledRejection'));
    if (!isNoise) ErrorMgr.it.setLog(text);
  }

  onMemoryWarn() {
    // A warning that comes too early is dropped without moving `_lastGC`, so a stream of warnings
    // can't put off the next collection.
    if (clock.date() - this._lastGC < collectPause) return;
    this._lastGC = clock.date();
    ResMgr.it.gc();
  }
}

/**
 * Expects lower case. A known name clears the other flags first; an unknown one leaves them all as
 * they were. A Mac counts as a PC too.
 */
function setPlatform(name: string) {
  const flags = { ios: false, android: false, mac: false, pc: false };
  if (name === 'ios') Object.assign(host, flags, { ios: true });
  else if (name === 'android') Object.assign(host, flags, { android: true });
  else if (name === 'mac') Object.assign(host, flags, { mac: true, pc: true });
  else if (name === 'windows') Object.assign(host, flags, { pc: true });
}
