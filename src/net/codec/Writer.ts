const textEncoder = new TextEncoder();
/** The buffer of the last finished writer, for the next one. */
let spare: Uint8Array | undefined;

/** Writes the scalar kinds into a buffer that grows. `finish` hands out the bytes and ends the writer's use. */
export class Writer {
  private bytes = spare ?? new Uint8Array(1024);
  private position = 0;
  private view?: DataView;

  constructor() {
    spare = undefined;
  }

  /** For keys and lengths. */
  uint32(value: number): this {
    this.reserve(5);
    while (value > 127) {
      this.bytes[this.position++] = (value & 127) | 128;
      value >>>= 7;
    }
    this.bytes[this.position++] = value;
    return this;
  }

  int32(value: number): this {
    value |= 0;
    return value < 0 ? this.int64(value) : this.uint32(value);
  }

  /** Any whole number that a double holds exactly; a fraction is cut off. */
  int64(value: number): this {
    value = Math.trunc(value);
    if (!Number.isSafeInteger(value)) throw new Error(`${value} is no 64-bit number that can be sent`);
    this.reserve(10);
    let low = value >>> 0;
    let high = Math.floor(value / 2 ** 32) >>> 0;
    while (high > 0 || low > 127) {
      this.bytes[this.position++] = (low & 127) | 128;
      low = ((low >>> 7) | (high << 25)) >>> 0;
      high >>>= 7;
    }
    this.bytes[this.position++] = low;
    return this;
  }

  double(value: number): this {
    this.reserve(8);
    if (this.view?.buffer !== this.bytes.buffer) this.view = new DataView(this.bytes.buffer);
    this.view.setFloat64(this.position, value, true);
    this.position += 8;
    return this;
  }

  block(value: Uint8Array): this {
    this.uint32(value.length).reserve(value.length);
    this.bytes.set(value, this.position);
    this.position += value.length;
    return this;
  }

  string(value: string): this {
    const start = this.open();
    this.reserve(value.length * 3);
    if (value.length > 48) {
      this.position += textEncoder.encodeInto(value, this.bytes.subarray(this.position)).written;
    } else {
      for (let index = 0; index < value.length; index++) {
        const code = value.charCodeAt(index);
        if (code > 127) {
          this.position += textEncoder.encodeInto(value.slice(index), this.bytes.subarray(this.position)).written;
          break;
        }
        this.bytes[this.position++] = code;
      }
    }
    return this.close(start);
  }

  /** Begins a block whose length is not known yet; give the result to `close` when its content stands. */
  open(): number {
    this.reserve(1);
    return ++this.position;
  }

  close(start: number): this {
    const length = this.position - start;
    if (length < 128) {
      this.bytes[start - 1] = length;
      return this;
    }
    // One byte was left for the length: make room for the others.
    const more = length < 2 ** 14 ? 1 : length < 2 ** 21 ? 2 : length < 2 ** 28 ? 3 : 4;
    this.reserve(more);
    this.bytes.copyWithin(start + more, start, this.position);
    this.position = start - 1;
    this.uint32(length);
    this.position += length;
    return this;
  }

  finish(): Uint8Array {
    const bytes = this.bytes.slice(0, this.position);
    if (this.bytes.length <= 2 ** 16) spare = this.bytes;
    this.bytes = bytes;
    return bytes;
  }

  private reserve(count: number): void {
    if (this.position + count <= this.bytes.length) return;
    const larger = new Uint8Array(Math.max(this.bytes.length * 2, this.position + count));
    larger.set(this.bytes);
    this.bytes = larger;
  }
}
