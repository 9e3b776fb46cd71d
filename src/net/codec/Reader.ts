const textDecoder = new TextDecoder('utf-8', { ignoreBOM: true });
/** Longer texts are quicker through the platform's decoder, which costs about a microsecond a call. */
const shortText = 48;
const characters: number[] = new Array(shortText).fill(0);

/**
 * Reads the scalar kinds from bytes. It never looks whether the bytes are long enough: a value that runs past the end
 * leaves `position` behind it, which whoever reads a message checks once, at the end of the message.
 */
export class Reader {
  position = 0;
  private view?: DataView;

  constructor(readonly bytes: Uint8Array) {}

  /** The low 32 bits of a varint, as a signed number. */
  int32(): number {
    const bytes = this.bytes;
    let byte = bytes[this.position++];
    if (byte < 128) return byte;
    let value = byte & 127;
    for (let shift = 7; shift < 70; shift += 7) {
      byte = bytes[this.position++];
      if (shift < 32) value |= (byte & 127) << shift;
      if (byte < 128) return value;
    }
    throw new Error('a varint is too long');
  }

  /** For keys and lengths. */
  uint32(): number {
    return this.int32() >>> 0;
  }

  skipVarint(): void {
    const { bytes } = this;
    for (let count = 0; count < 10; count++) if (!(bytes[this.position++] > 127)) return;
    throw new Error('a varint is too long');
  }

  int64(): number {
    const bytes = this.bytes;
    let position = this.position;
    let low = 0;
    let high = 0;
    let byte = 128;
    for (let shift = 0; shift < 28 && byte > 127; shift += 7) low |= ((byte = bytes[position++]) & 127) << shift;
    for (let shift = 0; shift < 28 && byte > 127; shift += 7) high |= ((byte = bytes[position++]) & 127) << shift;
    if (byte > 127) {
      // Bits 56 to 63: only a negative number has them, and then all of them.
      const top = (bytes[position++] & 127) | ((bytes[position++] & 127) << 7);
      if (top !== 255) throw new Error('a 64-bit number is too large');
      high -= 2 ** 28;
    }
    this.position = position;
    const value = high * 2 ** 28 + low;
    if (!Number.isSafeInteger(value)) throw new Error('a 64-bit number is too large');
    return value;
  }

  double(): number {
    const position = this.position;
    this.position = position + 8;
    if (this.position > this.bytes.length) return 0;
    this.view ??= new DataView(this.bytes.buffer, this.bytes.byteOffset, this.bytes.byteLength);
    return this.view.getFloat64(position, true);
  }

  /** A view of the bytes read, not a copy. */
  block(): Uint8Array {
    const length = this.uint32();
    const start = this.position;
    this.position = start + length;
    return this.bytes.subarray(start, this.position);
  }

  string(): string {
    const length = this.uint32();
    const start = this.position;
    const end = (this.position = start + length);
    if (length <= shortText) {
      const count = readCharacters(this.bytes, start, end);
      if (count >= 0) return joinCharacters(count);
    }
    return textDecoder.decode(this.bytes.subarray(start, end));
  }
}

/** Fills `characters` and returns their number; -1 for what only the platform's decoder can read. */
function readCharacters(bytes: Uint8Array, start: number, end: number): number {
  let count = 0;
  for (let position = start; position < end; ) {
    const byte = bytes[position++];
    if (byte < 128) {
      characters[count++] = byte;
      continue;
    }
    const second = bytes[position++];
    const third = bytes[position];
    // The common signs of three bytes; all else is rare in short texts.
    if (byte <= 224 || byte === 237 || byte > 239 || position >= end || (second & 192) !== 128 || (third & 192) !== 128)
      return -1;
    characters[count++] = ((byte & 15) << 12) | ((second & 63) << 6) | (third & 63);
    position++;
  }
  return count;
}

function joinCharacters(count: number): string {
  const c = characters;
  let text = '';
  let at = 0;
  for (; count - at >= 8; at += 8) {
    text += String.fromCharCode(c[at], c[at + 1], c[at + 2], c[at + 3], c[at + 4], c[at + 5], c[at + 6], c[at + 7]);
  }
  if (count - at >= 4) {
    text += String.fromCharCode(c[at], c[at + 1], c[at + 2], c[at + 3]);
    at += 4;
  }
  if (count - at === 3) return text + String.fromCharCode(c[at], c[at + 1], c[at + 2]);
  if (count - at === 2) return text + String.fromCharCode(c[at], c[at + 1]);
  return count - at === 1 ? text + String.fromCharCode(c[at]) : text;
}
