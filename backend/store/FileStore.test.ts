import { existsSync, mkdtempSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, onTestFinished, test, vi } from 'vitest';

/** So many changes of files are left until the process is stopped. */
const fuse = vi.hoisted(() => ({ left: Number.POSITIVE_INFINITY }));

vi.mock('node:fs', async importOriginal => {
  const fs = await importOriginal<typeof import('node:fs')>();
  const names = ['openSync', 'writeSync', 'renameSync', 'rmSync'] as const;
  const burning = names.map(name => {
    const change = fs[name] as (...words: unknown[]) => unknown;
    return [
      name,
      (...words: unknown[]) => {
        if (fuse.left-- <= 0) throw new Error('stopped');
        return change(...words);
      },
    ];
  });
  return { ...fs, ...Object.fromEntries(burning) };
});

vi.resetModules(); // another test may have loaded it with files that never fail
const { FileStore } = await import('./FileStore');

function openStore() {
  const folder = mkdtempSync(join(tmpdir(), 'store-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  const warnings: string[] = [];
  const store = new FileStore(folder, message => warnings.push(message));
  store.write('players/1', '{"level":1}');
  store.write('players/1', '{"level":2}');
  return { store, warnings, file: join(folder, 'players/1.json') };
}

test('texts are found again by key', () => {
  const { store } = openStore();
  store.write('world', '{}');
  expect([store.read('players/1'), store.read('players/2'), store.read('world')]).toEqual(['{"level":2}', null, '{}']);
  expect([store.names('players'), store.names('others')]).toEqual([['1'], []]);
  for (const key of ['../1', 'a/b/c', '', 'a/..', '/a']) expect(() => store.write(key, '{}'), key).toThrow('no key');
});

test('wherever writing stopped, a whole text is there', () => {
  const { store, file, warnings } = openStore();
  writeFileSync(`${file}.new`, '{"lev');
  expect(store.read('players/1')).toBe('{"level":2}');
  writeFileSync(`${file}.new`, '{"level":3}');
  renameSync(file, `${file}.old`);
  expect([store.read('players/1'), store.names('players')]).toEqual(['{"level":3}', ['1']]);
  expect(warnings).toEqual([]);
  store.write('players/1', '{"level":4}');
  expect([store.read('players/1'), existsSync(`${file}.new`)]).toEqual(['{"level":4}', false]);
});

test('wherever the process is stopped, texts that belong together are all there or none', () => {
  const seen = new Set<string>();
  let isWhole = false;
  for (let steps = 0; !isWhole; steps++) {
    const { store, file } = openStore();
    store.write('world', '{"paid":0}');
    fuse.left = steps;
    try {
      store.together(() => {
        store.write('players/1', '{"level":3}');
        store.write('world', '{"paid":3}');
        store.write('players/2', '{"level":3}');
      });
      isWhole = true;
    } catch {}
    fuse.left = Number.POSITIVE_INFINITY;
    const later = new FileStore(join(file, '../..'));
    seen.add([later.read('players/1'), later.read('world')].join());
    if (isWhole)
      expect([steps > 10, readdirSync(join(file, '../..')).sort()]).toEqual([
        true,
        ['players', 'world.json', 'world.json.old'],
      ]);
  }
  expect([...seen]).toEqual(['{"level":2},{"paid":0}', '{"level":3},{"paid":3}']);
});

test('a damaged file is set aside, and the last good copy is used', () => {
  const { store, file, warnings } = openStore();
  writeFileSync(file, '{"level":');
  expect(store.read('players/1')).toBe('{"level":1}');
  expect(warnings).toEqual([expect.stringContaining('is damaged')]);
  expect(readFileSync(`${file}.damaged1`, 'utf8')).toBe('{"level":');
  expect(store.read('players/1')).toBe('{"level":1}');
  store.write('players/1', '{"level":5}');
  expect(readdirSync(join(file, '..')).sort()).toEqual(['1.json', '1.json.damaged1', '1.json.old']);
  expect(warnings).toHaveLength(1);
});

test('the mark that some editors begin a file with does no harm; a file without a record is damaged', () => {
  const { store, file, warnings } = openStore();
  writeFileSync(file, '\uFEFF{"level":9}');
  expect([store.read('players/1'), warnings]).toEqual(['{"level":9}', []]);
  writeFileSync(file, 'null');
  expect([store.read('players/1'), warnings.length]).toEqual(['{"level":1}', 1]);
});
