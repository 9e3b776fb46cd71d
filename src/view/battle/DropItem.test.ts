import '#engine/headless';
import { beforeEach, expect, test, vi } from 'vitest';
import '#engine/controls';
import { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { addScenes } from '#engine/scene/scenes';
import { freshStage, pass } from '#engine/testing';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { resetInstances } from '#mvc/instances';
import { MapFacade } from '#world/facade/MapFacade';
import type { Drop } from '#world/scene/bodies';
import dropItem from '../../../content/scenes/ui/map/DropItem';
import { showDrops } from '../map/showDrops';
import { DropItem } from './DropItem';

beforeEach(() => {
  freshStage();
  resetInstances();
  addScenes({ 'ui/map/DropItem': dropItem().node });
});

const thrown = (x = 100, y = 200) =>
  DropItem.create().initData('', 30).setPos(x, y, stage).setBezier1Fast(60, -150, 500).setBezier2Fast(10, -20, 250);

test('booty flies an arc and a hop, tells how much it was, and can be thrown again', async () => {
  const drop = thrown();
  const done = vi.fn();
  drop.playAni(done);
  await pass(250);
  expect([drop.x, drop.y].map(Math.round)).toEqual([130, 125]); // the top of the arc
  await pass(520);
  expect([drop.x, drop.y, drop.lbl.visible, drop.lbl.text]).toEqual([170, 200, true, '+30']);
  await pass(1200);
  expect([done.mock.calls.length, drop.parent]).toEqual([1, null]);

  const next = thrown();
  expect([next === drop, next.img.alpha, next.img.y, next.lbl.alpha]).toEqual([true, 1, 0, 0]);
  next.playAni();
  await pass(2000);
  expect(next.parent).toBeNull();
});

test('it leaves the world for its place on the screen', async () => {
  const world = stage.addChild(new Node());
  const screen = stage.addChild(new Node());
  const place = screen.addChild(new Node()).size(40, 40);
  place.position.set(300, 20);
  const drop = thrown();
  drop.setPos(100, 200, world).setFlyMode({ screen, place });
  drop.playAni();
  await pass(800);
  world.x = -500; // the crew walks on
  expect(drop.parent).toBe(screen);
  await pass(540);
  expect(Math.hypot(drop.x - 320, drop.y - 40)).toBeLessThan(80);
  await pass(100);
  expect(drop.parent).toBeNull();
});

test('whoever leaves an island while booty flies still sees it fly on the next one', async () => {
  vi.spyOn(MapFacade.it, 'inMapWindow').mockReturnValue(true);
  const drops = [{ who: {}, item: { itemRefId: EItemRefId.Diamond, number: 1 } }] as unknown as Drop[];
  for (let island = 0; island < 40; island++) {
    MapFacade.it.effectLayer = stage.addChild(new Node());
    showDrops(drops, null);
    await pass(100);
    expect(MapFacade.it.effectLayer.children).toHaveLength(1);
    MapFacade.it.effectLayer.destroy();
  }
});

test.each([
  [0, -1],
  [Math.PI, 1],
  [-Math.PI / 2, -1],
  [180, 1],
])('who looks to %f drops behind himself', (dir, side) => {
  const [dx, dy] = DropItem.randomEndPos({ dir });
  expect([Math.sign(dx), Math.abs(dx) >= 40 && Math.abs(dx) <= 80, Math.abs(dy) <= 50]).toEqual([side, true, true]);
});
