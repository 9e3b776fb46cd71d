import { EFnId } from '#frame/enums/EFnId';
import type { Feature } from '#frame/Feature';
import { ModuleActivityProxy } from './ModuleActivityProxy';

export const moduleActivityFeature: Feature = {
  proxies: [ModuleActivityProxy],
  openRules: [[fnId => ModuleActivityProxy.re.isOpen(fnId), EFnId.ModuleActivity, EFnId.XCQD, EFnId.HSHD]],
};
