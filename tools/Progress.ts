/**
 * Says how far a long work of several parts is: in a terminal on one line, which goes when all is done; elsewhere by a
 * plain line for each part.
 */
export class Progress {
  private readonly start = performance.now();
  private readonly under = new Map<string, number>();
  private done = 0;
  private timer?: NodeJS.Timeout;

  constructor(
    private readonly name: string,
    private readonly parts: number,
    private readonly out: Pick<NodeJS.WriteStream, 'isTTY' | 'columns' | 'write'> = process.stdout,
  ) {}

  /** Counts a part until it is made, or has failed. */
  async follow(part: string, work: Promise<void>): Promise<void> {
    this.begin(part);
    let isMade = false;
    try {
      await work;
      isMade = true;
    } finally {
      this.end(part, isMade);
    }
  }

  private begin(part: string) {
    this.under.set(part, performance.now());
    if (this.out.isTTY) this.timer ??= setInterval(() => this.draw(), 500);
  }

  private end(part: string, isMade: boolean) {
    const seconds = (performance.now() - this.under.get(part)!) / 1000;
    this.under.delete(part);
    if (isMade) this.done++;
    if (!this.out.isTTY) {
      if (isMade) this.out.write(`${this.name}: ${part} built in ${seconds.toFixed(1)} s\n`);
    } else if (this.under.size) this.draw();
    else {
      clearInterval(this.timer);
      this.timer = undefined;
      this.out.write('\r\x1b[K');
    }
  }

  private draw() {
    const seconds = Math.round((performance.now() - this.start) / 1000);
    const parts = `${this.done} of ${this.parts} parts`;
    const line = `Building the ${this.name}: ${parts}, ${seconds} s (${[...this.under.keys()].join(', ')})`;
    // Whatever else is written begins on the same line, and a line that wraps could not be taken back.
    this.out.write(`\r\x1b[K${line.slice(0, (this.out.columns || 80) - 1)}\r`);
  }
}
