import '#engine/headless';

import { expect, onTestFinished, test, vi } from 'vitest';
import { clock } from '#engine/clock';
import { NotifyName } from '#frame/names/NotifyName';
import { services } from '#frame/services';
import { RefLoader } from '#frame/tables/RefLoader';
import { InsProxy } from '#instance/ins/InsProxy';
import { ItemProxy } from '#items/item/ItemProxy';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import { C_Player } from '#player/player/PlayerVO';
import { MatchProxy } from '#pvp/camps/MatchProxy';
import { VarazizazuProxy } from '#pvp/varazizazu/VarazizazuProxy';
import { VuzOzozuzProxy } from '#pvp/vuzOzozuz/VuzOzozuzProxy';
import { WorldBossProxy } from '#pvp/worldBoss/WorldBossProxy';
import { ChatProxy } from '#social/chat/ChatProxy';
import { allTables } from '../../content/tables/all';
import { startLocalGame } from './LocalGame';

/** A Tuesday, on which both battles are fought. */
const evening = '2026-01-06 20:31';
const proxies = [ItemProxy, InsProxy, ChatProxy, WorldBossProxy, MatchProxy, VarazizazuProxy, VuzOzozuzProxy];

async function begin(date = evening) {
  const { client, game } = await startLocalGame({ proxies, date });
  RefLoader.it.put(allTables());
  C_Player.playerId = game.backend.world.everybody()[0].id;
  onTestFinished(() => void (C_Player.playerId = 0));
  const help = (command: string, word: string | number = '') => game.backend.command(command, word);
  for (const [command, word] of [['level', 45], ['openAllFunc'], ['crew', 3]]) help(String(command), word);
  const until = async (what: () => boolean, seconds: number) => {
    for (let waited = 0; !what(); waited++) {
      expect(waited).toBeLessThan(10 * seconds);
      await client.pass(100);
    }
  };
  return { client, game, help, until, camps: VarazizazuProxy.re, volcano: VuzOzozuzProxy.re };
}

test('one signs up, is called within half a minute, and stands in the battle with all that screens ask for', async () => {
  const { client, until, camps, volcano, help } = await begin();
  await client.finish(camps.sendVarazizazuInfo());
  expect([camps.vo.matchNotOpen, camps.vo.canEnterCount, camps.vo.winRate]).toEqual([false, 2, '0%']);
  await client.finish(camps.sendVarazizazuMatch());
  expect(camps.vo.isMatching).toBe(true);
  await until(() => !!MatchProxy.re.confirm, 26);

  let found: unknown;
  const look = () => {
    found = [InsProxy.re.insData?.players.length, !!InsProxy.re.varazizazuData, camps.vo.isMatching];
  };
  type Speaker = { sendNotification(name: string): void };
  vi.spyOn(camps as unknown as Speaker, 'sendNotification').mockImplementation(name => {
    if (name === NotifyName.MapInsOpen) look();
  });
  await client.finish(MatchProxy.re.sendMatchConfirm(true));
  await until(() => !!found, 8);
  expect(found).toEqual([1, true, false]); // the others are on their way
  expect(camps.campInfo).toMatchObject({ camp: 1, isLeft: true });
  expect(camps.insShow).toBe(true);
  expect(volcano.insShow).toBe(false);

  const occupied = vi.spyOn(services.tips, 'showPvpOccupyTips');
  await until(() => InsProxy.re.varazizazuData!.posState.some(({ occupyCamp }) => occupyCamp), 60);
  expect(InsProxy.re.insData!.players).toHaveLength(12);
  expect(occupied).toHaveBeenCalled();

  help('camps', 'end');
  await until(() => !!camps.settleBc, 2);
  expect(camps.settleBc).toMatchObject({
    status: camps.campInfo.winStatus,
    rewards: [{ count: expect.any(Number) }, {}],
  });
  await client.finish(camps.sendVarazizazuInfo());
  expect([camps.vo.joinCount, camps.vo.canEnterCount, camps.vo.reconnect]).toEqual([1, 1, false]);
});

