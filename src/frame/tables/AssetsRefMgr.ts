import { single } from '#mvc/instances';
import type { Dictionary } from '../containers/Dictionary';
import { EQuality } from '../enums/shared';
import { SysLog } from '../log/loggers';
import { ItemRefMgr } from './ItemRefMgr';
import { RefLoader } from './RefLoader';

/** A file by number: its folder and kind are numbers too. */
export interface AssetsRef {
  refId: number;
  group: number;
  name: string;
  type: number;
}

declare module './TableRows' {
  interface TableRows {
    AssetsRef: AssetsRef;
    AssetsTypeRef: { refId: number; type: string };
    AssetsGroupRef: { refId: number; group: string };
  }
}

const Test = 1;

/** Turns the numbers by which tables name pictures and animations into paths. */
export class AssetsRefMgr {
  static readonly BtnBlue = 'ui/gg/an_04_01.png';
  static readonly BtnYellow = 'ui/gg/an_04_02.png';
  static readonly Debris = 'ui/gg/zy_03.png';

  private readonly assets: Dictionary<AssetsRef>;
  private readonly types: { type: string }[];
  private readonly groups: { group: string }[];
  /** Shown in place of what cannot be found. */
  readonly test: string;

  static get it(): AssetsRefMgr {
    return single(AssetsRefMgr);
  }

  constructor() {
    this.assets = RefLoader.it.gainDict('AssetsRef');
    this.types = RefLoader.it.gainArr('AssetsTypeRef', 'refId', 0);
    this.groups = RefLoader.it.gainArr('AssetsGroupRef', 'refId', 0);
    this.test = this.pathOf(Test) ?? 'icon/function/test.png';
  }

  getAsset(id: number | string | null | undefined): string {
    const path = Number(id) > 0 ? this.pathOf(id!) : null;
    if (path) return path;
    if (id && id !== '0') SysLog.error('Unknown asset:', id);
    return this.test;
  }

  private pathOf(id: number | string): string | null {
    const ref = this.assets.get(Number(id));
    return ref && this.getAssetsGroup(ref.group) + ref.name + this.getAssetsType(ref.type);
  }

  getAssetsRef(id: number): AssetsRef | null {
    return this.assets.get(id);
  }

  getAssetsGroup(id: number): string {
    const group = this.groups[id]?.group;
    return group ? `${group}/` : '';
  }

  getAssetsType(id: number): string {
    const type = this.types[id]?.type;
    return type ? `.${type}` : '';
  }

  /** The small icon if there is one, unless the large one is asked for. */
  getItemIcon(itemId: number, small = true): string {
    const ref = ItemRefMgr.it.getItemRef(itemId);
    if (!ref) return this.test;
    return this.getAsset(small && Number(ref.minIcon) > 0 ? ref.minIcon : ref.icon);
  }

  filterQuality(quality: number): number {
    return quality >= EQuality.White && quality < EQuality.All ? quality : EQuality.White;
  }

  getGoodsQuality(quality: number): string {
    return `ui/itemBox/djk_0${this.filterQuality(quality) + 1}.png`;
  }

  getHeadQuality(quality: number): string {
    return `ui/itemBox/txk_0${this.filterQuality(quality)}.png`;
  }

  /** The file's name in a path, without folder and extension. */
  getFilenameByPath(path: string): string {
    return /\/(\w+)\./.exec(path)?.[1] ?? '';
  }

  getAniNameByPath(path: string, prefix: string): string {
    const name = this.getFilenameByPath(path);
    return name && prefix + name;
  }
}

export const getAsset = (id: number | string | null | undefined): string => AssetsRefMgr.it.getAsset(id);
export const getItemIcon = (itemId: number, small = true): string => AssetsRefMgr.it.getItemIcon(itemId, small);
