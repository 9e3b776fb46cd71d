import { RefLoader } from '#frame/tables/RefLoader';
import { single } from '#mvc/instances';
import type { RareConfigRef, RareCountRewardRef, RareItemGroupRef } from './rareRefs';

/** The tables of the rare draw, by its kinds. */
export class RareRefMgr {
  private readonly configs = RefLoader.it.gainDict('RareConfigRef');
  private readonly groups = RefLoader.it.gainDictArr('RareItemGroupRef', '${ group }');
  private readonly counts = RefLoader.it.gainDictArr('RareCountRewardRef', '${ configId }');

  static get it(): RareRefMgr {
    return single(RareRefMgr);
  }

  getConfigRefs(): RareConfigRef[] {
    return this.configs.values;
  }

  getConfigRef(rareType: number): RareConfigRef | null {
    return this.configs.get(rareType);
  }

  getItemGroupRefs(rareType: number): readonly RareItemGroupRef[] {
    return this.groups.get(rareType) ?? [];
  }

  getCountRewardRefs(rareType: number): readonly RareCountRewardRef[] {
    return this.counts.get(rareType) ?? [];
  }
}
