import { clock } from '#engine/clock';
import { List } from '#engine/controls/List';
import { Node } from '#engine/Node';
import { Script } from '#engine/Script';

/** Rows and page have their places. */
const frames = 2;

/**
 * On a sign that says faintly what a page is about: it shows only where the lists in front of its parchment end above it,
 * and never peeps out between their rows.
 */
export class FreeRoomScript extends Script {
  private lists: List[] = [];

  protected override onAwake() {
    const page = this.node.parent?.parent;
    if (page instanceof Node) this.lists = page.nodes.filter(node => node instanceof List);
    for (const list of this.lists) list.on('array', this.lookSoon, this);
    this.node.visible = false;
    this.lookSoon();
  }

  private lookSoon() {
    clock.frameOnce(frames, this, this.look);
  }

  private look() {
    const top = this.node.toGlobal({ x: 0, y: 0 }).y;
    this.node.visible = this.lists.every(list => !list.visible || lowerEdge(list) <= top);
  }

  protected override onDestroy() {
    for (const list of this.lists) list.off('array', this.lookSoon, this);
  }
}

function lowerEdge(list: List): number {
  if (list.scrollBar?.max) return Number.POSITIVE_INFINITY;
  const rows = list.cells.filter(({ visible }) => visible).map(({ y, height, scaleY }) => y + height * scaleY);
  return list.toGlobal({ x: 0, y: Math.max(0, ...rows) }).y;
}
