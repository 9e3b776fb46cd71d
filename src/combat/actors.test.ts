import { beforeEach, expect, test, vi } from 'vitest';
import { Node } from '#engine/Node';
import { freshStage, pass } from '#engine/testing';
import { AppFacade } from '#frame/AppFacade';
import { EAttrType } from '#frame/enums/EAttrType';
import { SysLog } from '#frame/log/loggers';
import { NotifyName } from '#frame/names/NotifyName';
import { services } from '#frame/services';
import { TimeUtil } from '#frame/util/TimeUtil';
import { GeneralVO } from '#hero/general/GeneralVO';
import { resetInstances } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import type { net } from '#protocol';
import { BoxProxy } from '#world/box/BoxProxy';
import { cast, type ISceneNpc } from '#world/cast';
import { MapFacade } from '#world/facade/MapFacade';
import { MapGroupData } from '#world/path/MapGroupData';
import { Scene } from '#world/scene/Scene';
import { ScenePos } from '#world/scene/ScenePos';
import { SceneProxy } from '#world/scene/SceneProxy';
import { SceneRefMgr } from '#world/scene/SceneRefMgr';
import type { NpcRef } from '#world/scene/sceneRefs';
import { whereabouts } from '#world/scene/whereabouts';
import { drawWorld } from '#world/testing';
import { allTables } from '../../content/tables/all';
import { ActorManager } from './ActorManager';
import { HpInfo } from './actor/HpInfo';
import type { LootSprite } from './actor/LootSprite';
import type { PlayerSprite } from './actor/PlayerSprite';
import { displays } from './displays';
import { EActorState, EAtkStrategy, EDirection, EInsType, ESpriteType } from './enums';
import { findEmptyPos } from './layout/formation';
import { LayoutMgr } from './layout/LayoutMgr';
import { PlainDisplay } from './PlainDisplay';
import { RpgUtil } from './RpgUtil';
import { SceneFactory } from './SceneFactory';
import { SpriteFactory } from './SpriteFactory';

const { Idle, Move, Attack, Skill, Dead, Follow, Frozen, Dizziness, AntFrozen, Invincible, Dodge } = EActorState;
const monsterRef = {
  refId: 5,
  type: 0,
  collisionSize: '-40#-90#80#90',
  attrs: '2_100#38_200',
  rebirth: 15,
  keepDis: 30,
};
const bossRef = { ...monsterRef, refId: 6, type: 3 };
const generalRef = { refId: 7, collisionSize: '-45#-180#90#180', speed: 270, keepDis: 30, rebirth: 15 };

let scene: Scene;

beforeEach(() => {
  freshStage();
  resetInstances();
  SysLog.level = 'silent';
  whereabouts.clear();
  const places = [1, 2].map(sceneId => ({ sceneId, group: 1, map: ['....'] }));
  drawWorld(places, {
    MonsterRef: [monsterRef, bossRef],
    AttrRef: [...allTables().AttrRef!],
    GeneralRef: [generalRef],
    SceneLootRef: [{ refId: 9, type: 1, count: 3, intervalTime: 30 }],
    SpineStyleRef: [],
  });
  for (const type of [SceneProxy, BoxProxy]) AppFacade.it.registerProxy(new type(type.NAME));
  vi.spyOn(services.player, 'playerId').mockReturnValue(1234);
  scene = new Scene(1);
  whereabouts.sceneMap.set(1, scene);
  whereabouts.curScene = 1;
});

function monster(ref: object = monsterRef, x = 50) {
  const sprite = SpriteFactory.createMonster(ref as never, new ScenePos(x, 50));
  sprite.setPos(x, 50);
  sprite.enterScene(scene);
  sprite.changeState(Idle);
  return sprite;
}

function hero(): PlayerSprite {
  const general = new GeneralVO(7);
  general.attr.set(EAttrType.hp, 200);
  const sprite = SpriteFactory.createActor(1234, general) as PlayerSprite;
  sprite.birthPos = new ScenePos(60, 60);
  sprite.enterScene(scene);
  sprite.changeState(Idle);
  return sprite;
}

