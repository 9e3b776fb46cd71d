import { EFnId } from '#frame/enums/EFnId';
import type { Feature } from '#frame/Feature';
import { net } from '#protocol';
import { CollectWordCmd } from './CollectWordCmd';
import { CollectWordProxy } from './CollectWordProxy';

export const collectWordFeature: Feature = {
  proxies: [CollectWordProxy],
  commands: [CollectWordCmd],
  activities: { [net.CmdEnumActivityType.CollectWord]: EFnId.CollectWord },
  openRules: [[fnId => CollectWordProxy.re.isOpen(fnId), EFnId.CollectWord, EFnId.ModuleCollect]],
  views: async () => (await import('#view/collectWord/views')).default,
};
