// The letters of the login screen, whose small fonts come long before the whole ones.
import { readdirSync } from 'node:fs';
import { resolve } from 'node:path';
import { pathToFileURL } from 'node:url';
import type { NodeDescription } from '../../src/engine/load/formats';
import { toTraditional } from '../lang/toTraditional';
import type { Piece } from '../scenes/kit';
import { loginLetters, loginScenes } from './characters';
import type { TypefaceName } from './typefaces';

const basics = Array.from({ length: 0x7f - 0x20 }, (_, index) => String.fromCharCode(0x20 + index)).join('');
const marks = '，。！？：；、“”《》·—';

/**
 * Titles and buttons have a font of their own, and it need not know what stands in sentences: where a letter is missing,
 * the other font gives it.
 */
export async function firstLetters(): Promise<Record<TypefaceName, string>> {
  let [display, sentences] = ['', ''];
  const read = ({ props = {}, children = [] }: NodeDescription) => {
    const words = [props.text, props.label, props.prompt].join('');
    if ((props.font ?? props.labelFont) === 'Reading') sentences += words;
    else display += words;
    for (const child of children) read(child);
  };
  // Not by name, or each change of any piece would make the fonts anew.
  for (const file of readdirSync(loginScenes)) {
    const { default: make } = (await import(pathToFileURL(resolve(loginScenes, file)).href)) as {
      default: () => Piece;
    };
    read(make().node);
  }
  const others = [...loginLetters()].filter(letter => !display.includes(letter)).join('');
  return {
    display: basics + marks + display,
    reading: basics + marks + sentences + others,
    traditional: toTraditional(basics + marks + display + others),
  };
}