test('shields take damage before hit points do, the oldest first', () => {
  const hp = new HpInfo(100);
  hp.addBuffHp('one', 30);
  hp.addBuffHp('two', 50);
  hp.changeHp(-60);
  expect([hp.getHp(), hp.getShieldHp(), hp.getShieldBreak()]).toEqual([100, 20, ['one']]);
  hp.changeHp(-90);
  expect([hp.getHp(), hp.toCmd()]).toEqual([30, { max: 100, cur: 30, shield: 0 }]);
  hp.changeHp(500);
  expect([hp.getHp(), hp.isFull()]).toEqual([100, true]);
  hp.changeHp(-500);
  expect([hp.getHp(), hp.isDead()]).toEqual([0, true]);
});

test('a blow ends with its animation, a skill at its time, and one without a picture at once', async () => {
  const sprite = monster();
  sprite.changeState(Attack);
  await pass(500);
  expect(sprite.isStateOf(Attack)).toBe(true);
  await pass(200);
  expect(sprite.isStateOf(Idle)).toBe(true);
  sprite.changeState(Skill, { existTime: TimeUtil.serverTime + 100 });
  sprite.tick(TimeUtil.serverTime + 99);
  expect(sprite.isStateOf(Skill)).toBe(true);
  sprite.tick(TimeUtil.serverTime + 100);
  expect(sprite.isStateOf(Idle)).toBe(true);
  sprite.dropDisplay();
  sprite.changeState(Attack);
  await pass();
  expect(sprite.isStateOf(Idle)).toBe(true);
  const log = vi.spyOn(SysLog, 'error');
  sprite.changeState(Follow);
  expect([log.mock.calls[0][0], sprite.getCurState()]).toEqual(['未注册的实体状态: Follow', Idle]);
});

test('timed states keep each other off, freeze the figure until the last has ended, and run out', () => {
  const sprite = monster();
  const [start, stop] = [vi.spyOn(sprite.display!, 'startPlay'), vi.spyOn(sprite.display!, 'stopPlay')];
  expect(sprite.addTimeState(Frozen, 1000, 500)).toBe(true);
  expect(sprite.addTimeState(Dizziness, 1000, -1)).toBe(true);
  expect([stop.mock.calls.length, sprite.canMove()]).toEqual([2, false]);
  sprite.tick(1500);
  expect(sprite.isExistTime(Frozen)).toBe(true);
  sprite.tick(1501);
  expect([sprite.isExistTime(Frozen), start.mock.calls.length]).toEqual([false, 0]);
  sprite.removeTimeState(Dizziness);
  expect([start.mock.calls.length, sprite.canMove()]).toEqual([1, true]);

  sprite.addTimeState(Frozen, 0, -1);
  sprite.addTimeState(AntFrozen, 0, -1); // ends it
  expect([sprite.isExistTime(Frozen), sprite.addTimeState(Frozen, 0, 1)]).toEqual([false, false]);
  sprite.addTimeState(Invincible, 0, -1);
  expect([sprite.addTimeState(Dizziness, 0, 1), sprite.addTimeState(Dodge, 0, 1)]).toEqual([false, true]);
  expect([sprite.subHp(50, false, null), sprite.hpInfo!.getHp()]).toEqual([false, 100]);
});

test('whoever walks past his goal is put onto it, and stays there', async () => {
  const sprite = monster();
  vi.spyOn(sprite, 'mapMoveSpeed', 'get').mockReturnValue(5);
  sprite.changeState(Move, { x: 53, y: 50 });
  const places = [1, 2, 3].map(() => {
    sprite.update();
    return sprite.x;
  });
  expect(places).toEqual([55, 53, 53]);
  sprite.changeState(Move, { x: 54.5, y: 50 }); // too near to set out
  sprite.update();
  expect([sprite.x, sprite.getCurState()]).toEqual([53, Move]);
});

test.each([
  [0, 100],
  [2500, 75],
  [10_000, 0],
  [15_000, 0],
])('a wound of %i leaves %i of a heal of 100', (injury, gain) => {
  const sprite = hero();
  sprite.attrs.set(EAttrType.injury, injury);
  sprite.hpInfo!.setHp(50);
  sprite.addHp(100);
  expect(sprite.hpInfo!.getHp()).toBe(50 + gain);
});

test('damage that was turned away heals nobody and hurts nobody; a shield shows it', () => {
  const shown = vi.spyOn(displays, 'hurtNum');
  const sprite = monster();
  sprite.subHp(-500, false, null);
  expect(sprite.hpInfo!.getHp()).toBe(100);
  sprite.hpInfo!.addBuffHp('1', 30);
  sprite.subHp(30, true, null);
  expect(shown.mock.lastCall!.slice(1, 4)).toEqual([-30, true, '免疫']);
  expect([sprite.hpInfo!.getHp(), sprite.hpInfo!.getShieldBreak()]).toEqual([100, []]);
});

