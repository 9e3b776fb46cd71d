import type { EFnPos } from '#frame/enums/shared';
import { services } from '#frame/services';
import { hiddenTabsOf } from '#frame/start/registry';
import { RefLoader } from '#frame/tables/RefLoader';
import { StrUtil } from '#frame/util/StrUtil';
import { single } from '#mvc/instances';
import type { FnPreviewRef, FnRef } from './FnRef';
import { FnVO } from './FnVO';

/** Those below it name dialogs of the client, and have no row. */
const firstTableId = 100;

/** All functions by id, and the children of each. */
class FnTree {
  readonly fns = new Map<number, FnVO>();
  readonly subs = new Map<number, number[]>();
  readonly openTips = RefLoader.it.gainDict('FnOpenTips');

  constructor() {
    RefLoader.it.each('FnRef', row => void this.fns.set(row.refId, FnVO.create(row.refId, row)));
    const refs = [...this.fns.values()].map(fn => fn.getRef()!);
    for (const { refId, parentId } of refs.sort((one, other) => one.sort - other.sort || one.order - other.order))
      if (parentId > 0) this.subs.set(parentId, [...(this.subs.get(parentId) ?? []), refId]);
  }
}

/** The tree of functions. It is built when a function of the table is first asked for: dialogs open before the tables. */
export class FnRefMgr {
  private built: FnTree | null = null;
  private previews: FnPreviewRef[] | null = null;
  private readonly blacklist: number[] = [];
  private readonly whitelist: number[] = [];

  static get it(): FnRefMgr {
    return single(FnRefMgr);
  }

  private get tree(): FnTree {
    this.built ??= new FnTree();
    return this.built;
  }

  isCustomFnId(fnId: number): boolean {
    return fnId < firstTableId;
  }

  getFn(fnId: number): FnVO | null {
    return this.isCustomFnId(fnId) ? null : (this.tree.fns.get(fnId) ?? null);
  }

  getFnRef(fnId: number): FnRef | null {
    return this.getFn(fnId)?.getRef() ?? null;
  }

  getParFnId(fnId: number): number {
    return this.getFnRef(fnId)?.parentId ?? 0;
  }

  getSubFnIds(fnId: number): number[] {
    const hidden = hiddenTabsOf(fnId);
    return (this.tree.subs.get(fnId) ?? []).filter(id => !hidden.includes(id));
  }

  getFnsByPos(position: EFnPos, filter: (fn: FnVO) => boolean = () => true): FnVO[] {
    return [...this.tree.fns.values()]
      .filter(fn => fn.getPos() === position && filter(fn))
      .sort((one, other) => one.getRef()!.order - other.getRef()!.order);
  }

  getPreviewRefs(): FnPreviewRef[] {
    this.previews ??= RefLoader.it.gain('FnPreviewRef');
    return [...(this.previews ?? [])].sort((one, other) => one.sort - other.sort);
  }

  // ---- lists that stand above the server's

  getBlacklist(): number[] {
    return this.blacklist;
  }

  getWhitelist(): number[] {
    return this.whitelist;
  }

  /** Adds what this channel does not offer. */
  setBlacklist() {
    const closed = services.config.extConfig()?.fnBlackList;
    if (closed) this.blacklist.push(...StrUtil.split2Int(String(closed)));
  }
}
