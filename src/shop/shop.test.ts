import { hold } from '#items/item/testing';
import '#engine/headless';
import { beforeEach, expect, test, vi } from 'vitest';
import { clock } from '#engine/clock';
import { pass } from '#engine/testing';
import { AppFacade } from '#frame/AppFacade';
import { OneGiftType } from '#frame/enums/shared';
import { NotifyName } from '#frame/names/NotifyName';
import { RefLoader } from '#frame/tables/RefLoader';
import { UIUtil } from '#frame/ui/UIUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { ExpireTimerProxy } from '#frame/values/ExpireTimerProxy';
import { ItemProxy } from '#items/item/ItemProxy';
import { LoginProxy } from '#login/account/LoginProxy';
import { ErrorMgr } from '#login/errors/ErrorMgr';
import { SdkUtil } from '#login/kit/SdkUtil';
import { resetInstances } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { http } from '#net/HttpClient';
import { NetMgr } from '#net/NetMgr';
import { FnMgr } from '#player/fn/FnMgr';
import { C_Player } from '#player/player/PlayerVO';
import { RPMgr } from '#player/redpoint/RPMgr';
import { FirstChargeProxy } from './firstCharge/FirstChargeProxy';
import { OneYuanProxy } from './oneYuan/OneYuanProxy';
import { OneYuanrRefMgr } from './oneYuan/OneYuanrRefMgr';
import { type OrderToPay, PayProxy } from './pay/PayProxy';
import type { PayVO } from './pay/PayVO';
import { SDKCmd } from './pay/SDKCmd';
import { EAuthority } from './shop/EShop';
import { RPShopCtrl } from './shop/RPShopCtrl';
import { ranks, ShopProxy } from './shop/ShopProxy';
import type { ShopItemRef } from './shop/ShopRefMgr';
import { VipProxy } from './vip/VipProxy';

const goods = (row: Partial<ShopItemRef>) =>
  ({ purchaseAuthority: 0, parameter: 0, buyType: 1, ...row }) as ShopItemRef;

beforeEach(() => {
  vi.restoreAllMocks();
  clock.reset();
  resetInstances();
  C_Player.clear();
  RefLoader.it.put({
    ItemRef: [101, 110, 1125].map(refId => ({ refId, type: 0, name: '', icon: 1 })),
    ShopRef: [],
    ShopItemRef: [
      { id: 1, shopId: 1, price: '1_101_50', amount: 5 },
      { id: 61, shopId: 6, price: '', productId: 0, amount: 1 },
      { id: 62, shopId: 6, price: '', productId: 7, amount: 1 },
      { id: 63, shopId: 6, price: '1_101_5', productId: 0, amount: 1 },
    ],
    ShopRefreshRef: [0, 1, 2].map(vipRefId => ({ shopRefId: 1, vipRefId, freeRefreshCount: vipRefId })),
    OneYuanGiftRef: [1, 2, 3, 4].map(refId => ({ refId, type: OneGiftType.Normal, count: 2 })),
    OneYuanGiftRewardRef: [
      { refId: 1, openMin: 1, openMax: 2, productId: 0 },
      { refId: 2, openMin: 3, openMax: -1, productId: 5 },
      { refId: 3, openMin: 3, openMax: 5, productId: 0 },
    ],
    VipLevelRef: [
      { refId: 0, vipScore: 0, cost: '' },
      { refId: 1, vipScore: 60, cost: '1_101_100' },
    ],
    VipChallengeCountRef: [{ refId: 1, itemRefId: 112, canBuyLimit: 5, priceType: 1 }],
    VipDescRef: [],
    FreeGiftRef: [],
    VipMultiRewardRef: [],
    ActivityQuickOpen: [],
    ActivityTypeRef: [],
    ItemCompoundRef: [],
    ItemRewardRef: [],
    RewardGroupRef: [],
    RewardGroupIconRef: [],
    ActivityCopyPriceRef: [1, 2].map(time => ({ refId: time, type: 1, time, cost: `1_101_${time * 50}` })),
  });
  const proxies = [
    ExpireTimerProxy,
    LoginProxy,
    ItemProxy,
    FirstChargeProxy,
    PayProxy,
    ShopProxy,
    OneYuanProxy,
    VipProxy,
  ];
  for (const type of proxies) AppFacade.it.registerProxy(new type(type.NAME));
});