test('a dead monster leaves its body, comes back at its place, and can die again as somebody else', async () => {
  const sprite = monster();
  const body = sprite.display!;
  sprite.setPos(90, 50);
  sprite.subHp(100, false, null);
  expect([sprite.display, body.destroyed, sprite.isDead()]).toEqual([null, false, true]);
  await pass(1600);
  expect(body.destroyed).toBe(true);
  const now = TimeUtil.serverTime;
  expect([sprite.timeToRebirth(now), sprite.timeToRebirth(now + 15_000)]).toEqual([false, true]);
  sprite.onRebirth(scene);
  expect([sprite.x, sprite.hpInfo!.getHp(), sprite.isStateOf(Idle)]).toEqual([50, 100, true]);
  expect(sprite.display!.visible).toBe(false); // nobody is near

  sprite.subHp(100, false, null);
  const id = sprite.getID();
  ActorManager.it.recycleById(id);
  expect([scene.rebirths.has(id), ActorManager.it.get(id)]).toEqual([false, null]);
  scene.context.canTimeRebirth = false;
  const next = monster(); // the same object
  const dead = vi.fn();
  AppFacade.dsp.on(NotifyName.MapActorDead, dead, dead);
  expect(next).toBe(sprite);
  const nextId = next.getID();
  next.subHp(100, false, null);
  expect(ActorManager.it.get(nextId)).toBe(next); // who killed him may still be busy with him
  await pass();
  expect([dead.mock.calls, ActorManager.it.get(nextId)]).toEqual([[[nextId]], null]);
});

test('whoever lives in the next scene is seen from near its border', () => {
  const next = new Scene(2);
  whereabouts.sceneMap.set(2, next);
  const sprite = monster();
  const tree = SpriteFactory.createLoot(9, new ScenePos(50, 50), 0)!;
  tree.objSprite = new Node();
  tree.enterScene(scene);
  const isSeen = () => {
    for (const each of [sprite, tree]) each.changeVisible();
    return [sprite.display!.visible, tree.objSprite!.visible];
  };
  MapFacade.it.initActorPoint(400, 400);
  expect(isSeen()).toEqual([false, false]);
  whereabouts.curScene = 2;
  expect(isSeen()).toEqual([true, true]);
  MapFacade.it.initActorPoint(4000, 400);
  expect(isSeen()).toEqual([false, false]);
});

test('a boss that is left alone for five seconds recovers, a common monster does not', () => {
  const now = TimeUtil.serverTime;
  for (const [ref, hp] of [
    [bossRef, 60],
    [monsterRef, 50],
  ] as const) {
    const sprite = monster(ref);
    sprite.subHp(50, false, null);
    sprite.tick(now + 4999);
    expect(sprite.hpInfo!.getHp()).toBe(50);
    for (const time of [5000, 5249]) sprite.tick(now + time);
    expect(sprite.hpInfo!.getHp()).toBe(hp);
  }
});

test('a tree takes three strokes and grows again', async () => {
  const tree = SpriteFactory.createLoot(9, new ScenePos(40, 40), 0)!;
  const thing = new PlainDisplay();
  tree.objSprite = thing;
  tree.enterScene(scene);
  tree.changeState(Idle);
  for (const left of [2, 1]) {
    tree.subHp(1, false, null);
    expect(tree.hpInfo!.getHp()).toBe(left);
  }
  await pass(350);
  expect(thing.angle).toBeGreaterThan(0);
  tree.subHp(1, false, null);
  expect([tree.isDead(), scene.context.deadLoot.get(9), thing.angle]).toEqual([true, 1, 0]);
  expect(tree.timeToRebirth(TimeUtil.serverTime + 30_000)).toBe(true);
  tree.onRebirth(scene);
  expect([tree.isDead(), tree.hpInfo!.getHp(), thing.destroyed]).toEqual([false, 3, false]);
  expect(SpriteFactory.createLoot(10, new ScenePos(), 0)).toBeNull();
});

