import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { isChinese } from './texts';

/** Without what is filled in, however deep. */
function written(template: string): string {
  const shorter = template.replace(/\$?\{[^{}]*\}/g, '');
  return shorter === template ? template : written(shorter);
}

test('what players read is written whole, with places for values: in parts it has no translation', () => {
  const parted: string[] = [];
  for (const entry of readdirSync('src/view', { recursive: true, withFileTypes: true })) {
    if (!/^(?!.*(\.test|samples)\.ts).*\.ts$/.test(entry.name)) continue;
    for (const [piece] of readFileSync(join(entry.parentPath, entry.name), 'utf8').matchAll(/(\w+Log\.\w+\()?`[^`]*`/g))
      if (piece.startsWith('`') && isChinese(written(piece))) parted.push(`${entry.name}: ${piece}`);
  }
  expect(parted).toEqual([]);
});
