import { expect, test } from 'vitest';
import { answers } from '../../backend/captains/lines';
import { openGame } from '../browser';
import { closeAll, enter } from './enter';

/** What captains say to a greeting, without names and faces. */
const greetings = answers
  .find(({ about }) => about.test('你好'))!
  .lines.map(line => line.split(/\{0\}|#\d+#/).reduce((one, other) => (other.length > one.length ? other : one)));

test('somebody answers in private; the talk is found again after a reload, but not by the next player', async () => {
  const player = await openGame();
  await enter(player);
  await player.backend('level', '20');
  await closeAll(player);
  await player.backend('hear', '<b>谁</b>在？{eventId=5}');
  await player.tap('uiChat');
  expect(await player.texts()).toContain('<b>谁</b>在？{eventId=5}');
  await player.shot('chat');

  await player.tap('uiHead'); // of whoever has spoken last
  await player.tap('私聊');
  await player.tap('lblNum'); // it stands in the field's frame, which all belongs to the field
  const phone = await player.page.context().newCDPSession(player.page);
  await phone.send('Input.imeSetComposition', { text: '你好', selectionStart: 2, selectionEnd: 2 }); // not yet settled
  await player.tap('btnSend');
  expect(await player.texts()).toContain('你好');
  await player.page.keyboard.type('qwe'); // at a computer one writes on; elsewhere these are developers' keys
  expect(await player.text('input')).toBe('qwe');
  const isAnswer = (text: string) => greetings.some(greeting => text.includes(greeting));
  await expect.poll(async () => (await player.texts()).some(isAnswer)).toBe(true);
  const talk = await player.texts();
  await player.shot('talk');

  await player.page.reload();
  await enter(player, 'anne', 'btnLogin');
  await closeAll(player);
  await player.tap('uiChat');
  await player.tap('私聊');
  expect((await player.texts()).filter(text => talk.includes(text))).toContain('你好');

  await player.page.reload();
  await enter(player, 'bob');
  await closeAll(player);
  await player.tap('uiChat');
  await player.tap('私聊');
  expect(await player.texts()).not.toContain('你好');
});
