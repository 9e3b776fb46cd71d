import type { Node } from '#engine/Node';
import type { PointerEvent } from '#engine/Pointer';
import { stage } from '#engine/Stage';
import { Label } from '#engine/text/Label';

/** For developers: the number of the item or function under the mouse. */
export function showToolTips() {
  const label = Object.assign(new Label(), { fontSize: 20, color: '#9cf25a', stroke: 3, strokeColor: '#000000' });
  stage.addChild(Object.assign(label, { zOrder: 100_000, mouseEnabled: false }));
  stage.on('mouseover', ({ target, stageX, stageY }: PointerEvent) => {
    label.text = idOf(target);
    label.position.set(Math.min(stageX + 16, stage.width - label.width), Math.max(0, stageY - 32));
  });
}

function idOf(node: Node | null): string {
  if (!node) return '';
  const { refId, fnId } = (node.dataSource ?? {}) as { refId?: number; fnId?: number };
  const id = fnId || refId;
  return id ? String(id) : idOf(node.parent as Node | null);
}
