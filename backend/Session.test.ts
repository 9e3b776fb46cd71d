import { expect, test } from 'vitest';
import { Session } from './Session';

test('of a flood of messages only the latest are kept for a client that comes back', () => {
  const session = new Session('anne', 1);
  for (let count = 0; count < 40; count++)
    session.send({ messageId: 1010, result: false, data: new Uint8Array(1e6) }, 5);
  const sent = session.missedSince(0)!;
  session.forgetBefore(0);
  expect([sent.length, session.missedSince(0)]).toEqual([40, null]);
});
