import { expect, test } from 'vitest';
import { serveFiles } from '#engine/load/testFiles';
import { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { pass } from '#engine/testing';
import { GeneralRefMgr } from '#frame/tables/GeneralRefMgr';
import { RefLoader } from '#frame/tables/RefLoader';
import { GeneralProxy } from '#hero/general/GeneralProxy';
import { BagProxy } from '#items/bag/BagProxy';
import { allTables } from '../../../content/tables/all';
import { openViews } from '../testing';
import { presentPlace } from './presentPlace';

test('a place that has been won stands in the middle of the page, then at its seat, and holds up no tap', async () => {
  await openViews(GeneralProxy, BagProxy);
  RefLoader.it.put(allTables());
  const animations = ['before', 'behind'].map(name => ({ name, duration: 600 }));
  const bounds = { x: 0, y: 0, width: 80, height: 80 };
  serveFiles({ 'spine/growth/place.sk': { atlases: [], bounds, bones: [{ name: 'root' }], slots: [], animations } });
  const page = stage.addChild(new Node().size(720, 1280));
  const seat = page.addChild(new Node().size(150, 160));
  presentPlace(page, GeneralRefMgr.it.getGeneralAllFightRefs()[3], seat);
  const shown = page.nodes.slice(1);
  await pass(600);
  const card = shown.at(-1)!;
  expect([card.x, card.y, shown.some(({ mouseEnabled }) => mouseEnabled)]).toEqual([360, 640, false]);
  await pass(3000);
  expect(page.nodes).toEqual([seat]);
});
