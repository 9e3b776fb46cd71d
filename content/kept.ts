// What has been painted, packed or played once is kept by what it was made from, for all checkouts of this machine.
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, rmSync, statSync, utimesSync } from 'node:fs';
import { copyFile, mkdir, readFile, rename, rm, writeFile } from 'node:fs/promises';
import { homedir } from 'node:os';
import { basename, dirname, join, relative } from 'node:path';
import { withLock } from '../tools/lock';
import { modulesOf, packagesOf } from './modules';

const day = 24 * 3600_000;
const longest = 14 * day;

/** Nothing in it ever changes, so many may build at once; it can be deleted at any time. */
const home = [process.env.CONTENT_CACHE, join(homedir(), '.cache/orange-sail'), '.cache/kept'].find(isWritable)!;

function isWritable(folder?: string): boolean {
  if (!folder) return false;
  try {
    mkdirSync(folder, { recursive: true });
    return true;
  } catch {
    return false;
  }
}

type Source = string | Uint8Array | object | number | undefined;

/** Stands for modules with all that they import, and for the versions of the packages that these use. */
export function codeOf(...modules: string[]): string {
  const key = modules.join();
  let code = codes.get(key);
  if (!code) {
    const files = modulesOf(modules.map(module => join(import.meta.dirname, module)));
    const sum = createHash('sha1').update(JSON.stringify(packagesOf(files)));
    for (const file of files.sort())
      if (!keepers.includes(file)) sum.update(relative(import.meta.dirname, file)).update(readFileSync(file));
    codes.set(key, (code = sum.digest('hex')));
  }
  return code;
}
const codes = new Map<string, string>();
/** They draw nothing themselves. */
const keepers = ['kept.ts', 'modules.ts', '../tools/lock.ts'].map(name => join(import.meta.dirname, name));

/**
 * What `make` gives. It must depend on nothing but the code and the sources. Steps that run side by side often want the
 * same: the first makes it, and the others wait.
 */
export async function kept(code: string, sources: Source[], make: () => Promise<Uint8Array>): Promise<Buffer> {
  const place = placeOf(code, sources);
  return (
    (await known(place)) ??
    withLock(`kept-${basename(place)}`, async () => (await known(place)) ?? keep(place, await make()))
  );
}

async function known(place: string): Promise<Buffer | undefined> {
  const content = await readFile(place).catch(() => undefined);
  if (content) stayYoung(place);
  return content;
}

async function keep(place: string, made: Uint8Array): Promise<Buffer> {
  const fresh = await freshPlace(place);
  await writeFile(fresh, made);
  await rename(fresh, place);
  return Buffer.from(made);
}

/** The same for files: `write` gets an empty folder, and what it puts there comes into the folder `out`. */
export async function keptFiles(
  out: string,
  code: string,
  sources: Source[],
  write: (folder: string) => Promise<void>,
): Promise<void> {
  const place = await keptFolder(code, sources, write);
  for (const path of listFiles(place)) {
    await mkdir(dirname(join(out, path)), { recursive: true });
    await copyFile(join(place, path), join(out, path));
  }
}

/** The same for files that are used where they lie: gives their folder. */
export async function keptFolder(
  code: string,
  sources: Source[],
  write: (folder: string) => Promise<void>,
): Promise<string> {
  const place = `${placeOf(code, sources)}.files`;
  if (existsSync(place)) stayYoung(place);
  else {
    const fresh = await freshPlace(place);
    await mkdir(fresh);
    try {
      await write(fresh);
      await rename(fresh, place).catch(error => {
        if (!existsSync(place)) throw error; // else somebody was quicker
      });
    } finally {
      await rm(fresh, { recursive: true, force: true });
    }
  }
  return place;
}

/** Deletes what nobody has asked for in two weeks. */
export function forgetOld(): void {
  const stamp = join(home, 'cleaned');
  if (Date.now() - ageOf(stamp) < day) return;
  mkdirSync(stamp, { recursive: true });
  utimesSync(stamp, new Date(), new Date());
  for (const folder of readdirSync(home))
    for (const name of folder.length === 2 ? readdirSync(join(home, folder)) : []) {
      const place = join(home, folder, name);
      if (Date.now() - ageOf(place) > longest) rmSync(place, { recursive: true, force: true });
    }
}

export const listFiles = (folder: string) =>
  readdirSync(folder, { recursive: true, withFileTypes: true })
    .filter(entry => entry.isFile())
    .map(entry => join(entry.parentPath, entry.name).slice(folder.length + 1))
    .sort();

function placeOf(code: string, sources: Source[]): string {
  const sum = createHash('sha1').update(code);
  for (const source of sources) {
    const content = source instanceof Uint8Array ? source : (JSON.stringify(source) ?? '');
    sum.update(`\n${content.length}\n`).update(content);
  }
  const name = sum.digest('hex');
  return join(home, name.slice(0, 2), name.slice(2));
}

let count = 0;
async function freshPlace(place: string): Promise<string> {
  await mkdir(dirname(place), { recursive: true });
  return `${place}.${process.pid}-${count++}`;
}

const ageOf = (place: string) => statSync(place, { throwIfNoEntry: false })?.mtimeMs ?? 0;

function stayYoung(place: string) {
  if (Date.now() - ageOf(place) > day) utimesSync(place, new Date(), new Date());
}
