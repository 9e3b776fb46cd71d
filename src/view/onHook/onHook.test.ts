import { expect, test, vi } from 'vitest';
import { OnHookProxy } from '#activity/onHook/OnHookProxy';
import { shownTexts } from '#engine/inspect';
import { addViews } from '#frame/start/registry';
import { RefLoader } from '#frame/tables/RefLoader';
import { openWindow } from '#frame/window/openWindow';
import { ItemProxy } from '#items/item/ItemProxy';
import { C_Player } from '#player/player/PlayerVO';
import { allTables } from '../../../content/tables/all';
import goodsViews from '../goods/views';
import { opened, openViews } from '../testing';
import views from './views';

test('who asks what the crew earns without him reads how much a minute brings', async () => {
  await openViews(OnHookProxy, ItemProxy);
  RefLoader.it.put(allTables());
  for (const each of [goodsViews, views]) addViews(each);
  vi.spyOn(OnHookProxy.re, 'sendOnHookInfo').mockResolvedValue();
  C_Player.level = 20;
  openWindow('OnHookPreviewDialog');
  await opened('OnHookPreviewDialog');
  expect(shownTexts().filter(text => /^\d+\/分钟$/.test(text))).toHaveLength(3);
});
