import { EItemRefId as Id } from '#frame/enums/EItemRefId';
import { EItemFnType as Use } from '#frame/enums/shared';
import { NotifyName as N } from '#frame/names/NotifyName';
import { CommonName as Key } from '#frame/values/CommonName';
import { CmdCode as C } from '#net/CmdCode';
import { net } from '#protocol';

const { CmdItemType: Kind, CmdTaskType: Task, CmdEnumActivityType: Activity, CmdRareType: Rare } = net;

/** A controller and one of its methods, and what that is called with. */
export type Check = `${string}.throttle${string}`;
type Table = Record<Check, readonly (string | number)[]>;

/** The checks that are due, by news. */
export type ChecksOf = ReadonlyMap<string | number, readonly Check[]>;

function turned(table: Table): ChecksOf {
  const checks = new Map<string | number, Check[]>();
  for (const [check, news] of Object.entries(table) as [Check, readonly (string | number)[]][])
    for (const name of news) checks.set(name, [...(checks.get(name) ?? []), check]);
  return checks;
}

/** By notification. Those whose body decides stand in `RPMediator`. */
export const checksByNews = turned({
  'RPVoyageCtrl.throttle': [C.VoyageLevelUp, C.VoyageTaskReward, C.VoyageTaskBc],
  'RPEmailCtrl.throttle': [N.EmailListUpdate],
  'RPFriendCtrl.throttle': [
    C.FriendApplyBc,
    C.FriendApplyOpera,
    C.FriendRewardGiftBc,
    C.FriendRewardGift,
    C.FriendSendGift,
    C.FriendDeleteBc,
    C.FriendList,
  ],
  'RPMountCtrl.throttleList': [C.MountLevelUp, C.MountStarUp, C.MountUp, C.MountDown, C.MountActive],
  'RPMountCtrl.throttleBook': [C.MountActiveReward, C.MountActive],

  'RPGeneralCtrl.throttle': [C.GeneralFight, C.GeneralDown],
  'RPGeneralCtrl.throttleEquip': [
    C.GeneralUpgradeLevel,
    C.GeneralSwitchEquipType,
    C.EquipDress,
    C.EquipUndress,
    C.EquipUpdateBc,
    C.EquipSplit,
  ],
  'RPGeneralCtrl.throttleSkill': [C.GeneralDevilFruitDress, C.GeneralDevilFruitUndress, C.GeneralDevilFruitUnlock],
  'RPGeneralCtrl.throttleGem': [C.GemDress, C.GemUndress, C.ItemSplit, C.GeneralStar],
  'RPGeneralCtrl.throttleGemBookStage': [C.GemBookStageUp],
  'RPGeneralCtrl.throttlePirateReport': [C.PirateReportLevelUp],

  'RPActivityCtrl.throttleDaySignin': [C.DaySignInInfo, C.DaySignInReward, C.DaySignInBc],
  'RPActivityCtrl.throttleMonthCard': [N.MonthCardUpdate, C.MonthlyCardInfo],
  'RPActivityCtrl.throttleDailyRecharge': [C.DailyRechargeInfo, C.DailyRechargeReward, C.DailyRechargeBc],
  'RPActivityCtrl.throttleAccRecharge': [C.AccRechargeReward, C.AccRechargeInfo, C.AccRechargeBc],
  'RPActivityCtrl.throttleSignInRecharge': [
    C.SignInCountReward,
    C.SignInRechargeReward,
    C.SignInRechargeBc,
    C.SignInRechargeInfo,
  ],
  'RPActivityCtrl.throttleDailySupplyRecharge': [C.DailySupplyInfo, C.DailySupplySign, C.DailySupplyChargeBc],
  'RPActivityCtrl.throttleSaveMoneyRecharge': [
    C.SaveMoneyRechargeInfo,
    C.SaveMoneyRechargeReward,
    C.SaveMoneyRechargeBc,
  ],

  'RPCarnivalCtrl.throttle': [C.TaskInfoList],
  'RPTaskCtrl.throttle': [C.TaskInfoList],
  'RPTaskCtrl.throttleMapTask': [C.TaskMapBigReward],
  'RPTaskCtrl.throttleAchieveTask': [C.GeneralActiveFight],
  'RpFirstChargeCtrl.throttle': [C.RewardFirstCharge, C.RechargeFirstInfoBc],

  'RPPetCtrl.throttlePetSub': [C.PetStageUp, C.PetSetAppear],
  'RPPetCtrl.throttlePetIllustrated': [C.PetBookStageUp],
  'RPPetCtrl.throttlePetSkill': [C.PetStageUp, C.PetSetAppear, C.PetBookStageUp, C.PetSkillUp, C.PetSkillDown],

  'RPZhanLingCtrl.throttle': [
    C.ZhanLingGetReward,
    C.ZhanLingGetAllReward,
    C.ZhanLingInfo,
    C.ZhanLingActiveSuperBc,
    C.ZhanLingProcessBc,
  ],
  'RPSevenLoginCtrl.throttle': [C.SevenLoginInfo, C.SevenLoginReward],
  'RPRankCtrl.throttle': [C.RankFirstPassInfo, C.RankFirstPassReward, C.RankFirstPassBc],
  'RPTowerCtrl.throttle': [C.RankFirstPassInfo, C.RankFirstPassReward, C.RankFirstPassBc, C.TowerRankReward],
  'RPShopCtrl.throttleDailyShop': [C.OneYuanGifts, C.OneYuanGiftReward],
  'RPShopCtrl.throttleGiftShop': [C.ShopPurchaseItem, C.ShopInfo],
  'RPTalentCtrl.throttle': [N.PlayerUpLevel, C.TalentActive, C.TalentAdvanceActive],
  'RPLuckyTurnCtrl.throttle': [C.LuckyTurnInfo, C.LuckyTurnDigs],
  'RPCollectWordCtrl.throttle': [C.CollectWordInfo, C.CollectWordExchange, C.CollectWordReceiveChip],
  'RPArenaCtrl.throttle': [C.ArenaLeave, C.ArenaStageReward, C.ArenaStatueBc],
  'RPTreasureCtrl.throttle': [C.TreasureStarUp],
  'RPTreasureCtrl.throttleMaterial': [C.TreasureMaterial],
  'RPPersonalityCtrl.throttle': [C.PersonalityActive],
  'RPNewQuestionnaireCtrl.throttle': [C.QuestionAchieve, C.QuestionFinish],
  'RPDirectPurchaseCtrl.throttle': [C.DirectPurchaseInfo, C.DirectPurchaseFree],
  'RPLevelRewardCtrl.throttle': [N.PlayerUpLevel, C.LevelRewardGet],
  'RPFireworksCtrl.throttle': [C.FireworksBuy],
  'RPDailyFirstRechargeCtrl.throttle': [
    C.DailyFirstRechargeActivityInfo,
    C.DailyFirstRechargeActivityReward,
    C.DailyFirstRechargeActivityInfoBc,
  ],

  'RPGuildCtrl.throttle': [C.GuildCreate, C.GuildExit, C.GuildExitBc, C.GuildJoinBc],
  'RPGuildCtrl.throttleInfo': [C.GuildApplyBc, C.GuildProcessApply, C.GuildMemberTypeBc, C.GuildApplyList],
  'RPGuildCtrl.throttleBuild': [C.GuildConstruct, C.GuildConstructBoxReward, C.GuildChangeBaseInfoBc],
  'RPGuildCtrl.throttleSkill': [C.GuildSkillLevelUp],
  'RPGuildCtrl.throttleGroupBuy': [C.GuildGroupBuyInfo],
  'RPGuildCtrl.throttleBoss': [C.GuildBossStatusBc],

  'RPModuleActivityCtrl.throttleTask': [C.ModuleConsumeRankTaskReward, C.ModuleConsumeRankTaskBc],
  'RPModuleActivityCtrl.throttleItem': [C.ModuleConsumeRankWish, C.ModuleConsumeRankProcessReward],
  'RPModuleActivityCtrl.throttleSign': [C.ModuleSignReward, C.ModuleSignInfoBc],

  'RPTeamCtrl.throttle': [C.TeamInfo],
  'RPTeamCtrl.throttleTeam': [C.TeamApplyList, C.TeamBuildLvReward],
  'RPTeamCtrl.throttleTeamBoss': [C.TeamBossReward, C.TeamBossInspire, N.TeamPlayerUpdate],
  'RPTeamCtrl.throttleTeamArena': [C.TeamArenaInfo, C.TeamArenaReport],

  'RPMiniGameCtrl.throttleWx2App': [C.PlayerWx2AppRewardGet],
  'RPRareCtrl.throttle': [C.RareInfo],
  'RPItemCtrl.throttle': [N.BagMainClose],
  'RPMarketCtrl.throttle': [C.MarketInfo, C.MarketGain, C.MarketPayBc, C.MarketTaskUpdateBc],
});

