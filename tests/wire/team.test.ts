import '#engine/headless';

import { expect, test } from 'vitest';
import { RefLoader } from '#frame/tables/RefLoader';
import { ExpireTimerProxy } from '#frame/values/ExpireTimerProxy';
import { TeamProxy } from '#guild/team/TeamProxy';
import { InsProxy } from '#instance/ins/InsProxy';
import { ItemProxy } from '#items/item/ItemProxy';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import { ChatProxy } from '#social/chat/ChatProxy';
import { allTables } from '../../content/tables/all';
import { startLocalGame } from './LocalGame';

test('founding brings the arena and the list of applicants once; handing over the lead takes that away', async () => {
  const proxies = [ExpireTimerProxy, ItemProxy, InsProxy, TeamProxy, ChatProxy];
  const { client, game } = await startLocalGame({ proxies, date: '2026-01-01T08:00+08:00' }); // the arena takes teams
  RefLoader.it.put(allTables());
  game.backend.command('addItem', '1_111_999');
  const team = TeamProxy.re;
  expect([team.team, team.teamPlayer?.canBossTime]).toEqual([null, 300_000]);
  await client.finish(team.sendTeamCreateSet('浪里白条', 3));
  await client.pass(500);
  expect([team.team?.iIsLeader, team.teamArena?.regTime]).toEqual([true, true]);
  const told = client.told.map(([name]) => name);
  expect(told.filter(name => name === CmdCode.TeamArenaInfo || name === CmdCode.TeamApplyList)).toHaveLength(2);

  game.backend.command('teamApply', 2);
  await client.pass(200);
  expect(team.teamMembers).toHaveLength(3);
  await client.finish(team.sendTeamLeaderTransfer(team.teamMembers[1].base.id));
  expect([team.isLeader(), team.applyList]).toEqual([false, []]);
  const lines = () => ChatProxy.re.getChatVOs(net.ChatChannel.Team);
  await client.pass(13_000);
  expect(lines()).not.toEqual([]); // somebody has said hello
  game.backend.command('teamKick');
  await client.pass(200);
  expect([team.team, team.teamArena, lines()]).toEqual([null, null, []]);
});
