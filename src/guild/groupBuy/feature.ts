import type { Feature } from '#frame/Feature';
import { GuildGroupBuyProxy } from './GuildGroupBuyProxy';

export const groupBuyFeature: Feature = { proxies: [GuildGroupBuyProxy] };
