import '#engine/headless';

import { expect, test, vi } from 'vitest';
import { DActivityProxy } from '#activity/delivery/DActivityProxy';
import { LevelRewardProxy } from '#activity/levelReward/LevelRewardProxy';
import { RefLoader } from '#frame/tables/RefLoader';
import { UIUtil } from '#frame/ui/UIUtil';
import { ExpireTimerProxy } from '#frame/values/ExpireTimerProxy';
import { C_Player } from '#player/player/PlayerVO';
import { allTables } from '../../content/tables/all';
import { startLocalGame } from './LocalGame';

test('each level on the list pays once, and not before it is reached', async () => {
  RefLoader.it.put(allTables());
  const dialog = vi.spyOn(UIUtil, 'showRewardGetTip').mockReturnValue();
  const { client, game } = await startLocalGame({ proxies: [ExpireTimerProxy, DActivityProxy, LevelRewardProxy] });
  const { re } = LevelRewardProxy;
  const { activityId } = re.getActivityVO()!;
  C_Player.level = 1; // nobody reads the player's record here
  const take = (level: number) => client.finish(re.sendLevelRewardGet(activityId, level));
  expect(re.isAllRed()).toBe(false);
  await expect(take(10)).rejects.toEqual(expect.any(Number));
  game.backend.command('level', '16');
  C_Player.level = 16;
  expect(re.isAllRed()).toBe(true);
  await take(10);
  await take(15);
  await expect(take(15)).rejects.toEqual(expect.any(Number));
  expect([re.getRefIds(), re.isAllRed(), dialog.mock.calls.length]).toEqual([[10, 15], false, 2]);
});
