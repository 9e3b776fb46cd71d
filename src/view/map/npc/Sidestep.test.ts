import { expect, test } from 'vitest';
import { Panel } from '#engine/controls/Panel';
import { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { freshStage, pass } from '#engine/testing';
import { MapFacade } from '#world/facade/MapFacade';
import { Sidestep } from './Sidestep';

test('a sign steps out from under the main screen, towards the middle, and back when it is free', async () => {
  freshStage();
  const world = stage.addChild(new Panel());
  world.size(720, 1280);
  MapFacade.it.mapWindow = world;
  const sign = world.addChild(new Node()); // as wide as its button reaches
  const button = sign.addChild(new Node().size(130, 80));
  const sidestep = new Sidestep();
  const placeAt = async (x: number, y: number) => {
    sign.position.set(x, y);
    for (let look = 0; look < 2; look++) {
      await pass(400);
      sidestep.look(sign, button, 60);
    }
    await pass(400);
    return button.x;
  };
  expect(await placeAt(30, 300)).toBe(0);
  for (const x of [0, 620]) {
    const column = stage.addChild(new Node().size(100, 400));
    column.position.set(x, 200);
    column.on('click', () => {});
  }
  expect([await placeAt(30, 300), await placeAt(560, 300), await placeAt(300, 300), await placeAt(30, 900)]).toEqual([
    60, -60, 0, 0,
  ]);
  const second = stage.addChild(new Node().size(100, 400));
  second.position.set(100, 200);
  second.on('click', () => {});
  const aside = await placeAt(30, 300);
  expect(30 + aside).toBeGreaterThanOrEqual(200 - 14);
  expect(aside).toBeLessThan(200);
});
