/*
 * Follows two maps through leaving, returning and expiry, with the clock stepped by hand and the
 * list of fetched files as proof of what was read anew.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { clock } from '#engine/clock';
import { serveFiles } from '#engine/load/testFiles';
import { freshStage } from '#engine/testing';
import { resetInstances } from '#mvc/instances';
import { MapModel } from './MapModel';

beforeEach(() => {
  freshStage();
  resetInstances();
});

test('a map that was left goes after ten minutes, unless somebody asks for it again', async () => {
  const file = { orientation: 'orthogonal', width: 2, height: 2, tilewidth: 32, tileheight: 32 };
  const asked = serveFiles({ 'res/map/one.json': file, 'res/map/two.json': file });
  const info = vi.spyOn(console, 'info').mockImplementation(() => {});
  const one = await MapModel.it.getMapData('one');
  const two = await MapModel.it.getMapData('two');
  for (const name of ['one', 'two', 'never loaded']) MapModel.it.exitMap(name);
  expect(await MapModel.it.getMapData('two')).toBe(two);
  // Twenty steps make exactly 600,000 ms, which does not yet exceed the keeping time.
  for (let time = 0; time < 600_000; time += 30_000) clock.step(30_000);
  expect(await MapModel.it.getMapData('one')).toBe(one);
  MapModel.it.exitMap('one');
  // One step more than above, so the sweep finds the map overdue.
  for (let time = 0; time <= 600_000; time += 30_000) clock.step(30_000);
  expect(info).toHaveBeenCalledWith('[sys]', '移除场景数据: one');
  expect(await MapModel.it.getMapData('two')).toBe(two);
  expect(await MapModel.it.getMapData('one')).not.toBe(one);
  // `two` was fetched once: asking for it again after it was left took back its leaving.
  expect(asked).toEqual(['res/map/one.json', 'res/map/two.json', 'res/map/one.json']);
  info.mockRestore();
});
