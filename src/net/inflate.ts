import { Unzlib, unzlibSync } from 'fflate';

/** No message is as long as this. */
const longest = 8 * 2 ** 20;
/** A byte of a zlib stream never becomes more bytes than this. */
const growth = 1032;
/** What larger streams are read by, so that the length is checked now and then. */
const step = 4096;

/** Inflates a zlib stream, but never to more than any message needs: a small stream could fill the memory. */
export function inflate(data: Uint8Array): Uint8Array {
  if (data.length * growth <= longest) return unzlibSync(data);
  const parts: Uint8Array[] = [];
  let length = 0;
  const stream = new Unzlib(part => {
    length += part.length;
    if (length > longest) throw new Error('a compressed message is too long');
    parts.push(part);
  });
  for (let start = 0; start < data.length; start += step)
    stream.push(data.subarray(start, start + step), start + step >= data.length);
  return join(parts, length);
}

function join(parts: Uint8Array[], length: number): Uint8Array {
  const whole = new Uint8Array(length);
  let position = 0;
  for (const part of parts) {
    whole.set(part, position);
    position += part.length;
  }
  return whole;
}