test('who may buy a thing, and what he is told until then', () => {
  Object.assign(C_Player, { level: 30, vipLevel: 2 });
  const rows: [EAuthority | 3 | 9, number, boolean, string][] = [
    [EAuthority.Level, 30, true, '角色等级到达30购买'],
    [EAuthority.Level, 31, false, '角色等级到达31购买'],
    [EAuthority.VipLevel, 3, false, 'VIP等级到达3购买'],
    [EAuthority.ArenaRank, 100, false, '竞技排名到达100购买'],
    [3, 999, true, ''],
    [9, 999, true, ''],
  ];
  for (const [purchaseAuthority, parameter, isOpen, text] of rows) {
    const row = goods({ purchaseAuthority, parameter });
    expect([ShopProxy.re.isItemUnlock(row), ShopProxy.re.textItemUnlock(row)]).toEqual([isOpen, text]);
  }
  vi.spyOn(ranks, 'arena').mockReturnValue(100);
  expect(ShopProxy.re.isItemUnlock(goods({ purchaseAuthority: 5, parameter: 100 }))).toBe(true);
  expect([1, 2, 3, 4, 5].map(buyType => ShopProxy.re.getStockName(goods({ buyType })))).toEqual([
    ...['本日限购:', '终身限购:', '', '本周限购:', '本月限购:'],
  ]);
  expect([ShopProxy.re.getShopRefreshCount(1, 0), ShopProxy.re.getShopRefreshCount(2, 0)]).toEqual([2, 0]);
  C_Player.vipLevel = 7;
  expect(ShopProxy.re.getShopRefreshCount(1, 0)).toBe(2);
});

test('what costs more than the bag holds is not even asked for', async () => {
  const send = vi.spyOn(NetMgr.it, 'send').mockResolvedValue({ item: { refId: 1, purchaseTimes: 3 }, reward: [] });
  vi.spyOn(UIUtil, 'showTips').mockImplementation(() => {});
  hold(101, 149);
  await ShopProxy.re.requestShopPurchaseItem(1, 1, 3);
  await ShopProxy.re.requestShopPurchaseItem(1, 1, 0);
  expect(send).not.toHaveBeenCalled();
  hold(101, 150);
  await ShopProxy.re.requestShopPurchaseItem(1, 1, 3);
  expect(send).toHaveBeenCalledExactlyOnceWith(CmdCode.ShopPurchaseItem, { shopId: 1, shopItemRefId: 1, count: 3 });
});

test('red points: packs that are free now, and presents that are left', async () => {
  vi.spyOn(FnMgr.it, 'isUse').mockReturnValue(true);
  vi.spyOn(TimeUtil, 'openServerDay', 'get').mockReturnValue(3);
  expect(OneYuanrRefMgr.it.getOneYuanGiftRewardRefs(OneGiftType.Normal).map(({ refId }) => refId)).toEqual([2, 3]);
  const fill = (proxy: ShopProxy | OneYuanProxy, reply: object) =>
    (proxy.getInitReqFns() as { fn(reply: object): void }).fn(reply);
  const bought = (purchaseTimes: number) =>
    fill(ShopProxy.re, { shops: [{ shopId: 6, item: [61, 62, 63, 99].map(refId => ({ refId, purchaseTimes })) }] });
  const packs = (count: number, expiredTime: number) =>
    fill(OneYuanProxy.re, { gifts: [{ refId: 3, count }], expiredTime });
  const points = new RPShopCtrl();
  const lit = async () => {
    points.throttle();
    await pass(500);
    const paths = ['RP_2602.2', 'RP_2602.3', 'RP_2607.tab6.61', 'RP_2607.tab6.62', 'RP_2607.tab6.63'];
    return paths.filter(path => RPMgr.isShow(path));
  };
  bought(0);
  packs(1, TimeUtil.serverTime + 60_000);
  expect(await lit()).toEqual(['RP_2602.2', 'RP_2602.3', 'RP_2607.tab6.61']);
  bought(1);
  packs(2, 0);
  expect(await lit()).toEqual([]);
});

test('VIP gifts wait for those who can pay them; attempts grow dearer up to the last price', () => {
  C_Player.vipLevel = 1;
  expect(VipProxy.re.getCanReceiveIds()).toEqual([0]);
  hold(101, 100);
  expect(VipProxy.re.getCanReceiveIds()).toEqual([0, 1]);
  const counts = VipProxy.re.getInitReqFns()[0].fn;
  const costAfter = (dailyBuyCount: number) => {
    counts({ infos: [{ itemRefId: 112, dailyBuyCount }], rewardVipRefIds: [0], dailyGiftRefIds: [], lastTime: 0 });
    return VipProxy.re.getCountVO(112)!.getCost()!.count;
  };
  expect([costAfter(0), costAfter(1), costAfter(2), VipProxy.re.getCountVO(112)!.getBuyRemain()]).toEqual([
    50, 100, 100, 3,
  ]);
  expect(VipProxy.re.getCanReceiveIds()).toEqual([1]);
});

