import { expect, onTestFinished, test } from 'vitest';
import { openGame } from '../browser';
import { GameServer } from '../GameServer';
import { enter, logIn, setSail } from './enter';

test('the notice of the day opens by itself for those who come back, once, and at the button', async () => {
  const player = await openGame();
  const { page } = player;
  await enter(player); // nobody keeps a new player from the sea
  await page.reload();
  await logIn(player);
  expect(await player.windows()).toEqual(['LoginMain', 'NoticeMediator']);
  await page.reload();
  await logIn(player);
  expect(await player.windows()).toEqual(['LoginMain']);

  await player.tap('btnNotice');
  expect(await player.texts()).toContain('橘帆起航');
  await player.shot('notice');
  await player.tap('本周活动');
  expect((await player.see('htmlNotice')).text).toContain('群岛争霸');
  await player.tap('cbNo');
  await player.tapAt(360, 1240); // beside it
  await page.waitForFunction(() => game.windows().length === 1);

  // He wants to be told in the game as well.
  await setSail(player);
  for (const title of ['今日天气', '港口来信']) {
    await expect.poll(() => player.texts()).toContain(title);
    await player.tap('imgAlrRead');
  }
});

test('news roll over everybody’s screen until they leave', async () => {
  const server = await GameServer.start();
  onTestFinished(() => server.close());
  const player = await openGame({ server });
  await enter(player);
  await player.backend('sendRollNotice', "<font color='#ffd23f'>起风了</font>，请收好缆绳");
  await expect.poll(() => player.texts()).toContain('起风了，请收好缆绳');
  await player.page.waitForFunction(() => game.find('html')!.x < 300);
  await player.shot('notice-roll');

  const other = await openGame({ server });
  await enter(other, 'anne', 'btnLogin');
  await expect.poll(() => other.texts()).toContain('起风了，请收好缆绳');
  await player.tap('btnConfirm'); // the account is in use on another device
  await player.see('username');
  expect(await player.find('noticeRoll')).toBeNull();
});
