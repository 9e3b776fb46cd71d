import { beforeEach, expect, test, vi } from 'vitest';
import { pass, tap } from '#engine/testing';
import { addViews } from '#frame/start/registry';
import { RefLoader } from '#frame/tables/RefLoader';
import { openWindow } from '#frame/window/openWindow';
import { ViewMgr } from '#frame/window/ViewMgr';
import type { GoodsOffer, GoodsTip } from '#items/item/goodsTips';
import { ItemFactory } from '#items/item/ItemFactory';
import { ItemProxy } from '#items/item/ItemProxy';
import { hold } from '#items/item/testing';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import { allTables } from '../../../content/tables/all';
import { item } from '../../../content/tables/ids';
import type { GoodsUseTip1 } from '../bag/GoodsUseTip1';
import type { GoodsUseTipItem } from '../bag/GoodsUseTipItem';
import bagViews from '../bag/views';
import { opened, openViews } from '../testing';
import type { GoodsBuyTip } from './GoodsBuyTip';
import type { GoodsUseTip2 } from './GoodsUseTip2';
import goodsViews from './views';

const Gold = 105;
let sent: unknown[][] = [];

beforeEach(async () => {
  vi.restoreAllMocks();
  await openViews(ItemProxy);
  RefLoader.it.put(allTables());
  addViews(goodsViews);
  addViews(bagViews);
  sent = [];
  vi.spyOn(NetMgr.it, 'send').mockImplementation((async (code: string, fields: unknown) => {
    sent.push([code, fields]);
    return { rewards: [], reward: [] };
  }) as never);
});

test('one buys as many as one can pay and may have, but always one, and a second tap buys nothing more', async () => {
  const goods = ItemFactory.it.refId2Item(item('recruit-order'));
  const offer = async (held: number, limit: number) => {
    hold(Gold, held);
    openWindow('GoodsBuyTip', { price: ItemFactory.it.ref2Item(Gold, 50), goods, limit } satisfies GoodsOffer);
    const { view, chooseCountScript } = await opened<GoodsBuyTip>('GoodsBuyTip');
    chooseCountScript.toMax();
    return [view.lbTotal.text, view.lbTotal.color === '#db0000', view.txtLack.text];
  };
  expect(await offer(120, 99_999)).toEqual(['100', false, '无限制']);
  expect(await offer(20, 5)).toEqual(['50', true, '5']);
  expect(await offer(1000, 1)).toEqual(['50', false, '1']);
  expect(await offer(150, 99)).toEqual(['150', false, '99']);
  const { btnOK } = (await opened<GoodsBuyTip>('GoodsBuyTip')).view;
  tap(btnOK);
  tap(btnOK);
  await pass(400);
  expect(sent).toEqual([[CmdCode.ItemDirectBuy, { itemId: goods.refId, count: 3 }]]);
  expect(ViewMgr.it.names).toEqual([]);
});

test('of a token as many are used as one likes, but not more than there still are', async () => {
  const token = item('arena-token');
  hold(token, 3);
  openWindow('GoodsUseTip2', {
    goods: ItemFactory.it.refId2Item(token),
    choose: { min: 1, max: 3 },
  } satisfies GoodsTip);
  const { view, chooseCountScript } = await opened<GoodsUseTip2>('GoodsUseTip2');
  chooseCountScript.toMax();
  hold(token, 2);
  tap(view.btnAction);
  await pass(50);
  expect(sent).toEqual([]);
  chooseCountScript.value = 2;
  tap(view.btnAction);
  await pass(400);
  expect(sent).toEqual([[CmdCode.ItemUse, { refId: token, useCount: 2, extParams: '' }]]);
  expect(ViewMgr.it.names).toEqual([]);
});

test('the owner of a choice shares out what he holds', async () => {
  const gift = item('gift-red');
  hold(gift, 5);
  openWindow('GoodsUseTip1', { goods: ItemFactory.it.refId2Item(gift) } satisfies GoodsTip);
  const { view } = await opened<GoodsUseTip1>('GoodsUseTip1');
  const row = (index: number) => (view.list.cells as readonly GoodsUseTipItem[])[index].chooseCount;
  tap(view.btnAction);
  expect(sent).toEqual([]);
  for (const [index, button] of [
    [0, 'btnAdd'],
    [0, 'btnAdd'],
    [0, 'btnAdd'],
    [1, 'btnMax'],
    [2, 'btnMax'],
    [1, 'btnDel'],
  ] as const) {
    tap(row(index).findNode(button)!);
    await pass(50);
  }
  tap(view.btnAction);
  await pass(400);
  const extParams = `${item('flame')}_3#${item('ice')}_1#${item('lightning')}_0`;
  expect(sent).toEqual([[CmdCode.ItemUse, { refId: gift, useCount: 4, extParams }]]);
  expect(ViewMgr.it.names).toEqual([]);
});
