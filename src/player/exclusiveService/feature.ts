import type { Feature } from '#frame/Feature';
import { ExclusiveServiceCmd } from './ExclusiveServiceCmd';

export const exclusiveServiceFeature: Feature = {
  commands: [ExclusiveServiceCmd],
  views: async () => (await import('#view/exclusiveService/views')).default,
};
