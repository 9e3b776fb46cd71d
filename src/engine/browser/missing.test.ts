import { createContext, runInContext } from 'node:vm';
import { expect, test } from 'vitest';
import { findTooNew } from '../../../tools/oldBrowsers';
import { addMissing } from './missing';

test('old browsers get the functions that they lack, and do with them what new ones do', () => {
  const context = createContext({});
  const scope = runInContext(
    `for (const name of ['at', 'findLast', 'findLastIndex']) {
      delete Array.prototype[name];
      delete Object.getPrototypeOf(Uint8Array.prototype)[name];
    }
    delete String.prototype.at;
    delete Object.hasOwn;
    globalThis`,
    context,
  );
  addMissing(scope);
  const calls = `[
    [1, 2, 3].at(-1), 'abc'.at(-2), new Uint8Array([7, 8]).at(5), [1, 2, 3, 4].findLast(value => value % 2),
    [1, 2].findLastIndex(value => value > 5), Object.hasOwn({ a: 1 }, 'a'), Object.hasOwn({}, 'toString'),
    structuredClone([{ a: [1, null] }]), Object.keys([]).length
  ]`;
  expect(JSON.stringify(runInContext(calls, context))).toBe(
    JSON.stringify([3, 'b', undefined, 3, -1, true, false, [{ a: [1, null] }], 0]),
  );
});

test.each([
  ['class A { static { this.x = 1 } }', /^syntax/],
  ['text.replace(/(?<=a)b/, "")', /^syntax/],
  ['list.toSorted()', /^function/],
  ['map.values().map(double)', /^function/],
  ['Object.values(map).map(double); map.values().next()', /^$/],
  ['class A { #x = 1; y() { return this.#x ?? [].at(-1) } }', /^$/],
])('what old browsers cannot run is found: %s', async (code, finding) => {
  expect((await findTooNew(code)) ?? '').toMatch(finding);
});
