import { expect, test } from 'vitest';
import type { Sprite } from '#combat/actor/Sprite';
import { ESpriteType } from '#combat/enums';
import { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { freshStage, pass } from '#engine/testing';
import { MapFacade } from '#world/facade/MapFacade';
import { raiseSigns } from './raiseSigns';

test('a sign rises until it covers no face, and comes back; where a crowd leaves no room only a fight sees through it', async () => {
  freshStage();
  MapFacade.it.topLayer = stage.addChild(new Node());
  const sign = MapFacade.it.topLayer.addChild(new Node().size(130, 70));
  sign.pivot.set(65, 70);
  sign.position.set(300, 500);
  sign.mouseEnabled = true;
  const hero = (x: number, y: number) => ({ x, y, type: ESpriteType.Actor }) as Sprite;
  const look = async (isFight: boolean, ...seen: Sprite[]) => {
    raiseSigns(seen, isFight);
    await pass(300);
    return [sign.y, sign.alpha];
  };
  expect(await look(false, hero(300, 700), hero(500, 560))).toEqual([500, 1]);
  const [raised] = await look(false, hero(300, 600));
  expect(raised).toBeLessThanOrEqual(600 - 158);
  expect(await look(false)).toEqual([500, 1]);
  const crowd = [380, 460, 540, 620].map(y => hero(300, y));
  expect(await look(false, ...crowd)).toEqual([500, 1]);
  expect((await look(true, ...crowd))[1]).toBeLessThan(0.6);
});
