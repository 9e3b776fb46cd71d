import type { Feature } from '#frame/Feature';
import { frameFeature } from '#frame/frameFeature';
import { netFeature } from '#net/feature';
import { busterRankFeature } from './activity/busterRank/feature';
import { carnivalFeature } from './activity/carnival/feature';
import { collectWordFeature } from './activity/collectWord/feature';
import { deliveryFeature } from './activity/delivery/feature';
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
import { equipFeature } from './hero/equip/feature';
import { generalFeature } from './hero/general/feature';
import { mountFeature } from './hero/mount/feature';
import { petFeature } from './hero/pet/feature';
import { worldLvFeature } from './hero/worldLv/feature';
import { insFeature } from './instance/ins/feature';
import { bagFeature } from './items/bag/feature';
import { itemFeature } from './items/item/feature';
import { accountFeature } from './login/account/feature';
import { behaviourFeature } from './login/behaviour/feature';
import { chainFeature } from './login/chain/feature';
import { eventsFeature } from './login/events/feature';
import { kitFeature } from './login/kit/feature';
import { fnFeature } from './player/fn/feature';
import { gmFeature } from './player/gm/feature';
import { mainFeature } from './player/main/feature';
import { noticeFeature } from './player/notice/feature';
import { playerFeature } from './player/player/feature';
import { popupFeature } from './player/popup/feature';
import { redPointFeature } from './player/redpoint/feature';
import { guildChallengeFeature } from './pvp/guildChallenge/feature';
import { varazizazuFeature } from './pvp/varazizazu/feature';
import { vuzOzozuzFeature } from './pvp/vuzOzozuz/feature';
import { worldBossFeature } from './pvp/worldBoss/feature';
import { firstChargeFeature } from './shop/firstCharge/feature';
import { monthCardFeature } from './shop/monthCard/feature';
import { payFeature } from './shop/pay/feature';
import { selectShopFeature } from './shop/selectShop/feature';
import { shopFeature } from './shop/shop/feature';
import { boxFeature } from './world/box/feature';
import { sceneFeature } from './world/scene/feature';

/** Everything that the game consists of, a line each. The order does not matter: see `proxyOrder`. */
export const features: readonly Feature[] = [
  frameFeature,
  netFeature,
  busterRankFeature,
  carnivalFeature,
  collectWordFeature,
  deliveryFeature,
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
  equipFeature,
  generalFeature,
  mountFeature,
  petFeature,
  worldLvFeature,
  insFeature,
  bagFeature,
  itemFeature,
  accountFeature,
  behaviourFeature,
  chainFeature,
  eventsFeature,
  kitFeature,
  fnFeature,
  gmFeature,
  mainFeature,
  noticeFeature,
  playerFeature,
  popupFeature,
  guildChallengeFeature,
  varazizazuFeature,
  vuzOzozuzFeature,
  worldBossFeature,
  redPointFeature,
  firstChargeFeature,
  monthCardFeature,
  payFeature,
  selectShopFeature,
  shopFeature,
  boxFeature,
  sceneFeature,
];
