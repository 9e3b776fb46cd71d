import { EFnId } from '#frame/enums/EFnId';
import type { Feature } from '#frame/Feature';
import { ModuleActivityCmd } from './ModuleActivityCmd';
import { ModuleActivityProxy } from './ModuleActivityProxy';

export const moduleActivityFeature: Feature = {
  proxies: [ModuleActivityProxy],
  commands: [ModuleActivityCmd],
  openRules: [[fnId => ModuleActivityProxy.re.isOpen(fnId), EFnId.ModuleActivity, EFnId.XCQD, EFnId.HSHD]],
  popUps: { ModuleActivityLogin: 'event' },
  views: async () => (await import('#view/moduleActivity/views')).default,
};
