import type { Feature } from './Feature';
import { accountsFeature } from './features/accounts';
import { activitiesFeature } from './features/activities';
import { campsFeature } from './features/camps';
import { captainsFeature } from './features/captains';
import { chatFeature } from './features/chat';
import { friendsFeature } from './features/friends';
import { boxesFeature } from './features/boxes';
import { crewFeature } from './features/crew';
import { dailyPacksFeature } from './features/dailyPacks';
import { dailySupplyFeature } from './features/dailySupply';
import { directPurchaseFeature } from './features/directPurchase';
import { firstChargeFeature } from './features/firstCharge';
import { limitedGiftsFeature } from './features/limitedGifts';
import { monthlyCardsFeature } from './features/monthlyCards';
import { rechargesFeature } from './features/recharges';
import { selectShopFeature } from './features/selectShop';
import { deviceValuesFeature } from './features/deviceValues';
import { equipFeature } from './features/equip';
import { equipWorkshopFeature } from './features/equipWorkshop';
import { functionsFeature } from './features/functions';
import { gameConfigFeature } from './features/gameConfig';
import { gemsFeature } from './features/gems';
import { generalsFeature } from './features/generals';
import { groupBuyFeature } from './features/groupBuy';
import { guildFeature } from './features/guild';
import { guildBossFeature } from './features/guildBoss';
import { guildBuildingFeature } from './features/guildBuilding';
import { guildCaptainsFeature } from './features/guildCaptains';
import { guildChallengeFeature } from './features/guildChallenge';
import { guildHallFeature } from './features/guildHall';
import { instancesFeature } from './features/instances';
import { itemsFeature } from './features/items';
import { keptValuesFeature } from './features/keptValues';
import { loginFeature } from './features/login';
import { loginCheckFeature } from './features/loginCheck';
import { logsFeature } from './features/logs';
import { looksFeature } from './features/looks';
import { mailFeature } from './features/mail';
import { mountsFeature } from './features/mounts';
import { noticesFeature } from './features/notices';
import { passesFeature } from './features/passes';
import { payFeature } from './features/pay';
import { peopleFeature } from './features/people';
import { petsFeature } from './features/pets';
import { playerFeature } from './features/player';
import { previewsFeature } from './features/previews';
import { postersFeature } from './features/posters';
import { privilegesFeature } from './features/privileges';
import { rareFeature } from './features/rare';
import { ranksFeature } from './features/ranks';
import { rivalsFeature } from './features/rivals';
import { sceneFeature } from './features/scene';
import { secretsFeature } from './features/secrets';
import { selfServiceFeature } from './features/selfService';
import { serverGroupsFeature } from './features/serverGroups';
import { serversFeature } from './features/servers';
import { shopsFeature } from './features/shops';
import { talentsFeature } from './features/talents';
import { tasksFeature } from './features/tasks';
import { teamFeature } from './features/team';
import { teamArenaFeature } from './features/teamArena';
import { teamMatesFeature } from './features/teamMates';
import { teamTowerFeature } from './features/teamTower';
import { testersFeature } from './features/testers';
import { suitsFeature } from './features/suits';
import { treasuresFeature } from './features/treasures';
import { viewsFeature } from './features/views';
import { towerFeature } from './features/tower';
import { vipFeature } from './features/vip';
import { wordsFeature } from './features/words';
import { worldBossFeature } from './features/worldBoss';
import { worldLevelFeature } from './features/worldLevel';
import { arenaFeature } from './features/arena';
import { arenaFinalsFeature } from './features/arenaFinals';
import { auctionFeature } from './features/auction';
import { busterRankFeature } from './features/busterRank';
import { carnivalFeature } from './features/carnival';
import { eggMachineFeature } from './features/eggMachine';
import { festivalsFeature } from './features/festivals';
import { fireworksFeature } from './features/fireworks';
import { luckyTurnFeature } from './features/luckyTurn';
import { questionnaireFeature } from './features/questionnaire';
import { daySignInFeature } from './features/daySignIn';
import { levelRewardFeature } from './features/levelReward';
import { marketFeature } from './features/market';
import { lotteryFeature } from './features/lottery';
import { onHookFeature } from './features/onHook';
import { sevenLoginFeature } from './features/sevenLogin';
import { voyageFeature } from './features/voyage';
import { wishesFeature } from './features/wishes';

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
