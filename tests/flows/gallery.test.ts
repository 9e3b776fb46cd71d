import sharp from 'sharp';
import { expect, test } from 'vitest';
import { openGame } from '../browser';
import { GameServer } from '../GameServer';

test('every entry of the gallery shows itself without an error', { timeout: 600_000 }, async () => {
  const server = await GameServer.start();
  try {
    const list = await openGame({ server, page: 'gallery.html' });
    const names = await list.page.evaluate(() => globalThis.gallery);
    expect(names.length).toBeGreaterThan(0);
    const faults: string[] = [];
    const lookAtNext = async () => {
      for (let name = names.shift(); name !== undefined; name = names.shift())
        faults.push(...(await look(server, name)).map(fault => `${name}: ${fault}`));
    };
    await Promise.all([lookAtNext(), lookAtNext(), lookAtNext()]);
    expect(faults).toEqual([]);
  } finally {
    await server.close();
  }
});

/** What is wrong with an entry. Its picture is kept in `screenshots/gallery/`. */
async function look(server: GameServer, entry: string): Promise<string[]> {
  const player = await openGame({ server, page: 'gallery.html', query: { entry } });
  const stands = await player.page.waitForFunction(() => globalThis.shown).catch(() => null);
  if (stands) await player.idle();
  const { entropy } = await sharp(await player.shot(`gallery/${entry.replace(/[^\w -]/g, '')}`)).stats();
  await player.page.context().close();
  // A bare scene may hold nothing but what its window fills in.
  const isEmpty = !entropy && !entry.startsWith('ui/');
  return [...player.errors.splice(0), ...(stands ? [] : ['is not shown']), ...(isEmpty ? ['an empty picture'] : [])];
}
