import '#engine/headless';

import { expect, test } from 'vitest';
import { BusterRankProxy } from '#activity/busterRank/BusterRankProxy';
import { DActivityProxy } from '#activity/delivery/DActivityProxy';
import { ConditionType } from '#frame/enums/ConditionType';
import { EFnId } from '#frame/enums/EFnId';
import { RefLoader } from '#frame/tables/RefLoader';
import { ExpireTimerProxy } from '#frame/values/ExpireTimerProxy';
import { net } from '#protocol';
import { Context } from '../../backend/Context';
import { Post } from '../../backend/Post';
import { progress } from '../../backend/progress';
import { lettersOf } from '../../backend/social/letters';
import { allTables } from '../../content/tables/all';
import { startLocalGame } from './LocalGame';

const { BusterRankPower } = EFnId;
const day = 24 * 3_600_000;

test('a race among those who set sail together: places by page, and a prize by mail when it is over', async () => {
  RefLoader.it.put(allTables());
  const proxies = [ExpireTimerProxy, DActivityProxy, BusterRankProxy];
  const { client, game } = await startLocalGame({ proxies, date: '2026-01-01T08:00+08:00' });
  const { re } = BusterRankProxy;
  const race = re.getActivityVo(BusterRankPower)!;
  expect([re.isOpne(BusterRankPower), re.isOpne(EFnId.BusterRankTower)]).toEqual([true, false]);
  const { type } = re.getConfig(BusterRankPower)!;
  const first = await client.finish(re.sendBusterRankInfo(race.activityId, type));
  const last = await client.finish(re.sendBusterRankInfo(race.activityId, type, 3));
  expect([first.totalSize, first.rankInfos.length, last.rankInfos.length]).toEqual([51, 20, 11]);
  expect(re.getBusterRankInfo(type)).toEqual(first); // later pages don't replace it
  const scores = first.rankInfos.map(({ playerScore }) => playerScore);
  expect(scores).toEqual([...scores].sort((one, other) => other - one));
  await expect(
    client.finish(re.sendBusterRankInfo(race.activityId, net.CmdActivityRankType.Rank_Tower)),
  ).rejects.toEqual(expect.any(Number));

  const { world } = game.backend;
  const [player] = world.everybody();
  const own = new Context(world, player, new Post());
  const prizes = Array.from({ length: 8 }, (_, night) => {
    if (night === 3) progress(own, ConditionType.Recruit, 0, 200); // while the recruits' race is on
    game.skip(day);
    return lettersOf(own)
      .filter(({ refId }) => refId === 7)
      .map(({ text }) => text.join());
  });
  expect(prizes.map(({ length }) => length)).toEqual([0, 0, 0, 0, 1, 1, 1, 1]);
  expect(prizes[4]).toEqual(['招募榜,1']);
  client.leave();
  expect(re.getBusterRankInfo(type)).toBeUndefined(); // the next player has a place of his own
});
