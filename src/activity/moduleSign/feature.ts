import { EFnId } from '#frame/enums/EFnId';
import type { Feature } from '#frame/Feature';
import { ModuleSignProxy } from './ModuleSignProxy';

export const moduleSignFeature: Feature = {
  proxies: [ModuleSignProxy],
  openRules: [[fnId => ModuleSignProxy.re.isOpen(fnId), EFnId.ModuleSign, EFnId.XCQDSign, EFnId.HSHDSign]],
};
