import { afterEach, expect, test, vi } from 'vitest';
import { startLocalGame } from './LocalGame';
import '#engine/controls';
import { ActorManager } from '#combat/ActorManager';
import type { SquadSprite } from '#combat/actor/SquadSprite';
import { EActorState, ESpriteType } from '#combat/enums';
import type { ISprite } from '#combat/ISprite';
import { joinCast } from '#combat/joinCast';
import { LayoutMgr } from '#combat/layout/LayoutMgr';
import { serveFiles } from '#engine/load/testFiles';
import { logger } from '#engine/log';
import { seedRandom } from '#engine/random';
import { stage } from '#engine/Stage';
import { registerClass } from '#engine/scene/registry';
import { addScenes } from '#engine/scene/scenes';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { GameSetting } from '#frame/settings/GameSetting';
import { SettingProxy } from '#frame/sound/SettingProxy';
import { RefLoader } from '#frame/tables/RefLoader';
import { GeneralProxy } from '#hero/general/GeneralProxy';
import { MountProxy } from '#hero/mount/MountProxy';
import { PetProxy } from '#hero/pet/PetProxy';
import { mui } from '#mui';
import { LayoutScript } from '#view/battle/LayoutScript';
import { MapSceneScript } from '#view/map/MapSceneScript';
import { BoxProxy } from '#world/box/BoxProxy';
import { MapFacade } from '#world/facade/MapFacade';
import { AutoPathMgr } from '#world/path/AutoPathMgr';
import { sceneFeature } from '#world/scene/feature';
import { SceneMgr } from '#world/scene/SceneMgr';
import { SceneProxy } from '#world/scene/SceneProxy';
import { SceneTransferArg } from '#world/scene/SceneTransferArg';
import { drawWorld } from '#world/testing';
import joystick from '../../content/scenes/ui/common/Joystick';
import mapSceneView from '../../content/scenes/ui/map/MapSceneView';
import { allTables } from '../../content/tables/all';

/** An open field with a pond, far from where the squad lands. */
const open = Array.from({ length: 100 }, (_, row) =>
  row > 49 && row < 55 ? `${'.'.repeat(30)}#####${'.'.repeat(25)}` : '.'.repeat(60),
);
const picture = { width: 80, height: 80 };
const tables = allTables();
const monsterOf = (strolls: boolean, rebirth = 15) =>
  tables.MonsterRef!.find(ref => ref.walkDis > 0 === strolls && ref.rebirth === rebirth)!;

/** The crew on an open field, with monsters of two kinds. */
async function land(map = open) {
  seedRandom(7);
  const proxies = [SceneProxy, BoxProxy, SettingProxy, GeneralProxy, PetProxy, MountProxy];
  const { client, game } = await startLocalGame({ proxies });
  game.backend.command('crew');
  game.backend.command('showPet');
  await client.pass();
  sceneFeature.install!();
  joinCast();
  registerClass('view/map/LayoutScript', LayoutScript);
  RefLoader.it.put(tables);
  const camp = { sceneId: 2, mapIndex: 0, posX: 1100, posY: 700, radius: 100, count: 3, type: 1 };
  const RefreshMonsterRef = [
    { ...camp, refId: 1, monsterId: monsterOf(true).refId },
    { ...camp, refId: 2, monsterId: monsterOf(false).refId, posY: 1000 },
  ];
  const made = drawWorld([{ sceneId: 2, group: 2, map, birthPos: '900_800' }], { RefreshMonsterRef });
  serveFiles(new Proxy(made, { get: (all, path: string) => all[path] ?? (/png$/.test(path) ? picture : undefined) }));
  addScenes({ 'ui/map/MapSceneView': mapSceneView().node, 'ui/common/Joystick': joystick().node });
  GameSetting.isEnterGame = true;
  vi.spyOn(logger, 'warn').mockReturnValue();
  SceneTransferArg.argSceneId(2);
  const view = stage.addChildAt(new mui.ui.map.MapSceneViewUI(), 0);
  view.size(720, 1280);
  const script = view.addScript(MapSceneScript);
  script.flush();
  await client.pass(6000, 16);
  const heroes = () => ActorManager.it.getCurPlayerSprites();
  const pet = () => ActorManager.it.getCurPetSprites()!;
  /** The heroes of whom the server knows. */
  const known = () => {
    const { sprites } = game.backend.command('whereabouts') as { sprites: { type: number; id: number }[] };
    return sprites.filter(({ type }) => type === ESpriteType.Actor).map(({ id }) => id);
  };
  return { client, game, script, heroes, pet, known, scene: SceneMgr.it.curSceneObj! };
}

