/** What phones of 2021 lack of the functions that the game calls. Imported before everything else. */
interface Missing {
  at(this: ArrayLike<unknown>, index: number): unknown;
  findLastIndex(this: ArrayLike<unknown>, test: (value: unknown, index: number, all: unknown) => unknown): number;
  findLast(this: ArrayLike<unknown>, test: (value: unknown, index: number, all: unknown) => unknown): unknown;
}

/** What is younger than the types' library, and can be called all the same. */
interface Last<T> {
  findLast(test: (value: T, index: number, all: readonly T[]) => unknown): T | undefined;
  findLastIndex(test: (value: T, index: number, all: readonly T[]) => unknown): number;
}

declare global {
  interface Array<T> extends Last<T> {}
  interface ReadonlyArray<T> extends Last<T> {}
}

const lists: Missing = {
  at(index) {
    const place = Math.trunc(index) || 0;
    return this[place < 0 ? this.length + place : place];
  },
  findLastIndex(test) {
    let index = this.length - 1;
    while (index >= 0 && !test(this[index], index, this)) index--;
    return index;
  },
  findLast(test) {
    return this[lists.findLastIndex.call(this, test)];
  },
};

/** Of plain data. */
function copy(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(copy);
  if (!value || typeof value !== 'object') return value;
  return Object.fromEntries(Object.entries(value).map(([key, each]) => [key, copy(each)]));
}

function add(owner: object, name: string, value: unknown) {
  if (!(name in owner)) Object.defineProperty(owner, name, { value, configurable: true, writable: true });
}

export function addMissing(scope: typeof globalThis = globalThis) {
  const typed = Object.getPrototypeOf(scope.Uint8Array.prototype) as object;
  for (const owner of [scope.Array.prototype, typed])
    for (const [name, value] of Object.entries(lists)) add(owner, name, value);
  add(scope.String.prototype, 'at', lists.at);
  const has = Object.prototype.hasOwnProperty; // the linter would write the very function that is missing
  add(scope.Object, 'hasOwn', (owner: object, key: PropertyKey) => has.call(owner, key));
  add(scope, 'structuredClone', copy);
}

addMissing();
