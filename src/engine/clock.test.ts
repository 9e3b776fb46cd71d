import './headless';
import { beforeEach, expect, test } from 'vitest';
import { clock, Phase } from './clock';

/** Writes down what it is asked to do, and does it. */
class Owner {
  constructor(
    private log: string[],
    private name: string,
    private act = () => {},
  ) {}

  work(detail = '') {
    this.log.push(this.name + detail);
    this.act();
  }

  rest() {
    this.log.push(`${this.name} rests`);
  }
}

let log: string[];

beforeEach(() => {
  clock.reset();
  log = [];
});

test('a timer is known by owner and method: the same pair again takes the place of the first', () => {
  const anne = new Owner(log, 'anne');
  clock.once(50, anne, anne.work, ' early');
  clock.once(100, anne, anne.work, ' late');
  clock.loop(40, anne, anne.rest);
  clock.step(90);
  expect(log).toEqual(['anne rests', 'anne rests']);
  clock.clear(anne, anne.rest);
  clock.step(60);
  expect(log.slice(2)).toEqual(['anne late']);
  expect(clock.waiting()).toEqual([]);
});

test('who is cleared or stopped by an earlier call of the same frame is not called any more', () => {
  const second = new Owner(log, 'second');
  const first = new Owner(log, 'first', () => clock.clearAll(second));
  clock.frameOnce(1, first, first.work);
  clock.frameOnce(1, second, second.work);
  clock.step();
  clock.callLater(first, first.work);
  clock.callLater(second, second.work);
  const stops = [
    clock.each(Phase.Scripts, () => stops[1]()),
    clock.each(Phase.Scripts, () => log.push('stopped')),
    clock.each(Phase.Scripts, () => log.push('goes on')),
  ];
  clock.step();
  for (const stop of stops) stop();
  expect(log).toEqual(['first', 'goes on', 'first']);
});

test('late calls run once a frame, with what was asked for last, and may ask for more', () => {
  const follower = new Owner(log, 'follower');
  const leader = new Owner(log, 'leader', () => clock.callLater(follower, follower.work, ' again'));
  clock.callLater(leader, leader.work);
  clock.callLater(follower, follower.work, ' first');
  clock.step();
  expect(log).toEqual(['leader', 'follower again']);
  const restless = new Owner(log, '.', () => clock.callLater(restless, restless.work));
  clock.callLater(restless, restless.work);
  clock.step(); // ends
  clock.clearAll(restless);
});

test('platform timers run between frames, in the order in which they fall due, and at their own time', () => {
  const start = clock.date();
  const tell = (name: string) => () => log.push(`${name} ${clock.date() - start}`);
  clock.after(30, tell('third'));
  const stop = clock.every(12, tell('every'));
  const cancel = clock.after(5, tell('never'));
  cancel();
  clock.step(33);
  stop();
  clock.step(50);
  expect(log).toEqual(['every 12', 'every 24', 'third 30']);
});

test('after a reset nobody of before is called any more', () => {
  const [screen, follower] = [new Owner(log, 'screen'), new Owner(log, 'follower')];
  clock.loop(10, screen, screen.work);
  clock.after(10, () => log.push('answer'));
  clock.each(Phase.Late, () => follower.work());
  clock.reset();
  clock.step(50);
  expect(log).toEqual([]);
});
