import '#engine/headless';
import { beforeEach, expect, test, vi } from 'vitest';
import type { PlayerSprite } from '#combat/actor/PlayerSprite';
import { EActorState } from '#combat/enums';
import { LayoutMgr } from '#combat/layout/LayoutMgr';
import { SpriteFactory } from '#combat/SpriteFactory';
import { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { freshStage, pass } from '#engine/testing';
import { AppFacade } from '#frame/AppFacade';
import { EAttrType } from '#frame/enums/EAttrType';
import { SysLog } from '#frame/log/loggers';
import { NotifyName } from '#frame/names/NotifyName';
import { services } from '#frame/services';
import { GeneralVO } from '#hero/general/GeneralVO';
import { resetInstances } from '#mvc/instances';
import { BoxProxy } from '#world/box/BoxProxy';
import { MapFacade } from '#world/facade/MapFacade';
import { ETileProperty } from '#world/map/mapEnums';
import { MapGroupData } from '#world/path/MapGroupData';
import { Scene } from '#world/scene/Scene';
import { SceneMgr } from '#world/scene/SceneMgr';
import { SceneProxy } from '#world/scene/SceneProxy';
import { whereabouts } from '#world/scene/whereabouts';
import { drawWorld } from '#world/testing';
import { LayoutScript } from './LayoutScript';

const { UpdateJoystickAngle, StopJoystickAngle, MapHeroChange } = NotifyName;

beforeEach(() => {
  freshStage();
  resetInstances();
  SysLog.level = 'silent';
  drawWorld([{ sceneId: 1, group: 1, map: ['....'] }], {
    GeneralRef: [7, 8, 9].map(refId => ({ refId, collisionSize: '-45#-180#90#180', keepDis: 30 })),
    SpineStyleRef: [],
  });
  for (const type of [SceneProxy, BoxProxy]) AppFacade.it.registerProxy(new type(type.NAME));
  vi.spyOn(services.player, 'playerId').mockReturnValue(1234);
  SceneMgr.it.addScene(new Scene(1));
  whereabouts.curScene = 1;
  stage.addChild(new Node()).addScript(LayoutScript);
});

function join(generalId: number): PlayerSprite {
  const general = new GeneralVO(generalId);
  general.attr.set(EAttrType.hp, 100);
  const hero = SpriteFactory.createActor(1234, general) as PlayerSprite;
  hero.enterScene(whereabouts.curSceneObj!);
  hero.changeState(EActorState.Idle);
  AppFacade.it.eventAll(MapHeroChange);
  return hero;
}

test('whoever joins or stands up while the stick is held still walks along, until it is let go', async () => {
  const first = join(7);
  const second = join(8);
  AppFacade.it.eventAll(UpdateJoystickAngle, 0.5);
  const third = join(9);
  const steered = () => [first, second, third].map(({ rocking, rockingDir }) => rocking && rockingDir);
  expect(steered()).toEqual([0.5, 0.5, 0.5]);
  second.subHp(100, false, null);
  expect(steered()).toEqual([0.5, false, 0.5]);
  second.onRebirth(whereabouts.curSceneObj!);
  await pass(400);
  expect(steered()).toEqual([0.5, 0.5, 0.5]);
  AppFacade.it.eventAll(StopJoystickAngle);
  await pass(400);
  expect(steered()).toEqual([false, false, false]);
});

test('whoever has walked beside the others on a pier does not stay there on the water', async () => {
  const pier = 10;
  const cells = Array.from({ length: 20 }, (_, column) =>
    Array.from({ length: 30 }, () => ({ s: 1, r: 0, b: column === pier ? ETileProperty.none : ETileProperty.red })),
  );
  MapGroupData.it.initData(2, cells);
  MapFacade.it.updateActorPoint(pier * 32 + 16, 400);
  const crew = [7, 8, 9].map(join);
  for (const [index, hero] of crew.entries()) hero.setPos(pier * 32 + 16 + 70 * (index - 1), 400);
  AppFacade.it.eventAll(UpdateJoystickAngle, 0.5);
  AppFacade.it.eventAll(StopJoystickAngle);
  for (const hero of crew) {
    const { x, y } = LayoutMgr.it.actorPoint(hero.getID());
    expect(MapGroupData.it.isMovableXy(x, y)).toBe(true);
  }
  MapGroupData.it.clear();
});