test("a hero fights with his record's attributes and leaves the record alone; growth reaches him", () => {
  const sprite = hero();
  const general = sprite.general!;
  expect([general.getAttrValue(EAttrType.speed), sprite.speed]).toEqual([0, 270]);
  sprite.subHp(100, false, null);
  general.setDate({ attrs2: [{ key: EAttrType.hp, value: 400 }] } as net.CmdGeneralVO);
  AppFacade.it.eventAll(CmdCode.GeneralUpdateBc, [general]);
  expect([sprite.hpInfo!.getHp(), sprite.hpInfo!.getMaxHp()]).toEqual([200, 400]);
  expect(sprite.toSpriteVO()).toMatchObject({ uid: RpgUtil.genGeneralUID(1234, 7), playerId: 1234, campId: 1234 });
});

test('nobody stands up by himself when all have fallen; the dead stay on the map', () => {
  const sprite = hero();
  const told = vi.spyOn(AppFacade.it, 'sendNotification');
  sprite.subHp(200, false, null);
  const later = TimeUtil.serverTime + 60_000;
  expect(told.mock.calls.map(([name]) => name)).toContain(NotifyName.MapActorAllDead);
  expect([sprite.timeToRebirth(later), !!sprite.display, sprite.getCurState()]).toEqual([false, true, Dead]);
  const comrade = new GeneralVO(7);
  comrade.attr.set(EAttrType.hp, 1);
  const other = SpriteFactory.createActor(1234, comrade, 99)!;
  other.enterScene(scene);
  expect(sprite.timeToRebirth(later)).toBe(true);
});

test('members of the squad get free places beside each other', () => {
  const one = hero();
  const other = SpriteFactory.createActor(1234, new GeneralVO(7), 99)! as PlayerSprite;
  other.enterScene(scene);
  LayoutMgr.it.getLayoutVO(one).setXy();
  const place = LayoutMgr.it.findEmptyPos(other);
  expect([place.x, place.y].map(Math.round)).toEqual([60, 0]); // to the right, both keeping their distance
  ActorManager.it.recycleById(99);
  expect(LayoutMgr.it.actorPointRaw(99)).toBeNull();
});

test('the crew that waits on the islands takes no place from the one that fights elsewhere', () => {
  const waiting = hero();
  const fighting = SpriteFactory.createActor(1234, new GeneralVO(7), 99)! as PlayerSprite;
  LayoutMgr.it.getLayoutVO(waiting).setXy(60, 0);
  const place = LayoutMgr.it.findEmptyPos(fighting);
  expect([place.x, place.y].map(Math.round)).toEqual([60, 0]);
});

test('in a corner the squad finds room on the side that is open, and nobody stands in another', () => {
  vi.spyOn(MapGroupData.it, 'isMovableXy').mockImplementation((x, y) => x >= 0 && y >= 0);
  MapFacade.it.updateActorPoint(0, 0);
  const squad = [7, 99, 98, 97, 96].map(id => SpriteFactory.createActor(1234, new GeneralVO(7), id)! as PlayerSprite);
  const slots = squad.map(member => LayoutMgr.it.getLayoutVO(member).setXy(-20, -20));
  const placed = [slots[0].setXy()];
  for (const slot of slots.slice(1)) findEmptyPos(placed, slot);
  for (const [index, one] of slots.entries()) {
    expect(Math.min(one.x, one.y)).toBeGreaterThanOrEqual(0);
    for (const other of slots.slice(index + 1))
      expect(Math.hypot(one.x - other.x, one.y - other.y)).toBeGreaterThanOrEqual(60);
  }
});

test('a hero who is taken to the squad does not walk back to where his way began', () => {
  const sprite = hero();
  LayoutMgr.it.getLayoutVO(sprite).setXy();
  MapFacade.it.updateActorPoint(60, 60);
  sprite.setPos(5000, 60);
  sprite.spritePathComponent.findPathMoveTo({ x: 60, y: 60 }, false, [
    { x: 4900, y: 60 },
    { x: 60, y: 60 },
  ]);
  expect(sprite.spritePathComponent.isRunning).toBe(true);
  vi.spyOn(MapFacade.it, 'inMapWindow').mockReturnValue(false);
  sprite.fly2ap();
  expect([sprite.spritePathComponent.isRunning, sprite.x < 200]).toEqual([false, true]);
});

test('directions have eight sectors, numbers of heroes 14 digits', () => {
  const facing = (degrees: number) => EDirection[RpgUtil.getDirection((degrees * Math.PI) / 180)];
  expect([0, 22, 23, 90, 180, -90, 337, 338].map(facing)).toEqual(
    ['Right', 'Right', 'RightDown', 'Down', 'Left', 'Up', 'RightUp', 'Right'], //
  );
  expect(RpgUtil.genGeneralUID(1234, 56)).toBe(12340000000056);
});

