import type { PlayerStore } from './PlayerStore';

interface DataFile {
  key: string;
  parts: Record<string, object>;
  /** Parts that have all their fields. */
  complete: Set<string>;
  /** As the store has it. */
  text: string | null;
}

type Before = Map<DataFile, Record<string, object>>;

const kindOf = (value: unknown) => (Array.isArray(value) ? 'list' : value === null ? 'nothing' : typeof value);
const isLike = (value: unknown, first: unknown) => (first ?? null) === null || kindOf(value) === kindOf(first);

/** No feature keeps such a thing: somebody has written it into the file. One of them would refuse the whole list he stands in. */
const isNonsense = (value: unknown) =>
  value === null || (typeof value === 'number' && Math.abs(value) > Number.MAX_SAFE_INTEGER);

/** Without nonsense, at whatever depth. */
const readParts = (text: string): Record<string, object> =>
  JSON.parse(text, (_, value) => {
    if (isNonsense(value)) return undefined;
    return Array.isArray(value) ? value.filter(() => true) : value; // closes the gaps
  });

/**
 * What is known of each player, and of the world: a text of the store each, with a part for every feature. Parts hold
 * what JSON can hold. Ask for a part anew each time: when work is undone, another object takes its place.
 */
export class DataFiles {
  private readonly files = new Map<string, DataFile>();
  private readonly touched = new Set<DataFile>();
  /** The parts that the work under way has touched, as they were before it. */
  private before: Before | null = null;
  private undo: (() => void)[] = [];

  constructor(private readonly store: PlayerStore) {}

  part<T extends object>(key: string, name: string, defaults: T): T {
    const file = this.files.get(key) ?? this.open(key);
    if (!file.complete.has(name)) {
      // Somebody may have written something else into a file by hand.
      const fitting = Object.entries(file.parts[name] ?? {}).filter(([field, value]) =>
        isLike(value, defaults[field as keyof T]),
      );
      file.parts[name] = { ...structuredClone(defaults), ...Object.fromEntries(fitting) };
      file.complete.add(name);
    }
    this.remember(file, name);
    return file.parts[name] as T;
  }

  /** Whether the store has something that can be read. */
  has(key: string): boolean {
    return (this.files.get(key) ?? this.open(key)).text !== null;
  }

  private open(key: string): DataFile {
    const text = this.store.read(key);
    const file = { key, parts: text ? readParts(text) : {}, complete: new Set<string>(), text };
    this.files.set(key, file);
    return file;
  }

  private remember(file: DataFile, name: string) {
    this.touched.add(file);
    if (!this.before) return;
    const parts = this.before.get(file) ?? {};
    this.before.set(file, parts);
    parts[name] ??= structuredClone(file.parts[name]);
  }

  /** Does work whose changes count only when it comes to its end, and when the work that it is a part of does. */
  transact<T>(work: () => T): T {
    const whole = { before: this.before, undo: this.undo };
    const before: Before = new Map();
    const undo: (() => void)[] = [];
    Object.assign(this, { before, undo });
    try {
      const result = work();
      for (const [file, parts] of before) whole.before?.set(file, { ...parts, ...whole.before.get(file) });
      if (whole.before) whole.undo.push(...undo);
      return result;
    } catch (error) {
      for (const [file, parts] of before) Object.assign(file.parts, parts);
      for (const run of undo) run();
      throw error;
    } finally {
      Object.assign(this, whole);
    }
  }

  /** For what the work under way changes besides parts. */
  onUndo(run: () => void) {
    this.undo.push(run);
  }

  /**
   * Writes what has changed since the last time, all at once: what one player pays and another gets lies in two files. What
   * cannot be written is tried again next time, after all others.
   */
  save() {
    const failures: unknown[] = [];
    const saved: [DataFile, text: string][] = [];
    this.store.together(() => {
      for (const file of this.touched) {
        try {
          const text = JSON.stringify(file.parts);
          if (text !== file.text) this.store.write(file.key, text);
          saved.push([file, text]);
        } catch (error) {
          failures.push(error);
        }
      }
    });
    for (const [file, text] of saved) {
      file.text = text;
      this.touched.delete(file);
    }
    if (failures.length) throw failures[0];
  }
}
