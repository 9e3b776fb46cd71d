import { expect, test } from 'vitest';
import { Progress } from './Progress';

/** What is written while three parts are made, the second in vain: until one is ready, and in all. */
async function play(isTTY: boolean) {
  let text = '';
  const write = (more: string | Uint8Array) => !!(text += more);
  const progress = new Progress('content', 3, { isTTY, columns: 42, write });
  const works = ['art', 'sounds', 'maps'].map(part => {
    const { promise, resolve, reject } = withResolvers();
    return { made: progress.follow(part, promise), resolve, reject };
  });
  works[0].resolve();
  await works[0].made;
  const midway = text;
  works[1].reject(new Error('out of tune'));
  await expect(works[1].made).rejects.toThrow('out of tune');
  works[2].resolve();
  await works[2].made;
  return { midway, text };
}

function withResolvers() {
  let [resolve, reject]: [() => void, (error: Error) => void] = [() => {}, () => {}];
  const promise = new Promise<void>((done, fail) => {
    [resolve, reject] = [done, fail];
  });
  return { promise, resolve, reject };
}

test('a terminal shows on one line how far the work is, and nothing of it stays', async () => {
  const { midway, text } = await play(true);
  expect(midway).toBe('\r\x1b[KBuilding the content: 1 of 3 parts, 0 s (\r');
  expect(text.endsWith('\r\x1b[K')).toBe(true);
  expect(text).not.toContain('\n');
});

test('elsewhere each part that was made has a plain line', async () => {
  expect((await play(false)).text).toMatch(/^content: art built in [\d.]+ s\ncontent: maps built in [\d.]+ s\n$/);
});
