import type { Container } from 'pixi.js';

/**
 * Siblings in the order in which they are drawn, equal ones as they stand. It is kept from frame to frame: in a crowd
 * on the move only a few have passed one another, and these are put right in one pass.
 */
export class DrawingOrder {
  private readonly siblings: Container[] = [];
  private readonly entries: { child: Container; order: number; place: number }[] = [];
  private readonly sorted: Container[] = [];
  private isDrawn = false;

  constructor(private readonly orderOf: (child: Container) => number) {}

  /** Whether they stand in another order than when they were drawn last. */
  hasChanged(children: readonly Container[]): boolean {
    this.of(children);
    return !this.isDrawn;
  }

  toDraw(children: readonly Container[]): readonly Container[] {
    const sorted = this.of(children);
    this.isDrawn = true;
    return sorted;
  }

  of(children: readonly Container[]): readonly Container[] {
    const { orderOf } = this;
    if (this.isSame(children)) {
      for (const entry of this.entries) entry.order = orderOf(entry.child);
      this.mend();
    } else this.take(children);
    return this.sorted;
  }

  /** Others have come or gone. In a fight that is often, so nothing is made anew. */
  private take(children: readonly Container[]) {
    const { siblings, entries, sorted, orderOf } = this;
    this.isDrawn = false;
    siblings.length = sorted.length = entries.length = children.length;
    for (let place = 0; place < children.length; place++) {
      const child = children[place];
      siblings[place] = child;
      entries[place] ??= { child, order: 0, place };
      entries[place].child = child;
      entries[place].order = orderOf(child);
      entries[place].place = place;
    }
    entries.sort((one, other) => one.order - other.order);
    for (let place = 0; place < entries.length; place++) sorted[place] = entries[place].child;
  }

  private isSame(children: readonly Container[]): boolean {
    const { siblings } = this;
    if (siblings.length !== children.length) return false;
    for (let place = 0; place < siblings.length; place++) if (siblings[place] !== children[place]) return false;
    return true;
  }

  /** Each goes back past those that belong before it. */
  private mend() {
    const { entries, sorted } = this;
    for (let index = 1; index < entries.length; index++) {
      const entry = entries[index];
      const { order, place } = entry;
      let free = index;
      for (; free > 0; free--) {
        const before = entries[free - 1];
        if (before.order < order || (before.order === order && before.place < place)) break;
        entries[free] = before;
        sorted[free] = before.child;
      }
      if (free === index) continue;
      this.isDrawn = false;
      entries[free] = entry;
      sorted[free] = entry.child;
    }
  }
}
