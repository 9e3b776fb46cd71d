import { beforeEach, expect, test } from 'vitest';
import { clock } from '#engine/clock';
import { ObjPool, type Pooled } from './ObjPool';
import { PoolVO } from './PoolVO';
import { PromiseRich } from './PromiseRich';
import { debounce, delay } from './wrappers';

beforeEach(() => {
  clock.reset();
  ObjPool.it.clear();
});

test('records come back from the pool of their own class, once', () => {
  class Tip extends PoolVO {
    text = 'new';
    override onRecycle() {
      this.text = '';
    }
  }
  class LongTip extends Tip {}
  const tip = Tip.create();
  const { GID } = tip;
  expect(JSON.parse(JSON.stringify(tip))).toEqual({ GID, text: 'new' });
  expect([ObjPool.it.recycleObj(tip), ObjPool.it.recycleObj(tip)]).toEqual([true, false]);
  expect(LongTip.create()).not.toBe(tip);
  const again = Tip.create();
  expect([again, again.GID, again.isRecycled, again.isReuse, again.text]).toEqual([tip, GID, false, true, '']);
  const list = [tip, LongTip.create()];
  ObjPool.recycleObj(list);
  expect([list, ObjPool.it.census()]).toEqual([
    [],
    [
      ['Tip', 1],
      ['LongTip', 1],
    ],
  ]);
});

test('what was made without the pool shows no marks of it either', () => {
  class Plain {
    text = 'a';
  }
  const plain = new Plain();
  ObjPool.it.recycleObj(plain as Pooled);
  expect([JSON.stringify(plain), ObjPool.it.getObj(Plain)]).toEqual(['{"text":"a"}', plain]);
});

test('delayed methods all run in order, debounced ones only last', () => {
  const calls: unknown[] = [];
  const stack = {
    push: delay((name: string) => void calls.push(name)),
    save: debounce((value: number) => void calls.push(value), 100),
  };
  stack.push('a');
  stack.push('b');
  expect(calls).toEqual([]);
  for (const value of [1, 2, 3]) {
    stack.save(value);
    clock.step(10);
  }
  clock.step(80);
  expect(calls).toEqual(['a', 'b']);
  clock.step(20);
  expect(calls).toEqual(['a', 'b', 3]);
});

test('a promise settled by hand ignores the operation’s own end', async () => {
  const rich = new PromiseRich(Promise.resolve('late'));
  rich.resolve('by hand');
  expect(await rich.promise).toBe('by hand');
});
