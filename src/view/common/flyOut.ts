import { Image } from '#engine/controls/Image';
import type { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { backOut, strongIn } from '#engine/tween/ease';
import { tween } from '#engine/tween/Tween';
import type { ItemVO } from '#items/item/ItemVO';

const size = 64;
const most = 6;

/** Goods leap out of something that has just been opened, hang in the air for a moment, and are gone. */
export function flyOut(from: Node, items: readonly ItemVO[]) {
  const { x, y } = from.toGlobal({ x: from.width / 2, y: from.height / 2 });
  const shown = items.slice(0, most);
  shown.forEach((item, index) => {
    const icon = stage.addChild(Object.assign(new Image(), { skin: item.getIcon(), mouseEnabled: false, zOrder: 1e6 }));
    icon.size(size, size);
    Object.assign(icon, { anchorX: 0.5, anchorY: 0.5, x, y });
    icon.scale.set(0.3);
    const side = (index - (shown.length - 1) / 2) * (size + 12);
    const leave = () =>
      tween(icon, { y: icon.y - 70, alpha: 0 }, 250, { delay: 700, ease: strongIn, done: () => icon.destroy() });
    const room = Math.max(size, Math.min(stage.width - size, x + side));
    tween(icon, { x: room, y: y - 110, scaleX: 1, scaleY: 1 }, 300, { delay: index * 50, ease: backOut, done: leave });
  });
}
