import { afterEach, expect, test } from 'vitest';
import { clock } from '#engine/clock';
import type { MapData } from '../MapData';
import { excursion, Ground } from './Ground';
import { chunkSize } from './GroundChunk';
import type { TileTextureCtrl } from './TileTextureCtrl';

afterEach(() => void (excursion.isOn = false));

/** A long strip of land, each chunk of one tile. */
function strip(length: number) {
  const tile = { gId: 1, tId: 1, offSetX: 0, offSetY: 0, imagewidth: chunkSize, imageheight: chunkSize };
  const size = { width: length * chunkSize, height: chunkSize, tileWidth: chunkSize, tileHeight: chunkSize };
  const mapData = { ...size, numColumnsTile: length, getTile: () => tile, getTileSet: () => ({}) };
  const pictures = { getTexture: () => null, isLoading: () => false };
  return new Ground(mapData as unknown as MapData, pictures as unknown as TileTextureCtrl, [
    { name: 'ground', type: 'tilelayer', data: new Array(length).fill(1) },
  ]);
}

test.each([
  ['a walk ends the ground behind it', false],
  ['an excursion of the camera keeps the ground that it comes back to, and only until then', true],
])('%s', (_, isExcursion) => {
  const ground = strip(20);
  const look = (column: number) => ground.look(column * chunkSize, 0, chunkSize, chunkSize);
  look(0);
  const [first] = ground.children;
  excursion.isOn = isExcursion;
  for (const column of [4, 8, 12]) look(column);
  expect(first.destroyed).toBe(!isExcursion);
  expect(ground.children.length).toBeLessThan(5); // nothing of what lay on the way
  excursion.isOn = false;
  for (const column of [10, 5, 0]) look(column); // it glides
  expect(ground.children.includes(first)).toBe(isExcursion);
  clock.step(5000);
  look(12);
  expect(first.destroyed).toBe(true);
  ground.destroy();
});
