/*
 * Tests the loader together with the queue of `files`, the addresses and the pictures, on served
 * contents or a `source` of the test's own. Time moves by `pass`, so a load is started without
 * awaiting it, time is passed, and only then is its result read. What a test changes on the shared
 * objects, such as `files.atOnce`, it sets back at its end.
 */
import { expect, test, vi } from 'vitest';
import { logger } from '../log';
import { freshStage, pass } from '../testing';
import { addresses } from './addresses';
import { files } from './files';
import { loader } from './Loader';
import { pictures } from './pictures';
import { Shared } from './Shared';
import { serveFiles } from './testFiles';

/**
 * Frames are in image pixels and halved by the resolution: `a` becomes 20 by 10. `b` is as large
 * as its `full`, 40 by 30, with its trim at x 5; its slice borders are not halved.
 */
const atlas = {
  image: 'gg.webp',
  resolution: 2,
  frames: {
    'ui/gg/a.png': { x: 2, y: 2, width: 40, height: 20 },
    'ui/gg/b.png': { x: 50, y: 2, width: 40, height: 20, full: [80, 60], offset: [10, 20], slice: [4, 5, 6, 7] },
  },
};
const gg = { 'res/atlas/ui/gg.atlas': atlas, 'res/atlas/ui/gg.webp': { width: 128, height: 64 } };

test('a list arrives in its order, with progress; what fails is null, logged with its address, and tried again', async () => {
  freshStage();
  const warn = vi.spyOn(logger, 'warn').mockImplementation(() => {});
  const asked = serveFiles({ 'v1/a.1f.json': { x: 1 }, 'v1/b.txt': 'text', 'v1/bad.json': '{' });
  const bad = vi.spyOn(logger, 'error').mockImplementation(() => {});
  const announced: string[] = [];
  addresses.base = 'v1/';
  addresses.setVersions({ 'a.json': 'a.1f.json' });
  addresses.onAddress = path => announced.push(path);
  const shares: number[] = [];
  const loading = loader.load(['gone.txt', 'a.json', 'b.txt', 'bad.json'], { progress: share => shares.push(share) });
  await pass(400);
  expect(await loading).toEqual([null, { x: 1 }, 'text', null]);
  // Shares count finished files, whatever their place in the list, and failed ones count too.
  expect(shares).toEqual([0.25, 0.5, 0.75, 1]);
  // Asked for twice but warned of once: the first failure leads to another try, and only the last
  // is logged.
  expect(asked.filter(address => address === 'v1/gone.txt')).toHaveLength(2);
  expect(warn.mock.calls).toEqual([['Could not load v1/gone.txt:', '404']]);
  expect(bad.mock.calls[0][0]).toContain('bad.json');
  expect(announced).toEqual(['gone.txt', 'a.json', 'b.txt', 'bad.json']);
  expect(loader.loaded().sort()).toEqual(['a.json', 'b.txt']);
  expect([loader.get('a.json'), loader.get('gone.txt')]).toEqual([{ x: 1 }, null]);
  loader.clear('a.json');
  loader.clear('b.txt');
  expect(loader.loaded()).toEqual([]);
  warn.mockRestore();
  bad.mockRestore();
});

test('a file that was asked for in a short outage comes when the line is back', async () => {
  freshStage();
  const warn = vi.spyOn(logger, 'warn').mockImplementation(() => {});
  let isOut = true;
  loader.source = async () => {
    // What `fetch` throws when there is no connection. Unlike the 404 above, which is given up
    // within 400, this is still being tried after 9000.
    if (isOut) throw new TypeError('Failed to fetch');
    return 'here';
  };
  const loading = loader.load('a.txt');
  await pass(9000);
  isOut = false;
  await pass(3000);
  expect(await loading).toBe('here');
  isOut = true;
  const lost = loader.load('b.txt');
  await pass(20_000);
  // The single warning belongs to `b.txt`; the outage that `a.txt` survived left none.
  expect([await lost, warn.mock.calls.length], 'nobody waits for ever').toEqual([null, 1]);
  warn.mockRestore();
});

test('what came inside another file is not fetched, neither for somebody nor ahead', async () => {
  freshStage();
  const asked = serveFiles({ 'far.json': { x: 2 } });
  files.know({ 'near.json': '{"x":1}' });
  const loading = loader.load(['near.json', 'far.json']);
  await pass(20);
  expect(await loading).toEqual([{ x: 1 }, { x: 2 }]);
  // Goes to `files` directly, past what the loader keeps, so `far.json` is asked for a second
  // time. `near.json` is known there and never is.
  await files.fetchAhead(['near.json', 'far.json']);
  expect(asked).toEqual(['far.json', 'far.json']);
});

