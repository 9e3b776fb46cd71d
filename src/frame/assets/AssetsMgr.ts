import { loader } from '#engine/load/Loader';
import { pictures, sheets } from '#engine/load/pictures';
import { single } from '#mvc/instances';
import { Dictionary } from '../containers/Dictionary';
import { SysLog } from '../log/loggers';
import { GameSetting } from '../settings/GameSetting';

/**
 * Which window owns which atlas or image, by the windows' names. What a control shows is the control's own; this is for
 * what a window wants to have at hand as long as it is open.
 */
export class AssetsMgr {
  private readonly owners = new Dictionary<string[]>();
  private readonly before = new Map<string, string[]>();

  static get it(): AssetsMgr {
    return single(AssetsMgr);
  }

  add(urls: readonly string[] | null, owner: string) {
    for (const url of urls ?? []) this.set(url, owner);
  }

  set(url: string, owner: string) {
    if (this.owners.get(url)?.includes(owner)) return;
    this.owners.set2Arr(url, owner);
    void pictures.request(url, owner);
  }

  /** Ends all claims of an owner. What nobody else uses leaves the memory a little later. */
  remove(owner: string) {
    this.owners.each((owners, url) => {
      if (!owners.includes(owner)) return;
      pictures.release(owner, url);
      if (owners.length > 1) {
        this.owners.set(
          url,
          owners.filter(each => each !== owner),
        );
        return;
      }
      SysLog.debug('清理ui资源：', url);
      this.owners.remove(url);
    });
  }

  /** At logout: forgets everything, and frees what no control shows. */
  clear() {
    this.owners.each((owners, url) => {
      for (const owner of owners) pictures.release(owner, url);
      this.owners.remove(url);
    });
    loader.dropUnused();
  }

  ownersOf(url: string): readonly string[] {
    return this.owners.get(url) ?? [];
  }

  // ---- the resource check of developers: what a window leaves behind

  openViewAsset(name: string) {
    if (GameSetting.resCheck) this.before.set(name, loadedUrls());
  }

  closeViewAsset(name: string) {
    const before = this.before.get(name);
    if (!GameSetting.resCheck || !before) return;
    this.before.delete(name);
    for (const url of loadedUrls())
      if (!before.includes(url) && !url.includes('/sound') && !url.includes('.fnt')) SysLog.warn('资源未清理: ', url);
  }
}

const loadedUrls = () => sheets.inUse().map(({ path }) => path);