// ---- money

const config = (rechargeId: number, price: number) => JSON.stringify({ rechargeId, price, currency: '¥', own: 'x7' });
const record = (rechargeId: number, price: number) => ({
  payType: 1,
  id: rechargeId,
  payConfig: config(rechargeId, price),
});

test('the products are asked for until they come, less and less often; what cannot be read is left out', async () => {
  const reports = vi.spyOn(ErrorMgr.it, 'setLog').mockImplementation(() => {});
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const post = vi.spyOn(http, 'post').mockRejectedValue(new Error('away'));
  void PayProxy.re.requestPayProducts();
  await pass(2_500);
  expect(post).toHaveBeenCalledTimes(2);
  await pass(3_000);
  expect(post).toHaveBeenCalledTimes(2);
  post.mockResolvedValue('null');
  await pass(1_500);
  expect([post.mock.calls.length, PayProxy.re.getRechargeVOByPayType(1)]).toEqual([3, []]);
  post.mockResolvedValue(JSON.stringify([record(1, 6), { payType: 1, payConfig: '{' }, record(2, 30)]));
  const fill = (PayProxy.re.getInitReqFns() as { fn(reply: object): void }).fn;
  fill({ infos: [{ key: '2', payTimes: 4 }], cumulCharge: 120, payTimes: 4, firstInfo: [] });
  await PayProxy.re.requestPayProducts();
  expect(PayProxy.re.getRechargeVOByPayType(1).map(({ payTimes }) => payTimes)).toEqual([0, 4]);
  expect(reports).toHaveBeenCalledTimes(2);

  // A payment for something that is not listed any more.
  const payChannelInfo = { key: '9', payTimes: 1, payType: 1 };
  NetMgr.it.event(CmdCode.PaySuccessBc, { payChannelInfo, tips: '' });
  expect([PayProxy.re.cumulCharge, PayProxy.re.payTimes]).toEqual([120, 5]);
});

test('orders keep their distance where the channel asks for it', async () => {
  const send = vi.spyOn(NetMgr.it, 'send').mockResolvedValue({ gameOrderId: 'a' });
  const tips = vi.spyOn(UIUtil, 'showTips').mockImplementation(() => {});
  const gameConfig = { channelJsonConfigs: { rechargeDelay: '3000', rechargeDelayTips: '慢一点' } };
  LoginProxy.re.allConfig = { gameConfig } as never;
  vi.spyOn(AppFacade.it, 'sendNotification').mockImplementation(() => {});
  const product = { payType: 12, id: 3, payConfig: { rechargeId: 7, price: 0.99 } } as unknown as PayVO;
  for (const wait of [0, 2_900, 200]) {
    await pass(wait);
    void PayProxy.re.sendGetGameOrderId(product);
  }
  await pass(50);
  expect(tips.mock.calls).toEqual([['慢一点']]);
  expect(send).toHaveBeenCalledTimes(2);
  expect(send.mock.calls[0][1]).toEqual({
    ...{ payType: 12, productId: 7, payChannelId: 3, param: undefined },
    ...{ payAmount: '0.99', buyNum: 1, payCurrency: '' },
  });
});

test('the platform is told what it needs, in cents too, unless payment is closed', () => {
  const recharge = vi
    .spyOn(SdkUtil.it, 'recharge')
    .mockImplementation((_order, done) => done('{"result":true,"qrCode":"x"}'));
  const tips = vi.spyOn(UIUtil, 'showTips').mockImplementation(() => {});
  const payConfig = { rechargeId: 7, price: 0.29, channelRechargeId: 'c7', own: 'x7' };
  const order = ['o1', { name: '一箱', remark: '', payConfig }] as unknown as OrderToPay;
  const pay = (more: object) => {
    const channelJsonConfigs = { rechargeKey: 'own' };
    LoginProxy.re.allConfig = {
      gameConfig: { sandboxEnable: 0, payReason: '暂停', channelJsonConfigs, ...more },
    } as never;
    SDKCmd.hears[NotifyName.SDK_Call_Recharge]!(order);
  };
  const pictures = vi.spyOn(AppFacade.it, 'sendNotification').mockImplementation(() => {});
  pay({ isOpenRecharge: false });
  expect([recharge.mock.calls.length, tips.mock.calls]).toEqual([0, [['暂停']]]);
  pay({ isOpenRecharge: true });
  expect(recharge.mock.calls[0][0]).toMatchObject({ price: 0.29, money: 29, billNo: 'o1', productId: 'x7', buyNum: 1 });
  expect(pictures).toHaveBeenCalledWith(NotifyName.SDK_QrCode_Pay, 'x');
});
