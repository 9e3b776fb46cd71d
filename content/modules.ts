import { existsSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

const imports = /^(?:import|export) (?!type )[^'"]*?from '([.#][^']*)'|^import '([.#][^']*)'|import\('([.#][^']*)'\)/gm;
const known = new Map<string, string[]>();

/**
 * What modules are made of: themselves, and all of ours that they import, types aside. Those of the client count by
 * themselves, so that not every change of the engine paints the world anew.
 */
export function modulesOf(starts: string[]): string[] {
  const found = new Set(starts);
  // Those that are added come up in turn.
  for (const path of found)
    if (path.startsWith(import.meta.dirname)) for (const next of importsOf(path)) found.add(next);
  return [...found];
}

function importsOf(path: string): string[] {
  let result = known.get(path);
  if (!result) {
    const names = [...readFileSync(path, 'utf8').matchAll(imports)].map(([, from, bare, late]) => from ?? bare ?? late);
    result = names.flatMap(name => {
      const target = name.startsWith('#')
        ? join(import.meta.dirname, '../src', name.slice(1))
        : join(dirname(path), name);
      return [`${target}.ts`, join(target, 'index.ts')].filter(file => existsSync(file));
    });
    known.set(path, result);
  }
  return result;
}

const root = join(import.meta.dirname, '..');
let installed: [name: string, version: string][] | undefined;

/** The packages that modules import or open files of, with their versions. */
export function packagesOf(files: string[]): [name: string, version: string][] {
  installed ??= readInstalled();
  const texts = files.map(file => readFileSync(file, 'utf8'));
  return installed.filter(([name]) => {
    const [, short = name] = /^@fontsource\/(.+)$/.exec(name) ?? []; // opened by their short names
    return texts.some(text => text.includes(`'${short}'`) || text.includes(`/${name}/`) || text.includes(`'${name}/`));
  });
}

function readInstalled(): [string, string][] {
  const { dependencies, devDependencies } = JSON.parse(readFileSync(join(root, 'package.json'), 'utf8'));
  const { packages } = JSON.parse(readFileSync(join(root, 'package-lock.json'), 'utf8'));
  const names = Object.keys({ ...dependencies, ...devDependencies }).sort();
  return names.map(name => [name, packages[`node_modules/${name}`]?.version ?? '']);
}
