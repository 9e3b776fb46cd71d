import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';
import { EquipDecVO } from './EquipDecVO';

/** What the player has chosen to take apart, while he chooses. */
export class BagProxy extends BaseProxy {
  static readonly NAME = 'BagProxy';

  private equipDec: EquipDecVO | null = null;

  static get re(): BagProxy {
    return proxyOf(this);
  }

  /** Nothing is chosen yet. */
  initEquipDecVO(): EquipDecVO {
    this.equipDec = new EquipDecVO();
    return this.equipDec;
  }

  getEquipDecVO(): EquipDecVO | null {
    return this.equipDec;
  }

  clear() {
    this.equipDec = null;
  }
}
