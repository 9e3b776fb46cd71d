import { EFnId } from '#frame/enums/EFnId';
import type { Feature } from '#frame/Feature';
import { net } from '#protocol';
import { ZhanLingCmd } from './ZhanLingCmd';
import { ZhanLingProxy } from './ZhanLingProxy';

export const zhanLingFeature: Feature = {
  proxies: [ZhanLingProxy],
  commands: [ZhanLingCmd],
  activities: { [net.CmdEnumActivityType.ZhanLingActivity]: EFnId.ZhanLing },
  openRules: [
    [
      fnId => ZhanLingProxy.re.isOpen(fnId),
      EFnId.ZhanLingLevel,
      EFnId.ZhanLingStage,
      EFnId.ZhanLingTiLi,
      EFnId.ZhanLingTower,
      EFnId.ZhanLingArena,
      EFnId.ModuleZhanLing,
      EFnId.XCQDZhanLing,
      EFnId.HSHDZhanLing,
    ],
  ],
  views: async () => (await import('#view/zhanLing/views')).default,
};