test('a target behind a wall is farther than any other, one beside us is near', () => {
  const [here, there] = [new ScenePos(10, 10), new ScenePos(70, 10)];
  const way = vi.spyOn(MapFacade.it, 'findPathPos').mockReturnValue([]);
  expect([RpgUtil.calcPathDistance(here, there), RpgUtil.calcPathDistance(here, { x: 13, y: 14 })]).toEqual([
    Number.POSITIVE_INFINITY,
    5,
  ]);
  way.mockReturnValue([{ x: 10, y: 50 }, there]);
  expect(RpgUtil.calcPathDistance(here, there)).toBeCloseTo(40 + Math.hypot(60, 40));
});

test('a blow into a direction reaches the opponents in its rectangle', () => {
  const corners = RpgUtil.getRectanglePoints({ x: 40, y: 50 }, 0, 20, 60);
  expect(corners.map(({ x, y }) => [x, y].map(Math.round))).toEqual([
    [40, 70],
    [100, 70],
    [100, 30],
    [40, 30],
  ]);
  const square = [0, 1, 2, 3].map(index => ({ x: index % 3 ? 10 : 0, y: index > 1 ? 10 : 0 }));
  const inside = (x: number, y: number) => RpgUtil.isInPolygon({ x, y }, square);
  expect([inside(5, 0), inside(5, 10), inside(0, 5), inside(10, 5), inside(-1, 5)]).toEqual([
    true,
    false,
    true,
    false,
    false,
  ]);
  const [near] = [monster(monsterRef, 90), monster(monsterRef, 120)];
  expect(RpgUtil.getSpriteInRectangle(hero(), corners)).toEqual([near]);
});

test('a hero does not step into the wall in which his place lies', () => {
  const sprite = hero();
  const isFree = vi.spyOn(MapGroupData.it, 'isMovableXy').mockReturnValue(false);
  vi.spyOn(sprite, 'mapMoveSpeed', 'get').mockReturnValue(5);
  sprite.setPos(31, 31);
  MapFacade.it.updateActorPoint(31, 35);
  AppFacade.it.eventAll(NotifyName.UpdateJoystickAngle, Math.PI / 2);
  sprite.update();
  expect(sprite.y).toBe(31);
  isFree.mockReturnValue(true);
  sprite.aiRocking = false;
  sprite.update();
  expect(sprite.y).toBe(35);
});

test('a hero whom walls hold back finds his own way for five seconds', () => {
  const sprite = hero();
  const isFree = vi.spyOn(MapGroupData.it, 'isMovableXy').mockReturnValue(false);
  sprite.setPos(31, 31);
  MapFacade.it.updateActorPoint(100, 100);
  AppFacade.it.eventAll(NotifyName.UpdateJoystickAngle, Math.PI / 4);
  for (let frame = 0; frame < 3; frame++) sprite.update();
  expect([sprite.aiRocking, sprite.x]).toEqual([true, 31]);
  isFree.mockReturnValue(true);
  const now = TimeUtil.serverTime;
  sprite.tick(now);
  expect([MapFacade.findPathMult, sprite.fellBehind]).toEqual([2, false]);
  sprite.tick(now + 4999);
  expect(sprite.aiRocking).toBe(true);
  sprite.tick(now + 5000);
  expect([sprite.aiRocking, MapFacade.findPathMult]).toEqual([false, 1]);
});

