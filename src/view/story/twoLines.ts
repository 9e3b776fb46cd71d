/** A sentence with what ends it, and the quotation marks that close there. */
const sentence = /[^。！？…]*[。！？…]*”?[。！？…]*/gu;

/** Cuts what somebody says between two sentences, so that the longer line is as short as can be. */
export function twoLines(words: string): [first: string, second: string] {
  const sentences = (words.match(sentence) ?? []).filter(Boolean);
  const cuts = sentences.map((_, index): [string, string] => [
    sentences.slice(0, index + 1).join(''),
    sentences.slice(index + 1).join(''),
  ]);
  const width = (lines: readonly string[]) => Math.max(...lines.map(line => line.length));
  return cuts.reduce((best, cut) => (width(cut) < width(best) ? cut : best), [words, '']);
}
