/** Keeps JSON texts by key, such as "players/1000001". A text is there whole or not at all. */
export interface PlayerStore {
  read(key: string): string | null;
  write(key: string, text: string): void;
  /** What `work` writes takes effect at its end: wherever the process is stopped, all of it is there or nothing. */
  together(work: () => void): void;
  /** The last parts of the keys in a folder. */
  names(folder: string): string[];
}