/** By the item whose count has changed. */
export const checksByItem = turned({
  'RPGeneralCtrl.throttleLevel': [Id.Meat],
  'RPGeneralCtrl.throttleStar': [Id.StarStone],
  'RPGeneralCtrl.throttleGemBookStage': [Id.GemFo],
  'RPTalentCtrl.throttle': [Id.Gold, Id.TalenItem, Id.TalenItem2],
  'RPMountCtrl.throttleList': [Id.MountExp],
  'RPPetCtrl.throttlePetIllustrated': [Id.PetSl],
  'RPCarnivalCtrl.throttleActive': [Id.CarnivalScore],
  'RPTowerCtrl.throttle': [Id.TowerNum],
  'RPInsCtrl.throttle': [Id.HJCTicket, Id.KCTicket, Id.YSTicket, Id.EXPTicket],
  'RPLotteryCtrl.throttle': [Id.E102],
  'RPWorldBossCtrl.throttleBoss': [Id.WorldBossNum],
  'RPWorldBossCtrl.throttleBossVip': [Id.WorldBossVipNum],
  'RPArenaCtrl.throttle': [Id.ArenaNum],
  'RPTaskCtrl.throttleDailyTask': [Id.DailyActive],
  'RPTaskCtrl.throttleWeekTask': [Id.WeekActive],
  'RPGuildCtrl.throttleSkill': [Id.GuildContribute],
});

