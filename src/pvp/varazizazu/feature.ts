import type { Feature } from '#frame/Feature';
import { VarazizazuProxy } from './VarazizazuProxy';

export const varazizazuFeature: Feature = { proxies: [VarazizazuProxy] };
