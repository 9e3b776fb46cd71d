import type { Image } from '#engine/controls/Image';
import type { Label } from '#engine/text/Label';
import type { ItemVO } from '#items/item/ItemVO';

/** Goods as a picture and a number beside it; both are empty without any. */
export function showAmount(icon: Image, label: Label, item: ItemVO | null | undefined) {
  icon.skin = item?.getIcon() ?? '';
  label.text = item?.count ?? '';
}
