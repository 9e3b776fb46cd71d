/** What works on a sprite for a while. Nothing does so far. */
export class BuffComponent {
  /** What it adds to an attribute. */
  getAttr(_id: number): number {
    return 0;
  }

  removeBuff(_buffId: string) {}

  removeAll() {}

  tick(_now: number) {}

  onRecycle() {}
}
