import { beforeEach, expect, test, vi } from 'vitest';
import { EActorState, ESpriteType } from '#combat/enums';
import type { IOwnSprite } from '#combat/ISprite';
import { host } from '#engine/host';
import { freshStage, pass } from '#engine/testing';
import { AppFacade } from '#frame/AppFacade';
import { SysLog } from '#frame/log/loggers';
import { GameSetting } from '#frame/settings/GameSetting';
import { resetInstances } from '#mvc/instances';
import type { net } from '#protocol';
import { BoxProxy } from '../box/BoxProxy';
import { cast } from '../cast';
import { MapFacade } from '../facade/MapFacade';
import type { IScene } from '../IScene';
import { MapGroupData } from '../path/MapGroupData';
import { drawWorld } from '../testing';
import { Scene } from './Scene';
import { SceneAoiComponent } from './SceneAoiComponent';
import { SceneMgr } from './SceneMgr';
import { ScenePos } from './ScenePos';
import { SceneProxy } from './SceneProxy';
import { SceneRefMgr } from './SceneRefMgr';
import { SceneTransferArg } from './SceneTransferArg';
import { SceneWatch } from './SceneWatch';

let lastId = 0;

/** Somebody who does nothing but note what is asked of him. */
class Figure implements IOwnSprite {
  readonly did: string[] = [];
  readonly pos = new ScenePos();
  readonly sceneAoiComponent = new SceneAoiComponent(this);
  readonly context = { canTimeRebirth: false };
  readonly mapMoveSpeed = 5;
  birthPos = null;
  scene: IScene | null = null;
  dead = false;
  rebirthInterval = 0;
  id = 0;
  private readonly uid = ++lastId;

  constructor(
    readonly type: ESpriteType,
    x = 0,
    y = 0,
    readonly selfActor = type === ESpriteType.Actor,
  ) {
    this.pos.setXYD(x, y);
  }

  getID = () => this.uid;
  get x() {
    return this.pos.x;
  }
  get y() {
    return this.pos.y;
  }
  readonly dir = 0;
  isStunned = () => false;
  setPos(x: number, y: number) {
    this.pos.setXYD(x, y);
  }
  enterScene(scene: IScene) {
    this.leaveScene();
    this.scene = scene;
    scene.enterScene(this);
  }
  leaveScene() {
    const { scene } = this;
    this.scene = null;
    scene?.leaveScene(this);
  }
  isDead = () => this.dead;
  isHideAndStop = () => false;
  setHideAndStop() {}
  isStateOf = (state: EActorState) => state === EActorState.Idle;
  timeToRebirth = () => this.dead;
  onRebirth(scene: IScene) {
    this.dead = false;
    this.enterScene(scene);
  }
  toSpriteVO = () => ({ uid: this.uid }) as net.SpriteVO;
  toLabileVO = () => ({ uid: this.uid }) as net.SpriteLabileVO;
  private note = (what: string) => () => void this.did.push(what);
  tick = this.note('tick');
  update = this.note('update');
  asyncPos = this.note('asyncPos');
  changeVisible = this.note('changeVisible');
  whenSceneChange = this.note('whenSceneChange');
  fly2ap = this.note('fly2ap');
  changeState() {}
  setActorScale() {}
  initHp() {}
  onServerDamage() {}
  refreshMount() {}
  initSkill() {}
}

const count = (figure: Figure, what: string) => figure.did.filter(each => each === what).length;
const hero = (x = 0, y = 0) => new Figure(ESpriteType.Actor, x, y);
const monster = (x = 0, y = 0) => new Figure(ESpriteType.Monster, x, y);

beforeEach(() => {
  freshStage();
  resetInstances();
  host.miniGame = '';
  GameSetting.isGameStop = false;
  SysLog.level = 'silent';
  drawWorld([
    { sceneId: 1, group: 1, map: ['....'] },
    { sceneId: 2, group: 1, left: 64, map: ['....'] },
  ]);
  for (const type of [SceneProxy, BoxProxy]) AppFacade.it.registerProxy(new type(type.NAME));
  SceneMgr.it.syncPosTimer();
});

