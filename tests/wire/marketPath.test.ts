import '#engine/headless';

import { expect, test, vi } from 'vitest';
import { DActivityProxy } from '#activity/delivery/DActivityProxy';
import { MarketProxy } from '#activity/market/MarketProxy';
import { ConditionType } from '#frame/enums/ConditionType';
import { EMarketType } from '#frame/enums/shared';
import { RefLoader } from '#frame/tables/RefLoader';
import { UIUtil } from '#frame/ui/UIUtil';
import { ExpireTimerProxy } from '#frame/values/ExpireTimerProxy';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import { net } from '#protocol';
import { Context } from '../../backend/Context';
import { Post } from '../../backend/Post';
import { progress, reach } from '../../backend/progress';
import { TestGame } from '../../backend/testing';
import { allTables } from '../../content/tables/all';
import { startLocalGame } from './LocalGame';

const day = 24 * 3_600_000;

test('the way is walked stall by stall to its end, and the last one is paid for', async () => {
  RefLoader.it.put(allTables());
  vi.spyOn(UIUtil, 'showRewardGetTip').mockReturnValue();
  const { client, game } = await startLocalGame({ proxies: [ExpireTimerProxy, DActivityProxy, MarketProxy] });
  const { re } = MarketProxy;
  expect(re.isOpen()).toBe(false);
  game.skip(day);
  await client.pass(1000);
  const { activityId } = re.getActivity()!;
  expect([re.isOpen(), re.pageList, re.getCurId(1), re.pageRefHasRp(1)]).toEqual([true, [1, 2], 101, true]);
  const gain = (refId: number) => client.finish(re.sendMarketGain(activityId, refId));
  await expect(gain(102)).rejects.toEqual(expect.any(Number)); // not before the first
  game.backend.command('addItem', '1_111_1000#1_101_1000');
  const { world } = game.backend;
  const own = new Context(world, world.everybody()[0], new Post());
  for (const page of re.pageList)
    for (const row of re.getRefsByPage(page)) {
      if (row.type === EMarketType.Task) {
        await expect(gain(row.refId)).rejects.toEqual(expect.any(Number));
        const [type, count] = row.condition!.split('_').map(Number);
        if (type === ConditionType.Level || type === ConditionType.Floor) reach(own, type, 0, count);
        else progress(own, type, 0, count);
      }
      if (row.type === EMarketType.Pay) {
        await expect(gain(row.refId)).rejects.toEqual(expect.any(Number));
        game.backend.command('addItem', '1_1125_100');
        const about = { payType: net.CmdPayType.MarketType, productId: row.productId };
        const wish = { ...about, payChannelId: 1, payAmount: '6', buyNum: 1, payCurrency: '' };
        const { gameOrderId } = await client.finish(NetMgr.it.send(CmdCode.GetGameOrderId, wish));
        await client.finish(NetMgr.it.send(CmdCode.PayToken, { ...about, gameOrderId }));
      } else await gain(row.refId);
    }
  expect(re.pageList.map(page => re.pageRefsFinish(page))).toEqual([true, true]);
  await expect(gain(101)).rejects.toEqual(expect.any(Number));
});

test('while the market is closed, what players do is counted as ever', async () => {
  const game = new TestGame();
  const player = await game.enter();
  game.backend.command('activity', { activityId: 'Market', isOpen: false });
  game.backend.command('level', 30);
  expect(player.heard(CmdCode.MarketTaskUpdateBc)).toEqual([]);
});
