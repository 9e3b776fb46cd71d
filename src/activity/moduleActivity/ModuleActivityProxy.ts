import { proxyOf } from '#mvc/instances';
import { net } from '#protocol';
import { ModuleActivityRefMgr } from './ModuleActivityRefMgr';
import { ModuleProxy } from './ModuleProxy';

/** The hubs of festivals. */
export class ModuleActivityProxy extends ModuleProxy<ModuleActivityRefMgr> {
  static readonly NAME = 'ModuleActivityProxy';
  protected readonly activityType = net.CmdEnumActivityType.ModuleActivity;

  static get re(): ModuleActivityProxy {
    return proxyOf(this);
  }

  protected makeRefMgr() {
    return new ModuleActivityRefMgr();
  }

  protected join(activityId: string) {
    this.setRefMgr(activityId);
  }
}
