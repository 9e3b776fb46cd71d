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

test('it can fly to a place instead', async () => {
  const drop = thrown().setFlyMode([300, 20]);
  drop.playAni();
  await pass(1300);
  expect(Math.hypot(drop.x - 300, drop.y - 20)).toBeLessThan(80);
  await pass(100);
  expect(drop.parent).toBeNull();
});

test('all that has fallen is shown, and how much it is', async () => {
  vi.spyOn(MapFacade.it, 'inMapWindow').mockReturnValue(true);
  MapFacade.it.effectLayer = stage.addChild(new Node());
  const items = [EItemRefId.Gold, EItemRefId.Diamond].map(itemRefId => ({ who: {}, item: { itemRefId, number: 30 } }));
  showDrops(items as unknown as Drop[]);
  const shown = [...MapFacade.it.effectLayer.children] as DropItem[];
  await pass(1400);
  expect(shown.map(({ lbl }) => [lbl.text, lbl.visible])).toEqual([
    ['+30', true],
    ['+30', true],
  ]);
  await pass(1500);
  expect(MapFacade.it.effectLayer.children).toHaveLength(0);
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
