/*
 * Tests how small images share one texture: first the bare sharing out of rectangles, then what is
 * sent to a fake graphics card, and last how a texture finds its way back to the pixels of its own
 * image. The pages are static and outlive a test, so the tests end their images to leave an empty
 * page behind.
 */
import '../headless';
import type { GlTexture, ImageResource } from 'pixi.js';
import { afterEach, expect, test, vi } from 'vitest';
import { random, randomInt, seedRandom } from '../random';
import { CardImage, pixelsOf } from './CardImage';
import { FreeRoom, type Spot } from './FreeRoom';
import { ImagePage, pageUploader } from './ImagePage';
import { pictures } from './pictures';
import { serveFiles } from './testFiles';

afterEach(() => {
  ImagePage.isUsed = false;
});

test('places never overlap, however they come and go, and little room is lost', () => {
  seedRandom(3);
  const side = 2048;
  const room = new FreeRoom(side, side);
  const taken: Spot[] = [];
  // The comparisons are strict: two spots that merely touch, one ending at x 100 and the other
  // beginning there, don't overlap.
  const overlap = (one: Spot, other: Spot) =>
    one.x < other.x + other.width &&
    other.x < one.x + one.width &&
    one.y < other.y + other.height &&
    other.y < one.y + one.height;
  let fullest = 0;
  for (let round = 0; round < 3000; round++) {
    // Gives back a little less often than it takes, so the page fills up until `take` finds no
    // room and returns null.
    if (taken.length && random() < 0.47) room.giveBack(taken.splice(randomInt(0, taken.length - 1), 1)[0]);
    else {
      const spot = room.take(randomInt(60, 700), randomInt(40, 500));
      if (!spot) continue;
      expect(spot.x + spot.width <= side && spot.y + spot.height <= side).toBe(true);
      expect(taken.some(other => overlap(spot, other))).toBe(false);
      taken.push(spot);
    }
    fullest = Math.max(fullest, taken.reduce((sum, { width, height }) => sum + width * height, 0) / side ** 2);
  }
  expect(fullest).toBeGreaterThan(0.6);
  // `splice(1)` leaves the first spot in the list, so one is still taken during this loop. Only
  // giving back that last one makes the page whole again.
  for (const spot of taken.splice(1)) expect(room.giveBack(spot)).toBe(false);
  expect(room.giveBack(taken[0])).toBe(true);
  expect(room.take(side, side)).not.toBeNull();
});

const picture = (width: number, height: number) => ({ width, height, close: vi.fn() }) as unknown as ImageResource;

test('small images share a texture; the card gets each of them once, and all again when it has lost them', async () => {
  ImagePage.isUsed = true;
  // The third is wider than the 1024 that a page accepts, so it gets a source of its own.
  const [crab, gull, wide] = [picture(300, 200), picture(100, 80), picture(1500, 80)];
  const [one, other, alone] = [crab, gull, wide].map(image => CardImage.of(image, 2, ''));
  expect([one.source === other.source, alone.source === one.source]).toEqual([true, false]);
  const sent: unknown[] = [];
  // The last argument is the image, or the blank bytes that clear a worn spot; `upload` filters
  // out the latter.
  const gl = { texImage2D: () => sent.push('page'), texSubImage2D: (...what: unknown[]) => sent.push(what.at(-1)) };
  const upload = (texture: object) => {
    pageUploader.upload(one.source as ImagePage, texture as GlTexture, gl as unknown as WebGL2RenderingContext);
    return sent.splice(0).filter(what => !(what instanceof Uint8Array));
  };
  // Has no width yet, so the uploader takes it for new and sends everything. It then sets the
  // width, and the next call sends only what is fresh.
  const card = {};
  expect(upload(card)).toEqual(['page', crab, gull]);
  const late = CardImage.of(picture(50, 50), 2, '');
  expect(upload(card)).toEqual([late.resource]);
  other.end();
  expect(upload({})).toEqual(['page', crab, late.resource]);
  for (const image of [one, late, alone]) image.end();
});

test('a picture of a shared texture still knows its own pixels', async () => {
  ImagePage.isUsed = true;
  const image = picture(200, 100);
  const frames = { 'a/b.png': { x: 40, y: 20, width: 60, height: 30 } };
  serveFiles({ 'a.atlas': JSON.stringify({ image: 'a.webp', resolution: 2, frames }), 'a.webp': image as never });
  // Takes the page's corner, 10 pixels and a gap of 4, so the atlas image lies at x 14. `pixelsOf`
  // must take that off again: 54 - 14 = 40.
  const first = CardImage.of(picture(10, 10), 2, '');
  await pictures.request('a.atlas', 'test');
  const texture = pictures.get('a/b.png')!;
  expect([texture.width, texture.height, texture.source === first.source]).toEqual([30, 15, true]);
  expect(pixelsOf(texture)).toEqual({ image, left: 40, top: 20 });
  first.end();
});
