import '#engine/headless';

import { expect, test, vi } from 'vitest';
import { DActivityProxy } from '#activity/delivery/DActivityProxy';
import { random, randomInt, randomOf, seedRandom } from '#engine/random';
import { AppFacade } from '#frame/AppFacade';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { GameCmd } from '#frame/GameCmd';
import { services } from '#frame/services';
import { ExpireTimerProxy } from '#frame/values/ExpireTimerProxy';
import { ItemProxy } from '#items/item/ItemProxy';
import { LoginProxy } from '#login/account/LoginProxy';
import { CmdCode } from '#net/CmdCode';
import { C_Player } from '#player/player/PlayerVO';
import { net } from '#protocol';
import { DirectPurchaseProxy } from '#shop/directPurchase/DirectPurchaseProxy';
import { FirstChargeProxy, firstOffer } from '#shop/firstCharge/FirstChargeProxy';
import { LimitTimeGiftProxy } from '#shop/limitTimeGift/LimitTimeGiftProxy';
import { MonthCardProxy } from '#shop/monthCard/MonthCardProxy';
import { PayProxy } from '#shop/pay/PayProxy';
import type { PayVO } from '#shop/pay/PayVO';
import { PrivilegeProxy } from '#shop/privilege/PrivilegeProxy';
import { DailyFirstRechargeProxy } from '#shop/recharge/DailyFirstRechargeProxy';
import { DailyRechargeProxy } from '#shop/recharge/DailyRechargeProxy';
import { DailySupplyProxy } from '#shop/recharge/DailySupplyProxy';
import { SaveMoneyRechargeProxy } from '#shop/recharge/SaveMoneyRechargeProxy';
import { SignProxy } from '#shop/recharge/SignProxy';
import { SelectShopProxy } from '#shop/selectShop/SelectShopProxy';
import { plannedActivities } from '../../backend/activity/activities';
import { dayOf } from '../../backend/calendar';
import { Feature } from '../../backend/Feature';
import { seeds, steps } from '../seeds';
import { startLocalGame } from './LocalGame';
import { openBank } from './openBank';

const { Token, bDiamond } = EItemRefId;
const { SignInRecharge } = net.CmdEnumActivityType;
const hour = 3_600_000;

const offerProxies = [
  ...[FirstChargeProxy, PayProxy, MonthCardProxy, PrivilegeProxy, LimitTimeGiftProxy, DirectPurchaseProxy],
  ...[DailyRechargeProxy, SaveMoneyRechargeProxy, SignProxy, DailySupplyProxy, DailyFirstRechargeProxy],
  SelectShopProxy,
];

/** Each may be done once in its time: for good, in a round of the activity, or on a day. */
const claims: Record<string, 'ever' | 'day'> = {
  [CmdCode.RewardFirstCharge]: 'ever',
  [CmdCode.MonthlyCardReward]: 'day',
  [CmdCode.DailyRechargeReward]: 'day',
  [CmdCode.AccRechargeReward]: 'ever',
  [CmdCode.SaveMoneyRechargeReward]: 'ever',
  [CmdCode.SignInRechargeReward]: 'day',
  [CmdCode.SignInCountReward]: 'ever',
  [CmdCode.DailySupplySign]: 'day',
  [CmdCode.DailyFirstRechargeActivityReward]: 'day',
};

/** Two accounts that buy on one device, and the books of bank and back end about them. */
async function startShopping() {
  const audit = new Feature('audit');
  /** In VIP experience, by player. */
  const counted = new Map<number, number>();
  audit.on('paid', (player, _, experience) => {
    counted.set(player.id, (counted.get(player.id) ?? 0) + experience);
  });
  const { client, game } = await startLocalGame({
    features: [audit],
    proxies: [ExpireTimerProxy, LoginProxy, DActivityProxy, ItemProxy, ...offerProxies],
    tables: [
      ...(['ItemRef', 'FirstChargeRef', 'FirstChargeDailyRef', 'MonthlyCardRef', 'MonthlyCardEffectRef'] as const),
      ...(['PrivilegeRef', 'PrivilegeFuncRef', 'LimitTimeGiftRef', 'LimitTimeGiftRewardRef'] as const),
    ],
  });
  const { backend } = game;
  const { world } = backend;
  AppFacade.it.registerCommand(CmdCode.HourRefreshBc, GameCmd);

  const taken = new Map<string, number>();
  for (const [code, period] of Object.entries(claims)) {
    const handler = world.registry.handlers.get(code)!;
    world.registry.handlers.set(code, (player, request, context) => {
      const reply = handler(player, request, context);
      const { activityId, refId, days } = request as Record<string, unknown>;
      const what = [player.id, code, activityId, refId, days, period === 'day' && dayOf(world.now())].join(' ');
      taken.set(what, (taken.get(what) ?? 0) + 1);
      return reply;
    });
  }

  const { bank, asked, line } = await openBank(game);
  vi.spyOn(console, 'error').mockImplementation(() => {});

  const { openId } = await game.post('/account/register', { userName: 'bob', password: 'secret' });
  const { serverSign: sign, loginCheckTime } = await game.post('/login/check', { openId });
  const accounts = [services.login.clientFields(), { openId, sign, loginCheckTime }];
  const sitDown = () => {
    C_Player.playerId = world.online()[0].id;
  };
  const change = async () => {
    client.leave();
    client.wire.heal();
    asked.length = 0;
    accounts.reverse();
    vi.spyOn(services.login, 'clientFields').mockReturnValue(accounts[0] as never);
    await client.enter();
    sitDown();
  };
  sitDown();
  const endTime = world.now() + 10 * 24 * hour;
  for (const { id: activityId, type: activityType } of plannedActivities())
    backend.command('activity', { activityId, activityType, endTime, closeTime: endTime });
  for (const _ of accounts) {
    backend.command('level', 40);
    backend.command('addItem', `1_${Token}_2000#1_${bDiamond}_2000`);
    await change();
  }
  return { client, game, counted, taken, bank, asked, line, change, sitDown };
}

