// The game's texts as its sources write them.
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

const chinese = /[\u4e00-\u9fff]/;
/** Comments are found too, so that their apostrophes open no text. */
const pieces = /\/\/.*|\/\*[\s\S]*?\*\/|'(?:\\.|[^'\\\n])*'|"(?:\\.|[^"\\\n])*"|`(?:\\.|[^`\\])*`/g;

/** Chinese texts between quotes. One that is put together when it is shown has no translation of its own. */
export function sourceTexts(folders = ['src', 'content/scenes']): string[] {
  const texts = new Set<string>();
  for (const folder of folders)
    for (const entry of readdirSync(folder, { recursive: true, withFileTypes: true })) {
      if (!entry.isFile() || !entry.name.endsWith('.ts') || entry.name.endsWith('.test.ts')) continue;
      for (const [piece] of readFileSync(join(entry.parentPath, entry.name), 'utf8').matchAll(pieces))
        if (!piece.startsWith('/') && !piece.includes('${') && chinese.test(piece))
          texts.add(piece.slice(1, -1).replaceAll('\\n', '\n').replace(/\\(.)/g, '$1'));
    }
  return [...texts].sort();
}

export const isChinese = (text: unknown): text is string => typeof text === 'string' && chinese.test(text);
