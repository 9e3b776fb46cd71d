import { EFnId } from '#frame/enums/EFnId';
import type { Feature } from '#frame/Feature';
import { net } from '#protocol';
import { LevelRewardProxy } from './LevelRewardProxy';

export const levelRewardFeature: Feature = {
  proxies: [LevelRewardProxy],
  activities: { [net.CmdEnumActivityType.LevelReward]: EFnId.LevelReward },
  views: async () => (await import('#view/levelReward/views')).default,
};
