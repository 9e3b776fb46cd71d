import { expect, test, vi } from 'vitest';
import { OnHookProxy } from '#activity/onHook/OnHookProxy';
import { shownTexts } from '#engine/inspect';
import { stage } from '#engine/Stage';
import { pass, tap } from '#engine/testing';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { addViews } from '#frame/start/registry';
import { RefLoader } from '#frame/tables/RefLoader';
import { UIUtil } from '#frame/ui/UIUtil';
import { ExpireTimerProxy } from '#frame/values/ExpireTimerProxy';
import { openWindow } from '#frame/window/openWindow';
import { ItemProxy } from '#items/item/ItemProxy';
import { hold } from '#items/item/testing';
import { mui } from '#mui';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import { C_Player } from '#player/player/PlayerVO';
import { allTables } from '../../../content/tables/all';
import goodsViews from '../goods/views';
import { opened, openViews } from '../testing';
import type { OnHookDialog } from './OnHookDialog';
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

test('the harvest is in the bag at once, and in the purse when it is taken', async () => {
  await openViews(ExpireTimerProxy, OnHookProxy, ItemProxy);
  RefLoader.it.put(allTables());
  for (const each of [goodsViews, views]) addViews(each);
  const gained = vi.spyOn(UIUtil, 'showRewards').mockReturnValue();
  const { uiGold } = stage.addChildAt(new mui.ui.main.MainViewUI(), 0);
  const harvest = {
    offlineTime: 60,
    useTime: 60,
    itemVO: [{ refId: EItemRefId.Gold, count: 300, attrs: [], ext: '' }],
  };
  hold(EItemRefId.Gold, 350);
  NetMgr.it.event(CmdCode.OnHookBc, harvest);
  openWindow('OnHookDialog', harvest);
  const dialog = await opened<OnHookDialog>('OnHookDialog');
  expect([ItemProxy.re.getCount(EItemRefId.Gold), uiGold.lblNum.text]).toEqual([350, '50']);
  await pass(500);
  tap(dialog.view.btnClose1);
  expect(uiGold.lblNum.text).toBe('350');
  expect(gained.mock.calls[0][0]).toEqual([expect.objectContaining({ refId: EItemRefId.Gold, count: 300 })]);
});
