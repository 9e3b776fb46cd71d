import { EFnId } from '#frame/enums/EFnId';
import type { Feature } from '#frame/Feature';
import { ModuleConsumeRankProxy } from './ModuleConsumeRankProxy';

export const moduleConsumeRankFeature: Feature = {
  proxies: [ModuleConsumeRankProxy],
  openRules: [
    [fnId => ModuleConsumeRankProxy.re.isOpen(fnId), EFnId.ModuleLottery, EFnId.XCQDLottery, EFnId.HSHDLottery],
  ],
};
