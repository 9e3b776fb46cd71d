/**
 * A chosen index; -1 is none. The same index again tells nobody. A listener refuses a choice by setting the index back:
 * that tells nobody either.
 */
export class Selection {
  index = -1;
  private refusal: number | null = null;

  /** `show` draws the change, `tell` runs the listeners. */
  choose(index: number, show: () => void, tell: (index: number) => void) {
    const before = this.index;
    if (index === before) return;
    this.index = index;
    show();
    if (index === this.refusal) return;
    const outer = this.refusal;
    this.refusal = before;
    try {
      tell(index);
    } finally {
      this.refusal = outer;
    }
  }
}
