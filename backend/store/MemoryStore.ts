import type { PlayerStore } from './PlayerStore';

/** Lasts as long as the process. */
export class MemoryStore implements PlayerStore {
  readonly texts = new Map<string, string>();

  read(key: string): string | null {
    return this.texts.get(key) ?? null;
  }

  write(key: string, text: string) {
    this.texts.set(key, text);
  }

  together(work: () => void) {
    work();
  }

  names(folder: string): string[] {
    return [...this.texts.keys()].filter(key => key.startsWith(`${folder}/`)).map(key => key.slice(folder.length + 1));
  }
}
