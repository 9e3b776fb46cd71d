import '#engine/headless';

import { expect, test, vi } from 'vitest';
import { random, randomInt, randomOf, seedRandom } from '#engine/random';
import { AppFacade } from '#frame/AppFacade';
import { EFnId } from '#frame/enums/EFnId';
import { services } from '#frame/services';
import { RefLoader } from '#frame/tables/RefLoader';
import { ExpireTimerProxy } from '#frame/values/ExpireTimerProxy';
import { GuildGroupBuyProxy } from '#guild/groupBuy/GuildGroupBuyProxy';
import { EModifyType } from '#guild/guild/enums';
import { GuildProxy } from '#guild/guild/GuildProxy';
import { RPGuildCtrl } from '#guild/guild/RPGuildCtrl';
import { InsProxy } from '#instance/ins/InsProxy';
import { ItemProxy } from '#items/item/ItemProxy';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import { FnMgr } from '#player/fn/FnMgr';
import { FnProxy } from '#player/fn/FnProxy';
import { PlayerProxy } from '#player/player/PlayerProxy';
import { C_Player } from '#player/player/PlayerVO';
import { RPMgr } from '#player/redpoint/RPMgr';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { net } from '#protocol';
import { describeInfo } from '../../backend/guild/guild';
import { membershipOf } from '../../backend/guild/guilds';
import type { TestPlayer } from '../../backend/testing';
import { allTables } from '../../content/tables/all';
import { seeds } from '../seeds';
import { startLocalGame } from './LocalGame';

const { PRESIDENT, VICE_PRESIDENT, ELITE } = net.CmdMemberType;
const wishes = { name: '海风船团', declaration: '', autoApply: false, badgeRefId: 1, baseMapRefId: 1 };
const rich = '1_101_99999#1_111_99999#1_104_999999';

async function start() {
  const { client, game } = await startLocalGame({ proxies: [PlayerProxy, InsProxy, GuildProxy] });
  RefLoader.it.put(allTables());
  C_Player.playerId = services.player.playerId();
  const { re } = GuildProxy;
  NetMgr.it.on(CmdCode.HourRefreshBc, null, ({ hour }) => hour || re.dealOClock());
  const { world } = game.backend;
  const bob = await game.enter('bob');
  const carl = await game.enter('carl');
  for (const { id } of world.everybody()) {
    game.backend.command(`openAllFunc@${id}`);
    game.backend.command(`addItem@${id}`, rich);
  }
  return { client, game, world, others: [bob, carl], re, own: C_Player.playerId };
}

type Started = Awaited<ReturnType<typeof start>>;

/** What somebody hears of the guild as time passes; names, flags and the open door are asked for with the page. */
const known = (info: net.CmdGuildInfoVO | undefined) => {
  if (!info) return null;
  const { guild, presidentName, guildExp, dailyGuildExp, bulletin } = info.guild;
  const { guildId, level, memberCount, declaration } = guild;
  return {
    guildId,
    level,
    memberCount,
    declaration,
    presidentName,
    guildExp,
    dailyGuildExp,
    bulletin,
    type: info.type,
  };
};

