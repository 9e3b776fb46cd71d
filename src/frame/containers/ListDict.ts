import { arraySwap } from './arrays';

type Compare<T> = (one: T, other: T) => number;

/**
 * A map on two parallel lists, in the order of first insertion, for collections that are walked every tick: `keys` and
 * `values` are its own lists, never to be changed by callers.
 */
export class ListDict<K, V> {
  readonly keys: K[] = [];
  readonly values: V[] = [];

  get size(): number {
    return this.keys.length;
  }

  get isEmpty(): boolean {
    return !this.keys.length;
  }

  indexOf(key: K): number {
    return this.keys.indexOf(key);
  }

  has(key: K): boolean {
    return this.keys.includes(key);
  }

  get(key: K): V | null {
    const index = this.keys.indexOf(key);
    return index < 0 ? null : this.values[index];
  }

  set(key: K, value: V): this {
    const index = this.keys.indexOf(key);
    if (index >= 0) this.values[index] = value;
    else {
      this.keys.push(key);
      this.values.push(value);
    }
    return this;
  }

  remove(key: K): boolean {
    const index = this.keys.indexOf(key);
    if (index < 0) return false;
    this.keys.splice(index, 1);
    this.values.splice(index, 1);
    return true;
  }

  clear() {
    this.keys.length = 0;
    this.values.length = 0;
  }

  sortByKey(compare: Compare<K>): this {
    return this.sort(this.keys, compare);
  }

  sortByValue(compare: Compare<V>): this {
    return this.sort(this.values, compare);
  }

  // By selection: few swaps, and both lists move together. Equal entries may pass each other.
  private sort<T>(list: T[], compare: Compare<T>): this {
    if (this.keys.length !== this.values.length) throw new Error('Keys size not equal to Values size');
    for (let place = 0; place < list.length - 1; place++) {
      let pick = place;
      for (let index = place + 1; index < list.length; index++) if (compare(list[pick], list[index]) > 0) pick = index;
      if (pick === place) continue;
      arraySwap(this.keys, place, pick);
      arraySwap(this.values, place, pick);
    }
    return this;
  }
}
