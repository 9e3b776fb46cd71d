import type { Feature } from '#frame/Feature';
import { TalentProxy } from './TalentProxy';

export const talentFeature: Feature = { proxies: [TalentProxy] };