/** By its kind. Those of pets and mounts are told which kind it was. */
export const checksByKind = turned({
  'RPGeneralCtrl.throttleLevel': [Kind.general_debris],
  'RPGeneralCtrl.throttleStar': [Kind.general_debris],
  'RPGeneralCtrl.throttleGem': [Kind.gem],
  'RPCollectWordCtrl.throttle': [Kind.collectWordChip],
  'RPRareCtrl.throttleBag': [Kind.mount_debris, Kind.pet_debris],
  'RPItemCtrl.throttle': [Kind.item, Kind.safetyGift],
});

/** By what items of the bag are for. */
export const checksByUse = turned({
  'RPMountCtrl.throttleList': [Use.Mount],
  'RPMountCtrl.throttleRein': [Use.MountReinExp],
  'RPSuitCtrl.throttle': [Use.Suit],
  'RPPetCtrl.throttlePetSub': [Use.Pet],
  'RPTreasureCtrl.throttleStar': [Use.Treasure],
  'RPTreasureCtrl.throttleMaterial': [Use.TreasureMaterial],
  'RPGeneralCtrl.throttleSkill': [Use.DevilFruit],
  'RPGeneralCtrl.throttlePirateReport': [Use.PirateReport],
  'RPPersonalityCtrl.throttle': [Use.Personality],
  'RPModuleActivityCtrl.throttleItem': [Use.ModuleConsumeRank],
  'RPRareCtrl.throttleRare': [Use.MountRareCost, Use.PetRareCost],
});

/** Whose draws an item pays for. */
export const rareTypeOf: Partial<Record<number, net.CmdRareType>> = {
  [Use.MountRareCost]: Rare.Rare_Type_Mount,
  [Use.PetRareCost]: Rare.Rare_Type_Pet,
};

/** By the value that the server has saved for the client. */
export const checksByKey = turned({
  'RPPersonalityCtrl.throttle': [Key.PersonalityActive],
  'RPNewQuestionnaireCtrl.throttle': [Key.NewQuestionnaire],
  'RPEggMachineCtrl.throttle': [Key.EggMachine],
  'RPFireworksCtrl.throttle': [Key.Fireworks],
  'RPModuleActivityCtrl.throttleGift': [Key.ModuleConsumeRankGift],
  'RPModuleActivityCtrl.throttleShop': [Key.ModuleConsumeRankShop],
});

/** By the kind of task that has changed. */
export const checksByTask = turned({
  'RPTaskCtrl.throttleDailyTask': [Task.Daily],
  'RPTaskCtrl.throttleWeekTask': [Task.Weekly],
  'RPTaskCtrl.throttleAchieveTask': [Task.Achievement],
  'RPTaskCtrl.throttleMapTask': [Task.MapSmall],
  'RPCarnivalCtrl.throttleTask': [Task.Carnival_Type],
  'RPCarnivalCtrl.throttleActive': [Task.Carnival_Type],
});

/** By the kind of activity that has ended. */
export const checksByActivity = turned({
  'RPCollectWordCtrl.throttle': [Activity.CollectWord],
  'RPModuleActivityCtrl.throttleAll': [Activity.ModuleConsumeRank],
});
