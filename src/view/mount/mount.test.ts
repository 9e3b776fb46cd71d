import { beforeEach, expect, test, vi } from 'vitest';
import type { Node } from '#engine/Node';
import { pass, tap } from '#engine/testing';
import { addViews } from '#frame/start/registry';
import { RefLoader } from '#frame/tables/RefLoader';
import { ExpireTimerProxy } from '#frame/values/ExpireTimerProxy';
import { openWindow } from '#frame/window/openWindow';
import { ViewMgr } from '#frame/window/ViewMgr';
import { GeneralProxy } from '#hero/general/GeneralProxy';
import { MountProxy } from '#hero/mount/MountProxy';
import { MountRefMgr } from '#hero/mount/MountRefMgr';
import { ItemProxy } from '#items/item/ItemProxy';
import { FnMgr } from '#player/fn/FnMgr';
import { allTables } from '../../../content/tables/all';
import { item } from '../../../content/tables/ids';
import commonViews from '../common/views';
import goodsViews from '../goods/views';
import { openViews } from '../testing';
import views from './views';

const tiger = item('mount/liehu');

beforeEach(async () => {
  vi.restoreAllMocks();
  await openViews(ExpireTimerProxy, ItemProxy, GeneralProxy, MountProxy);
  RefLoader.it.put(allTables());
  for (const each of [commonViews, goodsViews, views]) addViews(each);
  vi.spyOn(FnMgr.it, 'isUse').mockReturnValue(true);
});

const record = { refId: tiger, level: 1, star: 1, generalId: 0, use: false };
const top = () => ViewMgr.it.getTop()!.view;

test('rider', async () => {
  MountProxy.re.setMountVOs([record]);
  openWindow('MountInfo', [tiger, MountRefMgr.it.getMountRefs()]);
  await pass(300);
  tap(top().findNode('uiGeneral') as Node);
  await pass(300);
  expect(ViewMgr.it.names.at(-1)).toBe('MountSelectGeneral');
});
