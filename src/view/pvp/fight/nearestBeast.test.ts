import { expect, test } from 'vitest';
import { Battlefield, middle } from '#combat/testing';
import { pass } from '#engine/testing';
import { MapFacade } from '#world/facade/MapFacade';
import { WalkUp } from '../../instance/fight/WalkUp';
import { nearestBeast } from './nearestBeast';

test.each([
  ['goes up to a boss whom nobody of it reaches', 380, 270],
  ['stays where it is while all bosses are far away', 640, 640],
])('a squad that rests %s', async (_, away, left) => {
  const battle = new Battlefield({
    GeneralRef: [{ refId: 7, pursue: 350, atkDis: 330, collisionSize: '0#0#60#100' }],
    MonsterRef: [{ refId: 5, type: 1, attrs: '2_1000', collisionSize: '0#0#60#100' }],
  } as never);
  battle.hero(7, { hp: 1000 });
  const beast = battle.monster(5, middle, middle - away);
  Object.defineProperty(beast, 'isBoss', { value: true });
  const walk = new WalkUp();
  walk.start(battle.scene, nearestBeast);
  await pass(8000);
  walk.stop();
  expect(Math.abs(MapFacade.it.actorPoint.y - beast.y)).toBeLessThanOrEqual(left);
  expect(MapFacade.it.actorPoint.y === middle).toBe(left === away);
});
