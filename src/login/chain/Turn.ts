/** Tells the present run of a step from earlier ones, whose answers may still come. */
export class Turn {
  private number = 0;

  /** Returns whether it is still the present one. */
  begin(): () => boolean {
    const own = ++this.number;
    return () => own === this.number;
  }

  end() {
    this.number++;
  }
}
