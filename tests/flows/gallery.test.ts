import sharp from 'sharp';
import { expect, test } from 'vitest';
import { GameServer, openGame } from '../browser';

test('every entry of the gallery shows itself without an error', { timeout: 300_000 }, async () => {
  const server = await GameServer.start();
  try {
    const list = await openGame({ server, page: 'gallery.html' });
    const names = await list.page.evaluate(() => globalThis.gallery);
    expect(names.length).toBeGreaterThan(0);
    for (const entry of names) {
      const player = await openGame({ server, page: 'gallery.html', query: { entry } });
      await player.page.waitForFunction(() => globalThis.shown);
      await player.idle();
      const { entropy } = await sharp(await player.shot(`gallery/${entry.replace(/[^\w -]/g, '')}`)).stats();
      expect.soft(entropy, `${entry} is an empty picture`).toBeGreaterThan(0);
      expect.soft(player.errors.splice(0), entry).toEqual([]);
      await player.page.close();
    }
  } finally {
    server.close();
  }
});
