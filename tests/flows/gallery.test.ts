import sharp from 'sharp';
import { expect, onTestFinished, test } from 'vitest';
import { Album, isForFew } from '../Album';
import { goTo, openGame, type Player } from '../browser';
import { GameServer } from '../GameServer';

test('every scene looks as it should, and the gallery shows all else without an error', {
  timeout: 1_800_000,
}, async () => {
  const server = await GameServer.start();
  onTestFinished(() => server.close());
  const list = await openGame({ server, page: 'gallery.html' });
  const names = await list.page.evaluate(() => globalThis.gallery);
  expect(names.length).toBeGreaterThan(0);
  const album = new Album('tests/pictures/scenes');
  const scenes = album.choose(names.filter(isScene));
  const others = isForFew ? [] : names.filter(name => !isScene(name));
  const faults: string[] = [];
  const tell = (name: string, found: string[]) => faults.push(...found.map(fault => `${name} ${fault}`));
  const open = (entry: string) => openGame({ server, page: 'gallery.html', query: { entry } });
  const lookAtScenes = async () => {
    const player = await open(scenes[0]);
    await player.page.waitForFunction(() => globalThis.showScene);
    for (let name = scenes.shift(); name !== undefined; name = scenes.shift()) {
      const picture = await player.page.evaluate(next => globalThis.showScene(next), name);
      tell(name, [...player.errors.splice(0), ...(await album.judge(name, picture))]);
    }
  };
  const lookAtOthers = async () => {
    const player = await open(others[0]);
    for (let name = others.shift(); name !== undefined; name = others.shift()) {
      await goTo(player, server, 'gallery.html', { entry: name });
      tell(name, await look(player, name));
    }
  };
  await Promise.all([scenes.length && lookAtScenes(), ...others.slice(0, 3).map(lookAtOthers)]);
  expect(faults).toEqual([]);
});

/** Bare scenes share a page; entries with code of their own change more than the stage. */
const isScene = (entry: string) => entry.startsWith('ui/');

/** What is wrong with an entry. Its picture is kept in `screenshots/gallery/`. */
async function look(player: Player, entry: string): Promise<string[]> {
  const stands = await player.page.waitForFunction(name => globalThis.shown === name, entry).catch(() => null);
  if (stands) await player.idle();
  const { entropy } = await sharp(await player.shot(`gallery/${entry.replace(/[^\w -]/g, '')}`)).stats();
  return [...player.errors.splice(0), ...(stands ? [] : ['is not shown']), ...(entropy ? [] : ['is an empty picture'])];
}