afterEach(() => seedRandom());

function push(x: number, y: number) {
  stage.input.down(360, 700);
  stage.input.move(360 + x, 700 + y);
}

const release = () => stage.input.up(360, 700);
const distance = (one: { x: number; y: number }, other: { x: number; y: number }) =>
  Math.hypot(one.x - other.x, one.y - other.y);

function expectFormation(squad: readonly SquadSprite[]) {
  for (const member of squad) {
    expect(distance(member, MapFacade.it.actorPoint)).toBeLessThan(280);
    for (const other of squad)
      if (other !== member) expect(distance(member, other)).toBeGreaterThan((member.keepDis + other.keepDis) / 2);
  }
}

test('the squad spreads out, walks in formation, turns, and stands on its places', async () => {
  const { client, heroes, pet } = await land();
  expect(heroes()).toHaveLength(5);
  expectFormation(heroes());
  const start = MapFacade.it.actorPoint.x;
  push(-100, 0);
  await client.pass(1500, 16);
  expectFormation(heroes());
  for (const hero of heroes()) {
    expect(hero.isStateOf(EActorState.Move)).toBe(true);
    expect(Math.abs(hero.dir)).toBeCloseTo(Math.PI);
  }
  stage.input.move(360, 800);
  await client.pass(500, 16);
  for (const hero of heroes()) expect(hero.dir).toBeCloseTo(Math.PI / 2, 1);
  release();
  await client.pass(4000, 16);
  expect(MapFacade.it.actorPoint.x).toBeLessThan(start - 300);
  expectFormation(heroes());
  for (const member of [...heroes(), pet()]) {
    expect(member.isStateOf(EActorState.Idle)).toBe(true);
    expect(distance(member, LayoutMgr.it.actorPoint(member.getID()))).toBeLessThan(5);
  }
});

test('who has fallen behind hurries after the squad until he is with it again', async () => {
  const { client, heroes, scene } = await land();
  push(0, 100);
  await client.pass(500, 16);
  const [straggler, other] = heroes();
  straggler.setPos(straggler.x - 300, straggler.y);
  await client.pass(100, 16);
  expect([straggler.fellBehind, other.fellBehind]).toEqual([true, false]);
  expect(straggler.mapMoveSpeed / other.mapMoveSpeed).toBeCloseTo(1.4);
  await client.pass(4000, 16);
  expect(straggler.fellBehind).toBe(false);
  release();
  scene.whenSceneChange(); // everybody forgets where he was going
  straggler.setPos(straggler.x - 300, straggler.y);
  await client.pass(4000, 16);
  expectFormation(heroes());
});

test('the squad keeps up with a walk to a tapped place', async () => {
  const { client, heroes, pet } = await land();
  AutoPathMgr.it.findPathMoveTo(2, { x: 300, y: 2400 });
  let farthest = 0;
  while (AutoPathMgr.it.isAutoPath) {
    await client.pass(100, 16);
    for (const hero of heroes()) farthest = Math.max(farthest, distance(hero, MapFacade.it.actorPoint));
  }
  expect(farthest).toBeLessThan(350);
  await client.pass(6000, 16);
  expect(distance(MapFacade.it.actorPoint, { x: 300, y: 2400 })).toBeLessThan(3);
  expectFormation(heroes());
  expect(distance(pet(), MapFacade.it.actorPoint)).toBeLessThan(280);
});

