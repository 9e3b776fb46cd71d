const names = [
  'Unknow',
  'LuckyTurnCheck',
  'FirstCharge',
  'SaveMoney',
  'NewLevel',
  'WeaponNewSkill',
  'FnOpenTip',
  'NewHandCmp',
  'VoyageFnCellTips',
  'BlessingMiniGame',
  'BlessingConch',
  'WbFollow',
  'PersonalityActive',
  'NewQuestionnaire',
  'EggMachine',
  'Fireworks',
  'GuildGroupBuyOpen',
  'ModuleActivityLogin',
  'ModuleConsumeRankGift',
  'ModuleConsumeRankShop',
  'LoginDialog',
  'RPNewFnIds',
  'LotteryGiveUp',
] as const;

/** Fixed keys of the values that the server keeps for the client; each is the text of its name. Features have others. */
export const CommonName = Object.fromEntries(names.map(name => [name, name])) as {
  readonly [N in (typeof names)[number]]: N;
};
