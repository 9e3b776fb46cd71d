import '#engine/headless';

import { expect, test } from 'vitest';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { RefLoader } from '#frame/tables/RefLoader';
import { TimeUtil } from '#frame/util/TimeUtil';
import { ExpireTimerProxy } from '#frame/values/ExpireTimerProxy';
import { InsProxy } from '#instance/ins/InsProxy';
import { ItemProxy } from '#items/item/ItemProxy';
import { CmdCode } from '#net/CmdCode';
import { ArenaProxy } from '#pvp/arena/ArenaProxy';
import { allTables } from '../../content/tables/all';
import { startLocalGame } from './LocalGame';

test('a match comes with its place, its end changes the season, and each phase is told when it begins', async () => {
  const proxies = [ExpireTimerProxy, ItemProxy, InsProxy, ArenaProxy];
  const { client, game } = await startLocalGame({ proxies, date: '2026-01-01T08:00+08:00' }); // in the midst of a season
  RefLoader.it.put(allTables());
  for (const command of ['openAllFunc', 'crew']) game.backend.command(command);
  const arena = ArenaProxy.re;
  arena.aPoint = { x: 1, y: 1, dir: 0 };
  await client.finish(arena.sendArenaMatch());
  expect([arena.aPoint, InsProxy.re.insData?.refId, arena.matchData?.target.nickname]).toEqual([
    null,
    3401,
    expect.any(String),
  ]);
  const { score } = arena.arenaVO!;
  await client.finish(arena.sendArenaLeave());
  const [[outcome]] = client.toldOf(CmdCode.ArenaLeave);
  expect(outcome).toMatchObject({ win: false, oldScore: score, reward: [] }); // points are told by the purse
  expect([arena.arenaVO!.win, ItemProxy.re.getCount(EItemRefId.ArenaScore)]).toEqual([0, 10]);

  const { endRankTime } = arena.arenaVO!.state!;
  client.told.length = 0;
  game.backend.command('clock', new Date(endRankTime - 1500));
  await client.pass(3000);
  expect(TimeUtil.serverTime).toBeGreaterThan(endRankTime);
  expect(client.toldOf(CmdCode.ArenaStatueBc)).toEqual([[undefined, 'Arena.endRankTime']]);
  expect(arena.arenaVO!.preEnd).toBe(true);
});
