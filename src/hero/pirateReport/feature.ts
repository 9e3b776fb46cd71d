import type { Feature } from '#frame/Feature';
import { PirateReportProxy } from './PirateReportProxy';

export const pirateReportFeature: Feature = { proxies: [PirateReportProxy] };