/** Whatever guilds offer, in any order, as often refused as not. */
function deedsOf({ re, game, own, world, others, client }: Started): [chance: number, () => unknown][] {
  const somebody = () => randomOf([own, ...others.map(({ playerId }) => playerId), randomOf(captains())]);
  const captains = () => {
    const { guildId } = membershipOf(world, own) ?? { guildId: 1 };
    const { members } = world.part('guilds', { members: {} as Record<number, { guildId: number }> });
    return Object.keys(members).flatMap(id => (members[Number(id)].guildId === guildId ? Number(id) : []));
  };
  const guild = () => randomInt(1, 12);
  const name = () => `船${randomInt(1, 999)}`;
  const role = () => randomInt(1, 3);
  const ask = (request: Promise<unknown>) => void request.catch(() => {});
  const other = (deed: (player: TestPlayer) => unknown) => deed(randomOf(others));
  return [
    [8, () => ask(re.sendGuildApply(random() < 0.5 ? undefined : guild()))],
    [3, () => ask(re.sendGuildCreate(name(), '', random() < 0.7, 1, 1))],
    [3, () => ask(re.sendGuildExit(random() < 0.5))],
    [6, () => ask(re.sendGuildNominate(somebody(), role()))],
    [6, () => ask(re.sendGuildKickMember(somebody()))],
    [6, () => ask(re.sendGuildProcessApply(role(), somebody()))],
    [4, () => ask(re.sendGuildConstruct(role()))],
    [4, () => ask(re.sendGuildInfo())],
    [4, () => ask(re.sendGuildMemberList())],
    [2, () => ask(re.sendGuildCancelApply(guild()))],
    [3, () => ask(re.sendGuildChangeBaseInfo(randomInt(1, 6), randomOf(['true', 'false', '1', name()])))],
    [
      12,
      () => other(each => each.refusal(CmdCode.GuildApply, { guildId: membershipOf(world, own)?.guildId ?? guild() })),
    ],
    [3, () => other(each => each.refusal(CmdCode.GuildExit, { disband: random() < 0.3 }))],
    [6, () => other(each => each.refusal(CmdCode.GuildNominate, { targetId: somebody(), type: role() }))],
    [4, () => other(each => each.refusal(CmdCode.GuildKickMember, { targetPlayerId: somebody() }))],
    [4, () => other(each => each.refusal(CmdCode.GuildProcessApply, { type: role(), targetId: somebody() }))],
    [3, () => other(each => each.refusal(CmdCode.GuildConstruct, { refId: role() }))],
    [
      2,
      () => other(each => each.refusal(CmdCode.GuildChangeBaseInfo, { type: EModifyType.Declaration, param: name() })),
    ],
    [6, () => game.skip(randomInt(1, 90) * 60_000)],
    [4, () => client.wire.cut(randomOf([0, randomInt(1, 300)]))],
    [1, () => game.backend.command(`guildRole@${own}`, role())],
  ];
}

test.each(seeds(10))(
  'in whatever order three players come, go and rise, both sides know the same guild: seed %i',
  async seed => {
    const started = await start();
    const { client, game, world, re, own } = started;
    seedRandom(seed);
    const deeds = deedsOf(started);
    const sum = deeds.reduce((total, [chance]) => total + chance, 0);
    for (let step = 1; step <= 500; step++) {
      let chosen = random() * sum;
      try {
        deeds.find(([chance]) => (chosen -= chance) < 0)?.[1]();
      } catch {} // a command that fits nobody
      await client.pass(randomInt(0, 6) * 50);
      if (step % 50) continue;
      client.wire.heal();
      await client.pass(15_000);
      expect(client.toldOf('GameLogout'), `step ${step}`).toEqual([]);
      const info = re.getGuildInfoVO();
      expect(known(info ? { guild: info.guild, type: info.type } : undefined), `step ${step}`).toEqual(
        known(describeInfo(world, own)),
      );
      expect(C_Player.guild?.guildId ?? 0).toBe(info?.guildId ?? 0);
      checkLeads(world);
    }
    seedRandom();
    expect(game.errors).toEqual([]);
  },
  60_000,
);

/** Every guild has members, and one of them leads it. */
function checkLeads(world: Started['world']) {
  const { guilds, members } = world.part('guilds', {
    guilds: {} as Record<number, object>,
    members: {} as Record<number, { guildId: number; type: number }>,
  });
  const leads = Object.values(members).filter(({ type }) => type === PRESIDENT);
  expect(leads.map(({ guildId }) => guildId).sort()).toEqual(Object.keys(guilds).map(Number).sort());
}

