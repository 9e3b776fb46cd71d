import type { Feature } from '#frame/Feature';
import { earlyFeatures } from './earlyFeatures';
import { auctionFeature } from './activity/auction/feature';
import { busterRankFeature } from './activity/busterRank/feature';
import { carnivalFeature } from './activity/carnival/feature';
import { cloudBuyFeature } from './activity/cloudBuy/feature';
import { eggMachineFeature } from './activity/eggMachine/feature';
import { fireworksFeature } from './activity/fireworks/feature';
import { luckyTurnFeature } from './activity/luckyTurn/feature';
import { onHookFeature } from './activity/onHook/feature';
import { lotteryFeature } from './activity/lottery/feature';
import { daySignInFeature } from './activity/daySignIn/feature';
import { collectWordFeature } from './activity/collectWord/feature';
import { deliveryFeature } from './activity/delivery/feature';
import { levelRewardFeature } from './activity/levelReward/feature';
import { marketFeature } from './activity/market/feature';
import { moduleActivityFeature } from './activity/moduleActivity/feature';
import { moduleConsumeRankFeature } from './activity/moduleConsumeRank/feature';
import { moduleSignFeature } from './activity/moduleSign/feature';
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
import { equipWorkshopFeature } from './hero/equipWorkshop/feature';
import { gemFeature } from './hero/gem/feature';
import { generalFeature } from './hero/general/feature';
import { mountFeature } from './hero/mount/feature';
import { petFeature } from './hero/pet/feature';
import { rareFeature } from './hero/rare/feature';
import { pirateReportFeature } from './hero/pirateReport/feature';
import { talentFeature } from './hero/talent/feature';
import { suitFeature } from './hero/suit/feature';
import { treasureFeature } from './hero/treasure/feature';
import { worldLvFeature } from './hero/worldLv/feature';
import { insFeature } from './instance/ins/feature';
import { bagFeature } from './items/bag/feature';
import { itemFeature } from './items/item/feature';
import { exclusiveServiceFeature } from './player/exclusiveService/feature';
import { gmFeature } from './player/gm/feature';
import { guideFeature } from './player/guide/feature';
import { mainFeature } from './player/main/feature';
import { redPointFeature } from './player/redpoint/feature';
import { arenaFeature } from './pvp/arena/feature';
import { campsFeature } from './pvp/camps/feature';
import { guildChallengeFeature } from './pvp/guildChallenge/feature';
import { towerFeature } from './pvp/tower/feature';
import { varazizazuFeature } from './pvp/varazizazu/feature';
import { vuzOzozuzFeature } from './pvp/vuzOzozuz/feature';
import { worldBossFeature } from './pvp/worldBoss/feature';
import { directPurchaseFeature } from './shop/directPurchase/feature';
import { firstChargeFeature } from './shop/firstCharge/feature';
import { limitTimeGiftFeature } from './shop/limitTimeGift/feature';
import { monthCardFeature } from './shop/monthCard/feature';
import { oneYuanFeature } from './shop/oneYuan/feature';
import { payFeature } from './shop/pay/feature';
import { privilegeFeature } from './shop/privilege/feature';
import { rechargeFeature } from './shop/recharge/feature';
import { selectShopFeature } from './shop/selectShop/feature';
import { shopFeature } from './shop/shop/feature';
import { vipFeature } from './shop/vip/feature';
import { emailFeature } from './social/email/feature';
import { chatFeature } from './social/chat/feature';
import { friendFeature } from './social/friend/feature';
import { rankFeature } from './social/rank/feature';
import { boxFeature } from './world/box/feature';
import { sceneFeature } from './world/scene/feature';

/**
 * Everything that the game consists of, a line each. The order does not matter: see `proxyOrder`. It comes while the login
 * screen stands; what that screen needs itself stands in `earlyFeatures`.
 */
export const features: readonly Feature[] = [
  ...earlyFeatures,
  auctionFeature,
  busterRankFeature,
  carnivalFeature,
  cloudBuyFeature,
  eggMachineFeature,
  fireworksFeature,
  luckyTurnFeature,
  onHookFeature,
  lotteryFeature,
  daySignInFeature,
  collectWordFeature,
  deliveryFeature,
  levelRewardFeature,
  marketFeature,
  moduleActivityFeature,
  moduleConsumeRankFeature,
  moduleSignFeature,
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
  equipWorkshopFeature,
  gemFeature,
  generalFeature,
  mountFeature,
  petFeature,
  rareFeature,
  pirateReportFeature,
  talentFeature,
  suitFeature,
  treasureFeature,
  worldLvFeature,
  insFeature,
  bagFeature,
  itemFeature,
  exclusiveServiceFeature,
  gmFeature,
  guideFeature,
  mainFeature,
  arenaFeature,
  guildChallengeFeature,
  towerFeature,
  campsFeature,
  varazizazuFeature,
  vuzOzozuzFeature,
  worldBossFeature,
  redPointFeature,
  directPurchaseFeature,
  firstChargeFeature,
  limitTimeGiftFeature,
  monthCardFeature,
  oneYuanFeature,
  payFeature,
  privilegeFeature,
  rechargeFeature,
  selectShopFeature,
  shopFeature,
  vipFeature,
  emailFeature,
  chatFeature,
  friendFeature,
  rankFeature,
  boxFeature,
  sceneFeature,
];