function open(...figures: Figure[]): Scene {
  const scene = new Scene(1);
  for (const figure of figures) figure.enterScene(scene);
  return scene;
}

test('two sprites see each other or neither does; who leaves is held by nobody', () => {
  const [one, other, far] = [hero(), monster(1536, 2048), monster(1537, 0)];
  const scene = open(one, other, far);
  for (const figure of [one, other, far]) for (const each of [one, other, far]) figure.sceneAoiComponent.syncAoi(each);
  expect(one.sceneAoiComponent.monsters.values).toEqual([other]);
  expect([other.sceneAoiComponent.actors.values, far.sceneAoiComponent.actors.values]).toEqual([[one], []]);
  const shot = new Figure(ESpriteType.Trajectory, 0, 0, false);
  shot.enterScene(scene);
  shot.sceneAoiComponent.enterAoi(other);
  expect(shot.sceneAoiComponent.monsters.size).toBe(1);
  one.leaveScene();
  expect([other.sceneAoiComponent.actors.size, one.sceneAoiComponent.monsters.size]).toEqual([0, 0]);
  other.leaveScene();
  expect(shot.sceneAoiComponent.monsters.size).toBe(0);
});

test('only monsters near the squad live, once the grid knows them', async () => {
  const [near, far] = [monster(100, 100), monster(9000, 100)];
  const scene = open(near, far);
  scene.startFrameUpdate();
  scene.tick();
  expect(near.did).not.toContain('tick');
  await pass(2100);
  scene.tick();
  expect([count(near, 'tick'), count(far, 'tick'), count(far, 'update')]).toEqual([1, 0, 0]);
  expect(count(near, 'update')).toBeGreaterThan(1);
  scene.stopFrameUpdate();
});

test('within a cycle of frames everybody looks around at least once, and nobody in its first frame', () => {
  const heroes = [hero(), hero(), hero(), hero(), hero()];
  const scene = open(...heroes);
  scene.frameUpdate();
  expect(heroes.some(each => each.did.includes('asyncPos'))).toBe(false);
  for (let frame = 1; frame < 20; frame++) scene.frameUpdate();
  expect(heroes.map(each => count(each, 'asyncPos'))).toEqual([19, 1, 2, 2, 3]);
});

test('on weak hosts the kinds take turns, and each thinks in a frame of his own', async () => {
  host.miniGame = 'wc';
  const heroes = [hero(), hero()];
  const scene = open(...heroes);
  scene.tick();
  await pass();
  await pass();
  expect(heroes.map(each => count(each, 'tick'))).toEqual([1, 1]);
  scene.tick();
  scene.tick();
  await pass(100);
  expect(heroes.map(each => count(each, 'tick'))).toEqual([1, 1]);
});

test('one who fails or leaves in the middle of a tick stops no other', () => {
  const [first, second, third] = [hero(), hero(), hero()];
  const scene = open(first, second, third);
  first.tick = () => {
    second.leaveScene();
    throw new Error('bad sprite');
  };
  scene.tick();
  expect([second, third].map(each => count(each, 'tick'))).toEqual([0, 1]);
});

test('heroes come back while one of them stands, and the server hears of them together', () => {
  const heroes = [hero(), hero(), hero()];
  for (const each of heroes) each.rebirthInterval = 1000;
  const scene = open(...heroes);
  SceneMgr.it.addScene(scene);
  SceneMgr.it.onSceneChange(1, 1);
  vi.spyOn(cast, 'isAllDead').mockImplementation(() => heroes.every(each => each.dead));
  const send = vi.spyOn(SceneProxy.re, 'sendMoveSync').mockResolvedValue();
  const die = (figure: Figure) => {
    figure.dead = true;
    figure.leaveScene();
  };
  heroes.forEach(die);
  scene.tick();
  expect([scene.actors.size, send.mock.calls.length]).toEqual([0, 0]);
  heroes[0].onRebirth(scene);
  scene.tick();
  expect([scene.actors.size, send.mock.calls.length, send.mock.calls[0][1]?.length]).toEqual([3, 1, 2]);
  expect(count(heroes[1], 'fly2ap')).toBe(1);
});

