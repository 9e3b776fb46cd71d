import '#engine/headless';
import { afterEach, expect, test, vi } from 'vitest';
import '#engine/controls';
import type { Sprite } from '#combat/actor/Sprite';
import { displays, type IDisplay } from '#combat/displays';
import { EActorState } from '#combat/enums';
import { heroesIn, monstersIn } from '#combat/fighters';
import { validTarget } from '#combat/rules/opponents';
import { getNearestTargetByPriority } from '#combat/rules/targets';
import { SpriteFactory } from '#combat/SpriteFactory';
import { clock } from '#engine/clock';
import { onError } from '#engine/errors';
import { serveFiles } from '#engine/load/testFiles';
import { logger } from '#engine/log';
import { Node } from '#engine/Node';
import { random, randomInt, randomOf, seedRandom } from '#engine/random';
import { addScenes } from '#engine/scene/scenes';
import { freshStage, pass } from '#engine/testing';
import { AppFacade } from '#frame/AppFacade';
import { EAttrType } from '#frame/enums/EAttrType';
import { SysLog } from '#frame/log/loggers';
import { services } from '#frame/services';
import { SceneTick } from '#frame/settings/ClientConst';
import { MonsterRefMgr } from '#frame/tables/MonsterRefMgr';
import { RefLoader } from '#frame/tables/RefLoader';
import { GeneralVO } from '#hero/general/GeneralVO';
import { resetInstances } from '#mvc/instances';
import { DisplayMonster } from '#view/battle/DisplayMonster';
import { showFights } from '#view/battle/showFights';
import { BoxProxy } from '#world/box/BoxProxy';
import { MapFacade } from '#world/facade/MapFacade';
import { MapGroupData } from '#world/path/MapGroupData';
import { Scene } from '#world/scene/Scene';
import { ScenePos } from '#world/scene/ScenePos';
import { SceneProxy } from '#world/scene/SceneProxy';
import { whereabouts } from '#world/scene/whereabouts';
import { drawWorld } from '#world/testing';
import battleHp from '../../content/scenes/ui/map/BattleHp';
import { allTables } from '../../content/tables/all';

const own = 1234;
const tables = allTables();
const [width, height] = [64, 64];
const middle = (width * 32) / 2;

/** A field with some rocks, and everybody's place is the middle of it. */
function field() {
  const map = Array.from({ length: height }, (_, row) =>
    Array.from({ length: width }, (_, column) => ((row * 7 + column * 13) % 41 ? '.' : '#')).join(''),
  );
  freshStage();
  resetInstances();
  whereabouts.clear();
  SysLog.level = 'silent';
  RefLoader.it.put(tables);
  drawWorld([{ sceneId: 1, group: 1, map }], { GlobalRef: [...tables.GlobalRef!] });
  for (const type of [SceneProxy, BoxProxy]) AppFacade.it.registerProxy(new type(type.NAME));
  vi.spyOn(services.player, 'playerId').mockReturnValue(own);
  vi.spyOn(MapFacade.it, 'worldXyMovable').mockReturnValue(true);
  const cells = map[0]
    .split('')
    .map((_, column) => map.map(row => ({ s: 1, b: row[column] === '#' ? 2 : 0, r: 0, a: 0, g: 1 })));
  MapGroupData.it.initData(1, cells as never, width, height);
  MapFacade.it.initActorPoint(middle, middle);
  const [layer, high] = [new Node(), new Node()];
  Object.assign(MapFacade.it, { objLayer: layer, effectLayer: high, effectBLayer: layer, topLayer: high });
  const scene = new Scene(1);
  scene.ref.strategy = 0;
  whereabouts.sceneMap.set(1, scene);
  whereabouts.curScene = 1;
  scene.startFrameUpdate();
  clock.loop(SceneTick, scene, scene.tick);
  return scene;
}

function enter<S extends Sprite>(sprite: S, scene: Scene, x: number, y: number): S {
  sprite.birthPos = new ScenePos(x, y);
  sprite.setPos(x, y);
  sprite.changeState(EActorState.Idle);
  sprite.enterScene(scene);
  sprite.addToMap();
  return sprite;
}

function hero(scene: Scene, index: number, strength: number, life: number, player = own) {
  const { refId, skill } = tables.GeneralRef![index % tables.GeneralRef!.length];
  const general = new GeneralVO(refId);
  for (const [id, value] of [
    [EAttrType.attack, strength],
    [EAttrType.hp, life],
  ])
    general.attr.set(id, value);
  vi.spyOn(general, 'getSkillIds').mockReturnValue(skill.split('#').map(Number));
  const sprite = SpriteFactory.createActor(player, general)!;
  return enter(sprite, scene, middle + 60 * (index % 4), middle + 60 * Math.floor(index / 4));
}