const idOf = (proxy: { getActivityVO(): { activityId: string } | null }) => proxy.getActivityVO()?.activityId ?? '1';

/** What the client believes, by offer. */
const beliefs = () => ({
  first: FirstChargeProxy.re.getFirstDict(firstOffer),
  cards: [10001, 10002].map(refId => MonthCardProxy.re.getMonthCard(refId)),
  privileges: [1, 2, 3].map(refId => PrivilegeProxy.re.getPrivilegeInfoVO(refId)),
  gifts: LimitTimeGiftProxy.re.getLimitTimeGifts().sort((one, other) => one.refId - other.refId),
  daily: DailyRechargeProxy.re.getDailyRechargeVO(),
  total: DailyRechargeProxy.re.getAccRechargeVO(),
  jar: SaveMoneyRechargeProxy.re.getInfoVO(),
  sign: SignProxy.re.getSignVO(),
  supply: DailySupplyProxy.re.getDailySupply(),
  any: DailyFirstRechargeProxy.re.getActivityInfo(),
  bundles: [...SelectShopProxy.re.infos].sort(),
  paid: PayProxy.re.cumulCharge,
});

/** Asks for everything anew. */
const askAll = () =>
  Promise.all([
    MonthCardProxy.re.sendMonthlyCardInfo(),
    PrivilegeProxy.re.sendPrivilegeInfo(),
    LimitTimeGiftProxy.re.sendLimitTimeGiftInfo(),
    DailyRechargeProxy.re.askAnew(idOf(DailyRechargeProxy.re)),
    DailyRechargeProxy.re.sendAccRechargeInfo(DailyRechargeProxy.re.getActivityAccRechargeVO()!.activityId),
    ...[SaveMoneyRechargeProxy.re, SignProxy.re, DailySupplyProxy.re].map(proxy => proxy.askAnew(idOf(proxy))),
    DailyFirstRechargeProxy.re.askAnew(),
    SelectShopProxy.re.sendSelectShopInfo(idOf(SelectShopProxy.re)),
  ]);

/** Fills a bundle at random, mostly as it should be. */
function fill() {
  const { re } = SelectShopProxy;
  const bundle = randomOf(re.getRef(SelectShopProxy.SelectShopRef));
  const rows = re.getRef(SelectShopProxy.SelectShopItemRef);
  const items = [1, 2, 3].flatMap(grade =>
    rows
      .filter(({ shopId, order }) => shopId === bundle.refId && order === grade)
      .sort(() => random() - 0.5)
      .slice(0, re.getOrderSelectCount(bundle, grade)),
  );
  const choice = items.map(({ refId }, index) => ({ shopItemRefId: refId, index }));
  return re.sendSelectShopConfirm(bundle.refId, choice.slice(random() < 0.1 ? 1 : 0));
}

