import { expect, test } from 'vitest';
import { openGame } from '../browser';
import { closeAll, enter, goBack } from './enter';

test('a pass is taken level by level, bought and taken at once; a letter asked of a friend is taken in private', async () => {
  const player = await openGame();
  await enter(player);
  await player.backend('level', 45);
  await player.backend('activity', { activityId: 'CollectWord', activityType: 11 });
  await player.backend('friends', 1);
  await player.backend('teamJoin'); // whoever has no team gets letters from captains that look for him, too
  await closeAll(player);

  await player.tap('fn#800');
  await player.tap('btnNormaReward'); // all levels in sight wait
  await expect.poll(() => player.windows()).toContain('RewardDialog');
  await closeAll(player);
  await player.tap('fn#800');
  await player.tap('btnUnlockSenior');
  await expect.poll(() => player.texts()).toContain('已解锁');
  await player.tap('btnOkeReward');
  await expect.poll(() => player.windows()).toContain('RewardDialog');
  await closeAll(player);

  await player.tap('fn#4000');
  await player.tap('fn#4005');
  await player.tap('前往交换');
  await player.tap('btnReq');
  await player.hear('发送成功', () => player.tap('btn'));
  await goBack(player);
  await player.backend('clock', 60_000);
  await player.tap('uiChat');
  await player.tap('私聊');
  await player.tap('收下');
  await expect.poll(() => player.windows()).toContain('RewardDialog');
  await player.shot('letter-taken');
});
