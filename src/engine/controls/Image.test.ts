import '../headless';
import { NineSliceSprite, type Sprite } from 'pixi.js';
import { expect, test, vi } from 'vitest';
import { loader } from '../load/Loader';
import { pictures } from '../load/pictures';
import { serveFiles } from '../load/testFiles';
import { logger } from '../log';
import { freshStage, pass } from '../testing';
import { Image } from './Image';

const atlas = {
  image: 'a.webp',
  resolution: 1,
  frames: {
    plain: { x: 0, y: 0, width: 40, height: 20 },
    frame: { x: 0, y: 30, width: 40, height: 20, slice: [4, 5, 6, 7] },
  },
};

test('takes the picture’s size unless it has its own, and keeps the edges of one that is stretched', async () => {
  const stage = freshStage();
  serveFiles({ 'x.atlas': atlas, 'a.webp': { width: 64, height: 64 }, 'late.png': { width: 10, height: 10 } });
  await loader.load('x.atlas');
  const image = Object.assign(new Image(), { right: 0, skin: 'plain' });
  stage.addChild(image);
  expect([image.width, image.height, image.x]).toEqual([40, 20, 680]);
  expect([image.children.length, image.visualBounds.maxX]).toEqual([0, 40]);
  image.skin = 'frame';
  image.width = 100;
  const drawing = image.children[0] as NineSliceSprite;
  expect(drawing).toBeInstanceOf(NineSliceSprite);
  expect([drawing.width, drawing.height, drawing.rightWidth, image.x]).toEqual([100, 20, 6, 620]);
  image.slice = '1,2,3,4';
  expect(drawing.bottomHeight).toBe(4);
  image.skin = 'late.png';
  expect(image.texture).toBe(pictures.get('frame'));
  await pass();
  expect([image.width, image.height, image.children.length]).toEqual([100, 10, 1]);
  image.skin = '';
  expect([image.children.length, image.height]).toEqual([0, 0]);
  loader.clear('x.atlas');
});

test('a hollow picture has its edges and corners where the whole one has them, and owns its cuts alone', async () => {
  const stage = freshStage();
  serveFiles({ 'x.atlas': atlas, 'a.webp': { width: 64, height: 64 } });
  await loader.load('x.atlas');
  const image = stage.addChild(Object.assign(new Image(), { hollow: true, skin: 'frame' }).size(100, 60));
  const places = () => image.children[0].children.map(part => [part.x, part.y, part.width, part.height]);
  const parts = places();
  expect(parts.length).toBe(8);
  expect([parts[0], parts[1], parts[4], parts[7]]).toEqual([
    [0, 0, 4, 5],
    [4, 0, 90, 5],
    [94, 5, 6, 48],
    [94, 53, 6, 7],
  ]);
  const [part] = image.children[0].children as Sprite[];
  const { texture } = part;
  image.width = 200;
  expect([part.texture === texture, places()[1]]).toEqual([true, [4, 0, 190, 5]]);
  image.destroy();
  expect([texture.destroyed, pictures.get('frame')?.destroyed]).toEqual([true, false]);
  loader.clear('x.atlas');
});

test('ignores what arrives for another skin or a destroyed node, tells of failures, and owns nothing in the end', async () => {
  freshStage();
  const warn = vi.spyOn(logger, 'warn').mockImplementation(() => {});
  serveFiles({ 'a.png': { width: 1, height: 1 }, 'b.png': { width: 2, height: 2 } });
  const images = [new Image(), new Image(), new Image()];
  const told: string[] = [];
  for (const [index, image] of images.entries())
    for (const event of ['loaded', 'failed']) image.on(event as 'added', () => told.push(`${index} ${event}`));
  images[0].skin = 'a.png';
  images[0].skin = 'b.png';
  images[1].skin = 'gone.png';
  images[2].skin = 'a.png';
  images[2].destroy();
  await pass(400);
  expect(told).toEqual(['0 loaded', '1 failed']);
  expect(images[0].width).toBe(2);
  images[0].destroy();
  images[1].destroy();
  images[1].skin = 'b.png'; // an answer that came too late
  expect(loader.loaded()).toEqual([]);
  warn.mockRestore();
});
