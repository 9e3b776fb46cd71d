/*
 * Takes and gives back spots on one 512 by 512 page in a random but seeded order, checking each
 * new spot against those still held. At the end everything is given back, and the page must again
 * have room for a spot of its full size.
 */
import '../headless';
import { expect, test } from 'vitest';
import { random, randomInt, seedRandom } from '../random';
import { type Spot, TextPage } from './TextPage';

test('spots on a page never overlap, however they come and go', () => {
  seedRandom(3);
  const page = new TextPage(512, 512);
  const taken: Spot[] = [];
  const overlap = (one: Spot, other: Spot) =>
    one.x < other.x + other.width &&
    other.x < one.x + one.width &&
    one.y < other.y + other.height &&
    other.y < one.y + one.height;
  let refused = 0;
  for (let round = 0; round < 2000; round++) {
    if (taken.length && random() < 0.45) page.giveBack(taken.splice(randomInt(0, taken.length - 1), 1)[0]);
    else {
      const [width, height] = [randomInt(1, 8) * 32, randomInt(3, 6) * 8];
      const spot = page.take(width, height);
      refused += spot ? 0 : 1;
      if (!spot) continue;
      expect(
        spot.width >= width && spot.height === height && spot.x + spot.width <= 512 && spot.y + height <= 512,
      ).toBe(true);
      expect(taken.some(other => overlap(spot, other))).toBe(false);
      taken.push(spot);
    }
  }
  // Without a refusal the page was never full, and the tight cases went untested.
  expect(refused).toBeGreaterThan(0);
  // `splice(1)` leaves one spot in `taken`: giving back answers true only when nothing else is
  // held.
  for (const spot of taken.splice(1)) expect(page.giveBack(spot)).toBe(false);
  expect(page.giveBack(taken[0])).toBe(true);
  expect(page.take(512, 512)).not.toBeNull();
});