test('a scene that can stop rests while the game does, but its figures still move', () => {
  const figure = hero();
  const scene = open(figure);
  GameSetting.isGameStop = true;
  scene.tick();
  scene.frameUpdate();
  expect(figure.did.filter(each => each !== 'changeVisible')).toEqual(['update']);
  scene.context.pause = true;
  scene.frameUpdate();
  expect(count(figure, 'update')).toBe(1);
});

test('islands go on behind a window', () => {
  const figure = hero();
  const scene = open(figure);
  MapFacade.it.isCovered = true;
  figure.did.length = 0;
  scene.tick();
  scene.frameUpdate();
  expect([count(figure, 'tick'), count(figure, 'update')]).toEqual([1, 1]);
});

test('those who stand in a scene are announced in parts of fifty', () => {
  const loots = Array.from({ length: 3 }, () => new Figure(ESpriteType.Loot, 0, 0, false));
  const scene = open(hero(), ...Array.from({ length: 120 }, () => monster()), ...loots);
  const send = vi.spyOn(SceneProxy.re, 'sendCreateSync').mockResolvedValue();
  SceneMgr.it.syncSprite(scene);
  expect(send.mock.calls.map(lists => lists.map(list => list?.length ?? 0))).toEqual([
    [1],
    [0, 50],
    [0, 50],
    [0, 20],
    [0, 0, 3],
  ]);
});

test('the server hears where the squad is only after it has moved', async () => {
  const scene = open(hero());
  const send = vi.spyOn(SceneProxy.re, 'sendMoveSync').mockResolvedValue();
  SceneMgr.it.syncPositionLater();
  await pass(2100);
  expect(send).not.toHaveBeenCalled(); // nowhere yet
  SceneMgr.it.addScene(scene);
  SceneMgr.it.onSceneChange(1, 1);
  await pass(4100);
  expect(send).toHaveBeenCalledTimes(1);
  SceneMgr.it.syncPosTimer(true);
  SceneMgr.it.syncPosTimer();
  SceneMgr.it.syncPositionLater();
  await pass(1900);
  expect(send).toHaveBeenCalledTimes(1);
});

test('times, and who holds a boss', () => {
  const { context } = new Scene(1);
  context.endTime = 5000;
  context.endTime = 9000;
  expect([context.endTime, context.battleTime]).toEqual([5000, -1]);
  context.startTime = 1000;
  expect(context.battleTime).toBe(4000);
  const owner = Object.assign(hero(), { playerId: 7 });
  const shot = Object.assign(new Figure(ESpriteType.Trajectory, 0, 0, false), { owner });
  context.setAtkBossPlayer(shot);
  expect(context.atkBossPlayer).toBe(0);
  context.playerFlag = true;
  context.setAtkBossPlayer(shot);
  expect(context.atkBossPlayer).toBe(7);
  context.onPlayerDead(7);
  expect(context.atkBossPlayer).toBe(0);
});

test('places are read in both forms, and a journey keeps its own', () => {
  expect(SceneTransferArg.mapPos2worldPos(2, '100#40')).toEqual({ x: 2148, y: 40 });
  expect(SceneTransferArg.mapPos2worldPos(2)).toEqual({ x: 2096, y: 48 });
  const first = SceneTransferArg.argSceneId(2, '1_1');
  SceneTransferArg.argSceneId(1);
  expect([first.toPoint, first.sameSceneGroup]).toEqual([{ x: 2049, y: 1 }, false]);
  expect(new ScenePos(10.9, -0.5).toCmd()).toEqual({ x: 10, y: -1, dir: 0 });
  expect([SceneRefMgr.it.isSameGroup(0, 0), SceneRefMgr.it.isSameGroup(1, 2)]).toEqual([false, true]);
});

test('whoever has run ahead of the watch finds the scene on whose ground he stands', () => {
  const watch = new SceneWatch();
  const refs = SceneRefMgr.it.getSceneRefs(1);
  expect(watch.look(1, refs)).toBeNull(); // nobody's ground
  MapGroupData.it.initData(1, [[{ s: 2 }]]);
  expect(watch.look(1, refs)).toEqual({ load: 2 });
  SceneMgr.it.addScene(new Scene(2));
  expect(watch.look(1, refs)).toEqual({ enter: 2 });
});
