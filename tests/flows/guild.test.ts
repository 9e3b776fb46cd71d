import { expect, test } from 'vitest';
import { openGame } from '../browser';
import { closeAll, enter } from './enter';

test('one tap leads to a guild, whose hall is full of members; whoever is sent away stands on his island again', async () => {
  const player = await openGame();
  await enter(player);
  await player.backend('level', '16');
  await player.backend('addItem', '1_101_500');
  await closeAll(player);
  const top = async () => (await player.windows()).at(-1);

  await player.tap('fn#102');
  await player.tap('fn#4900');
  await player.shot('guilds');
  await player.tap('btnRandom');
  await player.page.waitForFunction(() => game.windows().at(-1) === 'InsMainView' && game.find('船匠'));
  await player.shot('guild hall');

  await player.tap('进入');
  expect(await top()).toBe('GuildBuildMain');
  await player.tap('btnBuild');
  await player.page.waitForFunction(() => game.texts().some(text => text.includes('添钻石，船团经验+40')));
  await player.shot('guild yard');
  await player.tap('科技');
  await player.tap('btnUpgrade');
  await player.page.waitForFunction(() => game.texts().includes('1/60'));
  await player.tap('btnClose');

  await player.backend('guildRole', '2');
  await player.page.evaluate(async () => (await game.aids()).showWindow('GuildInfoMain'));
  await player.tap('成员');
  await player.shot('guild members');
  await player.backend('guildKick');
  await player.page.waitForFunction(
    () => !game.windows().some(name => name.startsWith('Guild') || name === 'InsMainView'),
  );
  await closeAll(player);
  await player.tap('fn#1900');
  await player.tap('系统邮件');
  await player.see('你已离开船团');
});
