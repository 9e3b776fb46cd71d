import { EInsType } from '#combat/enums';
import type { Feature } from '#frame/Feature';
import { services } from '#frame/services';
import { InsProxy } from './InsProxy';

export const insFeature: Feature = {
  proxies: [InsProxy],
  views: async () => (await import('#view/instance/views')).default,
  followUps: {
    [EInsType.Tower](ext) {
      const launch = services.instances.argument(ext.insId, ext.refId);
      return launch && Object.assign(launch, { ext });
    },
  },
};
