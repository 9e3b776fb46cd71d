import { host } from '#engine/host';
import { onMTMiniGame, onRYMiniGame } from '#frame/settings/ClientConst';
import type { KitRecord, SdkCaller } from '../SdkCaller';

/** What a mini-game host tells of the phone. Hosts differ in which of the names they use. */
export interface SystemInformation {
  platform?: string;
  osType?: string;
  SDKVersion?: string;
  platformVersionName?: string;
  version?: string;
  platformVersionCode?: string | number;
  model?: string;
  brand?: string;
  system?: string;
  screenWidth: number;
  screenHeight: number;
  statusBarHeight?: number;
  safeArea?: { top: number; bottom: number };
}

/** What a mini-game host leaves for the client, under the global name `wx` or `qg`. */
export interface MiniGameHost {
  systemInformation(): SystemInformation;
  /** Where the host's own menu lies over the game. */
  menuButton?(): { bottom: number };
  /** Resolves with whether the player agrees. */
  ask?(question: string): Promise<boolean>;
  restart?(): void;
  /** Pictures that came with the game's package, and need no network. */
  packagePicture?(name: string): string;
  /** Files of the player's own. What is not there cannot be removed, and throws. */
  files?: { folder: string; remove(path: string): void; writeBase64(path: string, data: string): void };
  /** Puts a picture into the phone's album. */
  saveToAlbum?(path: string): Promise<void>;
  /** How much the host may keep of what the game loads, in bytes. */
  cacheLimit?: number;
}

/** What the launcher knows of the game, under the global name `HwParams`. */
export interface LaunchParameters {
  verType?: string;
  basePath?: string;
  packageName?: string;
  versionName?: string;
  versionCode?: number;
  appName?: string;
  game_id?: string;
}

/** The launcher's kit, under the global name `DRLSDK`. Some hosts have neither ads nor a text check. */
export type LauncherKit = Required<
  Pick<SdkCaller, 'init' | 'login' | 'recharge' | 'submitData' | 'hideLoadingView' | 'copy'>
> &
  Pick<SdkCaller, 'adInit' | 'adWatch' | 'sdkCheckMsg'> & {
    getWx2AppQrCode(role: KitRecord, done: (picture: string) => void): void;
  };

export const launchParameters = () => (host.globals.HwParams as LaunchParameters | undefined) ?? {};

/** Null on a host whose interface is not known. */
export function miniGameHost(): MiniGameHost | null {
  if (onMTMiniGame) return null;
  if (host.miniGame === 'wc') return (host.globals.wx as MiniGameHost) ?? null;
  const isQuickGame = onRYMiniGame || ['oppo', 'vivo', 'hw', 'mi'].includes(host.miniGame);
  return isQuickGame ? ((host.globals.qg as MiniGameHost) ?? null) : null;
}
