type Key = number | string;

/**
 * A map whose keys are texts: the number 7 and the text "7" are one entry. A missing key yields null. Entries keep the
 * order in which they were first set.
 */
export class DictBase<V> {
  protected entries = new Map<string, V>();

  get(key: Key): V | null {
    return this.entries.get(String(key)) ?? null;
  }

  set(key: Key, value: V) {
    this.entries.set(String(key), value);
  }

  remove(key: Key) {
    this.entries.delete(String(key));
  }

  has(key: Key): boolean {
    return this.entries.has(String(key));
  }

  clear() {
    this.entries.clear();
  }

  get size(): number {
    return this.entries.size;
  }

  get keys(): string[] {
    return [...this.entries.keys()];
  }

  get values(): V[] {
    return [...this.entries.values()];
  }

  /** Ends at the first visit that returns exactly false. The visitor may remove the entry that it visits. */
  every(visit: (value: V, key: string) => unknown) {
    for (const [key, value] of this.entries) if (visit(value, key) === false) return;
  }

  forEach(visit: (value: V, key: string) => void) {
    for (const [key, value] of this.entries) visit(value, key);
  }

  find(test: (value: V, key: string) => boolean): V | undefined {
    for (const [key, value] of this.entries) if (test(value, key)) return value;
    return undefined;
  }

  filter(test: (value: V, key: string) => boolean): V[] {
    const found: V[] = [];
    for (const [key, value] of this.entries) if (test(value, key)) found.push(value);
    return found;
  }

  some(test: (value: V, key: string) => boolean): boolean {
    for (const [key, value] of this.entries) if (test(value, key)) return true;
    return false;
  }
}

/** Adds lists and dictionaries as values, made when they are first needed. */
export class Dictionary<V> extends DictBase<V> {
  static create<V>(): Dictionary<V> {
    return new Dictionary<V>();
  }

  each(visit: (value: V, key: string) => unknown) {
    this.every(visit);
  }

  /** The list under the key. A value given goes to its end, or to the place given. */
  set2Arr<E>(this: Dictionary<E[]>, key: Key, value?: E, index?: number): E[] {
    let list = this.get(key);
    if (!list) this.set(key, (list = []));
    if (value !== undefined) list[index ?? list.length] = value;
    return list;
  }

  set2UniqArr<E>(this: Dictionary<E[]>, key: Key, value: E): E[] {
    const list = this.set2Arr(key);
    if (!list.includes(value)) list.push(value);
    return list;
  }

  set2Dict<E>(this: Dictionary<Dictionary<E>>, key: Key, innerKey?: Key | null, value?: E): Dictionary<E> {
    let inner = this.get(key);
    if (!inner) this.set(key, (inner = new Dictionary<E>()));
    if (value !== undefined && innerKey !== undefined && innerKey !== null) inner.set(innerKey, value);
    return inner;
  }
}
