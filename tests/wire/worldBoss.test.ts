import { expect, test, vi } from 'vitest';
import { startLocalGame } from './LocalGame';
import '#engine/controls';
import { ActorManager } from '#combat/ActorManager';
import type { Sprite } from '#combat/actor/Sprite';
import { EInsType } from '#combat/enums';
import { heroesIn } from '#combat/fighters';
import { createInsSprite } from '#combat/insSprites';
import { joinCast } from '#combat/joinCast';
import { clock } from '#engine/clock';
import { logger } from '#engine/log';
import { Node } from '#engine/Node';
import { randomInt, seedRandom } from '#engine/random';
import { GameSetting } from '#frame/settings/GameSetting';
import { installFeatures } from '#frame/start/registry';
import { RefLoader } from '#frame/tables/RefLoader';
import { InsProxy } from '#instance/ins/InsProxy';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import { C_Player } from '#player/player/PlayerVO';
import type { net } from '#protocol';
import { worldBossFeature } from '#pvp/worldBoss/feature';
import { WorldBossProxy } from '#pvp/worldBoss/WorldBossProxy';
import { applyAoi } from '#view/instance/fight/applyAoi';
import { BoxProxy } from '#world/box/BoxProxy';
import { MapFacade } from '#world/facade/MapFacade';
import { applyDamage } from '#world/scene/applyDamage';
import { Scene } from '#world/scene/Scene';
import { SceneProxy } from '#world/scene/SceneProxy';
import { whereabouts } from '#world/scene/whereabouts';
import { battleOf } from '../../backend/combat/fights';
import type { SharedFight } from '../../backend/combat/shared/SharedFight';
import { allTables } from '../../content/tables/all';

/** The real client in a hunt, as far as the battle screen would take it there, and the back end that owns the hunt. */
async function hunt(subActivityId: string) {
  const { client, game } = await startLocalGame({ proxies: [InsProxy, SceneProxy, BoxProxy, WorldBossProxy] });
  installFeatures([worldBossFeature]);
  joinCast();
  vi.spyOn(logger, 'warn').mockReturnValue(); // who is struck may have fallen meanwhile
  for (const [command, argument] of [['level', '50'], ['openAllFunc'], ['crew', '5'], ['addItem', '1_123_9']])
    game.backend.command(command, argument);
  await client.pass(300);
  RefLoader.it.put(structuredClone(allTables()));
  GameSetting.isEnterGame = true;
  const [player] = game.backend.world.everybody();
  C_Player.playerId = player.id;
  Object.assign(MapFacade.it, { objLayer: new Node(), topLayer: new Node() });
  const count = () => game.backend.world.act(player, context => context.countOf(123));
  const scene = new Scene(201);
  Object.assign(scene.context, { insType: EInsType.WorldBoss, playerFlag: true });
  whereabouts.sceneMap.set(201, scene);
  whereabouts.curScene = 201;
  let board: net.CmdWorldBossRankBC | null = null;
  NetMgr.it.on(CmdCode.SceneAoiBc, null, push => void applyAoi(scene, push));
  NetMgr.it.on(CmdCode.DamageBc, null, applyDamage);
  NetMgr.it.on(CmdCode.WorldBossRankBc, null, push => (board = push));
  NetMgr.it.on(CmdCode.WorldBossChangeBc, null, ({ info }) => {
    const { holder } = info.find(each => each.subActivityId === subActivityId) ?? {};
    if (holder !== undefined) scene.context.atkBossPlayer = holder;
  });

  const enter = async () => {
    await client.finish(WorldBossProxy.re.sendWorldBossEnter(subActivityId, []));
    scene.context.atkBossPlayer = WorldBossProxy.re.atkBossPlayerId;
    for (const record of InsProxy.re.insData!.sprites) {
      const sprite = createInsSprite(record, 0, new Map()) as Sprite;
      sprite.changeState(1);
      sprite.enterScene(scene);
    }
    await client.finish(SceneProxy.re.sendSceneEnter(201));
  };
  const fight = () => (battleOf(player) as unknown as { fight: SharedFight }).fight;
  const beast = () => [...fight().sprites.values()].find(({ playerId }) => !playerId)!;
  /** Hit points, holder and board, here and there. */
  const here = () => ({
    life: ActorManager.it.get(beast().uid)?.hpInfo?.getHp(),
    holder: scene.context.atkBossPlayer,
    board: board?.rankInfos.map(({ playerId, playerScore }) => [playerId, playerScore]),
  });
  const strike = (damage: number) => {
    const own = heroesIn(scene).find(hero => hero.selfActor && !hero.isDead());
    const blow = { leech: 0, miss: false, crit: false, block: false, baseAtk: 0, atk: 0, damage };
    if (own) SceneProxy.re.addDmgQueue({ ...blow, atkSpriteId: own.getID(), tarSpriteId: beast().uid });
  };
  return { client, game, player, scene, count, enter, fight, beast, here, strike };
}

/** More: `SEEDS=1000`. */
const cuts = Number(process.env.SEEDS ?? 100) / 2;

test.each([
  ['twenty crews hunt together', 'world-boss-101', false],
  ['crews fight for a boss', 'world-boss-301', true],
])('%s: after each cut both sides agree, and nobody pays twice', async (_, id, isNeutral) => {
  const { client, game, player, scene, count, enter, fight, beast, here, strike } = await hunt(id);
  seedRandom(17);
  await enter();
  const paid = count();
  const holder = () =>
    game.backend.world.act(player, context => {
      const answer = context.world.registry.handlers.get(CmdCode.WorldBossInfo)!;
      const { infos } = answer(player, {} as never, context) as net.CmdWorldBossInfoRspMsg;
      return infos.find(each => each.subActivityId === id)!.holder;
    });
  const there = () => ({
    life: beast().labile.hp!.cur,
    holder: isNeutral ? holder() : here().holder,
    board: isNeutral
      ? undefined
      : fight()
          .board(player)
          .rankInfos.map(each => [each.playerId, each.playerScore]),
  });
  for (let cut = 0; cut < cuts; cut++) {
    game.backend.command('bosses', '0.9');
    for (let blows = randomInt(0, 5); blows > 0; blows--) strike(randomInt(10, 5000));
    await client.pass(randomInt(0, 10) * 50);
    client.wire.cut(randomInt(0, 1) * randomInt(1, 900));
    if (randomInt(0, 2)) strike(randomInt(10, 5000));
    await client.pass(randomInt(10, 60) * 50);
    client.wire.heal();
    let isAgreed = false;
    for (let frames = 0; frames < 200 && !isAgreed; frames++) {
      await client.pass(50);
      isAgreed = JSON.stringify(here()) === JSON.stringify(there());
    }
    if (!isAgreed) expect(here(), `after cut ${cut}`).toEqual(there());
    const strays = heroesIn(scene).filter(({ x, y }) => !x && !y);
    expect(strays, 'in the corner of the map').toHaveLength(0);
  }
  expect(count()).toBe(paid);
  await client.finish(WorldBossProxy.re.sendWorldBossLeave(id));
  clock.step(50);
  await client.finish(WorldBossProxy.re.sendWorldBossEnter(id, []));
  expect(count()).toBe(isNeutral ? paid - 1 : paid);
});
