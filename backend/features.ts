import type { Feature } from './Feature';
import { accountsFeature } from './login/accounts';
import { activitiesFeature } from './activity/activities';
import { campsFeature } from './pvp/camps/camps';
import { captainsFeature } from './captains/company';
import { chatFeature } from './social/chat';
import { friendsFeature } from './social/friends';
import { boxesFeature } from './world/boxes';
import { crewFeature } from './hero/crew';
import { dailyPacksFeature } from './shop/dailyPacks';
import { dailySupplyFeature } from './shop/dailySupply';
import { directPurchaseFeature } from './shop/directPurchase';
import { firstChargeFeature } from './shop/firstCharge';
import { limitedGiftsFeature } from './shop/limitedGifts';
import { monthlyCardsFeature } from './shop/monthlyCards';
import { rechargesFeature } from './shop/recharges';
import { selectShopFeature } from './shop/selectShop';
import { deviceValuesFeature } from './login/deviceValues';
import { equipFeature } from './hero/equip';
import { equipWorkshopFeature } from './hero/equipWorkshop';
import { functionsFeature } from './player/functions';
import { gameConfigFeature } from './login/gameConfig';
import { gemsFeature } from './hero/gems';
import { generalsFeature } from './hero/generals';
import { groupBuyFeature } from './guild/groupBuy';
import { guildFeature } from './guild/guild';
import { guildBossFeature } from './guild/guildBoss';
import { guildBuildingFeature } from './guild/guildBuilding';
import { guildCaptainsFeature } from './guild/guildCaptains';
import { guildChallengeFeature } from './guild/guildChallenge';
import { guildHallFeature } from './guild/guildHall';
import { instancesFeature } from './instance/instances';
import { itemsFeature } from './items/items';
import { keptValuesFeature } from './player/keptValues';
import { loginFeature } from './login/login';
import { loginCheckFeature } from './login/loginCheck';
import { logsFeature } from './login/logs';
import { looksFeature } from './player/looks';
import { mailFeature } from './social/mail';
import { mountsFeature } from './hero/mounts';
import { noticesFeature } from './player/notices';
import { passesFeature } from './activity/passes';
import { payFeature } from './shop/pay';
import { peopleFeature } from './player/people';
import { petsFeature } from './hero/pets';
import { playerFeature } from './player/player';
import { previewsFeature } from './player/previews';
import { postersFeature } from './hero/posters';
import { privilegesFeature } from './shop/privileges';
import { rareFeature } from './hero/rare';
import { ranksFeature } from './social/ranks';
import { rivalsFeature } from './pvp/rivals';
import { sceneFeature } from './world/scene';
import { secretsFeature } from './login/secrets';
import { selfServiceFeature } from './player/selfService';
import { serverGroupsFeature } from './login/serverGroups';
import { serversFeature } from './login/servers';
import { shopsFeature } from './shop/shops';
import { talentsFeature } from './hero/talents';
import { tasksFeature } from './activity/tasks/tasks';
import { teamFeature } from './guild/team/team';
import { teamArenaFeature } from './guild/team/teamArena';
import { teamMatesFeature } from './guild/team/teamMates';
import { teamTowerFeature } from './guild/team/teamTower';
import { testersFeature } from './player/testers';
import { suitsFeature } from './hero/suits';
import { treasuresFeature } from './hero/treasures';
import { viewsFeature } from './player/views';
import { towerFeature } from './pvp/tower';
import { vipFeature } from './shop/vip';
import { wordsFeature } from './activity/festivals/words';
import { worldBossFeature } from './pvp/worldBoss';
import { worldLevelFeature } from './hero/worldLevel';
import { arenaFeature } from './pvp/arena';
import { arenaFinalsFeature } from './pvp/arenaFinals';
import { auctionFeature } from './activity/auction';
import { busterRankFeature } from './activity/busterRank';
import { carnivalFeature } from './activity/carnival';
import { eggMachineFeature } from './activity/eggMachine';
import { festivalsFeature } from './activity/festivals/festivals';
import { fireworksFeature } from './activity/fireworks';
import { luckyTurnFeature } from './activity/luckyTurn';
import { questionnaireFeature } from './activity/questionnaire';
import { daySignInFeature } from './activity/daySignIn';
import { levelRewardFeature } from './activity/levelReward';
import { marketFeature } from './activity/market';
import { lotteryFeature } from './activity/lottery';
import { onHookFeature } from './activity/onHook';
import { sevenLoginFeature } from './activity/sevenLogin';
import { voyageFeature } from './activity/voyage';
import { wishesFeature } from './activity/festivals/wishes';

/** All that the back end can do. */
export const features: readonly Feature[] = [
  accountsFeature,
  arenaFeature,
  arenaFinalsFeature,
  auctionFeature,
  busterRankFeature,
  carnivalFeature,
  eggMachineFeature,
  festivalsFeature,
  fireworksFeature,
  luckyTurnFeature,
  questionnaireFeature,
  daySignInFeature,
  levelRewardFeature,
  lotteryFeature,
  marketFeature,
  onHookFeature,
  sevenLoginFeature,
  voyageFeature,
  wishesFeature,
  activitiesFeature,
  campsFeature,
  captainsFeature,
  chatFeature,
  friendsFeature,
  boxesFeature,
  crewFeature,
  dailyPacksFeature,
  dailySupplyFeature,
  directPurchaseFeature,
  firstChargeFeature,
  limitedGiftsFeature,
  monthlyCardsFeature,
  rechargesFeature,
  selectShopFeature,
  deviceValuesFeature,
  equipFeature,
  equipWorkshopFeature,
  functionsFeature,
  gameConfigFeature,
  gemsFeature,
  generalsFeature,
  groupBuyFeature,
  guildFeature,
  guildBossFeature,
  guildBuildingFeature,
  guildCaptainsFeature,
  guildChallengeFeature,
  guildHallFeature,
  instancesFeature,
  itemsFeature,
  keptValuesFeature,
  loginFeature,
  loginCheckFeature,
  logsFeature,
  looksFeature,
  mailFeature,
  mountsFeature,
  noticesFeature,
  passesFeature,
  payFeature,
  peopleFeature,
  petsFeature,
  playerFeature,
  previewsFeature,
  postersFeature,
  privilegesFeature,
  rareFeature,
  ranksFeature,
  rivalsFeature,
  sceneFeature,
  secretsFeature,
  selfServiceFeature,
  serverGroupsFeature,
  serversFeature,
  shopsFeature,
  talentsFeature,
  tasksFeature,
  teamFeature,
  teamArenaFeature,
  teamMatesFeature,
  teamTowerFeature,
  testersFeature,
  towerFeature,
  suitsFeature,
  treasuresFeature,
  viewsFeature,
  vipFeature,
  wordsFeature,
  worldBossFeature,
  worldLevelFeature,
];
