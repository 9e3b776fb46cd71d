import { expect, test, vi } from 'vitest';
import { EActorState } from '#combat/enums';
import { Battlefield, middle } from '#combat/testing';
import { pass } from '#engine/testing';
import { MapFacade } from '#world/facade/MapFacade';
import { AutoPathMgr } from '#world/path/AutoPathMgr';
import { WalkUp } from './WalkUp';

test('the squad goes up to a boss whom it cannot see, and stays for a while where the player has led it', async () => {
  const battle = new Battlefield({
    GeneralRef: [{ refId: 7, pursue: 350, atkDis: 330, collisionSize: '0#0#60#100' }],
    MonsterRef: [{ refId: 5, type: 1, attr: '2_1000', collisionSize: '0#0#60#100' }],
  } as never);
  const hero = battle.hero(7, { hp: 1000 });
  const boss = battle.monster(5, middle, middle - 420);
  Object.defineProperty(boss, 'isBoss', { value: true });
  vi.spyOn(boss, 'isDead').mockReturnValue(false);
  const distance = () => Math.round(MapFacade.it.actorPoint.y - boss.y);
  const walk = new WalkUp();
  walk.start(battle.scene);
  expect(AutoPathMgr.it.isAutoPath).toBe(true);
  await pass(200);
  walk.yield(true);
  const stopped = distance();
  expect(stopped).toBeLessThan(420);
  hero.changeState(EActorState.Idle);
  await pass(8000);
  walk.yield(false);
  await pass(4500);
  expect(distance()).toBe(stopped);
  await pass(4000);
  expect(distance()).toBeGreaterThan(150);
  expect(distance()).toBeLessThanOrEqual(270);
  walk.stop();
});
