/** The ring around a fight on the map that the squad may not leave. In cells. */
export class SceneFence {
  constructor(
    readonly column: number,
    readonly row: number,
    readonly radius: number,
  ) {}

  inFence(column: number, row: number): boolean {
    return Math.hypot(column - this.column, row - this.row) <= this.radius;
  }
}
