import { clock } from '#engine/clock';
import { fonts } from '#engine/text/fonts';
import { WxLog } from '../log/loggers';
import { isMiniGame } from '../settings/ClientConst';
import { GameSetting } from '../settings/GameSetting';

/** One file that a mini-game host keeps on the device. */
export interface LocalFileRecord {
  path: string;
  /** Engine time of its last use: the host throws the oldest away. */
  times: number;
}

/** What a mini-game host's adapter offers for files and fonts. */
export interface LocalFileHost {
  files: Map<string, LocalFileRecord>;
  exists(path: string): boolean;
  /** Writes the list of files back to the device. */
  saveList(): void;
  /** Keeps a file under its address; nothing when that fails. */
  download(address: string): Promise<string | null>;
  /** The family under which texts find the font; nothing when it cannot be used. */
  loadFont(path: string, name: string): Promise<string | null>;
}

/** The local files of mini-game hosts. Elsewhere nothing happens. */
export class WxLocalFile {
  private static get host(): LocalFileHost | null {
    const adapter = GameSetting.miniGameAdpter as { localFiles?: LocalFileHost } | null;
    return (isMiniGame && adapter?.localFiles) || null;
  }

  /** Whether the host keeps files at all. */
  static get available(): boolean {
    return !!WxLocalFile.host;
  }

  static updateUrlAccess(urls: string | readonly string[], write = false) {
    for (const url of [urls].flat()) WxLocalFile.updateFileAccess(url, write);
  }

  static updateFileAccess(url: string, write = false) {
    const { host } = WxLocalFile;
    const record = host?.files.get(url);
    if (!host || !record) return;
    record.times = clock.now;
    if (write) host.saveList();
  }

  /** Never fails: without the font, texts are drawn in the host's own. */
  static async loadTTF(name: string, file: string, extension = 'ttf'): Promise<void> {
    const { host } = WxLocalFile;
    if (!host) return;
    const url = `res/ttf/${file}.${extension}`;
    const kept = host.files.get(url);
    if (kept && host.exists(kept.path)) {
      WxLocalFile.updateFileAccess(url);
      WxLog.log(`字体已缓存，无需下载: ${url}`);
      return WxLocalFile.loadLocalFont(name, kept.path);
    }
    WxLog.log(`字体未缓存，开始下载: ${url}`);
    const path = await host.download(url).catch(error => {
      WxLog.warn(`从[${url}]下载字体失败，错误内容：`, error);
      return null;
    });
    if (path) await WxLocalFile.loadLocalFont(name, path);
  }

  static async loadLocalFont(name: string, path: string): Promise<void> {
    WxLog.log(`加载字体开始：path=${path}`);
    const family = await WxLocalFile.host?.loadFont(path, name).catch(() => null);
    if (family) {
      fonts.miniGameFamilies.set(name, family);
      fonts.changed(); // texts that stand already take it up
    }
    WxLog.log(`加载字体结束：name=${name} family=${family}`);
  }
}
