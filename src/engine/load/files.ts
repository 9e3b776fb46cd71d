import type { ImageResource } from 'pixi.js';
import { clock } from '../clock';
import { countAsWork } from '../idle';
import { logger } from '../log';
import { addresses } from './addresses';
import { readPage } from './readPage';

export interface FileContents {
  text: string;
  bytes: ArrayBuffer;
  image: ImageResource;
}

export type FileKind = keyof FileContents;

/** Fetches one file. It may fail in any way: whoever asked then gets null. */
export type FileSource = (address: string, kind: FileKind, signal: AbortSignal) => Promise<FileContents[FileKind]>;

interface Request {
  path: string;
  /** The file that this one belongs to, as an atlas's image does: both are cancelled together. */
  partOf: string;
  kind: FileKind;
  priority: number;
  /** Null while it waits. */
  abort: AbortController | null;
  result: Promise<FileContents[FileKind] | null>;
  settle: (content: FileContents[FileKind] | null) => void;
}

/** So a page is told that nobody could be reached; an answer that is none of use comes as another error. */
const isOutage = (error: unknown) => error instanceof TypeError;

/** Browsers open six lines to a server: one is for code, and one stays free for the player. */
const lanesAhead = 4;

/**
 * Fetches files, a few at a time, the most urgent first. Who asks for a file that is under way gets the same one.
 * Nothing is kept here, and nothing rejects: a file that cannot be had is null.
 */
class Files {
  source: FileSource = readPage;
  /** How many are fetched at a time. Most lie in the browser's cache; some hosts of mini-games allow no more. */
  atOnce = 10;
  /** How often a failed file is tried again, and after which time in ms. */
  retries = 1;
  retryDelay = 300;
  /** The waits while no server answers at all: together about as long as the game itself goes on without its line. */
  outageDelays = [300, 700, 1500, 2500, 3000, 3000, 3000, 3000];
  /** After so many ms without an end a try counts as failed. */
  patience = 60_000;

  private requests: Request[] = [];
  private readonly texts = new Map<string, string>();

  /** Files that came inside another one: nobody needs to fetch them any more. */
  know(texts: Record<string, string>) {
    for (const [path, text] of Object.entries(texts)) this.texts.set(path, text);
  }

  /** A lower priority is more urgent; 1 is the usual one. */
  read<K extends FileKind>(path: string, kind: K, priority = 1, partOf = path): Promise<FileContents[K] | null> {
    const known = kind === 'text' ? this.texts.get(path) : undefined;
    if (known !== undefined) return Promise.resolve(known as FileContents[K]);
    let request = this.requests.find(each => each.path === path && each.kind === kind);
    if (request) {
      request.priority = Math.min(request.priority, priority);
    } else {
      let settle!: Request['settle'];
      const result = new Promise<FileContents[FileKind] | null>(resolve => {
        settle = resolve;
      });
      request = { path, partOf, kind, priority, abort: null, result, settle };
      this.requests.push(request);
      this.startNext();
    }
    return request.result as Promise<FileContents[K] | null>;
  }

  /** Stops the fetching of a file, and drops it if it still waits. */
  cancel(path: string) {
    for (const request of this.requests.filter(each => each.partOf === path)) {
      this.finish(request, null);
      request.abort?.abort();
    }
  }

  /** Drops a file that still waits; one that is being fetched arrives. */
  withdraw(path: string) {
    for (const request of this.requests.filter(each => each.partOf === path && !each.abort)) this.finish(request, null);
  }

  /**
   * Brings files into the browser's own cache for whoever will ask for them soon. Nobody waits for that: it rests while
   * anything else is fetched, and what fails is left to the one who needs it.
   */
  async fetchAhead(paths: readonly string[], lanes = lanesAhead) {
    const left = paths.filter(path => !this.texts.has(path));
    const rest = () => new Promise<void>(resolve => clock.after(100, resolve));
    const lane = async () => {
      for (let path = left.shift(); path; path = left.shift()) {
        while (this.busy) await rest();
        await this.source(addresses.addressOf(path), 'bytes', new AbortController().signal).catch(() => {});
      }
    };
    await Promise.all(Array.from({ length: lanes }, lane));
  }

  get busy(): boolean {
    return this.requests.length > 0;
  }

  /** For tests: drops every request. */
  reset() {
    for (const request of this.requests.splice(0)) request.abort?.abort();
    this.texts.clear();
  }

  private startNext() {
    while (this.requests.filter(each => each.abort).length < this.atOnce) {
      let next: Request | undefined;
      for (const each of this.requests) if (!each.abort && (!next || each.priority < next.priority)) next = each;
      if (!next) return;
      next.abort = new AbortController();
      void this.fetch(next, next.abort);
    }
  }

  private async fetch(request: Request, abort: AbortController) {
    const address = addresses.addressOf(request.path);
    for (let tries = 0; ; tries++) {
      try {
        return this.finish(request, await this.attempt(address, request.kind, abort));
      } catch (error) {
        if (abort.signal.aborted) return;
        const delay = isOutage(error) ? this.outageDelays[tries] : tries < this.retries ? this.retryDelay : undefined;
        if (delay === undefined) {
          logger.warn(`Could not load ${address.slice(0, 200)}:`, error instanceof Error ? error.message : error);
          return this.finish(request, null);
        }
        await new Promise<void>(resolve => clock.after(delay, resolve));
        if (abort.signal.aborted) return;
      }
    }
  }

  private attempt(address: string, kind: FileKind, abort: AbortController): Promise<FileContents[FileKind]> {
    return new Promise((resolve, reject) => {
      const late = new AbortController();
      abort.signal.addEventListener('abort', () => late.abort(), { once: true });
      const stop = clock.after(this.patience, () => {
        late.abort();
        reject(new Error('took too long'));
      });
      const read = async () => this.source(address, kind, late.signal);
      read().then(resolve, reject).finally(stop);
    });
  }

  private finish(request: Request, content: FileContents[FileKind] | null) {
    const index = this.requests.indexOf(request);
    if (index < 0) return;
    this.requests.splice(index, 1);
    request.settle(content);
    this.startNext();
  }
}

export const files = new Files();
countAsWork(() => files.busy);
