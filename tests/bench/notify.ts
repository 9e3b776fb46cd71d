import { EventEmitter } from 'eventemitter3';
import { Facade } from '#mvc/Facade';
import type { Report } from '../../tools/bench/Figure';
import { sideBySide } from '../../tools/bench/sideBySide';

const observers = 4;
const [rounds, perRound] = [60, 20_000];

/** A notification to four commands and mediators, beside a bare event to four listeners. */
export function run(report: Report) {
  let heard = 0;
  const hear = () => void heard++;
  const facade = new Facade();
  const emitter = new EventEmitter();
  for (let index = 0; index < observers; index++) {
    emitter.on('PlayerLevel', hear);
    facade.registerMediator({
      mediatorName: `M${index}`,
      listNotificationInterests: () => ['PlayerLevel'],
      handleNotification: hear,
      onRegister() {},
      onRemove() {},
    });
  }
  const [ours, theirs] = sideBySide(
    rounds,
    perRound,
    () => facade.sendNotification('PlayerLevel'),
    () => emitter.emit('PlayerLevel'),
  );
  if (heard !== 2 * rounds * perRound * observers) throw new Error('Somebody was not told');
  report('notification to 4 observers', ours, 'µs', theirs);
}
