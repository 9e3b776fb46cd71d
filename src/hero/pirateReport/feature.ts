import type { Feature } from '#frame/Feature';
import { PirateReportProxy } from './PirateReportProxy';

/** Its first page is one of the crew's window. */
export const pirateReportFeature: Feature = {
  proxies: [PirateReportProxy],
  views: async () => (await import('#view/pirateReport/views')).default,
};