test('nobody is left behind at a narrow bridge', async () => {
  const bridge = open.map((line, row) => (row > 29 && row < 70 ? `${'#'.repeat(26)}....${'#'.repeat(30)}` : line));
  const { client, heroes } = await land(bridge);
  push(0, 100);
  let farthest = 0;
  for (let step = 0; step < 70; step++) {
    await client.pass(100, 16);
    for (const hero of heroes()) farthest = Math.max(farthest, distance(hero, MapFacade.it.actorPoint));
  }
  release();
  expect(MapFacade.it.actorPoint.y).toBeGreaterThan(60 * 32);
  expect(farthest).toBeLessThan(600);
});

test('a hero who leaves the line-up is gone, and nobody refers to him', async () => {
  const { client, game, heroes, known, scene } = await land();
  const [gone] = heroes();
  const [uid, generalId] = [gone.getID(), gone.id];
  game.backend.command('lineUp', generalId);
  await client.pass(200, 16);
  expect([heroes().length, ActorManager.it.get(uid), LayoutMgr.it.actorPointRaw(uid)]).toEqual([4, null, null]);
  expect([scene.actors.has(uid), scene.rebirths.has(uid), gone.display, gone.scene]).toEqual([
    false,
    false,
    null,
    null,
  ]);
  const near = (sprite: ISprite) => sprite.sceneAoiComponent.actors.values;
  for (const sprite of [...scene.monsters.values, ...scene.actors.values]) expect(near(sprite)).not.toContain(gone);
  expect(known()).toEqual(heroes().map(({ id }) => id));
  game.backend.command('lineUp', generalId);
  await client.pass(200, 16);
  expect(heroes().map(({ id }) => id)).toContain(generalId);
  expect(known()).toContain(generalId);
});

test('after a journey the server knows the heroes again', async () => {
  const { client, script, heroes, known } = await land();
  SceneTransferArg.argSceneId(2);
  script.sameSceneTransfer();
  await client.pass(1000, 16);
  expect(known()).toEqual([]);
  await client.pass(6000, 16);
  expect(known()).toEqual(heroes().map(({ id }) => id));
  expectFormation(heroes());
});

test('a pet whose place lies in the water comes back to the squad', async () => {
  const { client, pet } = await land();
  MapFacade.it.updateActorPoint(900, 1680);
  LayoutMgr.it.getLayoutVO(pet()).setXy(140, 0);
  AppFacade.it.eventAll(NotifyName.RecalcGeneralPos);
  await client.pass(8000, 16);
  expect(distance(pet(), MapFacade.it.actorPoint)).toBeLessThan(200);
});

test('a new pet finds a place beside the heroes', async () => {
  const { client, game, heroes, pet } = await land();
  const next = tables.PetRef!.find(({ refId }) => refId !== pet().id)!.refId;
  game.backend.command('showPet', next);
  await client.pass(2000, 16);
  expect(pet().id).toBe(next);
  for (const hero of heroes()) expect(distance(hero, pet())).toBeGreaterThan(hero.keepDis / 2);
});

test('monsters stroll around their place or stand, as their rows say, and come back after their death', async () => {
  const { client, scene } = await land();
  const monsters = [...scene.monsters.values] as (ISprite & { walkDis: number; subHp: (...hit: unknown[]) => void })[];
  expect(monsters).toHaveLength(6);
  const starts = monsters.map(({ birthPos }) => ({ x: birthPos!.x, y: birthPos!.y }));
  const ways = monsters.map(() => 0);
  for (let second = 0; second < 60; second++) {
    await client.pass(1000, 50);
    for (const [index, monster] of monsters.entries())
      ways[index] = Math.max(ways[index], distance(monster, starts[index]));
  }
  for (const [index, { walkDis }] of monsters.entries()) expect(ways[index]).toBeLessThanOrEqual(walkDis);
  expect(ways.filter(way => way > 0).length).toBeGreaterThan(1);
  const [victim] = monsters;
  victim.subHp(1e9, false, null);
  expect([victim.isDead(), scene.monsters.has(victim.getID())]).toEqual([true, false]);
  await client.pass(16_000, 50);
  expect([victim.isDead(), scene.monsters.has(victim.getID()), victim.x]).toEqual([false, true, starts[0].x]);
});
