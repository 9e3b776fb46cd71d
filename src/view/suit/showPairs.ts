import type { List } from '#engine/controls/List';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/text/Label';
import { AttrUtil } from '#hero/attr/AttrUtil';
import type { Attributes } from '#hero/attr/attributes';

const line = 37;
const gap = 4;

/** Lines of attributes, two to a line. */
const linesOf = (attributes: Attributes): number => Math.ceil(attributes.size / 2);

/** How high a row is that has `head` above its attributes. */
export const heightWith = (attributes: Attributes, head: number): number =>
  line * linesOf(attributes) + gap * (linesOf(attributes) - 1) + head;

/** Names and values, two to a line. */
export function showPairs(list: List, attributes: Attributes, color: string) {
  const lines = linesOf(attributes);
  list.height = Math.max(0, line * lines + list.spaceY * (lines - 1));
  list.renderHandler = (cell: Node & { lbl: Label }, index) => {
    const [name, value] = list.getItem(index);
    Object.assign(cell.lbl, { text: name + value, color });
  };
  list.array = AttrUtil.getPropDescArr2(attributes);
}
