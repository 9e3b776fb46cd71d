/**
 * The commands of the game server. A code names, as text, the push's event, the notification after a reply and the row
 * of `CmdProto`; on the wire it travels as a number.
 */
export const CmdCode = {
  // Player
  PlayerReg: '1000',
  PlayerLogin: '1001',
  PlayerKickBc: '1003',
  FuncOpenBc: '1004',
  PlayerReconnect: '1006',
  PlayerAttrChangeBc: '1007',
  PlayerChangeName: '1008',
  PlayerLevelUp: '1009',
  PlayerAppendInfo: '1010',
  PlayerAppendInfoSave: '1011',
  PlayerAutoLevelUpBc: '1012',
  PlayerChangeDesc: '1013',
  PlayerNoticeNewBc: '1014',
  PlayerInfoBc: '1015',
  MinorPlayerTimeOverLimitBc: '1016',
  TouristReminderHalfHourLeftBc: '1017',
  TouristPlayerTimeOverLimitBc: '1018',
  PlayerGuide: '1019',
  PlayerUseCdKey: '1020',
  PlayerDoneInfo: '1021',
  PlayerDoneInfoSave: '1022',
  PlayerAllData: '1024',
  PlayerGetFnUseInfo: '1026',
  PlayerSaveFnUseInfo: '1027',
  PlayerReRegister: '1029',
  PlayerWriteOff: '1040',
  RemotePlayerSimpleInfo: '1041',
  StopServerTimeInfo: '1043',
  StopServerTimeBc: '1044',
  FuncPreview: '1045',
  RemoteOnePlayerSimpleInfo: '1046',
  OtherPlayerInfo: '1047',
  PlayerGmItem: '1048',
  PlayerWx2AppRewardInfo: '1049',
  PlayerWx2AppRewardGet: '1050',

  // Items and bag
  ItemList: '1100',
  ItemUse: '1101',
  ItemSale: '1102',
  ItemCompound: '1103',
  ItemSplit: '1104',
  ItemBc: '1105',
  ItemDirectBuy: '1107',
  ItemSynthesis: '1109',
  ItemCount: '1110',
  ItemExchangeBc: '1111',
  BagCapacity: '1112',
  ItemExpBookInfo: '1113',
  ItemExpBookBc: '1114',

  // Daily sign-in
  DaySignInInfo: '1200',
  DaySignInReward: '1201',
  DaySignInBc: '1202',

  // Generals
  GeneralList: '1300',
  GeneralUpgradeLevel: '1301',
  GeneralUpdateBc: '1302',
  GeneralStar: '1303',
  GeneralFight: '1304',
  GeneralDown: '1305',
  GeneralActiveBc: '1306',
  GeneralActiveFight: '1307',
  GeneralDevilFruitDress: '1308',
  GeneralDevilFruitUndress: '1309',
  GeneralDevilFruitList: '1310',
  GeneralDevilFruitUnlock: '1311',
  GeneralSwitchEquipType: '1312',

  // Equipment
  EquipList: '1350',
  EquipDress: '1351',
  EquipUndress: '1352',
  EquipUpdateBc: '1353',
  EquipSplit: '1354',
  EquipLock: '1355',

  // Tasks
  TaskInfoList: '1400',
  TaskInfoVobc: '1401',
  TaskReward: '1402',
  TaskActiveReward: '1403',
  TaskAutoReward: '1405',
  TaskCarnivalShop: '1410',
  TaskCarnivalBuy: '1411',
  TaskCarnivalRechargeBc: '1412',
  GmTaskAchieve: '1418',
  TaskMapBigReward: '1419',
  TaskAddCount: '1420',

  // Talents
  TalentInfo: '1500',
  TalentActive: '1501',
  TalentAdvanceActive: '1502',

  // Suits
  SuitInfo: '1550',
  SuitStageUp: '1551',
  SuitReset: '1552',

  // Level reward
  LevelRewardInfo: '1580',
  LevelRewardGet: '1581',

  // Daily ads
  DailyAdInfo: '1650',
  DailyAdReward: '1651',

  // Mail
  EmailList: '1701',
  EmailRead: '1702',
  EmailReceive: '1703',
  EmailDelete: '1704',
  EmailAddBc: '1705',
  EmailSend: '1707',

  // Friends
  FriendList: '1720',
  FriendOpera: '1721',
  FriendRecommendList: '1722',
  FriendApply: '1723',
  FriendApplyOpera: '1724',
  FriendFind: '1725',
  OtherPlayerGeneral: '1727',
  FriendDeleteBc: '1728',
  FriendBecomeBc: '1729',
  FriendApplyBc: '1730',
  FriendSendGift: '1731',
  FriendRewardGift: '1732',
  FriendRewardGiftBc: '1733',
  FriendBaseVoInfo: '1734',
  FriendApplyRpc: '1735',
  FriendApplyOperaRpc: '1736',
  FriendSendGiftRpc: '1737',
  FriendDeleteRpc: '1738',

  // Equipment workshop
  EquipWorkshopInfo: '1750',
  EquipWorkshopStart: '1751',
  EquipWorkshopSetLevel: '1752',

  // Shop
  ShopInfo: '1801',
  ShopPurchaseItem: '1802',
  ShopRefresh: '1803',
  ShopPurchaseRechargeBc: '1804',

  // Lottery
  LotteryInfo: '1900',
  LotterySetTimes: '1901',
  LotteryStart: '1902',
  LotteryRefreshCost: '1903',
  LotteryRefresh: '1904',
  LotteryGiveUp: '1905',
  LotteryAutoConfig: '1906',
  LotteryAutoInfo: '1907',
  LotteryAutoStart: '1908',

  // Tower
  TowerInfo: '2000',
  TowerChangeTeam: '2001',
  TowerStart: '2002',
  TowerEnd: '2003',
  TowerProcessReward: '2004',
  TowerRankReward: '2005',

  // Privileges
  PrivilegeInfo: '2020',
  PrivilegeAutoChange: '2021',
  PrivilegeInfoBc: '2022',
  PrivilegeFuncBc: '2023',

  // Voyage
  VoyageInfo: '2100',
  VoyageLevelUp: '2101',
  VoyageTaskReward: '2102',
  VoyageTaskBc: '2103',

  // Main-role skins
  MainRoleSkinInfo: '2150',
  MainRoleSkinSet: '2151',
  MainRoleSkinActive: '2152',
  MainRoleSkinStarUp: '2153',

  // VIP
  VipChallengeCountInfo: '2401',
  VipChallengeCountBuy: '2402',
  VipReward: '2403',
  VipDailyGift: '2404',
  VipMultiRewardInfo: '2405',
  VipMultiRewardSet: '2406',

  // Pay and recharge
  ProductInfo: '2410',
  GetGameOrderId: '2411',
  PaySuccessBc: '2412',
  RewardFirstCharge: '2413',
  CumulativeChargeBc: '2414',
  RechargeFirstInfoBc: '2417',
  PayToken: '2419',

  // Monthly card
  MonthlyCardInfo: '2420',
  MonthlyCardBuyBc: '2421',
  MonthlyCardReward: '2422',
  MonthlyCardEffectInfo: '2424',
  MonthlyCardEffectBc: '2425',

  // One-yuan gifts
  OneYuanGifts: '2440',
  OneYuanGiftRewardBc: '2441',
  OneYuanGiftReward: '2442',

  // Limited-time gifts
  LimitTimeGiftInfo: '2450',
  LimitTimeGiftBuy: '2451',
  LimitTimeGiftUpdateBc: '2452',
  LimitTimeGiftRechargeBc: '2453',
  LimitTimeGiftActive: '2454',

  // Personality
  PersonalityList: '2501',
  PersonalityUse: '2502',
  PersonalityChangeBc: '2503',
  PersonalityActive: '2504',
  PersonalityActiveBc: '2505',

  // Pets
  PetInfo: '2600',
  PetStageUp: '2601',
  PetBookStageUp: '2602',
  PetBookGroupActive: '2603',
  PetSkillUp: '2604',
  PetSkillDown: '2605',
  PetSetAppear: '2606',

  // Ranks
  RankInfo: '2651',
  RankTarget: '2652',
  RankFirstPassInfo: '2653',
  RankFirstPassReward: '2654',
  RankFirstPassBc: '2655',
  RankChangeBc: '2656',
  RemoteRankAsync: '2657',
  RemoteSystemRankInfo: '2658',
  FuncRankAsync: '2659',
  FuncRankInfo: '2660',

  // Mounts
  MountInfo: '2700',
  MountActive: '2701',
  MountLevelUp: '2702',
  MountStarUp: '2703',
  MountStageUp: '2704',
  MountActiveReward: '2705',
  MountUp: '2706',
  MountDown: '2707',
  MountStageBc: '2708',
  MountUse: '2709',

  // Guild
  GuildInfoList: '2900',
  GuildApply: '2901',
  GuildCreate: '2902',
  GuildMemberTypeBc: '2903',
  GuildInfo: '2904',
  GuildKickMember: '2905',
  GuildMemberList: '2908',
  GuildChangeBaseInfo: '2909',
  GuildChangeBaseInfoBc: '2910',
  GuildExit: '2911',
  GuildExitBc: '2912',
  GuildNominate: '2913',
  GuildApplyList: '2914',
  GuildProcessApply: '2915',
  GuildConstructInfo: '2916',
  GuildConstruct: '2917',
  GuildConstructBoxReward: '2918',
  GuildSkillList: '2919',
  GuildSkillLevelUp: '2920',
  GuildCancelApply: '2921',
  GuildSearch: '2922',
  GuildJoinBc: '2923',
  GuildPlayerInfoReport: '2924',
  GuildEnterScene: '2925',
  GuildLeaveScene: '2926',
  GuildLogInfo: '2927',
  GuildApplyBc: '2928',
  GuildSendRecruitBroadcast: '2929',
  GuildBossStatusBc: '2930',
  GuildBossSummon: '2932',
  GuildBossEnter: '2933',
  GuildBossLeave: '2934',
  GuildBossInfo: '2935',
  GuildBossEndBc: '2936',
  GuildAddContributionCenter: '2937',
  GuildOfflineCenter: '2938',
  GuildChatInfoCenter: '2939',
  GuildSendChatCenter: '2940',
  GuildUpdateMasterCenter: '2941',
  GuildInfoListCenter: '2942',
  GuildMemberListCenter: '2943',
  GuildChangeBaseInfoCenter: '2944',
  GuildDisbandCenter: '2945',

  // Guild group buy
  GuildGroupBuyInfo: '2950',
  GuildGroupBuyOpenBc: '2951',
  GuildGroupBuyGainReward: '2952',
  GuildGroupBuyPayBc: '2953',
  GuildGroupBuyPayCenter: '2956',

  // Guild challenge
  GuildChallengeInfo: '2980',
  GuildChallengeEnter: '2981',
  GuildChallengeLeave: '2982',
  GuildChallengeStatusBc: '2983',
  GuildChallengeAddBuffInfo: '2984',
  GuildChallengeAddBuff: '2985',
  GuildChallengeRankInfo: '2986',
  GuildChallengeRankInfoBc: '2988',
  GuildChallengeBuffInfoBc: '2989',

  // Ads and club tasks
  AdInfo: '3300',
  AdComplete: '3301',
  WxClubTaskInfo: '3302',
  WxClubTaskReward: '3303',
  WxClubTaskRecord: '3304',

  // Treasure
  TreasureInfo: '3320',
  TreasureStarUp: '3321',
  TreasureMaterial: '3322',

  // Buster rank
  BusterRankInfo: '5410',

  // Collect word
  CollectWordInfo: '5420',
  CollectWordExchange: '5421',
  CollectWordSendChip: '5422',
  CollectWordReceiveChip: '5423',
  CollectWordItemLogInfo: '5424',
  CollectWordAsk: '5425',

  // Dynamic activities
  GetDynamicActivityInfo: '6001',
  DynamicActivityAddOrUpdate: '6004',
  DynamicActivityDelete: '6005',
  RemoteGetDynamicActivityInfo: '6007',
  DynamicActivityGmTaskAchieve: '6008',

  // Sign-in recharge
  SignInRechargeInfo: '6020',
  SignInRechargeReward: '6021',
  SignInCountReward: '6022',
  SignInRechargeBc: '6023',

  // Seven-day login
  SevenLoginInfo: '6060',
  SevenLoginReward: '6061',

  // Battle pass
  ZhanLingInfo: '6070',
  ZhanLingGetReward: '6071',
  ZhanLingActiveSuperBc: '6072',
  ZhanLingProcessBc: '6073',
  ZhanLingGetAllReward: '6074',

  // Daily recharge
  DailyRechargeInfo: '6080',
  DailyRechargeReward: '6081',
  DailyRechargeBc: '6082',

  // Accumulated recharge
  AccRechargeInfo: '6090',
  AccRechargeReward: '6091',
  AccRechargeBc: '6092',

  // Direct purchase
  DirectPurchaseInfo: '6111',
  DirectPurchaseUpdate: '6112',
  DirectPurchaseFree: '6113',

  // Market
  MarketInfo: '6200',
  MarketGain: '6201',
  MarketPayBc: '6202',
  MarketTaskUpdateBc: '6203',

  // Cloud buy
  GetCloudBuyInfo: '6300',
  BuyCloudBuyTimes: '6301',
  CloudBuyInfoChangeBc: '6302',
  CloudBuyRankLocalInfo: '6305',
  CloudBuyShopBuy: '6306',
  CloudBuyPurchaseUpdateBc: '6307',

  // Lucky turn
  LuckyTurnInfo: '6400',
  LuckyTurnDigs: '6401',
  LuckyTurnProcessReward: '6402',
  LuckyTurnRankLocalInfo: '6403',
  LuckyTurnShopBuy: '6404',
  LuckyTurnPurchaseUpdateBc: '6405',

  // Daily supply
  DailySupplyInfo: '6420',
  DailySupplySign: '6421',
  DailySupplyChargeBc: '6422',

  // Daily first recharge
  DailyFirstRechargeActivityInfo: '6520',
  DailyFirstRechargeActivityInfoBc: '6521',
  DailyFirstRechargeActivityReward: '6522',

  // Auction
  AuctionInfo: '6550',
  AuctionBid: '6551',
  AuctionRedemption: '6552',
  AuctionItemUpdateBc: '6553',
  AuctionBidRpc: '6556',
  AuctionInfoRpc: '6557',

  // World level
  WorldLvInfo: '6600',
  WorldLvBc: '6601',

  // Save-money recharge
  SaveMoneyRechargeInfo: '6620',
  SaveMoneyRechargeReward: '6621',
  SaveMoneyRechargeBc: '6622',

  // On-hook
  OnHookInfo: '6700',
  OnHookBc: '6701',

  // Module daily gift
  ModDailyGiftInfo: '6800',
  ModDailyGiftReward: '6801',

  // Questionnaire
  QuestionInfo: '6900',
  QuestionAchieve: '6901',
  QuestionFinish: '6902',

  // Egg machine
  EggMachineInfo: '7000',
  EggMachineBuy: '7001',
  EggMachineChangeBc: '7002',

  // Fireworks
  FireworksInfo: '7020',
  FireworksBuy: '7021',
  FireworksBigRewardBc: '7022',

  // Module sign
  ModuleSignInfo: '10000',
  ModuleSignReward: '10001',
  ModuleSignInfoBc: '10002',

  // Module consume rank
  ModuleConsumeRankActivityInfo: '10051',
  ModuleConsumeRankLocalInfo: '10052',
  ModuleConsumeRankShopBuy: '10053',
  ModuleConsumeRankWish: '10054',
  ModuleConsumeRankInfo: '10055',
  ModuleConsumeRankServerInfo: '10056',
  ModuleConsumeRankPurchaseUpdateBc: '10057',
  ModuleConsumeRankTaskReward: '10058',
  ModuleConsumeRankTaskBc: '10059',
  ModuleConsumeRankProcessReward: '10060',
  ModuleConsumeRankAsync: '10080',

  // Gems
  GemInfo: '10100',
  GemDress: '10101',
  GemUndress: '10102',
  GemBookStageUp: '10103',

  // Pirate report
  PirateReportInfo: '10150',
  PirateReportLevelUp: '10151',

  // Rare draw
  RareInfo: '10160',
  RareDigs: '10161',
  RareCountReward: '10162',

  // Select shop
  SelectShopInfo: '10500',
  SelectShopConfirm: '10501',
  SelectShopBuyBc: '10502',

  // Guild box
  GuildBoxInfo: '10950',
  GuildBoxSend: '10951',
  GuildBoxSendBc: '10952',
  GuildBoxGain: '10953',
  GuildBoxPlayerInfo: '10954',
  GuildBoxInfoCenter: '10970',
  GuildBoxSendCenter: '10971',

  // Subscription
  SubscribeInfo: '20100',
  SubscribeAdd: '20101',
  SubscribeBc: '20102',

  // Views
  ViewOpen: '25000',
  ViewClose: '25001',

  // Team
  TeamInfo: '30001',
  TeamList: '30002',
  TeamCreate: '30003',
  TeamSet: '30004',
  TeamApply: '30005',
  TeamApplyList: '30006',
  TeamApplyOpera: '30007',
  TeamInfoBc: '30008',
  TeamBuildItem: '30009',
  TeamBuildLvReward: '30010',
  TeamBossInfo: '30011',
  TeamBossEnter: '30012',
  TeamBossLeave: '30013',
  TeamBossSettleBc: '30014',
  TeamBossReward: '30015',
  TeamArenaInfo: '30016',
  TeamArenaReport: '30017',
  TeamArenaEnter: '30018',
  TeamArenaLeave: '30019',
  TeamArenaSettleBc: '30020',
  TeamBossUseTimeRpcBc: '30021',
  TeamLeave: '30022',
  TeamDisband: '30023',
  TeamLeaderTransfer: '30024',
  TeamKickOut: '30025',
  TeamKickOutBc: '30026',
  TeamBossWeeklyReward: '30027',
  TeamBossInspire: '30028',
  TeamApplyListBc: '30029',
  TeamApplyCancel: '30030',
  TeamBossRankBc: '30031',
  TeamUpdate: '30050',
  TeamApplyAgree: '30051',
  TeamBossEnterRpc: '30052',
  TeamSettlementRpcBc: '30053',
  TeamBossLeaveRpc: '30054',
  TeamBossCompleteRpcBc: '30055',
  TeamChatInfoRpc: '30056',
  TeamSendChatRpc: '30057',
  TeamStagePassRpcBc: '30058',
  TeamCancelApplyRpcBc: '30059',
  TeamMemberUpdateRpcBc: '30060',
  TeamMemberOfflineTimeRpc: '30061',

  // Varazizazu
  VarazizazuInfo: '31001',
  VarazizazuEnterBc: '31002',
  VarazizazuSettlementBc: '31003',
  VarazizazuMatch: '31004',
  VarazizazuLeave: '31005',
  VarazizazuBc: '31006',
  VarazizazuSetFight: '31007',
  VarazizazuSettlementCenterBc: '31008',
  VarazizazuKillBc: '31009',
  VarazizazuOccupyBc: '31010',
  VarazizazuHistory: '31011',
  VarazizazuChatInfo: '31012',
  VarazizazuSendChat: '31013',
  VarazizazuChatBc: '31014',
  VarazizazuReconnect: '31015',

  // VuzOzozuz
  VuzOzozuzInfo: '32001',
  VuzOzozuzEnterBc: '32002',
  VuzOzozuzSettlementBc: '32003',
  VuzOzozuzMatch: '32004',
  VuzOzozuzLeave: '32005',
  VuzOzozuzBc: '32006',
  VuzOzozuzBossKillBc: '32007',
  VuzOzozuzSetFight: '32008',
  VuzOzozuzSettlementCenterBc: '32009',
  VuzOzozuzKillBc: '32010',
  VuzOzozuzHistory: '32011',
  VuzOzozuzChatInfo: '32012',
  VuzOzozuzSendChat: '32013',
  VuzOzozuzChatBc: '32014',
  VuzOzozuzReconnect: '32015',

  // Matching
  Match: '40001',
  MatchCancel: '40002',
  MatchConfirmBc: '40003',
  MatchConfirm: '40004',
  MatchBc: '40005',
  MatchCancelBc: '40006',

  // Scene
  SceneEnter: '50001',
  SceneLeave: '50002',
  SceneAoiBc: '50003',
  MoveSync: '50004',
  DeadSync: '50005',
  CreateSync: '50006',
  DamageBc: '50007',
  DamageApply: '50010',
  DamageApplyRpc: '50011',
  DamageRpcPushBc: '50012',
  BehaviorPush: '50013',
  BehaviorReportRpc: '50014',
  BehaviorPushBc: '50015',
  BehaviorRemotePushBc: '50016',
  MoveSyncRpc: '50017',
  ScenePlayerDeadRpc: '50018',
  HatredInfo: '50019',
  HatredBc: '50020',
  RebirthBc: '50021',
  SceneEnterRpc: '50051',
  SceneLeaveRpc: '50052',

  // Scene NPCs and rebirth
  Rebirth: '50101',
  SceneNpcUnlock: '50102',
  SceneNpcUnlockList: '50103',
  SceneNpcEnterIns: '50104',
  SceneNpcUnlockBc: '50105',

  // Boxes
  BoxInfo: '50201',
  BoxOpen: '50202',
  BoxRefreshBc: '50203',

  // Instances
  InsInfo: '51001',
  InsEnter: '51002',
  InsDataBc: '51003',
  InsSettlement: '51004',
  InsStart: '51005',
  InsStartBc: '51006',
  InsSwitch: '51007',
  InsPlayerDescBc: '51008',
  InsSettlementBc: '51009',
  InsSetLv: '51050',

  // World boss
  WorldBossInfo: '52001',
  WorldBossEnter: '52002',
  WorldBossLeave: '52003',
  WorldBossEndBc: '52004',
  WorldBossRank: '52005',
  WorldBossRankBc: '52006',
  WorldBossRecord: '52007',
  WorldBossChangeBc: '52008',
  WorldBossTypeInfo: '52009',

  // Arena
  ArenaInfo: '53001',
  ArenaMatch: '53002',
  ArenaLeave: '53003',
  ArenaSet: '53004',
  ArenaEnter: '53005',
  ArenaFinalRank: '53006',
  ArenaStatueBc: '53007',
  ArenaStageReward: '53008',
  ArenaFinalInitBc: '53009',
  ArenaFinalEndBc: '53010',
  ArenaRankReward: '53011',
  ArenaFinalLeave: '53012',

  // Server groups and hourly refresh
  ServerGroup: '60001',
  DynamicActivityServerGroup: '60002',
  HourRefreshBc: '60009',

  // GM
  GmCommand: '70000',

  // Heartbeat
  HeartBeat: '80000',

  // Server to server
  ServerLogin: '80100',
  ServerHeartBeat: '80101',
  FunctionManual: '80102',

  // Chat
  SendChat: '90000',
  ChatBc: '90001',
  GetChat: '90002',
  GetPrivateChatTab: '90003',
  GetPrivateChatInfo: '90004',
  ReadPrivateChat: '90005',
  ClearPrivateChat: '90006',
  ChatRevocationBc: '90007',
  SetChatRead: '90011',
} as const;