test.each(seeds(10))(
  'orders, cuts, repeats, midnights and changes of account: paid once, given once, and each sees his own; seed %i',
  { timeout: 1e8 },
  async seed => {
    const { client, game, counted, taken, bank, asked, line, change, sitDown } = await startShopping();
    const { wire } = client;
    const { world } = game.backend;
    seedRandom(seed);
    wire.latency = () => randomInt(0, 4);
    wire.repeats = () => random() < 0.05;
    line.loses = () => random() < 0.1;
    const { MonthlyCard, PrivilegeType, FirstChargeType, DailySupplyType, DIRECT_PURCHASE } = net.CmdPayType;
    const { LimitTimeGift, SelectShopType } = net.CmdPayType;
    const kinds = [MonthlyCard, PrivilegeType, FirstChargeType, DailySupplyType, DIRECT_PURCHASE];
    const products: PayVO[] = [...kinds, LimitTimeGift, SelectShopType].flatMap(kind =>
      PayProxy.re.getRechargeVOByPayType(kind),
    );
    const forget = (request: Promise<unknown>) => void request.catch(() => {});
    const rowId = () => randomInt(1, 5);
    const claim: (() => Promise<unknown>)[] = [
      () => FirstChargeProxy.re.sendRewardFirstCharge(firstOffer, randomInt(1, 3)),
      () => MonthCardProxy.re.getAward(randomInt(1, 2)),
      () => DailyRechargeProxy.re.sendDailyRechargeReward(idOf(DailyRechargeProxy.re), 1),
      () =>
        DailyRechargeProxy.re.sendAccRechargeReward(
          DailyRechargeProxy.re.getActivityAccRechargeVO()?.activityId ?? '1',
          rowId(),
        ),
      () => SaveMoneyRechargeProxy.re.sendSaveMoneyRechargeReward(idOf(SaveMoneyRechargeProxy.re), randomInt(1, 2)),
      () => SignProxy.re.sendSignInRechargeReward(rowId(), SignInRecharge, idOf(SignProxy.re)),
      () => SignProxy.re.sendSignInCountReward(randomInt(1, 2), SignInRecharge, idOf(SignProxy.re)),
      () => DailySupplyProxy.re.sendDailySupplySign(idOf(DailySupplyProxy.re)),
      () => DailyFirstRechargeProxy.re.sendDailyFirstRechargeActivityReward(randomInt(1, 3)),
      () => LimitTimeGiftProxy.re.sendLimitTimeGiftBuy(1),
      () => DirectPurchaseProxy.re.sendDirectDirectPurchaseFree('weekly-packs', randomInt(1, 3), randomInt(1, 2)),
    ];
    const deeds: [chance: number, () => unknown][] = [
      [20, () => forget(PayProxy.re.sendGetGameOrderId(randomOf(products)))],
      [8, () => asked.length && AppFacade.it.sendNotification('SDK_Call_Recharge', randomOf(asked))],
      [
        20,
        () => {
          if (!asked.length) return;
          const [gameOrderId, { payConfig }, payType] = random() < 0.7 ? asked.at(-1)! : randomOf(asked);
          forget(PayProxy.re.sendPayToken(gameOrderId, payType, payConfig.rechargeId));
        },
      ],
      [40, () => forget(randomOf(claim)())],
      [4, () => forget(fill())],
      [2, () => game.backend.command('limitedGift', randomInt(1, 3))],
      [3, () => game.backend.command('clock', randomInt(1, 12) * hour)],
      [1, change],
      [2, () => wire.cut()],
      [2, () => wire.cut(randomInt(1, 300))],
      [2, () => wire.damageNext(frame => frame.subarray(0, randomInt(0, 10)))],
      [2, () => (wire.isDown = !wire.isDown)],
    ];
    const total = deeds.reduce((sum, [chance]) => sum + chance, 0);
    const comeBack = async () => {
      if (!client.toldOf('GameLogout').length) return;
      client.leave();
      wire.heal();
      await client.enter();
      sitDown();
    };
    for (let step = 0; step < steps(500); step++) {
      let chosen = random() * total;
      await deeds.find(([chance]) => (chosen -= chance) < 0)?.[1]();
      await client.pass(randomInt(0, 8) * 50);
      await comeBack();
    }
    line.loses = () => false;
    for (const _ of 'ab') {
      wire.heal();
      await client.pass(60_000);
      await comeBack();
      const before = structuredClone(beliefs());
      await client.finish(askAll());
      const now = structuredClone(beliefs());
      for (const [name, belief] of Object.entries(before))
        if (belief) expect(belief, `${name} of ${C_Player.playerId}`).toEqual(now[name as keyof typeof now]);
      await change();
    }

    const twice = [...taken].filter(([, times]) => times > 1);
    expect(twice).toEqual([]);
    expect(taken.size).toBeGreaterThan(5);
    for (const player of [...counted.keys()].map(id => world.player(id)!)) {
      const paidBy = (id: number) =>
        [...bank].reduce((sum, [key, amount]) => sum + (key.startsWith(`${id} `) ? amount : 0), 0);
      const { counts } = player.part('bag', { counts: {} as Record<number, number> });
      const spent = 2000 - (counts[Token] ?? 0);
      expect(counted.get(player.id)! / 10, `player ${player.id}`).toBe(paidBy(player.id) + spent);
    }
    seedRandom();
  },
);
