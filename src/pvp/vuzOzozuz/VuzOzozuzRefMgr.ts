import { RefLoader } from '#frame/tables/RefLoader';
import { single } from '#mvc/instances';
import { CampRefMgr } from '../camps/CampRefMgr';

/** The battle for bosses, and what each is worth. */
export class VuzOzozuzRefMgr extends CampRefMgr {
  private readonly bosses = RefLoader.it.gainDict('VuzOzozuzBossRef', '${ refreshConfig }');
  private readonly monsters = RefLoader.it.gainDict('VuzOzozuzBossAttrRef', '${ monsterId }');

  static get it(): VuzOzozuzRefMgr {
    return single(VuzOzozuzRefMgr);
  }

  constructor() {
    super('VuzOzozuz');
  }

  /** What his camp gets; 0 for a monster that is none of them. */
  getBossScore(monsterId: number): number {
    return this.bosses.get(this.monsters.get(monsterId)?.refreshConfig ?? 0)?.opCamp ?? 0;
  }

  getBossColor(monsterId: number): string | undefined {
    return this.monsters.get(monsterId)?.colour;
  }
}
