import { expect, test } from 'vitest';
import { openGame } from '../browser';
import { closeAll, enter } from './enter';

test('all letters are emptied by one tap; a look that came along is worn; the ranks lead to other captains', async () => {
  const player = await openGame();
  await enter(player);
  await player.backend('level', '16');
  const crown = 8000023;
  await player.backend('addMail', `1_${crown}_1`);
  const top = async () => (await player.windows()).at(-1);
  await closeAll(player);

  await player.tap('fn#1900');
  await player.shot('letters');
  await player.tap('btnReward');
  expect(await top()).toBe('RewardDialog');
  await player.tapAt(360, 1262);
  await player.tap('btnClose');

  await player.tapAt(64, 70);
  await player.shot('captain');
  await player.tap('btnPersonality');
  await player.tap('头像框');
  await player.tap('王冠框');
  for (const act of ['激活', '穿戴']) {
    expect(await player.text('btnActivity')).toBe(act);
    await player.tap('btnActivity');
  }
  expect(await player.see('imgWear')).toBeTruthy();
  await player.shot('frames');
  await player.tap('btnClose');
  await player.tap('btnClose');

  await player.tap('fn#1800');
  await player.shot('ranks');
  await player.tap('uiTop1');
  await player.tap('查看');
  expect(await top()).toBe('PlayerOtherInfoDialog');
  await player.shot('card');
});
