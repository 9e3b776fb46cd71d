import type { Feature } from '#frame/Feature';
import { LuckyTurnProxy } from './LuckyTurnProxy';

export const luckyTurnFeature: Feature = { proxies: [LuckyTurnProxy] };
