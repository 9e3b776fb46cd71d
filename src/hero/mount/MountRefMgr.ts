import { RefLoader } from '#frame/tables/RefLoader';
import { single } from '#mvc/instances';
import type { MountRef } from './MountRef';

/** The mounts. */
export class MountRefMgr {
  private readonly mounts = RefLoader.it.gainDict('MountRef');

  static get it(): MountRefMgr {
    return single(MountRefMgr);
  }

  getMountRef(id: number): MountRef | null {
    return this.mounts.get(id);
  }
}
