// Values that the world's and the fights' tables and some messages carry: never change one. Gaps are meant.

/** Also the camp of monsters and pets. */
export enum ESpriteType {
  Actor = 1,
  Monster = 2,
  /** Something to gather; its hit points are the strokes that it still takes. */
  Loot = 3,
  Trajectory = 4,
  Pet = 5,
}

export enum ENpcType {
  None = 0,
  Transfer = 1,
  Bonfire = 2,
  GeneralGet = 3,
  FuncOpen = 4,
  DirectTrans = 5,
  TransferNh = 6,
}

/** What is played in an instance. */
export enum EInsType {
  InsHJC = 1,
  Tower = 2,
  InsKC = 3,
  InsYS = 4,
  WorldBoss = 10,
  Arena = 11,
  Guild = 12,
  TeamBoss = 13,
  GuildBoss = 14,
  TeamArena = 15,
  InsExp = 16,
  Varazizazu = 17,
  VuzOzozuz = 18,
  GuildChallenge = 19,
  NpcUnlockBoss = 20,
  Test = 99,
}

export enum EAtkType {
  fire = 1,
  ice = 2,
  thunder = 3,
  soil = 4,
  light = 5,
  dark = 6,
  poison = 7,
}

// ---- behaviour trees

export enum EBhvStatus {
  BH_INVALID = 0,
  BH_SUCCESS = 1,
  BH_FAILURE = 2,
  BH_RUNNING = 3,
  BH_ABORTED = 4,
}

export enum EBhvContainerType {
  Selector = 1,
  RandomSelector = 2,
  Sequence = 3,
  Repeat = 4,
}

export enum EBhvCdtType {
  ValidTargetPosition = 1,
  ValidTarget = 2,
  IsSurvivalLong = 3,
  IsLowHpPer = 4,
  IsMonsterDead = 5,
  CheckReturn = 6,
  NeededToChase = 7,
  CanAct = 8,
  CanMove = 9,
  IsIdle = 10,
  IsTimeMove = 11,
  CanAtk = 12,
  NeedToEscape = 13,
  CheckPlayerReturn = 14,
  ValidTargetPlayer = 15,
  PlayerCanAttack = 16,
  PlayerNeededToChase = 17,
  InJoystick = 18,
}

export enum EBhvActType {
  AttackTarget = 1,
  FindAttackTarget = 2,
  MoveToTarget = 5,
  ReturnToLastPosition = 6,
  Wander = 8,
  ChooseFightSkill = 9,
  Escape = 10,
  KeepSpace = 11,
  MoveToJoystick = 12,
  FindArenaAttackTarget = 13,
  MoveToTargetArena = 14,
}

// ---- skills

/** "Hit" can make sure of the hit, "Crit" of a critical one, "Traj" sends something off. */
export enum ESkillEffectType {
  Type_AOE = 1,
  Type_Atk = 2,
  Type_Traj = 3,
  Type_AddBuff = 4,
  Type_RecHp = 5,
  Type_Leech = 6,
  Type_RecHpAtk = 7,
  Type_AtkHit = 8,
  Type_AtkCrit = 9,
  Type_DmgModify = 10,
  Type_BuffBeneficial = 11,
  Type_AOERectangle = 12,
  Type_AOESector = 13,
  Type_AOEHit = 14,
  Type_AOERectangleHit = 15,
  Type_AOESectorHit = 16,
  Type_AOECrit = 17,
  Type_AOERectangleCrit = 18,
  Type_AOESectorCrit = 19,
  Type_TargetTraj = 20,
  Type_DirTraj = 21,
  Type_TargetPosTraj = 22,
  Type_Rebirth = 23,
  Type_AddBuffSelf = 24,
  Type_CDReset = 25,
}

export enum EFindType {
  Nearest = 1,
  RandomList = 2,
  InRange = 3,
  Self = 4,
  Rectangle = 5,
  Circle = 6,
  Sector = 7,
  AllSelf = 8,
  AllNoSelf = 9,
  HpMaxTarget = 10,
  HpLowTarget = 11,
  HpLowSelf = 12,
  SelfAll = 13,
  SelfDeadX = 14,
}

export enum EConditionType {
  BuffGroup = 1,
  AtkType = 2,
  BuffId = 3,
  NoBuffId = 4,
  HpLow = 5,
  TrajAtkType = 6,
  TriggerSkill = 7,
  HpHigh = 8,
  TargetHpLow = 9,
  TargetHpHigh = 10,
  TriggerSkillSelf = 11,
  TriggerBuff = 12,
  TriggerSkillEffect = 13,
  SelfBuffId = 14,
}

/** When a passive effect runs; 0 in the table is an active one. */
export enum ESkillTriggerType {
  OnCalc = 1,
  Enter = 2,
  TrajEnter = 3,
  TargetDead = 4,
  OnHit = 5,
  BeCure = 6,
  AddBuff = 7,
  BeAddBuff = 8,
  Block = 9,
  Crit = 10,
  BeCrit = 11,
  BeHit = 12,
  OnCure = 13,
}

// ---- sprites

/** What a sprite does, up to `Mining`; from `Invincible` on what it is under for a while. */
export enum EActorState {
  None = 0,
  Birth = 1,
  Idle = 2,
  Move = 3,
  Attack = 4,
  Skill = 5,
  SuperSkill = 6,
  Dead = 7,
  OpenBox = 8,
  Felled = 9,
  Mining = 10,
  Invincible = 11,
  Frozen = 12,
  Bleed = 13,
  Palsy = 14,
  Dizziness = 15,
  Poison = 16,
  Blind = 17,
  Dodge = 18,
  SuperArmor = 19,
  Burn = 20,
  Imprison = 21,
  Shield = 22,
  RecHp = 23,
  BreakArmor = 24,
  IceSlow = 25,
  AttrAdd = 26,
  AttrSub = 27,
  AntFrozen = 28,
  AntBurn = 29,
  AntBleed = 30,
  AntPalsy = 31,
  AntDizziness = 32,
  AntPoison = 33,
  AntBlind = 34,
  AntDodge = 35,
  Follow = 36,
  ChaoFeng = 37,
}

export enum EDisplayComType {
  PrgHp = 0,
}

export enum EBuffType {
  Dot = 1,
  Attr = 2,
  Rec = 3,
  Shield = 4,
  AoeDot = 5,
  AoeRec = 6,
  ChangeModel = 7,
}

export enum EMonsterType {
  COMMON = 0,
  BOSS = 3,
}

/** Who may fight whom in a scene. */
export enum EAtkStrategy {
  /** Heroes do not fight each other. */
  Peace = 0,
  /** All camps fight each other. */
  All = 1,
}

export enum EDirection {
  Down = 0,
  LeftDown = 1,
  Left = 2,
  LeftUp = 3,
  Up = 4,
  RightUp = 5,
  Right = 6,
  RightDown = 7,
}
