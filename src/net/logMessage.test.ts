import { expect, test, vi } from 'vitest';
import { clock } from '#engine/clock';
import { NetLog } from '#frame/log/loggers';
import { logMessage } from './logMessage';

test('a flood of messages is noted in part, and the log says how many are missing', () => {
  const trace = vi.spyOn(NetLog, 'trace').mockReturnValue();
  logMessage('Socket收到消息', '90001', {}); // others may have had a later clock
  clock.step(60_000);
  trace.mockClear();
  for (let count = 0; count < 10_000; count++) logMessage('Socket收到消息', '90001', {});
  expect(trace).toHaveBeenCalledTimes(30);
  clock.step(1000);
  logMessage('Socket收到消息', '90001', {});
  expect(trace).toHaveBeenCalledWith('Socket消息过多，未记录: 9970');
  trace.mockRestore();
});
