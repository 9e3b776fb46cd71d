/*
 * Turns rows of one rule and the ids it governs into a map with one entry per id. Proxies and
 * settings are read when a rule is called, not when the table is built, so an answer follows the
 * present state. An id put into two rows would keep the rule of the later one, since the map
 * overwrites. ExclusiveService is open by default: a missing setting becomes the text 'undefined',
 * which differs from '0', while both the number 0 and the text '0' close it.
 */
import { EFnId } from '#frame/enums/EFnId';
import { services } from '#frame/services';
import { TimeUtil } from '#frame/util/TimeUtil';
import { GuildGroupBuyProxy } from '#guild/groupBuy/GuildGroupBuyProxy';
import { LoginProxy } from '#login/account/LoginProxy';
import { FirstChargeProxy } from '#shop/firstCharge/FirstChargeProxy';
import { SelectShopProxy } from '#shop/selectShop/SelectShopProxy';
import { BusterRankProxy } from '../../activity/busterRank/BusterRankProxy';
import { CollectWordProxy } from '../../activity/collectWord/CollectWordProxy';
import { DActivityProxy } from '../../activity/delivery/DActivityProxy';
import { MarketProxy } from '../../activity/market/MarketProxy';
import { ModuleActivityProxy } from '../../activity/moduleActivity/ModuleActivityProxy';
import { ModuleConsumeRankProxy } from '../../activity/moduleConsumeRank/ModuleConsumeRankProxy';
import { ModuleSignProxy } from '../../activity/moduleSign/ModuleSignProxy';
import { NewQuestionnaireProxy } from '../../activity/questionnaire/NewQuestionnaireProxy';
import { SevenLoginProxy } from '../../activity/sevenLogin/SevenLoginProxy';
import { ZhanLingProxy } from '../../activity/zhanLing/ZhanLingProxy';
import { PlayerProxy } from '../player/PlayerProxy';
import { C_Player } from '../player/PlayerVO';
import { FnMgr } from './FnMgr';
import { FnRefMgr } from './FnRefMgr';

/**
 * The undefined comes from `?.` on an absent proxy. Test the result for truth: a comparison with
 * `false` would take an absent proxy for an open function.
 */
type Rule = (fnId: number) => boolean | undefined;

/**
 * The bound is included: a start day of 7 still opens Carnival, 8 does not.
 */
const carnivalDays = 7;
/**
 * The rule that uses it compares with `=== false` on purpose: a plain `!` would turn the undefined
 * of an absent proxy into true and open FirstCharge too early.
 */
const firstGroup = 1;

/** What else must hold of functions that the server has opened. A proxy that is not there yet closes its own. */
const rules: readonly [rule: Rule, ...fnIds: EFnId[]][] = [
  [hasOpenSub, EFnId.ActivityMain, EFnId.More, EFnId.CarnivalMain, EFnId.ZhanLing, EFnId.BusterRank],
  [
    fnId => DActivityProxy.re?.fnIsOpen(fnId),
    EFnId.DailySupply,
    EFnId.DailyRecharge,
    EFnId.AccRecharge,
    EFnId.SignIn,
    EFnId.LuckyTurn,
    EFnId.Auction,
    EFnId.DirectPurchase,
    EFnId.LevelReward,
    EFnId.EggMachine,
    EFnId.Fireworks,
    EFnId.DailyFirstRecharge,
    EFnId.SaveMoneyRecharge,
  ],
  [fnId => CollectWordProxy.re?.isOpen(fnId), EFnId.CollectWord, EFnId.ModuleCollect],
  [
    fnId => ZhanLingProxy.re?.isOpen(fnId),
    EFnId.ZhanLingLevel,
    EFnId.ZhanLingStage,
    EFnId.ZhanLingTiLi,
    EFnId.ZhanLingTower,
    EFnId.ZhanLingArena,
    EFnId.ModuleZhanLing,
    EFnId.XCQDZhanLing,
    EFnId.HSHDZhanLing,
  ],
  [() => FirstChargeProxy.re?.getChargeAllReward(firstGroup) === false, EFnId.FirstCharge],
  [() => SevenLoginProxy.re?.isOpen(), EFnId.SevenLogin],
  [() => TimeUtil.getStartDay(C_Player.createTime) <= carnivalDays, EFnId.Carnival],
  [fnId => BusterRankProxy.re?.isOpne(fnId), EFnId.BusterRankPower, EFnId.BusterRankLottery, EFnId.BusterRankTower],
  [hasQuestions, EFnId.NewQuestionnaire],
  [fnId => ModuleActivityProxy.re?.isOpen(fnId), EFnId.ModuleActivity, EFnId.XCQD, EFnId.HSHD],
  [fnId => ModuleSignProxy.re?.isOpen(fnId), EFnId.ModuleSign, EFnId.XCQDSign, EFnId.HSHDSign],
  [fnId => ModuleConsumeRankProxy.re?.isOpen(fnId), EFnId.ModuleLottery, EFnId.XCQDLottery, EFnId.HSHDLottery],
  [() => GuildGroupBuyProxy.re?.isOpen, EFnId.GuildGroupBuy],
  [() => PlayerProxy.re?.showGetWx2AppReward, EFnId.Wx2App],
  [() => String(services.config.extConfig()?.exclusiveServiceOpen) !== '0', EFnId.ExclusiveService],
  [() => MarketProxy.re?.isOpen(), EFnId.Market],
  [() => SelectShopProxy.re?.isOpen(), EFnId.SelectShop],
];

/** By function id. */
export const openRules: ReadonlyMap<number, Rule> = new Map(
  rules.flatMap(([rule, ...fnIds]) => fnIds.map(fnId => [fnId, rule] as const)),
);

/** A screen of screens is open as long as one of them is. */
export function hasOpenSub(fnId: number): boolean {
  // Stops at the first open one. With an empty list `some` gives false, so a screen without any
  // subs stays closed.
  return FnRefMgr.it.getSubFnIds(fnId).some(id => FnMgr.it.isOpen(id));
}

/** Nobody is asked while the game is under review. */
function hasQuestions(): boolean | undefined {
  // Without the login proxy this is undefined, and the `!!config` below then closes the
  // questionnaire before `audit` is read.
  const config = LoginProxy.re?.gameConfig;
  return !!config && !config.audit && NewQuestionnaireProxy.re?.isOpen();
}
