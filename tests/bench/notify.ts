import { EventEmitter } from 'eventemitter3';
import type { NotificationName } from '#mvc/bodies';
import { Facade } from '#mvc/Facade';
import type { Report } from '../../tools/bench/Figure';
import { sideBySide } from '../../tools/bench/sideBySide';

const observers = 4;
const names = Array.from({ length: 20 }, (_, index) => `Name${index}`);
const [rounds, perRound] = [60, 1000];

/** Each of 20 notifications with a body goes to four observers of its own, beside bare events to as many listeners. */
export function run(report: Report) {
  let sum = 0;
  const facade = new Facade();
  const emitter = new EventEmitter();
  for (const name of names)
    for (let index = 0; index < observers; index++) {
      const share = index + 1; // so that each is a function of its own
      emitter.on(name, ({ count }: { count: number }) => void (sum += count * share));
      facade.registerMediator({
        mediatorName: `${name}/${index}`,
        listNotificationInterests: () => [name],
        handleNotification: ({ body }: { body: unknown }) => void (sum += (body as { count: number }).count * share),
        onRegister() {},
        onRemove() {},
      } as never);
    }
  const body = { count: 1 };
  const [ours, theirs] = sideBySide(
    rounds,
    perRound,
    () => {
      for (const name of names) facade.sendNotification(name as NotificationName, body as never);
    },
    () => {
      for (const name of names) emitter.emit(name, body);
    },
  );
  if (sum !== 2 * rounds * perRound * names.length * 10) throw new Error('Somebody was not told');
  report('notification to 4 observers, 20 names by turns', ours / names.length, 'µs', theirs / names.length);
}
