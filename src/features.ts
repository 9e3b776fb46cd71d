import type { Feature } from '#frame/Feature';
import { frameFeature } from '#frame/frameFeature';
import { netFeature } from '#net/feature';
import { auctionFeature } from './activity/auction/feature';
import { busterRankFeature } from './activity/busterRank/feature';
import { carnivalFeature } from './activity/carnival/feature';
import { collectWordFeature } from './activity/collectWord/feature';
import { daySignInFeature } from './activity/daySignIn/feature';
import { deliveryFeature } from './activity/delivery/feature';
import { eggMachineFeature } from './activity/eggMachine/feature';
import { fireworksFeature } from './activity/fireworks/feature';
import { kfBusterRankFeature } from './activity/kfBusterRank/feature';
import { levelRewardFeature } from './activity/levelReward/feature';
import { lotteryFeature } from './activity/lottery/feature';
import { luckyTurnFeature } from './activity/luckyTurn/feature';
import { marketFeature } from './activity/market/feature';
import { moduleActivityFeature } from './activity/moduleActivity/feature';
import { moduleConsumeRankFeature } from './activity/moduleConsumeRank/feature';
import { moduleSignFeature } from './activity/moduleSign/feature';
import { onHookFeature } from './activity/onHook/feature';
import { questionnaireFeature } from './activity/questionnaire/feature';
import { sevenLoginFeature } from './activity/sevenLogin/feature';
import { taskFeature } from './activity/task/feature';
import { voyageFeature } from './activity/voyage/feature';
import { zhanLingFeature } from './activity/zhanLing/feature';
import { combatFeature } from './combat/feature';
import { groupBuyFeature } from './guild/groupBuy/feature';
import { guildFeature } from './guild/guild/feature';
import { teamFeature } from './guild/team/feature';
import { equipFeature } from './hero/equip/feature';
import { gemFeature } from './hero/gem/feature';
import { generalFeature } from './hero/general/feature';
import { mountFeature } from './hero/mount/feature';
import { petFeature } from './hero/pet/feature';
import { pirateReportFeature } from './hero/pirateReport/feature';
import { rareFeature } from './hero/rare/feature';
import { suitFeature } from './hero/suit/feature';
import { talentFeature } from './hero/talent/feature';
import { treasureFeature } from './hero/treasure/feature';
import { worldLvFeature } from './hero/worldLv/feature';
import { insFeature } from './instance/ins/feature';
import { bagFeature } from './items/bag/feature';
import { equipWorkshopFeature } from './items/equipWorkshop/feature';
import { itemFeature } from './items/item/feature';
import { accountFeature } from './login/account/feature';
import { behaviourFeature } from './login/behaviour/feature';
import { chainFeature } from './login/chain/feature';
import { eventsFeature } from './login/events/feature';
import { kitFeature } from './login/kit/feature';
import { fnFeature } from './player/fn/feature';
import { gmFeature } from './player/gm/feature';
import { guideFeature } from './player/guide/feature';
import { mainFeature } from './player/main/feature';
import { noticeFeature } from './player/notice/feature';
import { playerFeature } from './player/player/feature';
import { popupFeature } from './player/popup/feature';
import { arenaFeature } from './pvp/arena/feature';
import { guildChallengeFeature } from './pvp/guildChallenge/feature';
import { matchFeature } from './pvp/match/feature';
import { towerFeature } from './pvp/tower/feature';
import { varazizazuFeature } from './pvp/varazizazu/feature';
import { vuzOzozuzFeature } from './pvp/vuzOzozuz/feature';
import { worldBossFeature } from './pvp/worldBoss/feature';
import { redPointFeature } from './redpoint/feature';
import { dailyFirstRechargeFeature } from './shop/dailyFirstRecharge/feature';
import { dailyRechargeFeature } from './shop/dailyRecharge/feature';
import { dailySupplyFeature } from './shop/dailySupply/feature';
import { directPurchaseFeature } from './shop/directPurchase/feature';
import { firstChargeFeature } from './shop/firstCharge/feature';
import { limitTimeGiftFeature } from './shop/limitTimeGift/feature';
import { monthCardFeature } from './shop/monthCard/feature';
import { oneYuanFeature } from './shop/oneYuan/feature';
import { payFeature } from './shop/pay/feature';
import { privilegeFeature } from './shop/privilege/feature';
import { saveMoneyRechargeFeature } from './shop/saveMoneyRecharge/feature';
import { selectShopFeature } from './shop/selectShop/feature';
import { shopFeature } from './shop/shop/feature';
import { signInFeature } from './shop/signIn/feature';
import { vipFeature } from './shop/vip/feature';
import { chatFeature } from './social/chat/feature';
import { emailFeature } from './social/email/feature';
import { friendFeature } from './social/friend/feature';
import { rankFeature } from './social/rank/feature';
import { boxFeature } from './world/box/feature';
import { sceneFeature } from './world/scene/feature';

/** Everything that the game consists of, a line each. The order does not matter: see `proxyOrder`. */
export const features: readonly Feature[] = [
  frameFeature,
  netFeature,
  auctionFeature,
  busterRankFeature,
  carnivalFeature,
  collectWordFeature,
  daySignInFeature,
  deliveryFeature,
  eggMachineFeature,
  fireworksFeature,
  kfBusterRankFeature,
  levelRewardFeature,
  lotteryFeature,
  luckyTurnFeature,
  marketFeature,
  moduleActivityFeature,
  moduleConsumeRankFeature,
  moduleSignFeature,
  onHookFeature,
  questionnaireFeature,
  sevenLoginFeature,
  taskFeature,
  voyageFeature,
  zhanLingFeature,
  combatFeature,
  groupBuyFeature,
  guildFeature,
  teamFeature,
  equipFeature,
  gemFeature,
  generalFeature,
  mountFeature,
  petFeature,
  pirateReportFeature,
  rareFeature,
  suitFeature,
  talentFeature,
  treasureFeature,
  worldLvFeature,
  insFeature,
  bagFeature,
  equipWorkshopFeature,
  itemFeature,
  accountFeature,
  behaviourFeature,
  chainFeature,
  eventsFeature,
  kitFeature,
  fnFeature,
  gmFeature,
  guideFeature,
  mainFeature,
  noticeFeature,
  playerFeature,
  popupFeature,
  arenaFeature,
  guildChallengeFeature,
  matchFeature,
  towerFeature,
  varazizazuFeature,
  vuzOzozuzFeature,
  worldBossFeature,
  redPointFeature,
  dailyFirstRechargeFeature,
  dailyRechargeFeature,
  dailySupplyFeature,
  directPurchaseFeature,
  firstChargeFeature,
  limitTimeGiftFeature,
  monthCardFeature,
  oneYuanFeature,
  payFeature,
  privilegeFeature,
  saveMoneyRechargeFeature,
  selectShopFeature,
  shopFeature,
  signInFeature,
  vipFeature,
  chatFeature,
  emailFeature,
  friendFeature,
  rankFeature,
  boxFeature,
  sceneFeature,
];
