import { mkdtemp, readFile, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import sharp from 'sharp';
import { afterAll, expect, test } from 'vitest';
import type { AtlasFile } from '../../src/engine/load/formats';
import { type Picture, writeAtlas } from './atlas';
import { paint, svg } from './drawing';

const out = await mkdtemp(join(tmpdir(), 'atlas-'));
afterAll(() => rm(out, { recursive: true }));

const square = (colour: string, x: number, size: number) =>
  paint(svg(40, 30, `<rect x="${x}" y="4" width="${size}" height="${size}" fill="${colour}"/>`));

test('pictures are found again by what the atlas tells, bleed over their edges, and twins share a place', async () => {
  const pictures: Picture[] = [
    { path: 'ui/x/red.png', data: await square('#ff0000', 6, 20) },
    { path: 'ui/x/red-moved.png', data: await square('#ff0000', 16, 20) },
    { path: 'ui/x/blue.png', data: await square('#0000ff', 0, 10), slice: [4, 4, 4, 4] },
    {
      path: 'ui/x/green.png',
      data: await paint(svg(20, 20, '<rect width="20" height="20" fill="#00ff00"/>'), 1),
      resolution: 1,
    },
  ];
  await writeAtlas(out, 'ui/x', pictures, { quality: 100 });
  const { image, resolution, frames }: AtlasFile = JSON.parse(await readFile(`${out}/res/atlas/ui/x.atlas`, 'utf8'));
  expect(resolution).toBe(2);
  const { x, y, ...red } = frames['ui/x/red.png'];
  expect(red).toEqual({ width: 40, height: 40, full: [80, 60], offset: [12, 8] });
  expect(frames['ui/x/red-moved.png']).toEqual({ ...red, x, y, offset: [32, 8] });
  expect(frames['ui/x/blue.png']).toMatchObject({ width: 80, height: 60, slice: [4, 4, 4, 4] });
  expect(frames['ui/x/green.png']).toMatchObject({ width: 40, height: 40 });

  const { data, info } = await sharp(`${out}/res/atlas/ui/${image}`).raw().toBuffer({ resolveWithObject: true });
  const pixel = (column: number, row: number) => [
    ...data.subarray((row * info.width + column) * 4, (row * info.width + column) * 4 + 4),
  ];
  for (const [column, row] of [
    [x - 2, y - 2],
    [x, y],
    [x + 41, y + 41],
  ]) {
    const [r, g, b, alpha] = pixel(column, row);
    expect(r > 200 && g < 100 && b < 100 && alpha > 240, `${column} ${row}: ${[r, g, b, alpha]}`).toBe(true);
  }
});

test('two pictures of one name are refused', async () => {
  const data = await square('#ff0000', 0, 8);
  await expect(
    writeAtlas(out, 'ui/y', [
      { path: 'a.png', data },
      { path: 'a.png', data },
    ]),
  ).rejects.toThrow('Two pictures');
});
