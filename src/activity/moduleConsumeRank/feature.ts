import { EFnId } from '#frame/enums/EFnId';
import type { Feature } from '#frame/Feature';
import { sellBy } from '#items/item/sellers';
import { ModuleConsumeRankProxy } from './ModuleConsumeRankProxy';

const fnIds = [EFnId.ModuleLottery, EFnId.XCQDLottery, EFnId.HSHDLottery];

export const moduleConsumeRankFeature: Feature = {
  proxies: [ModuleConsumeRankProxy],
  openRules: [[fnId => ModuleConsumeRankProxy.re.isOpen(fnId), ...fnIds]],
  install: () =>
    sellBy(
      ({ ext, itemId }, count) => ModuleConsumeRankProxy.re.sendModuleConsumeRankShopBuy(String(ext), itemId!, count),
      ...fnIds,
    ),
};
