import type { AtlasTable, VersionTable } from './formats';

/** Where files lie. Everything that is fetched, by whatever means, asks here for its address. */
class Addresses {
  /** What stands before every path that is no full address. */
  base = '';
  /** Hears of every path before its version is added. */
  onAddress: ((path: string) => void) | null = null;

  private versions = new Map<string, string>();
  private atlases = new Map<string, string>();

  /** For tests: every path is its own address. */
  reset() {
    this.base = '';
    this.onAddress = null;
    this.versions.clear();
    this.atlases.clear();
  }

  /** `version.json`. */
  setVersions(table: VersionTable) {
    this.versions = new Map(Object.entries(table));
  }

  /** Whether the table of versions names a file. */
  has(path: string): boolean {
    return this.versions.has(path);
  }

  /** `fileconfig.json`. */
  setAtlases(table: AtlasTable) {
    this.atlases.clear();
    for (const [atlas, pictures] of Object.entries(table)) this.addAtlas(atlas, pictures);
  }

  addAtlas(atlas: string, pictures: Iterable<string>) {
    for (const picture of pictures) this.atlases.set(picture, atlas);
  }

  /** The atlas that holds a picture; undefined for one with a file of its own. */
  atlasOf(picture: string): string | undefined {
    return this.atlases.get(picture);
  }

  /** Under what address a file is fetched. */
  addressOf(path: string): string {
    if (/^(data|blob):/.test(path)) return path;
    this.onAddress?.(path);
    const present = this.versions.get(path) ?? path;
    return /^([a-z]+:)?\/\//.test(present) ? present : this.base + present;
  }
}

export const addresses = new Addresses();
