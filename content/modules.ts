import { createHash } from 'node:crypto';
import { existsSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

const imports = /^(?:import|export) (?!type )[^'"]*?from '([.#][^']*)'|^import '([.#][^']*)'|import\('([.#][^']*)'\)/gm;
const root = join(import.meta.dirname, '..');

/** Each file is read once. */
interface Source {
  hash: string;
  imports: string[];
  packages: string[];
}
const known = new Map<string, Source>();

/**
 * What modules are made of: themselves, and all of ours that they import, types aside. Those of the client count by
 * themselves, so that not every change of the engine paints the world anew.
 */
export function modulesOf(starts: string[]): string[] {
  const found = new Set(starts);
  // Those that are added come up in turn.
  for (const path of found)
    if (path.startsWith(import.meta.dirname)) for (const next of sourceOf(path).imports) found.add(next);
  return [...found];
}

export const hashOf = (path: string) => sourceOf(path).hash;

/** The packages that modules import or open files of, with their versions. */
export function packagesOf(files: string[]): [name: string, version: string][] {
  const used = new Set(files.flatMap(file => sourceOf(file).packages));
  return [...installed()].filter(([name]) => used.has(name));
}

function sourceOf(path: string): Source {
  let source = known.get(path);
  if (!source) {
    const content = readFileSync(path);
    const text = /\.[cm]?ts$/.test(path) ? content.toString() : '';
    source = {
      hash: createHash('sha1').update(content).digest('base64'),
      imports: importsOf(path, text),
      packages: [...installed().keys()].filter(name => mentions(text, name)),
    };
    known.set(path, source);
  }
  return source;
}

function importsOf(path: string, text: string): string[] {
  const names = [...text.matchAll(imports)].map(([, from, bare, late]) => from ?? bare ?? late);
  return names.flatMap(name => {
    const target = name.startsWith('#') ? join(root, 'src', name.slice(1)) : join(dirname(path), name);
    return [`${target}.ts`, join(target, 'index.ts')].filter(file => existsSync(file));
  });
}

function mentions(text: string, name: string): boolean {
  const [, short = name] = /^@fontsource\/(.+)$/.exec(name) ?? []; // opened by their short names
  return text.includes(`'${short}'`) || text.includes(`/${name}/`) || text.includes(`'${name}/`);
}

let versions: Map<string, string> | undefined;
function installed(): Map<string, string> {
  if (!versions) {
    const { dependencies, devDependencies } = JSON.parse(readFileSync(join(root, 'package.json'), 'utf8'));
    const { packages } = JSON.parse(readFileSync(join(root, 'package-lock.json'), 'utf8'));
    const names = Object.keys({ ...dependencies, ...devDependencies }).sort();
    versions = new Map(names.map(name => [name, packages[`node_modules/${name}`]?.version ?? '']));
  }
  return versions;
}
