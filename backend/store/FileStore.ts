import {
  closeSync,
  existsSync,
  fsyncSync,
  mkdirSync,
  openSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  writeSync,
} from 'node:fs';
import { dirname, join } from 'node:path';
import type { PlayerStore } from './PlayerStore';

/**
 * One file a text. A new one is written beside the old and then takes its place, and the one before it stays as ".old",
 * so that whenever the computer stops there is a whole one. While several take their places a list names them, and the
 * next start goes on with it.
 */
export class FileStore implements PlayerStore {
  private readonly list: string;
  /** Keys of the texts that take their places together. */
  private waiting: string[] | null = null;

  constructor(
    private readonly folder: string,
    private readonly warn: (message: string) => void = console.warn,
  ) {
    this.list = join(folder, 'arriving.json');
    const list = readWhole(this.list);
    if (list) this.place(JSON.parse(list).keys);
  }

  read(key: string): string | null {
    const file = this.fileOf(key);
    const text = readWhole(file);
    if (text !== null) return text;
    const damaged = existsSync(file) ? this.setAside(file) : null;
    const copy = readWhole(`${file}.new`) ?? readWhole(`${file}.old`);
    if (damaged) this.warn(`${file} is damaged. ${copy ? 'Its last good copy' : 'Nothing'} is used; see ${damaged}`);
    return copy;
  }

  write(key: string, text: string) {
    const file = this.fileOf(key);
    mkdirSync(dirname(file), { recursive: true });
    writeSynced(`${file}.new`, text);
    if (this.waiting) this.waiting.push(key);
    else putInPlace(file);
  }

  together(work: () => void) {
    const keys: string[] = [];
    this.waiting = keys;
    try {
      work();
    } finally {
      this.waiting = null;
    }
    if (keys.length > 1) writeSynced(this.list, JSON.stringify({ keys }));
    this.place(keys);
  }

  /** One that can't keeps no other from its place. */
  private place(keys: readonly string[]) {
    const failures: unknown[] = [];
    for (const key of keys) {
      try {
        putInPlace(this.fileOf(key));
      } catch (error) {
        failures.push(error);
      }
    }
    rmSync(this.list, { force: true });
    if (failures.length) throw failures[0];
  }

  names(folder: string): string[] {
    const path = join(this.folder, folder);
    const files = existsSync(path) ? readdirSync(path) : [];
    return [...new Set(files.flatMap(name => /^(\w+)\.json(?:\.new|\.old)?$/.exec(name)?.[1] ?? []))];
  }

  private fileOf(key: string): string {
    if (!/^\w+(\/\w+)?$/.test(key)) throw new Error(`"${key}" is no key`);
    return join(this.folder, `${key}.json`);
  }

  private setAside(file: string): string {
    let number = 1;
    while (existsSync(`${file}.damaged${number}`)) number++;
    renameSync(file, `${file}.damaged${number}`);
    return `${file}.damaged${number}`;
  }
}

function putInPlace(file: string) {
  if (!existsSync(`${file}.new`)) return; // it was there already when the process was stopped
  if (existsSync(file)) renameSync(file, `${file}.old`);
  renameSync(`${file}.new`, file);
}

/** The text, when there is one and it has not been cut or mixed up. Some editors begin it with a mark, which is none of it. */
function readWhole(file: string): string | null {
  if (!existsSync(file)) return null;
  const text = readFileSync(file, 'utf8').replace(/^\uFEFF/, '');
  try {
    const value = JSON.parse(text);
    return value && typeof value === 'object' && !Array.isArray(value) ? text : null;
  } catch {
    return null;
  }
}

/** Returns when the disk has it. Only the owner may read it, since it holds keys and accounts. */
function writeSynced(file: string, text: string) {
  const descriptor = openSync(file, 'w', 0o600);
  try {
    const bytes = Buffer.from(text);
    for (let start = 0; start < bytes.length; ) start += writeSync(descriptor, bytes, start);
    fsyncSync(descriptor);
  } finally {
    closeSync(descriptor);
  }
}
