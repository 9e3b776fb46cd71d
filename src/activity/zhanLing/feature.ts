import { EFnId } from '#frame/enums/EFnId';
import type { Feature } from '#frame/Feature';
import { ZhanLingProxy } from './ZhanLingProxy';

export const zhanLingFeature: Feature = {
  proxies: [ZhanLingProxy],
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
};
