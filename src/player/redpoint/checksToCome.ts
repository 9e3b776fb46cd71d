import { EItemRefId } from '#frame/enums/EItemRefId';
import { EItemFnType } from '#frame/enums/shared';
import { NotifyName } from '#frame/names/NotifyName';
import { CommonName } from '#frame/values/CommonName';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import type { Occasions } from './Checks';

const { CmdItemType, CmdEnumActivityType } = net;

/** Those of features that are not here yet. Each moves to its controller when that comes. */
export const checksToCome: Record<string, Record<string, Occasions>> = {
  RpFirstChargeCtrl: {
    throttle: { news: [CmdCode.RewardFirstCharge, CmdCode.RechargeFirstInfoBc] },
  },
  RPZhanLingCtrl: {
    throttle: {
      news: [
        CmdCode.ZhanLingGetReward,
        CmdCode.ZhanLingGetAllReward,
        CmdCode.ZhanLingInfo,
        CmdCode.ZhanLingActiveSuperBc,
        CmdCode.ZhanLingProcessBc,
      ],
    },
  },
  RPLuckyTurnCtrl: {
    throttle: { news: [CmdCode.LuckyTurnInfo, CmdCode.LuckyTurnDigs] },
  },
  RPCollectWordCtrl: {
    throttle: {
      news: [CmdCode.CollectWordInfo, CmdCode.CollectWordExchange, CmdCode.CollectWordReceiveChip],
      kinds: [CmdItemType.collectWordChip],
      activities: [CmdEnumActivityType.CollectWord],
    },
  },
  RPNewQuestionnaireCtrl: {
    throttle: { news: [CmdCode.QuestionAchieve, CmdCode.QuestionFinish], keys: [CommonName.NewQuestionnaire] },
  },
  RPDirectPurchaseCtrl: {
    throttle: { news: [CmdCode.DirectPurchaseInfo, CmdCode.DirectPurchaseFree] },
  },
  RPLevelRewardCtrl: {
    throttle: { news: [NotifyName.PlayerUpLevel, CmdCode.LevelRewardGet] },
  },
  RPFireworksCtrl: {
    throttle: { news: [CmdCode.FireworksBuy], keys: [CommonName.Fireworks] },
  },
  RPDailyFirstRechargeCtrl: {
    throttle: {
      news: [
        CmdCode.DailyFirstRechargeActivityInfo,
        CmdCode.DailyFirstRechargeActivityReward,
        CmdCode.DailyFirstRechargeActivityInfoBc,
      ],
    },
  },
  RPGuildCtrl: {
    throttle: { news: [CmdCode.GuildCreate, CmdCode.GuildExit, CmdCode.GuildExitBc, CmdCode.GuildJoinBc] },
    throttleInfo: {
      news: [CmdCode.GuildApplyBc, CmdCode.GuildProcessApply, CmdCode.GuildMemberTypeBc, CmdCode.GuildApplyList],
    },
    throttleBuild: { news: [CmdCode.GuildConstruct, CmdCode.GuildConstructBoxReward, CmdCode.GuildChangeBaseInfoBc] },
    throttleSkill: { news: [CmdCode.GuildSkillLevelUp], items: [EItemRefId.GuildContribute] },
    throttleGroupBuy: { news: [CmdCode.GuildGroupBuyInfo] },
    throttleBoss: { news: [CmdCode.GuildBossStatusBc] },
  },
  RPModuleActivityCtrl: {
    throttleTask: { news: [CmdCode.ModuleConsumeRankTaskReward, CmdCode.ModuleConsumeRankTaskBc] },
    throttleItem: {
      news: [CmdCode.ModuleConsumeRankWish, CmdCode.ModuleConsumeRankProcessReward],
      uses: [EItemFnType.ModuleConsumeRank],
    },
    throttleSign: { news: [CmdCode.ModuleSignReward, CmdCode.ModuleSignInfoBc] },
    throttleGift: { keys: [CommonName.ModuleConsumeRankGift] },
    throttleShop: { keys: [CommonName.ModuleConsumeRankShop] },
    throttleAll: { activities: [CmdEnumActivityType.ModuleConsumeRank] },
  },
  RPTeamCtrl: {
    throttle: { news: [CmdCode.TeamInfo] },
    throttleTeam: { news: [CmdCode.TeamApplyList, CmdCode.TeamBuildLvReward] },
    throttleTeamBoss: { news: [CmdCode.TeamBossReward, CmdCode.TeamBossInspire, NotifyName.TeamPlayerUpdate] },
    throttleTeamArena: { news: [CmdCode.TeamArenaInfo, CmdCode.TeamArenaReport] },
  },
  RPMarketCtrl: {
    throttle: { news: [CmdCode.MarketInfo, CmdCode.MarketGain, CmdCode.MarketPayBc, CmdCode.MarketTaskUpdateBc] },
  },
  RPWorldBossCtrl: {
    throttleBoss: { items: [EItemRefId.WorldBossNum] },
    throttleBossVip: { items: [EItemRefId.WorldBossVipNum] },
  },
  RPEggMachineCtrl: {
    throttle: { keys: [CommonName.EggMachine] },
  },
};