test('the most urgent waits least; waiting requests can be withdrawn, running ones cancelled', async () => {
  freshStage();
  const started: string[] = [];
  const arrive = new Map<string, (text: string) => void>();
  loader.source = address =>
    new Promise(resolve => {
      started.push(address);
      arrive.set(address, resolve);
    });
  files.atOnce = 1;
  const results: Record<string, unknown> = {};
  // Without an ending a path would count as bytes, hence the type. `one` starts at once and fills
  // the only place, so the other three wait.
  for (const [path, priority] of [
    ['one', 1],
    ['two', 2],
    ['three', 1],
    ['four', 0],
  ] as const)
    void loader.load(path, { type: 'text', priority }).then(content => (results[path] = content));
  // `one` is already running, so this leaves it alone; `three` still waits and resolves to null.
  // Of the two left, `four` goes before `two` because 0 is more urgent than 2.
  loader.withdraw(['one', 'three']);
  arrive.get('one')!('1');
  await pass();
  expect(started).toEqual(['one', 'four']);
  expect(results).toEqual({ one: '1', three: null });
  // Ending the running request frees its place, which lets `two` start.
  loader.cancel('four');
  await pass();
  expect(results.four).toBe(null);
  arrive.get('two')!('2');
  await pass();
  expect(results.two).toBe('2');
  files.atOnce = 10;
});

test('a load that hangs counts as failed', async () => {
  freshStage();
  const warn = vi.spyOn(logger, 'warn').mockImplementation(() => {});
  // Never settles, so only the patience of `files` can end it.
  loader.source = () => new Promise(() => {});
  const usual = files.patience;
  files.patience = 100;
  let content: unknown = 'none yet';
  void loader.load('a.txt').then(result => (content = result));
  // Enough for the first try to run out, the delay after it, and a second try of 100.
  await pass(100 + files.retryDelay + 150);
  files.patience = usual;
  expect(content).toBe(null);
  warn.mockRestore();
});

test('a group lets go only of what no other group has loaded', async () => {
  freshStage();
  serveFiles({ 'a.txt': 'a', 'b.txt': 'b' });
  await loader.load(['a.txt', 'b.txt'], { group: 'Bag' });
  await loader.load('b.txt', { group: 'Shop' });
  loader.clearGroup('Bag');
  expect(loader.loaded()).toEqual(['b.txt']);
  loader.clearGroup('Shop');
  expect(loader.loaded()).toEqual([]);
  // The ending would make it XML, but what was put there has no type and serves as any, so `load`
  // returns it without fetching.
  loader.put('b.fnt', { parsed: true });
  expect(await loader.load('b.fnt')).toEqual({ parsed: true });
  loader.clear('b.fnt');
  const late = loader.load('a.txt', { group: 'Bag' });
  // The entry leaves the map while its file is still on the way. When the file arrives, `fill` no
  // longer finds its entry there, returns null and keeps nothing.
  loader.clearGroup('Bag');
  expect(await late).toBe(null);
  expect(loader.loaded()).toEqual([]);
});

test('pictures come from the atlas that holds them, which goes when nobody owns one any more', async () => {
  freshStage();
  const asked = serveFiles({ ...gg, 'other.txt': '' });
  addresses.setAtlases({ 'res/atlas/ui/gg.atlas': Object.keys(atlas.frames) });
  // Both lie in one atlas, so two requests at the same time fetch the atlas and its image once.
  const [a, b] = await Promise.all([pictures.request('ui/gg/a.png', 'Bag'), pictures.request('ui/gg/b.png', 'Shop')]);
  expect(asked).toEqual(['res/atlas/ui/gg.atlas', 'res/atlas/ui/gg.webp']);
  expect([a!.width, a!.height, b!.width, b!.height]).toEqual([20, 10, 40, 30]);
  expect([b!.trim!.x, b!.trim!.width, b!.defaultBorders!.bottom]).toEqual([5, 20, 7]);
  expect(pictures.get('ui/gg/a.png')).toBe(a);
  await loader.load('res/atlas/ui/gg.atlas', { group: 'Bag' });
  pictures.release('Bag');
  loader.clearGroup('Bag');
  // Ends at once what nobody uses, but `Shop` still owns `b`, and that keeps the whole atlas, `a`
  // included.
  loader.dropUnused();
  expect(a!.destroyed).toBe(false);
  const { source } = a!;
  pictures.release('Shop', 'ui/gg/b.png');
  // Without an owner the atlas stays for `Shared.keepUnused`, counted from the release: at half of
  // it `b` is still there, and 100 past the whole it can go.
  await pass(Shared.keepUnused / 2);
  expect(pictures.get('ui/gg/b.png')).toBe(b);
  await pass(Shared.keepUnused / 2 + 100);
  void pictures.request('single.png', 'Shop');
  expect([a!.destroyed, source.destroyed, pictures.get('ui/gg/a.png')]).toEqual([true, true, null]);
  pictures.release('Shop');
});
