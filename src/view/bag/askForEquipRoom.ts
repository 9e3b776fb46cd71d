import { ItemProxy } from '#items/item/ItemProxy';
import { net } from '#protocol';

const { BagAttr, BagEquip, BagGeneral, BagItem } = net.CmdBagType;

/** After equipment was taken apart: there is more room for it, and less for what it gave. */
export const askForEquipRoom = (): Promise<void> =>
  ItemProxy.re.sendBagCapacity([BagAttr, BagEquip, BagGeneral, BagItem]);
