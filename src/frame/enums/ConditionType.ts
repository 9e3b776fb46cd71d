/**
 * What tables can ask of a player ("3_6_1001": beat six of monster 1001). The back end counts all of them; `ECondType`
 * has those about which the client knows more than their text.
 */
export enum ConditionType {
  Level = 1,
  /** Somebody on the map. */
  Meet = 2,
  Beat = 3,
  /** Gets items, from wherever. */
  Collect = 9,
  /** By quality. */
  Wear = 19,
  /** Enters an instance, by its kind. */
  Instance = 20,
  /** The highest one, by the kind of the instance. */
  Floor = 21,
  /** Has been on an island. */
  Place = 23,
  /** By quality. */
  Forge = 25,
  Function = 27,
  /** Has done somebody on the map a favour. */
  Help = 31,
  VipLevel = 33,
  MainTask = 49,
  /** So many heroes have reached a level: one more for each hero and level. */
  HeroLevel = 50,
  /** Faces a monster, whoever wins. */
  Challenge = 51,
  Recruit = 52,
  Talent = 53,
  /** Places in the line-up, with those that were free. */
  LineUpPlace = 54,
  /** As `HeroLevel`. */
  HeroStar = 55,
  Pet = 56,
  Mount = 57,
  /** Boxes on the map. */
  Box = 58,
  /** Trees, stones and the like, by what they are. */
  Gather = 59,
  LoginDay = 60,
  /** Chests of the daily and weekly tasks. */
  TaskChest = 61,
  LoginGift = 62,
  VoyageTitle = 63,
  SignIn = 64,
  /** Levels that heroes have risen, all together. */
  Training = 65,
  /** By the item that is paid. */
  Spend = 66,
  ArenaFight = 67,
  /** By the shop. */
  Purchase = 68,
  FriendGift = 69,
  ChatLine = 70,
  /** By the task that asks for it. */
  Advert = 71,
  GuildBuild = 72,
  MountLevel = 73,
  PetStage = 74,
  /** Gets a hero whom he did not have. */
  Hero = 75,
  /** Of the whole crew. */
  Power = 76,
  /** Strikes at a boss that all captains fight. */
  WorldBoss = 77,
  /** Draws of pets. */
  Hatch = 78,
  /** Is in one. */
  Team = 79,
  /** Fights one to its end, in either mode. */
  CampBattle = 80,
}
