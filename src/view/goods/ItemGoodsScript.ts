import type { ItemVO } from '#items/item/ItemVO';
import { net } from '#protocol';
import type { GoodsGrid } from './GoodsGrid';
import { GoodsScript } from './GoodsScript';

const { equip, pet_debris, mount_debris } = net.CmdItemType;

/** Draws an item: how many, and what marks its kind. */
export class ItemGoodsScript extends GoodsScript {
  protected override onMyFlush(cell: GoodsGrid, item: ItemVO) {
    cell.setNum(item.count);
    cell.showEquip(item, item.isType(equip));
    cell.showRandom(item.isRandom);
    cell.showDebris(item.isType(pet_debris) || item.isType(mount_debris));
  }

  protected override onMyExit(cell: GoodsGrid) {
    cell.setNum(0);
  }
}
