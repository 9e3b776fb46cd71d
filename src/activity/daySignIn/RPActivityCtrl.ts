import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { CmdCode } from '#net/CmdCode';
import type { Checks } from '#player/redpoint/Checks';
import { RPBaseCtrl } from '#player/redpoint/RPBaseCtrl';
import { RPCheckFn } from '#player/redpoint/RPCheckFn';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { MonthCardProxy } from '#shop/monthCard/MonthCardProxy';
import { DailyRechargeProxy, type RechargeTier } from '#shop/recharge/DailyRechargeProxy';
import { DailySupplyProxy } from '#shop/recharge/DailySupplyProxy';
import { SaveMoneyRechargeProxy } from '#shop/recharge/SaveMoneyRechargeProxy';
import { SignProxy } from '#shop/recharge/SignProxy';
import type { TierRecord } from '#shop/recharge/TierRecord';
import type { DActivityVO } from '../delivery/DActivityVO';
import { DaySignInProxy } from './DaySignInProxy';

/** What waits on the pages of the daily offers. */
export class RPActivityCtrl extends RPBaseCtrl {
  static readonly NAME = 'RPActivityCtrl';
  static readonly checks: Checks<RPActivityCtrl> = {
    throttleDaySignin: { news: [CmdCode.DaySignInInfo, CmdCode.DaySignInReward, CmdCode.DaySignInBc] },
    throttleMonthCard: { news: [NotifyName.MonthCardUpdate, CmdCode.MonthlyCardInfo] },
    throttleDailyRecharge: { news: [CmdCode.DailyRechargeInfo, CmdCode.DailyRechargeReward, CmdCode.DailyRechargeBc] },
    throttleAccRecharge: { news: [CmdCode.AccRechargeReward, CmdCode.AccRechargeInfo, CmdCode.AccRechargeBc] },
    throttleSignInRecharge: {
      news: [
        CmdCode.SignInCountReward,
        CmdCode.SignInRechargeReward,
        CmdCode.SignInRechargeBc,
        CmdCode.SignInRechargeInfo,
      ],
    },
    throttleDailySupplyRecharge: {
      news: [CmdCode.DailySupplyInfo, CmdCode.DailySupplySign, CmdCode.DailySupplyChargeBc],
    },
    throttleSaveMoneyRecharge: {
      news: [CmdCode.SaveMoneyRechargeInfo, CmdCode.SaveMoneyRechargeReward, CmdCode.SaveMoneyRechargeBc],
    },
  };

  private readonly rpDaySigninFn = new RPCheckFn(this, EFnId.DaySignin, check => {
    const waits = !!DaySignInProxy.re.getDaySignlnVO()?.isWaiting;
    check.toggle(waits, RPPathMgr.p2(check.prePath, RPPathMgr.ComBtn));
  });

  private readonly rpMonthCardFn = new RPCheckFn(this, EFnId.MonthCard, check => {
    const { re } = MonthCardProxy;
    for (const card of Object.values(re.nMonthType)) {
      const waits = re.getMonthCardState(card) === re.nState.noGet && !re.isFirstDay(card);
      check.toggle(waits, RPPathMgr.p2(check.prePath, card));
    }
  });
  private readonly rpDailyRechargeFn = new RPCheckFn(this, EFnId.DailyRecharge, check => {
    const { re } = DailyRechargeProxy;
    lightTiers(check, re.getTodaysTiers(), re.getDailyRechargeVO());
  });
  private readonly rpAccRechargeFn = new RPCheckFn(this, EFnId.AccRecharge, check => {
    const { re } = DailyRechargeProxy;
    lightTiers(check, re.getAllTiers(), re.getAccRechargeVO());
  });
  private readonly rpSignInRechargeFn = new RPCheckFn(this, EFnId.SignIn, check => {
    const { re } = SignProxy;
    const record = re.getSignVO();
    if (!record || !re.getActivityVO()) return;
    const { rewardedCountIds, continuityDays, dailyRecharge, rewardState } = record;
    for (const { refId, days } of re.getCountRefs())
      check.toggle(!rewardedCountIds.includes(refId) && continuityDays >= days, RPPathMgr.p2(check.prePath, refId));
    const { amount = Number.POSITIVE_INFINITY } = re.getShownDayRef() ?? {};
    check.toggle(dailyRecharge >= amount && !rewardState, RPPathMgr.p2(check.prePath, RPPathMgr.ComBtn));
  });
  private readonly rpDailySupplyRechargeFn = new RPCheckFn(this, EFnId.DailySupply, check => {
    check.toggle(DailySupplyProxy.re.isAllGetReward(), check.prePath);
  });
  private readonly rpSaveMoneyRechargeFn = new RPCheckFn(this, EFnId.SaveMoneyRecharge, check => {
    const record = SaveMoneyRechargeProxy.re.getInfoVO();
    if (!record) return;
    for (const { refId, days } of SaveMoneyRechargeProxy.re.getRefs())
      check.toggle(
        !record.rewardedIds.includes(refId) && record.rechargeDays >= days,
        RPPathMgr.p2(check.prePath, refId),
      );
  });

  /** The server tells how the player stands in what runs now. */
  override init() {
    void DaySignInProxy.re.sendSkillInfo();
    this.throttleMonthCard();
    const { re } = DailyRechargeProxy;
    const ask = (activity: DActivityVO | null, request: (activityId: string) => Promise<void>) =>
      activity && void request(activity.activityId);
    ask(re.getActivityDailyRechargeVO(), id => re.sendDailyRechargeInfo(id));
    ask(re.getActivityAccRechargeVO(), id => re.sendAccRechargeInfo(id));
    for (const proxy of [SignProxy.re, DailySupplyProxy.re, SaveMoneyRechargeProxy.re])
      ask(proxy.getActivityVO(), id => proxy.askAnew(id));
  }

  throttleDaySignin() {
    this.rpDaySigninFn.throttle();
  }

  throttleMonthCard() {
    this.rpMonthCardFn.throttle();
  }

  throttleDailyRecharge() {
    this.rpDailyRechargeFn.throttle();
  }

  throttleAccRecharge() {
    this.rpAccRechargeFn.throttle();
  }

  throttleSignInRecharge() {
    this.rpSignInRechargeFn.throttle();
  }

  throttleDailySupplyRecharge() {
    this.rpDailySupplyRechargeFn.throttle();
  }

  throttleSaveMoneyRecharge() {
    this.rpSaveMoneyRechargeFn.throttle();
  }
}

/** Steps that are reached and not taken. */
function lightTiers(check: RPCheckFn, tiers: readonly RechargeTier[], record: TierRecord | null) {
  if (!record) return;
  for (const { refId, target } of tiers)
    check.toggle(!record.rewardIds.includes(refId) && record.count >= target, RPPathMgr.p2(check.prePath, refId));
}
