import { EFnId } from '#frame/enums/EFnId';

/** Functions without a screen so far. Nobody sees an icon, a tab or a word of them, nor of what belongs to them. */
const names: readonly (keyof typeof EFnId)[] = [
  ...(['WorldBossMain', 'GuildChallenge', 'TeamMain', 'Guild', 'GuildConstruct', 'PvpMain'] as const),
  ...(['FirstCharge', 'ZhanLing', 'Privilege', 'MonthCard', 'DirectPurchase', 'limitTimeGift'] as const),
  ...(['DailyRecharge', 'AccRecharge', 'DailyFirstRecharge', 'DailySupply', 'SaveMoneyRecharge', 'SignIn'] as const),
  ...(['LuckyTurn', 'Auction', 'EggMachine', 'Fireworks', 'Market', 'SelectShop', 'NewQuestionnaire'] as const),
  ...(['LevelReward', 'CollectWord', 'BusterRank', 'ModuleActivity', 'XCQD', 'HSHD'] as const),
];

/** Those that have only a number. */
const numbers = [900, 1300, 1400, 1500, 1600, 1700, 2500, 5900, 90001, 90002, 90003];

const closed = new Set<number>([...names.map(name => EFnId[name]), ...numbers]);

export const isToCome = ({ refId, parentId = 0 }: { refId: number; parentId?: number }): boolean =>
  closed.has(refId) || closed.has(parentId);
