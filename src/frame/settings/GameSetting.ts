import { host } from '#engine/host';
import { conch, onMTMiniGame, onRYMiniGame } from './ClientConst';
import { PlatformType, type PlatformTypeValue } from './PlatformType';

/** Mini-game hosts by the short name that the engine finds. */
const miniGameTypes: Record<string, PlatformTypeValue> = {
  wc: PlatformType.WX,
  tt: PlatformType.TT,
  ali: PlatformType.ALI,
  vivo: PlatformType.VV,
  oppo: PlatformType.OP,
  tb: PlatformType.TB,
  hw: PlatformType.HW,
  mi: PlatformType.MI,
};

/** The game configuration as the back end sends it; the login chain knows its fields. */
export interface AllConfig {
  gameConfig?: { channelJsonConfigs?: Record<string, unknown> };
  [key: string]: unknown;
}

/** Switches and flags of the whole client: build switches, start flags, and what the login chain and screens set. */
export class GameSetting {
  // ---- build switches: aids for developers
  static stat = false;
  static debugPanel = false;
  static collectRes = false;
  /** Warns of resources that are still loaded after their window has closed. */
  static resCheck = false;
  static enableTest = false;
  static enableToolTip = false;
  static enableNotice = true;
  static hideRecharge = false;
  static openBeLog = true;

  // ---- from the start parameters
  static showLabel = false;
  static mapClickPos = false;
  static enableGuide = true;
  static gmMoveSpeedRate = 1;

  // ---- set while the game runs
  static isGameStop = false;
  static isEnterGame = false;
  static inLogout = false;
  static isLocal = false;
  static hasAd = false;
  static mainViewLoadEnd = false;
  static appType: PlatformTypeValue | '' = '';
  static platformName: PlatformTypeValue | '' = '';
  static allConfig: AllConfig | null = null;
  /** The mini-game kit's adapter and the host's global interface. */
  static miniGameAdpter: unknown = null;
  static miniGame: unknown = null;
  /** Kinds of instances in which actors move without path finding. */
  static noPathFindInsType: number[] | null = null;

  static get channelJsonCfg(): Record<string, unknown> | undefined {
    return GameSetting.allConfig?.gameConfig?.channelJsonConfigs;
  }

  static setAppType() {
    GameSetting.appType = GameSetting.getAppType();
  }

  static setPlatformName() {
    GameSetting.platformName = GameSetting.getPlatformName();
  }

  static getAppType(): PlatformTypeValue {
    if (onMTMiniGame) return PlatformType.MT;
    if (onRYMiniGame) return PlatformType.RY;
    return miniGameTypes[host.miniGame] ?? (conch ? PlatformType.APP : PlatformType.WEB);
  }

  static getPlatformName(): PlatformTypeValue {
    if (host.android) return PlatformType.ANDROID;
    if (host.ios) return PlatformType.IOS;
    if (host.mac) return PlatformType.MAC;
    return host.pc ? PlatformType.PC : PlatformType.UNKNOWN;
  }
}
