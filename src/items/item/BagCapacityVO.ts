import { net } from '#protocol';
import { ItemProxy } from './ItemProxy';

/** Which items lie in which bag. */
const itemTypes: Record<number, number> = {
  [net.CmdBagType.BagItem]: net.CmdItemType.item,
  [net.CmdBagType.BagEquip]: net.CmdItemType.equip,
  [net.CmdBagType.BagGeneral]: net.CmdItemType.general_debris,
  [net.CmdBagType.BagAttr]: net.CmdItemType.playerAttr,
};

/** How full one bag is, in cells. */
export class BagCapacityVO {
  constructor(
    readonly type: number,
    readonly cur: number,
    readonly max: number,
  ) {}

  /** Kinds of items that it holds. */
  getBagCapacityNum(): number {
    const type = itemTypes[this.type];
    return type === undefined ? 0 : ItemProxy.re.getBagItems(type, true).length;
  }
}
