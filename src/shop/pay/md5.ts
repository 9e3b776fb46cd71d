/** Bits by which each of the four rounds turns its words. */
const turns = [
  [7, 12, 17, 22],
  [5, 9, 14, 20],
  [4, 11, 16, 23],
  [6, 10, 15, 21],
];
const sines = Array.from({ length: 64 }, (_, step) => Math.floor(Math.abs(Math.sin(step + 1)) * 2 ** 32));

/** For each round: how it mixes three words, and which word of the block comes next. */
const rounds: [mix: (b: number, c: number, d: number) => number, word: (step: number) => number][] = [
  [(b, c, d) => (b & c) | (~b & d), step => step],
  [(b, c, d) => (d & b) | (~d & c), step => 5 * step + 1],
  [(b, c, d) => b ^ c ^ d, step => 3 * step + 5],
  [(b, c, d) => c ^ (b | ~d), step => 7 * step],
];

/** The digest of a text, in lower case. Pay services sign with it; it keeps nothing safe. */
export function md5(text: string): string {
  const bytes = new TextEncoder().encode(text);
  const padded = new DataView(new ArrayBuffer(((bytes.length + 72) >> 6) << 6));
  new Uint8Array(padded.buffer).set(bytes);
  padded.setUint8(bytes.length, 0x80);
  padded.setUint32(padded.byteLength - 8, bytes.length * 8, true);
  const state = [0x67452301, 0xefcdab89, 0x98badcfe, 0x10325476];
  for (let start = 0; start < padded.byteLength; start += 64) {
    let [a, b, c, d] = state;
    for (let step = 0; step < 64; step++) {
      const round = step >> 4;
      const [mix, word] = rounds[round];
      const sum = (a + mix(b, c, d) + sines[step] + padded.getUint32(start + (word(step) % 16) * 4, true)) | 0;
      const turn = turns[round][step % 4];
      [a, d, c, b] = [d, c, b, (b + ((sum << turn) | (sum >>> (32 - turn)))) | 0];
    }
    [a, b, c, d].forEach((word, index) => {
      state[index] = (state[index] + word) | 0;
    });
  }
  const digest = new DataView(new ArrayBuffer(16));
  for (const [index, word] of state.entries()) digest.setUint32(index * 4, word, true);
  return [...new Uint8Array(digest.buffer)].map(byte => byte.toString(16).padStart(2, '0')).join('');
}
