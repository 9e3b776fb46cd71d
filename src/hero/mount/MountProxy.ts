import { BaseProxy, type InitReqFn } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { initData } from '#net/initData';
import type { net } from '#protocol';

/** Mounts. */
export class MountProxy extends BaseProxy {
  static readonly NAME = 'MountProxy';

  private mounts: readonly net.CmdMountVO[] = [];

  static get re(): MountProxy {
    return proxyOf(this);
  }

  override getInitReqFns(): InitReqFn {
    return initData(CmdCode.MountInfo, ({ mounts }) => void (this.mounts = mounts));
  }

  /** The one that a hero may ride; he does so on the map while it is in `use`. */
  getGeneralMount(generalId: number): net.CmdMountVO | null {
    return this.mounts.find(mount => mount.generalId === generalId) ?? null;
  }

  clear() {
    this.mounts = [];
  }
}