test('an instance holds whom the server names, and its people; each find takes the nearest thing of the map', () => {
  const thing = (x: number) => Object.assign(new Node(), { refId: 9, x });
  const things = [thing(100), thing(400)];
  const map = { createObjSprites: () => things, mapRoot: new Node() };
  vi.spyOn(MapFacade.it, 'getMapView').mockReturnValue(map as never);
  vi.spyOn(SceneRefMgr.it, 'getNpcRefs').mockReturnValue([{ refId: 3 } as NpcRef]);
  const guide = thing(50) as unknown as ISceneNpc;
  vi.spyOn(cast, 'createNpc').mockReturnValue(guide);
  const record = (uid: number, type: ESpriteType, id: number, x: number, cur: number) => {
    const labile = { uid, pos: { x, y: 0, dir: 0 }, hp: { max: 100, cur, shield: 0 } };
    return { uid, type, id, labile, attrs: [], skillList: [], campId: 0, playerId: 99 };
  };
  const records = [
    record(1, ESpriteType.Actor, 7, 10, 40),
    record(2, ESpriteType.Monster, 6, 20, 100),
    record(3, ESpriteType.Monster, 5, 20, 0),
    record(4, ESpriteType.Loot, 9, 390, 2),
    record(5, ESpriteType.Loot, 9, 380, 3),
    record(6, ESpriteType.Loot, 9, 380, 3), // nothing is left to show it
    record(7, ESpriteType.Pet, 1, 0, 1),
  ];
  const { context, actors, monsters, loots, npcList } = SceneFactory.createInsScene(1, records, EInsType.InsHJC)!;
  expect(npcList).toEqual([guide]);
  expect([context.insType, context.totalMonster, context.totalBoss, context.allBoss.keys]).toEqual([1, 2, 1, [2]]);
  expect([actors.get(1)!.x, (actors.get(1) as PlayerSprite).hpInfo!.getHp()]).toEqual([10, 40]);
  expect(monsters.get(3)!.isDead()).toBe(true);
  expect(loots.values.map(loot => (loot as LootSprite).objSprite)).toEqual([things[1], things[0]]);
  expect(context.totalLoot.get(9)).toBe(2);
});

test('hit points that the server judges hold as they are told, also beyond a death', () => {
  const [sprite, attacker] = [monster(), monster(monsterRef, 60)];
  const shown = vi.spyOn(displays, 'hurtNum').mockClear();
  vi.spyOn(MapFacade.it, 'inMapWindow').mockReturnValue(true);
  sprite.onServerDamage(attacker, 0, 0, true, 70, false);
  expect([shown.mock.lastCall![3], sprite.hpInfo!.getHp()]).toEqual(['闪避', 100]);
  sprite.onServerDamage(attacker, 0, 0, false, 90, false);
  expect([shown.mock.lastCall![3], sprite.hpInfo!.getHp()]).toEqual(['免疫', 90]);
  sprite.onServerDamage(attacker, 95, 0, false, 0, true);
  expect([sprite.isDead(), scene.context.damageData.get(attacker.getID())]).toEqual([true, 95]);
});

test('a fallen hero stands up where he fell; in a safe place wounds heal, and nobody is hurt', () => {
  const sprite = hero();
  scene.ref.recHpRate = 500;
  sprite.setPos(90, 40);
  sprite.hpInfo!.setHp(50);
  sprite.inSafeArea = true;
  const now = TimeUtil.serverTime;
  for (const time of [0, 100, 300]) sprite.tick(now + time);
  expect(sprite.hpInfo!.getHp()).toBe(70);
  expect(RpgUtil.canAtk(monster(), sprite)).toBe(false);
  sprite.subHp(500, false, null);
  sprite.setPos(0, 0);
  sprite.onRebirth(scene);
  expect([sprite.x, sprite.y, sprite.hpInfo!.getHp()]).toEqual([90, 40, 200]);
});

test('at the edge of a safe area the whole squad does what its middle does', () => {
  vi.spyOn(MapFacade.it, 'isSafeArea').mockImplementation(x => x > 100);
  const sprite = hero();
  const isSafe = (middle: number, own: number) => {
    MapFacade.it.updateActorPoint(middle, 50);
    sprite.setPos(own, 50);
    sprite.asyncPos();
    return sprite.inSafeArea;
  };
  expect([isSafe(60, 120), isSafe(120, 60)]).toEqual([false, true]);
});

test('a monster on safe ground neither strikes nor is struck', () => {
  vi.spyOn(MapFacade.it, 'isSafeArea').mockImplementation(x => x > 100);
  scene.ref.strategy = EAtkStrategy.Peace;
  const [beast, sprite] = [monster(), hero()];
  sprite.inSafeArea = false;
  const fightsAt = (x: number) => {
    beast.setPos(x, 50);
    beast.asyncPos();
    return [RpgUtil.canAtk(beast, sprite), RpgUtil.canAtk(sprite, beast)];
  };
  expect([fightsAt(60), fightsAt(120)]).toEqual([
    [true, true],
    [false, false],
  ]);
});

test('a hero whose figure went with the place where he fought has a new one', () => {
  const sprite = hero();
  sprite.display!.destroy({ children: true });
  sprite.setPos(70, 80);
  const { x, y, destroyed } = sprite.display!;
  expect([x, y, destroyed]).toEqual([70, 80, false]);
});
