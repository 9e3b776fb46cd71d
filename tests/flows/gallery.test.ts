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
  const player = await openGame({ server, page: 'gallery.html' });
  const names = await player.page.evaluate(() => globalThis.gallery);
  const isScene = (entry: string) => entry.startsWith('ui/');
  const album = new Album('tests/pictures/scenes');
  const scenes = album.choose(names.filter(isScene));
  const others = isForFew ? [] : names.filter(name => !isScene(name));
  expect(scenes.length + others.length).toBeGreaterThan(0);
  const faults: string[] = [];
  const tell = (name: string, found: string[]) => void faults.push(...found.map(fault => `${name} ${fault}`));
  // Bare scenes share a page; entries with code of their own change more than the stage.
  if (scenes.length) {
    await goTo(player, server, 'gallery.html', { entry: scenes[0] });
    await player.page.waitForFunction(() => globalThis.showScene);
  }
  const judged: Promise<void>[] = [];
  for (const name of scenes) {
    const picture = await player.page.evaluate(next => globalThis.showScene(next), name);
    tell(name, player.errors.splice(0));
    judged.push(album.judge(name, picture).then(found => tell(name, found)));
  }
  await Promise.all(judged);
  for (const name of others) {
    await goTo(player, server, 'gallery.html', { entry: name });
    tell(name, await look(player, name));
  }
  expect(faults).toEqual([]);
});

/** What is wrong with an entry. Its picture is kept in `screenshots/gallery/`. */
async function look(player: Player, entry: string): Promise<string[]> {
  const stands = await player.page.waitForFunction(name => globalThis.shown === name, entry).catch(() => null);
  if (stands) await player.idle();
  const { entropy } = await sharp(await player.shot(`gallery/${entry.replace(/[^\w -]/g, '')}`)).stats();
  return [...player.errors.splice(0), ...(stands ? [] : ['is not shown']), ...(entropy ? [] : ['is an empty picture'])];
}

test('who chooses a window sees it in the game, and again after a reload, with the same tab', async () => {
  const player = await openGame({ page: 'gallery.html' });
  const { page } = player;
  const seeGuild = () => page.waitForFunction(() => globalThis.game?.windows().at(-1) === 'GuildInfoMain');
  await page.getByRole('link', { name: 'GuildInfoMain', exact: true }).click();
  await seeGuild();
  await player.tap('成员');
  await page.waitForURL(/#GuildInfoMain\/1$/);
  await page.reload();
  await seeGuild();
  await player.see('lblContribute');
});
