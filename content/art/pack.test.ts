import { expect, test } from 'vitest';
import { pack } from './pack';

test('lays every rectangle once, inside its page and clear of the others', () => {
  const sizes = Array.from({ length: 300 }, (_, index) => ({
    width: 10 + ((index * 37) % 190),
    height: 8 + ((index * 91) % 120),
  }));
  const pages = pack(sizes, 1024);
  const placed = pages.flatMap(page => page.places.map(place => place.index));
  expect(placed.sort((a, b) => a - b)).toEqual(sizes.map((_, index) => index));
  for (const { width, height, places } of pages) {
    expect(Math.max(width, height)).toBeLessThanOrEqual(1024);
    const boxes = places.map(({ index, x, y }) => ({
      x,
      y,
      right: x + sizes[index].width,
      bottom: y + sizes[index].height,
    }));
    expect(boxes.filter(box => box.right > width || box.bottom > height)).toEqual([]);
    const touching = boxes.filter((a, index) =>
      boxes.slice(index + 1).some(b => a.x < b.right && b.x < a.right && a.y < b.bottom && b.y < a.bottom),
    );
    expect(touching).toEqual([]);
  }
  const used = sizes.reduce((sum, { width, height }) => sum + width * height, 0);
  expect(used / pages.reduce((sum, { width, height }) => sum + width * height, 0)).toBeGreaterThan(0.8);
});
