import { EFnId } from '#frame/enums/EFnId';
import type { Feature } from '#frame/Feature';
import { net } from '#protocol';
import { LuckyTurnCmd } from './LuckyTurnCmd';
import { LuckyTurnProxy } from './LuckyTurnProxy';

export const luckyTurnFeature: Feature = {
  proxies: [LuckyTurnProxy],
  commands: [LuckyTurnCmd],
  activities: { [net.CmdEnumActivityType.LuckyTurn]: EFnId.LuckyTurn },
  views: async () => (await import('#view/luckyTurn/views')).default,
};
