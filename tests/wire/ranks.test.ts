import '#engine/headless';

import { expect, test, vi } from 'vitest';
import { EFnId } from '#frame/enums/EFnId';
import { RefLoader } from '#frame/tables/RefLoader';
import { UIUtil } from '#frame/ui/UIUtil';
import { net } from '#protocol';
import { RankProxy } from '#social/rank/RankProxy';
import { allTables } from '../../content/tables/all';
import { startLocalGame } from './LocalGame';

const { rank_power, rank_lv } = net.CmdRankType;

test('ranks come in pages, of one server and of all, with the player in them; what firsts have won is for all', async () => {
  const dialog = vi.spyOn(UIUtil, 'showRewardGetTip').mockReturnValue();
  const { client, game } = await startLocalGame({ proxies: [RankProxy] });
  RefLoader.it.put(allTables());
  const { re } = RankProxy;
  game.backend.command('level', '30');
  for (const page of [1, 2, 3]) await client.finish(re.sendRankInfo(rank_lv, page));
  const own = re.getRankVo(rank_lv);
  expect(own.rankInfos).toHaveLength(60);
  const levels = own.rankInfos.map(({ playerScore }) => playerScore);
  expect(levels).toEqual([...levels].sort((one, other) => other - one));
  expect(own.myRank!.myScore).toBe(30);
  expect(new Set(own.rankInfos.map(({ serverId }) => serverId))).toEqual(new Set([1]));

  await client.finish(re.sendRemoteSystemRankInfo(rank_power, 1));
  const all = re.getRankVo(rank_power, true)!;
  expect(all.totalSize).toBeGreaterThan(own.totalSize);
  expect(new Set(all.rankInfos.map(({ serverId }) => serverId)).size).toBeGreaterThan(1);

  const tower = re.getKFActRankVo(EFnId.Tower);
  await client.finish(re.sendFuncRankInfo(EFnId.Tower, 1));
  expect([tower.isKF, tower.rankInfos.length]).toEqual([true, 20]);
  await expect(client.finish(re.sendFuncRankInfo(EFnId.Bag, 1))).rejects.toEqual(expect.any(Number));

  await client.finish(re.sendRankFirstPassInfo(rank_power));
  const refId = allTables().RankFirstPassRef!.find(({ rankType }) => rankType === rank_power)!.refId;
  expect([re.getFirstPass(rank_power, refId)?.playerId, re.isRewardId(rank_power, refId)]).toEqual([
    expect.any(Number),
    false,
  ]);
  await client.finish(re.sendRankFirstPassReward(rank_power));
  expect([re.isRewardId(rank_power, refId), dialog.mock.calls.length]).toEqual([true, 1]);
  await expect(client.finish(re.sendRankFirstPassReward(rank_power))).rejects.toThrow();

  const isDue = () =>
    allTables().RankFirstPassRef!.some(
      ({ rankType, refId }) => re.isFirstPassDue(rankType, refId) && rankType === rank_power,
    );
  expect(isDue()).toBe(false);
  game.skip(10 * 24 * 3_600_000);
  await client.pass(1000);
  expect(isDue(), 'others got on').toBe(true);
});