test('nobody sails when the player, or another captain, declines; the search of both battles is over then', async () => {
  const { client, until, camps, help } = await begin();
  for (const who of ['player', 'captain']) {
    if (who === 'captain') help('camps', 'decline');
    await client.finish(camps.sendVarazizazuMatch());
    await until(() => !!MatchProxy.re.confirm, 26);
    await client.finish(MatchProxy.re.sendMatchConfirm(who === 'captain'));
    await until(() => !camps.vo.isMatching, 6);
    expect(MatchProxy.re.confirm).toBeNull();
    expect(InsProxy.re.insData).toBeNull();
  }
  await client.finish(camps.sendVarazizazuMatch());
  await client.finish(camps.sendMatchCancel());
  expect(camps.vo.isMatching).toBe(false);
  await client.pass(30_000, 500);
  expect(MatchProxy.re.confirm).toBeNull();
});

test.each(['while others are looked for', 'when he has accepted'])(
  'whose line is away for some seconds %s looks for no battle any more, and can look anew',
  async when => {
    const { client, until, camps, help } = await begin();
    await client.finish(camps.sendVarazizazuMatch());
    const hasAccepted = when === 'when he has accepted';
    if (hasAccepted) {
      help('camps', 'found');
      await until(() => !!MatchProxy.re.confirm, 2);
      await client.finish(MatchProxy.re.sendMatchConfirm(true));
    }
    client.wire.isDown = true;
    client.wire.cut();
    if (!hasAccepted) help('camps', 'found');
    await client.pass(6000);
    client.wire.isDown = false;
    await until(() => !camps.vo.isMatching, 5);
    expect(MatchProxy.re.confirm).toBeNull();
    await client.finish(camps.sendVarazizazuMatch());
    await until(() => !!MatchProxy.re.confirm, 26);
  },
);

test('who loses his line is asked back in; who runs away gets nothing, and who comes too late finds a letter', async () => {
  const { client, game, until, volcano, help } = await begin();
  const fight = async () => {
    await client.finish(volcano.sendVuzOzozuzMatch());
    await until(() => !!MatchProxy.re.confirm, 26);
    await client.finish(MatchProxy.re.sendMatchConfirm(true));
    await until(() => volcano.insShow, 8);
  };
  const comeAnew = async () => {
    client.leave();
    await client.pass(200);
    await client.enter();
    await client.finish(volcano.sendVuzOzozuzInfo());
  };
  await fight();
  const { uid } = InsProxy.re.insData!;
  await comeAnew();
  expect(volcano.vo.reconnect).toBe(true);
  await client.finish(volcano.sendVuzOzozuzReconnect());
  expect(InsProxy.re.insData).toMatchObject({ uid });

  await comeAnew();
  help('camps', 'end');
  await client.finish(volcano.sendVuzOzozuzReconnect());
  expect(volcano.vo.reconnect).toBe(false); // the way to the next one is free
  const [player] = game.backend.world.everybody();
  const letters = () => player.part('mailbox', { letters: [] as { refId: number }[] }).letters;
  expect(letters()).toMatchObject([{ refId: 47 }]);

  await fight();
  await client.finish(volcano.sendVuzOzozuzLeave());
  help('camps', 'end');
  await client.finish(volcano.sendVuzOzozuzInfo());
  expect([volcano.vo.reconnect, volcano.vo.joinCount, letters().length]).toEqual([false, 2, 1]);
  const told = client.toldOf(CmdCode.VuzOzozuzSettlementBc).length;
  expect(told).toBe(0);
  await expect(client.finish(volcano.sendVuzOzozuzMatch())).rejects.toBeDefined(); // two battles a day
});

test('what comes for another battle than the present one is not told', async () => {
  const { camps, client } = await begin();
  const kills = vi.spyOn(services.tips, 'showPvpKillTips');
  const who = { playerId: 5, name: '阿宽', campId: 1, personality: {}, serverId: 1 };
  const kill = { atkDesc: who, targetDesc: { ...who, playerId: 6 }, killCount: 3 } as never;
  NetMgr.it.event(CmdCode.VarazizazuKillBc, kill);
  expect(kills).not.toHaveBeenCalled();
  Object.assign(camps, { insUid: 9 });
  InsProxy.re.insData = { uid: 9, players: [], sprites: [], rewards: [], refId: 5401, lv: 1, startTime: clock.now };
  NetMgr.it.event(CmdCode.VarazizazuKillBc, kill);
  expect(kills).toHaveBeenCalledOnce();
  await client.pass(50);
});
