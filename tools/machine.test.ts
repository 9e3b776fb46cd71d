import { fork } from 'node:child_process';
import { text } from 'node:stream/consumers';
import { expect, onTestFinished, test, vi } from 'vitest';
import { ended, LackOfMemory, processors, room, sideBySide } from './machine';

/** As in a container that may use so many gigabytes. */
function confine(gigabytes: number) {
  const spy = vi.spyOn(process, 'constrainedMemory').mockReturnValue(gigabytes * 2 ** 30);
  onTestFinished(() => spy.mockRestore());
}

test('as many works go on at once as the container’s memory holds, and always one', () => {
  confine(2);
  expect([room(0.001), room(1), room(0.7, 0.5), room(3), room(0.001, 0, 0)]).toEqual([processors(), 1, 1, 1, 1]);
});

test('who lacked memory tries again when the others are done, and takes as little as he can', async () => {
  confine(2);
  const told: string[] = [];
  const work = (name: string, fails: (share: number) => boolean) => async (share: number) => {
    told.push(`${name} ${share}`);
    await new Promise(setImmediate);
    if (fails(share)) throw new LackOfMemory(name);
  };
  const works = [work('large', share => share > 0), work('larger', () => true), work('small', () => false)];
  const results = await sideBySide(works, 1);
  expect(told).toEqual(['large 1', 'larger 1', 'small 1', 'large 0', 'larger 0']);
  expect(results.map(({ status }) => status)).toEqual(['fulfilled', 'rejected', 'fulfilled']);
});

test.each([
  ['a killed process lacked memory', 'process.kill(process.pid, "SIGKILL")', LackOfMemory],
  ['so did one whose helper was killed', 'process.exit(137)', LackOfMemory],
  ['one that throws has a fault of its own', 'process.exit(1)', /^Painting failed$/],
])('%s', async (_case, code, error) => {
  const child = fork('-e', [code], { execArgv: [] });
  await expect(ended(child, 'Painting')).rejects.toThrow(error);
});

test('who gives up since one helper was killed takes the other along', async () => {
  const code = `
    const { fork } = await import('node:child_process');
    const { ended, giveUp } = await import('./tools/machine.ts');
    const work = 'setTimeout(() => console.log("done, for nobody"), 10_000)';
    const helpers = [1, 2].map(() => fork('-e', [work], { execArgv: [] }));
    Promise.all(helpers.map(helper => ended(helper, 'Packing'))).catch(giveUp);
    helpers[0].kill('SIGKILL');`;
  const execArgv = ['--import', 'tsx', '--input-type=module'];
  const step = fork('-e', [code], { execArgv, stdio: ['ignore', 'pipe', 'inherit', 'ipc'] });
  expect(await text(step.stdout!)).toBe('');
});
