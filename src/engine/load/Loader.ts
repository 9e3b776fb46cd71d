import { logger } from '../log';
import { addresses } from './addresses';
import { type FileSource, files } from './files';
import { pictures, sheetOf, sheets } from './pictures';
import { Shared } from './Shared';

export type LoadType = 'text' | 'json' | 'xml' | 'bytes' | 'image' | 'atlas' | 'sound';

export interface LoadOptions {
  /** Told by the path's ending if left out. */
  type?: LoadType;
  /** 0 comes first; 1 is the usual one. */
  priority?: number;
  /** What is loaded under a name can be cleared by it. */
  group?: string;
  /** False: only hand it over. Images and atlases are always kept. */
  keep?: boolean;
  /** Fetch it even if it is there. */
  again?: boolean;
  /** From 0 to 1, after each file of a list. */
  progress?: (share: number) => void;
}

interface Entry {
  /** Null for what was put there: it serves as any type. */
  type: LoadType | null;
  /** Undefined while it loads. */
  content: unknown;
  loading: Promise<unknown> | null;
  groups: Set<string>;
}

const typeByEnding: Record<string, LoadType> = {
  json: 'json',
  sk: 'json',
  ani: 'json',
  atlas: 'atlas',
  png: 'image',
  jpg: 'image',
  jpeg: 'image',
  webp: 'image',
  mp3: 'sound',
  ogg: 'sound',
  wav: 'sound',
  xml: 'xml',
  fnt: 'xml',
  txt: 'text',
};

const typeOf = (path: string): LoadType =>
  typeByEnding[/\.(\w+)(\?.*)?$/.exec(path)?.[1].toLowerCase() ?? ''] ?? 'bytes';

/**
 * Loads files by path and keeps them until they are cleared. What cannot be loaded is null; nothing rejects. An image
 * comes as a texture, an atlas as a `Sheet`, XML as text; a sound is only fetched ahead, so that it plays at once.
 */
class Loader {
  private entries = new Map<string, Entry>();

  /** Where files come from; tests put theirs here. */
  set source(source: FileSource) {
    files.source = source;
  }

  get source(): FileSource {
    return files.source;
  }

  /** One file, or a list of them in its order. */
  load<T = unknown>(path: string, options?: LoadOptions): Promise<T | null>;
  load<T = unknown>(paths: readonly string[], options?: LoadOptions): Promise<(T | null)[]>;
  load(path: string | readonly string[], options: LoadOptions = {}): Promise<unknown> {
    if (typeof path !== 'string') return this.loadList(path, options);
    return this.loadOne(path, options).then(content => {
      options.progress?.(1);
      return content;
    });
  }

  private async loadList(paths: readonly string[], options: LoadOptions): Promise<unknown[]> {
    let done = 0;
    const loadNext = async (path: string) => {
      const content = await this.loadOne(path, options);
      options.progress?.(++done / paths.length);
      return content;
    };
    if (!paths.length) options.progress?.(1);
    return Promise.all(paths.map(loadNext));
  }

  private loadOne(path: string, { type = typeOf(path), priority = 1, group = '', keep = true, again }: LoadOptions) {
    let entry = this.entries.get(path);
    const differs = entry?.type && entry.type !== type;
    if (entry && !entry.loading && (again || differs)) {
      this.clear(path);
      entry = undefined;
    }
    if (entry && differs) return this.fetch(path, type, priority);
    if (!entry) {
      if (!keep && type !== 'image' && type !== 'atlas') return this.fetch(path, type, priority);
      entry = { type, content: undefined, loading: null, groups: new Set() };
      this.entries.set(path, entry);
      entry.loading = this.fill(path, entry, type, priority);
    }
    entry.groups.add(group);
    return entry.loading ?? Promise.resolve(entry.content);
  }

  private async fill(path: string, entry: Entry, type: LoadType, priority: number): Promise<unknown> {
    const content = await this.fetch(path, type, priority, entry);
    entry.loading = null;
    if (this.entries.get(path) !== entry) {
      this.letGo(path, entry); // cleared meanwhile
      return null;
    }
    entry.content = content;
    if (content === null) this.clear(path);
    return content;
  }

  private async fetch(path: string, type: LoadType, priority: number, owner: object = this): Promise<unknown> {
    if (type === 'image') return pictures.request(path, owner, priority);
    if (type === 'atlas') return sheets.request(path, owner, priority);
    if (type === 'bytes') return files.read(path, 'bytes', priority);
    if (type === 'sound') return (await files.read(path, 'bytes', priority)) && true;
    const text = await files.read(path, 'text', priority);
    if (text === null || type !== 'json') return text;
    try {
      return JSON.parse(text);
    } catch (error) {
      logger.error(`${path} is not valid JSON:`, error);
      return null;
    }
  }

  /** What was loaded from a path, or put there; null if it isn't there. */
  get<T = unknown>(path: string): T | null {
    return (this.entries.get(path)?.content as T) ?? null;
  }

  /** Keeps a thing under a name as if it had been loaded. */
  put(path: string, content: unknown) {
    this.clear(path);
    this.entries.set(path, { type: null, content, loading: null, groups: new Set(['']) });
  }

  /** Lets go of what a path holds. An image stays as long as somebody shows it. */
  clear(path: string) {
    const entry = this.entries.get(path);
    this.entries.delete(path);
    if (entry && !entry.loading) this.letGo(path, entry);
    else sheets.drop(sheetOf(path));
  }

  /** Lets go of all that only this group has loaded. */
  clearGroup(group: string) {
    for (const [path, { groups }] of this.entries) if (groups.delete(group) && !groups.size) this.clear(path);
  }

  private letGo(path: string, entry: Entry) {
    if (entry.type === 'image') pictures.release(entry, path);
    else if (entry.type === 'atlas') sheets.release(path, entry);
    sheets.drop(sheetOf(path));
  }

  /** Breaks off a load that is under way or waits: whoever awaits it gets null. An image that others want still comes. */
  cancel(path: string) {
    if (!this.isWantedByOthers(path)) files.cancel(sheetOf(path));
  }

  /** Drops requests that still wait for their turn; what is being fetched arrives. */
  withdraw(paths: string | readonly string[]) {
    for (const path of typeof paths === 'string' ? [paths] : paths)
      if (!this.isWantedByOthers(path)) files.withdraw(sheetOf(path));
  }

  private isWantedByOthers(path: string): boolean {
    return sheets.hasOthers(sheetOf(path), this.entries.get(path));
  }

  /** The paths of everything that is kept, and of every image in use. */
  loaded(): string[] {
    const kept = [...this.entries].filter(([, entry]) => !entry.loading).map(([path]) => path);
    return [...new Set([...kept, ...sheets.inUse().map(({ path }) => path)])];
  }

  /** Ends images, skeletons and frame animations that nobody uses, at once. */
  dropUnused() {
    pictures.dropUnused();
  }

  /** For tests: nothing has been loaded, and no table of files is known. */
  reset() {
    this.entries.clear();
    Shared.reset();
    files.reset();
    addresses.reset();
  }
}

export const loader = new Loader();