function monster(scene: Scene, refId: number, x: number, y: number) {
  return enter(SpriteFactory.createMonster(MonsterRefMgr.it.getMonsterRef(refId)!, null), scene, x, y);
}

const somewhere = (far: number) => middle + randomInt(-far, far);
const stateOf = (scene: Scene) =>
  [...heroesIn(scene), ...monstersIn(scene)]
    .map(sprite => [sprite.id, sprite.x, sprite.y, sprite.hpInfo!.getHp()].join(' '))
    .join('\n');

const plain = { ...displays };
afterEach(() => {
  Object.assign(displays, plain);
});

/** Five heroes and a dozen monsters, for 20 seconds. */
async function play(seed: number): Promise<string> {
  const scene = field();
  seedRandom(seed);
  const crabs = tables.MonsterRef!.filter(({ level }) => level < 9);
  for (let index = 0; index < 5; index++) hero(scene, index, 60, 900);
  for (let index = 0; index < 12; index++)
    monster(scene, crabs[index % crabs.length].refId, somewhere(400), somewhere(400));
  await pass(20_000);
  return stateOf(scene);
}

test('a seeded fight ends the same way twice, with pictures and without', async () => {
  const ends = [await play(5), await play(5), await play(6)];
  expect(ends[1]).toBe(ends[0]);
  expect(ends[2]).not.toBe(ends[0]);
  expect(ends[0].split('\n').length).toBeLessThan(17); // not all of them have lived to see it

  vi.spyOn(logger, 'warn').mockReturnValue();
  const figure = ['idle', 'move', 'attack', 'skill1', 'skill2', 'dead', 'play'].map((name, index) => ({
    name,
    duration: 300 + 170 * index,
  }));
  serveFiles(new Proxy({}, { get: () => ({ atlases: [], bones: [{ name: 'root' }], slots: [], animations: figure }) }));
  addScenes({ 'ui/map/BattleHp': battleHp().node });
  showFights();
  const made: IDisplay[] = [];
  const { create } = displays;
  displays.create = type => {
    const display = create(type);
    made.push(display);
    return display;
  };
  expect(await play(5)).toBe(ends[0]);
  expect(made.some(display => display instanceof DisplayMonster)).toBe(true);
}, 60_000);

/** How long anybody has done nothing although there is somebody to fight; ms. */
function watchIdlers(scene: Scene) {
  let known = new Map<Sprite, { since: number; mark: string }>();
  let longest = 0;
  return () => {
    // Others' heroes walk where their players' clients say.
    const own = heroesIn(scene).filter(({ selfActor }) => selfActor);
    const now = new Map<Sprite, { since: number; mark: string }>();
    for (const sprite of [...own, ...monstersIn(scene)]) {
      const mark = [sprite.x, sprite.y, sprite.context?.lastAttackTime].join();
      const before = known.get(sprite);
      const isIdle = before?.mark === mark && validTarget(sprite, getNearestTargetByPriority(sprite, true));
      now.set(sprite, isIdle ? before : { since: clock.now, mark });
      if (isIdle) longest = Math.max(longest, clock.now - before.since);
    }
    known = now;
    return longest;
  };
}

test('10,000 ticks with all that the tables know end without an error, and nobody is left standing', async () => {
  const scene = field();
  seedRandom(11);
  const errors: unknown[] = [];
  onError(error => errors.push(error));
  const log = vi.spyOn(SysLog, 'error').mockImplementation((...words) => void errors.push(words));
  const heroes = Array.from({ length: 8 }, (_, index) => hero(scene, index, 4000, 60_000));
  const others = Array.from({ length: 6 }, (_, index) => hero(scene, index + 9, 4000, 60_000, 99));
  const all = tables.MonsterRef!.filter(({ level }) => level < 40);
  for (let index = 0; index < 30; index++) monster(scene, randomOf(all).refId, somewhere(800), somewhere(800));
  const skills = tables.SkillRef!.map(({ skillId }) => skillId);
  const idlers = watchIdlers(scene);
  for (let round = 0; round < 500; round++) {
    clock.step(20 * SceneTick);
    if (round % 10 === 0) await pass();
    idlers();
    // Everybody learns something new, the dead stand up, and the field changes its rules now and then.
    for (const sprite of [...heroes, ...others]) {
      sprite.initSkill([randomOf(skills)]);
      if (sprite.isDead() && random() < 0.3) sprite.onRebirth(scene);
    }
    for (const sprite of monstersIn(scene)) if (random() < 0.02) sprite.initSkill([randomOf(skills)]);
    scene.ref.strategy = Math.floor(round / 100) % 2;
  }
  expect(errors).toEqual([]);
  expect(log).not.toHaveBeenCalled();
  expect(idlers()).toBeLessThan(10_000);
  expect(scene.trajectorys.size).toBeLessThan(60);
}, 120_000);