test('whoever rises hears of it when he knows the applicants; a lead that was lent comes back, and nobody is impeached', async () => {
  const { client, game, re, own, others } = await start();
  const [bob, carl] = others;
  const tips = vi.spyOn(services.tips, 'showTextTips').mockImplementation(() => {});
  const { guildInfo } = bob.ask(CmdCode.GuildCreate, { ...wishes, autoApply: true });
  const { guildId } = guildInfo.guild.guild;
  await client.finish(re.sendGuildApply(guildId));
  await client.pass(500);
  expect([re.getGuildInfoVO()?.guildId, C_Player.guild?.guildName, re.isAdmin()]).toEqual([
    guildId,
    wishes.name,
    false,
  ]);
  bob.ask(CmdCode.GuildChangeBaseInfo, { type: EModifyType.FreeAdd, param: 'false' });
  carl.ask(CmdCode.GuildApply, { guildId });
  client.told.length = 0;
  bob.ask(CmdCode.GuildNominate, { targetId: own, type: VICE_PRESIDENT });
  await client.pass(500);
  const names = client.told.map(([name]) => name);
  expect(names).toEqual([CmdCode.GuildApplyList, CmdCode.GuildMemberTypeBc]);
  expect(re.getApplies()).toHaveLength(1);

  bob.ask(CmdCode.GuildNominate, { targetId: own, type: PRESIDENT });
  await client.pass(500);
  await client.finish(re.sendGuildNominate(bob.playerId, VICE_PRESIDENT));
  await client.finish(re.sendGuildNominate(bob.playerId, ELITE)); // the record still names him as its president
  expect([re.isPresident(), tips.mock.lastCall?.[0]]).toEqual([true, '职务任命成功']);
  expect(re.getMemberInfos()!.map(({ baseInfo }) => baseInfo.playerId)).toEqual([own, bob.playerId]);
  await client.finish(re.sendGuildNominate(bob.playerId, PRESIDENT));
  expect([re.isAdmin(), re.getApplies(), tips.mock.lastCall?.[0]]).toEqual([false, [], '禅让成功']);
  expect(game.errors).toEqual([]);
});

test('nothing of a guild that is left calls any more', async () => {
  const { client, game, re, others } = await start();
  vi.spyOn(FnMgr.it, 'isUse').mockReturnValue(true);
  for (const type of [ExpireTimerProxy, FnProxy, ItemProxy, GuildGroupBuyProxy])
    AppFacade.it.registerProxy(new type(type.NAME));
  const marks = new RPGuildCtrl();
  await client.finish(re.sendGuildCreate(wishes.name, '', false, 1, 1));
  others[0].ask(CmdCode.GuildApply, { guildId: re.getGuildInfoVO()!.guildId });
  game.backend.command(`guildExp@${C_Player.playerId}`, 500);
  game.backend.command(`addItem@${C_Player.playerId}`, '1_125_9000');
  marks.start();
  await client.pass(3_000);
  const path = (fnId: EFnId) => RPPathMgr.prePath(fnId);
  const calls = [EFnId.GuildInfo, EFnId.GuildConstruct, EFnId.Guild].map(fnId => RPMgr.isShow(path(fnId)));
  expect(calls).toEqual([true, true, true]);
  await client.finish(re.sendGuildExit(true));
  marks.throttle();
  await client.pass(3_000);
  expect([EFnId.GuildInfo, EFnId.GuildConstruct, EFnId.Guild].filter(fnId => RPMgr.isShow(path(fnId)))).toEqual([]);
  expect(re.getNextCanApplyTime()).toBeGreaterThan(game.backend.world.now());
  marks.stop();
});

test('whoever plays hears how many have bought the pack of many, up to the last one whom it needs', async () => {
  const proxies = [PlayerProxy, InsProxy, ExpireTimerProxy, FnProxy, ItemProxy, GuildProxy, GuildGroupBuyProxy];
  const { client, game } = await startLocalGame({ proxies, date: '2026-01-05T08:00+08:00' });
  RefLoader.it.put(allTables());
  game.backend.command('openAllFunc');
  game.backend.command('guildGather');
  await client.finish(GuildProxy.re.sendGuildInfo());
  const sale = GuildGroupBuyProxy.re;
  for (let day = 0; day < 4 && !sale.isOpen; day++) {
    game.skip(24 * 3_600_000);
    await client.finish(sale.sendGroupBuyInfo());
  }
  expect([sale.isOpen, sale.buyNumber]).toEqual([true, 0]);
  for (let hour = 0; hour < 10; hour++) {
    game.skip(3_600_000);
    await client.pass(500);
  }
  expect(sale.buyNumber).toBe(sale.ref!.needCount);
});
