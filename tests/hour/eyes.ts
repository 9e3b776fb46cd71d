import type { Image } from '#engine/controls/Image';
import { type Sight, shown, sight } from '#engine/inspect';
import type { Node } from '#engine/Node';
import { stage } from '#engine/Stage';

/** Something that answers taps, and can be reached by one. */
export interface Control extends Sight {
  /** What the layout calls it; else what it says. */
  name: string;
  /** It has a red point. */
  calls: boolean;
  /** It has the colour of what one should do next. */
  isGolden: boolean;
}

const redPoint = 'RedPointIcon';

/** All that answers taps, the topmost first. */
export function controls(): Control[] {
  const found: Control[] = [];
  for (const item of shown(stage)) {
    if (!isControl(item)) continue;
    const seen = sight(item);
    const [x, y] = [seen.x + seen.width / 2, seen.y + seen.height / 2];
    if (x < 0 || y < 0 || x > stage.width || y > stage.height || !isOnTop(item, x, y)) continue;
    const icon = item.nodes.find(({ name }) => name === redPoint);
    const skin = String((item as unknown as Image).skin ?? '');
    const isGolden = skin.includes('button-gold') && !seen.grey && !seen.disabled;
    found.push({ ...seen, name: item.varName || item.name || seen.text, calls: !!icon?.visible, isGolden });
  }
  return found;
}

const isControl = (item: object): item is Node =>
  'mouseThrough' in item && !!((item as Node).listenerCount('click') + (item as Node).listenerCount('mouseup'));

function isOnTop(node: Node, x: number, y: number): boolean {
  for (let at = stage.input.nodeAt(x, y); at; at = at.parent as Node | null) if (at === node) return true;
  return false;
}
