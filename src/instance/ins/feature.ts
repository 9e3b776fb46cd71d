import type { Feature } from '#frame/Feature';
import { provide } from '#frame/services';
import { InsArg } from './InsArg';
import { InsCmd } from './InsCmd';
import { InsProxy } from './InsProxy';

export const insFeature: Feature = {
  proxies: [InsProxy],
  commands: [InsCmd],
  views: async () => (await import('#view/instance/views')).default,
  install() {
    provide('instances', { argument: (insId, level) => InsArg.argInsIdLv(insId, level) });
  },
};
