import { readFileSync } from 'node:fs';
import { join } from 'node:path';

// Letters side by side with their traditional forms, then words in which a letter takes another form than it mostly
// does. They lie in no source file, or the game's fonts would take all these letters along.
const [letters, words] = readFileSync(join(import.meta.dirname, 'traditional.tsv'), 'utf8')
  .trim()
  .split('\n\n')
  .map(block => block.split('\n').map(line => line.split('\t')));

const wordForms = new Map(words.map(([simple, traditional]) => [simple, traditional]));
const letterForms = new Map(
  letters.flatMap(([simple, traditional]) =>
    [...simple].map((letter, index): [string, string] => [letter, [...traditional][index]]),
  ),
);
const anyWord = new RegExp(`${[...wordForms.keys()].join('|')}|.`, 'gsu');
/** What counts animals and chests has a letter of its own; "only" keeps this one. */
const counted = /(?<=[一二三四五六七八九十百千這那每}\d])只/g;

export const toTraditional = (text: string): string =>
  text.replace(anyWord, piece => wordForms.get(piece) ?? letterForms.get(piece) ?? piece).replace(counted, '\u96bb');
