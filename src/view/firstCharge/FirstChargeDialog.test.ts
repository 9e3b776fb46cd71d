import { expect, test, vi } from 'vitest';
import { AppFacade } from '#frame/AppFacade';
import { addViews } from '#frame/start/registry';
import { RefLoader } from '#frame/tables/RefLoader';
import { openWindow } from '#frame/window/openWindow';
import { ItemProxy } from '#items/item/ItemProxy';
import { CmdCode } from '#net/CmdCode';
import { FirstChargeProxy } from '#shop/firstCharge/FirstChargeProxy';
import { PayProxy } from '#shop/pay/PayProxy';
import { opened, openViews } from '#view/testing';
import { allTables } from '../../../content/tables/all';
import goodsViews from '../goods/views';
import type { FirstChargeDialog } from './FirstChargeDialog';
import views from './views';

test('midnight brings the next gift to whoever looks at them', async () => {
  await openViews(ItemProxy, PayProxy, FirstChargeProxy);
  RefLoader.it.put(allTables());
  addViews(goodsViews);
  addViews(views);
  FirstChargeProxy.re.setFirstInfos([{ refId: 1, rechargeTimes: 1, activeTimes: 1, days: [1] }]);
  const day = vi.spyOn(FirstChargeProxy.re, 'getDay').mockReturnValue(1);
  openWindow('FirstChargeDialog');
  const { btnPur } = (await opened<FirstChargeDialog>('FirstChargeDialog')).view;
  expect(btnPur.gray).toBe(true);
  day.mockReturnValue(2);
  AppFacade.it.sendNotification(CmdCode.HourRefreshBc, 0);
  expect(btnPur.gray).toBe(false);
});
